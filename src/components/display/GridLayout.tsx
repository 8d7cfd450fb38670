import type { ReactElement } from 'react'
import { FlatList, type FlatListProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

export interface GridLayoutProps<Item>
  extends Omit<FlatListProps<Item[]>, 'data' | 'renderItem' | 'numColumns' | 'style'> {
  data?: readonly Item[]
  numColumns?: number
  /** Between the columns and between the rows. */
  spacing?: number
  /** Cells are as high as they are wide. */
  square?: boolean
  /** true: the grid scrolls by itself. */
  flat?: boolean
  renderItem(cell: { item: Item; index: number }): ReactElement | null
  style?: StyleProp<ViewStyle>
}

/** Cells of equal width, as wide as the grid itself allows. */
export function GridLayout<Item>({
  data = [],
  numColumns = 4,
  spacing = 8,
  square = true,
  flat = true,
  renderItem,
  style,
  ...list
}: GridLayoutProps<Item>) {
  const rows: Item[][] = []
  for (let first = 0; first < data.length; first += numColumns)
    rows.push(data.slice(first, first + numColumns))

  const row = (items: Item[], line: number) => (
    <View key={line} style={[styles.row, square && styles.top, { gap: spacing }]}>
      {Array.from({ length: numColumns }, (_, column) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a cell is known by its place
        <View key={column} style={[styles.cell, square && styles.square]}>
          {column < items.length &&
            renderItem({ item: items[column] as Item, index: line * numColumns + column })}
        </View>
      ))}
    </View>
  )
  if (!flat) return <View style={[{ gap: spacing }, style]}>{rows.map(row)}</View>
  return (
    <FlatList
      {...list}
      data={rows}
      keyExtractor={(_, line) => String(line)}
      renderItem={({ item, index }) => row(item, index)}
      contentContainerStyle={[{ gap: spacing }, list.contentContainerStyle]}
      style={style}
    />
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  top: { alignItems: 'flex-start' },
  cell: { flex: 1 },
  square: { aspectRatio: 1 },
})
