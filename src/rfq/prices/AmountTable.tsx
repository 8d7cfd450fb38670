import { observer } from 'mobx-react-lite'
import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { NumberBox } from '@/components/inputs/NumberBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { lineKey } from '../form/lineKey'

export interface AmountColumn<Line> {
  title: string
  text(line: Line, index: number): string
  /** Makes it a column that is typed. Keep the text ("5.50"): numbers are made for totals and for sending. */
  onType?(line: Line, text: string): void
  /** How many can be typed; 2 when not given. */
  decimals?: number
}

export interface AmountTableProps<Line> {
  /** The first one, which names the lines, is the widest. */
  columns: readonly AmountColumn<Line>[]
  lines: readonly Line[]
  /** Subtotals, and what adds a line. */
  children?: ReactNode
}

/** Lines with their amounts. Without lines there is no table. */
export const AmountTable = observer(function AmountTable<Line extends object>({
  columns,
  lines,
  children,
}: AmountTableProps<Line>) {
  if (!lines.length) return null
  return (
    <View>
      <View style={[styles.row, styles.head]}>
        {columns.map(({ title }, column) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: columns never change places
          <Text key={column} style={[styles.cell, styles.title, column === 0 && styles.name]}>
            {title}
          </Text>
        ))}
      </View>
      {lines.map((line, index) => (
        <AmountLine key={lineKey(line)} columns={columns} line={line} index={index} />
      ))}
      {children}
    </View>
  )
}) as <Line extends object>(props: AmountTableProps<Line>) => ReactElement | null

interface AmountLineProps<Line> {
  columns: readonly AmountColumn<Line>[]
  line: Line
  index: number
}

/** Observes its own amounts, so that a key typed in one line draws no other. */
const AmountLine = observer(function AmountLine<Line>({ columns, line, index }: AmountLineProps<Line>) {
  return (
    <View style={styles.row}>
      {columns.map(({ title, text, onType, decimals }, column) =>
        onType ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: columns never change places
          <View key={column} style={styles.typed}>
            <NumberBox
              accessibilityLabel={`${columns[0]?.text(line, index)}, ${title}`}
              value={text(line, index)}
              decimals={decimals}
              onChangeText={(typed) => onType(line, typed)}
              style={styles.input}
            />
          </View>
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: columns never change places
          <Text key={column} style={[styles.cell, column === 0 && styles.name]}>
            {text(line, index)}
          </Text>
        ),
      )}
    </View>
  )
}) as <Line>(props: AmountLineProps<Line>) => ReactElement

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 44,
    paddingVertical: AppDimens.space_4,
    borderBottomWidth: AppDimens.line,
    borderBottomColor: AppColors.line,
  },
  head: { minHeight: 32 },
  cell: { ...textSmallBlack, flex: 2, textAlign: 'right' },
  title: textSmallGrey,
  name: { flex: 3, textAlign: 'left' },
  typed: { flex: 2 },
  input: {
    ...textSmallBlack,
    textAlign: 'right',
    minHeight: 36,
    paddingHorizontal: AppDimens.space_6,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.space_min,
  },
})
