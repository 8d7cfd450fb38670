import { observer } from 'mobx-react-lite'
import { type ReactElement, type ReactNode, type RefObject, useRef } from 'react'
import { StyleSheet, Text, type TextInput, View } from 'react-native'
import { NumberBox, type NumberBoxProps } from '@/components/inputs/NumberBox'
import { TextBox } from '@/components/inputs/TextBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { lineKey } from '../form/lineKey'

const LONGEST_NAME = 80

export interface AmountColumn<Line> {
  title: string
  text(line: Line, index: number): string
  /** Below what is only read, in grey. */
  note?(line: Line): string
  /** Makes it a column that is typed. Keep the text ("5.50"): numbers are made for totals and for sending. */
  onType?(line: Line, text: string): void
  /** How many can be typed; 2 when not given. */
  decimals?: number
  /** Of lines that the user names: takes what is typed. */
  naming?(line: Line): ((name: string) => void) | undefined
}

export interface AmountTableProps<Line> {
  /** The first one, which names the lines, is the widest. */
  columns: readonly AmountColumn<Line>[]
  lines?: readonly Line[]
  /** The return key leads down a column, as in a spreadsheet, and from its last box here. */
  onLast?(): void
  /** Gets the first amount that is typed, for what stands before the table. */
  first?: RefObject<TextInput | null>
  /** Under a line, as wide as the table. */
  below?(line: Line): ReactNode
  /** `AmountTotals`, and what adds a line. */
  children?: ReactNode
}

/** Lines with their amounts. Without lines there is no table. */
export const AmountTable = observer(function AmountTable<Line extends object>({
  columns,
  lines = [],
  onLast,
  first,
  below,
  children,
}: AmountTableProps<Line>) {
  const boxes = useRef<(TextInput | null)[]>([])
  if (!lines.length) return null
  const firstTyped = columns.findIndex(({ onType }) => onType)
  const boxAt = (index: number, column: number): Box => ({
    ref: (box) => {
      boxes.current[index * columns.length + column] = box
      if (first && index === 0 && column === firstTyped) first.current = box
    },
    onReturn: () => {
      const isName = !columns[column]?.onType
      const place = index * columns.length + column
      const next = boxes.current.find(
        (box, other) => box && other > place && (isName || other % columns.length === column),
      )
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
        <AmountLine
          key={lineKey(line)}
          columns={columns}
          line={line}
          index={index}
          boxAt={boxAt}
          below={below}
        />
      ))}
      {children}
    </View>
  )
}) as <Line extends object>(props: AmountTableProps<Line>) => ReactElement | null

/** What the columns come to, one text for each. It stands in the table, and may follow the typing by itself. */
export const AmountTotals = ({ texts }: { texts: readonly string[] }) => (
  <View style={styles.row}>
    {texts.map((text, column) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: columns never change places
      <Text key={column} style={[styles.cell, styles.total, column === 0 && styles.name]}>
        {text}
      </Text>
    ))}
  </View>
)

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
  boxAt(index: number, column: number): Box
  below?(line: Line): ReactNode
}

/** Observes its own amounts, so that a key typed in one line draws no other. */
const AmountLine = observer(function AmountLine<Line>({
  columns,
  line,
  index,
  boxAt,
  below,
}: AmountLineProps<Line>) {
  const under = below?.(line)
  return (
    <>
      <View style={[styles.row, Boolean(under) && styles.continued]}>
        {columns.map(({ title, text, note, onType, decimals, naming }, column) => {
          const name = naming?.(line)
          if (name) {
            const { ref, onReturn } = boxAt(index, column)
            return (
              <TextBox
                // biome-ignore lint/suspicious/noArrayIndexKey: columns never change places
                key={column}
                ref={ref}
                // Whoever adds a line goes on there.
                autoFocus={!text(line, index)}
                accessibilityLabel={`${title} ${index + 1}`}
                placeholder={title}
                maxLength={LONGEST_NAME}
                value={text(line, index)}
                onChangeText={name}
                returnKeyType="next"
                submitBehavior="submit"
                onSubmitEditing={onReturn}
                style={[styles.input, styles.name]}
              />
            )
          }
          if (!onType)
            return (
              // biome-ignore lint/suspicious/noArrayIndexKey: columns never change places
              <Text key={column} style={[styles.cell, column === 0 && styles.name]}>
                {text(line, index)}
                {note?.(line) ? <Text style={styles.title}>{`\n${note(line)}`}</Text> : null}
              </Text>
            )
          const { ref, onReturn } = boxAt(index, column)
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: columns never change places
            <View key={column} style={styles.typed}>
              <NumberBox
                ref={ref}
                accessibilityLabel={`${columns[0]?.text(line, index) || index + 1}, ${title}`}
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
      {under && <View style={styles.under}>{under}</View>}
    </>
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
  continued: { borderBottomWidth: 0 },
  under: {
    paddingBottom: AppDimens.space_min,
    borderBottomWidth: AppDimens.line,
    borderBottomColor: AppColors.line,
  },
  total: { fontWeight: AppDimens.weight_700 },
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
