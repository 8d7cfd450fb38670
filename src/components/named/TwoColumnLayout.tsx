import type { ReactElement } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'

/** Where a child stands in its row. */
export const Position = { other: -1, Left: 0, Right: 1 } as const

export interface ColumnChild<Item> {
  childData: Item
  childIndex: number
  lineIndex: number
  oneColumn: boolean
  position: (typeof Position)[keyof typeof Position]
  /** Its share of the row. */
  style?: ViewStyle
}

export type TwoColumnLayoutProps<Item, Rest> = Rest & {
  data?: readonly Item[] | Item
  renderChild?: (child: ColumnChild<Item> & Omit<Rest, 'style'>) => ReactElement | null
  style?: StyleProp<ViewStyle>
}

const takesRow = (item: unknown) => (item as { oneColumn?: boolean }).oneColumn === true

/**
 * Items two by two, or one in a row where `oneColumn` says so; an item after one that opened a row always shares that
 * row. Further properties are handed to each child.
 */
export function TwoColumnLayout<Item, Rest extends object>({
  data,
  renderChild,
  style,
  ...rest
}: TwoColumnLayoutProps<Item, Rest>) {
  if (!renderChild) return null
  const items = (Array.isArray(data) ? data : [data]) as Item[]
  const child = (index: number, lineIndex: number, position: ColumnChild<Item>['position']) => {
    const childData = items[index]
    const oneColumn = position === Position.other
    return childData
      ? renderChild({
          ...(rest as unknown as Omit<Rest, 'style'>),
          ...(!oneColumn && { style: styles.half }),
          childIndex: index,
          childData,
          lineIndex,
          oneColumn,
          position,
        })
      : null
  }

  const rows: ReactElement[] = []
  for (let index = 0; index < items.length; index++) {
    const first = index
    if (!items[first]) continue
    const isWhole = takesRow(items[first])
    if (!isWhole) index++
    rows.push(
      <View key={first} style={[!isWhole && styles.row, first > 0 && styles.later]}>
        {child(first, isWhole ? first : rows.length, isWhole ? Position.other : Position.Left)}
        {!isWhole && child(first + 1, rows.length, Position.Right)}
      </View>,
    )
  }
  return rows.length > 0 ? <View style={style}>{rows}</View> : null
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  later: { marginTop: AppDimens.space_least },
  half: { flex: 1 },
})
