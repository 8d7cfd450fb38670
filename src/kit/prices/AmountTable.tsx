import { observer } from 'mobx-react-lite'
import { type ReactElement, type ReactNode, useRef } from 'react'
import { StyleSheet, Text, type TextInput, View } from 'react-native'
import { NumberBox, type NumberBoxProps } from '@/components/inputs/NumberBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { lineKey } from '../form/lineKey'

export interface AmountColumn<Line> {
  title: string
  text(line: Line, index: number): string
  /** Below what is only read, in grey. */
  note?(line: Line): string
  /** Makes it a column that is typed. Keep the text ("5.50"): numbers are made for totals and for sending. */
  onType?(line: Line, text: string): void
  /** How many can be typed; 2 when not given. */
  decimals?: number
}

export interface AmountTableProps<Line> {
  /** The first one, which names the lines, is the widest. */
  columns: readonly AmountColumn<Line>[]
  lines: readonly Line[]
  /** The return key leads from box to box, and from the last one here. */
  onLast?(): void
  /** Subtotals, and what adds a line. */
  children?: ReactNode
}

/** Lines with their amounts. Without lines there is no table. */
export const AmountTable = observer(function AmountTable<Line extends object>({
  columns,
  lines,
  onLast,
  children,
}: AmountTableProps<Line>) {
  const boxes = useRef<(TextInput | null)[]>([])
  if (!lines.length) return null
  const boxAt = (place: number): Box => ({
    ref: (box) => {
      boxes.current[place] = box
    },
    onReturn: () => {
      const next = boxes.current.slice(place + 1).find(Boolean)
      if (next) next.focus()
      else if (onLast) onLast()
      else boxes.current[place]?.blur()
    },
  })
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
        <AmountLine key={lineKey(line)} columns={columns} line={line} index={index} boxAt={boxAt} />
      ))}
      {children}
    </View>
  )
}) as <Line extends object>(props: AmountTableProps<Line>) => ReactElement | null

export interface AmountRowProps extends NumberBoxProps {
  title: string
}

/** An amount that is typed under the lines, such as a charge. */
export const AmountRow = observer(function AmountRow({ title, ...input }: AmountRowProps) {
  return (
    <View style={styles.row}>
      <Text style={[styles.cell, styles.name]}>{title}</Text>
      <View style={styles.typed}>
        <NumberBox accessibilityLabel={title} selectTextOnFocus {...input} style={styles.input} />
      </View>
    </View>
  )
})

interface Box {
  ref(box: TextInput | null): void
  onReturn(): void
}

interface AmountLineProps<Line> {
  columns: readonly AmountColumn<Line>[]
  line: Line
  index: number
  boxAt(place: number): Box
}

/** Observes its own amounts, so that a key typed in one line draws no other. */
const AmountLine = observer(function AmountLine<Line>({
  columns,
  line,
  index,
  boxAt,
}: AmountLineProps<Line>) {
  return (
    <View style={styles.row}>
      {columns.map(({ title, text, note, onType, decimals }, column) => {
        if (!onType)
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: columns never change places
            <Text key={column} style={[styles.cell, column === 0 && styles.name]}>
              {text(line, index)}
              {note && <Text style={styles.title}>{`\n${note(line)}`}</Text>}
            </Text>
          )
        const { ref, onReturn } = boxAt(index * columns.length + column)
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: columns never change places
          <View key={column} style={styles.typed}>
            <NumberBox
              ref={ref}
              accessibilityLabel={`${columns[0]?.text(line, index)}, ${title}`}
              value={text(line, index)}
              decimals={decimals}
              onChangeText={(typed) => onType(line, typed)}
              selectTextOnFocus
              returnKeyType="next"
              submitBehavior="submit"
              onSubmitEditing={onReturn}
              style={styles.input}
            />
          </View>
        )
      })}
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
