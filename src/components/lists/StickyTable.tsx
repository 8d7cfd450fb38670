import { Fragment, type ReactNode, startTransition, useEffect, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  type ScrollViewProps,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native'
import Animated, { useAnimatedRef, useAnimatedStyle, useScrollOffset } from 'react-native-reanimated'
import { afterDrawing } from '@/common/afterDrawing'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'

/** What a screen can show at once. */
const FIRST = 15
/** More rows are drawn when the last of these comes near. */
const STEP = 60
const NEAR = 800

export interface Column {
  key: string
  title: string
}

export interface StickyTableProps<Row> extends Pick<ScrollViewProps, 'refreshControl' | 'onScrollBeginDrag'> {
  /** Above the table. It scrolls away. */
  header?: ReactNode
  /** Stays in sight above the titles of the columns. */
  title?: ReactNode
  /** The title of the first column, which does not move sideways. */
  corner: string
  columns: readonly Column[]
  sections: readonly { title?: string; rows: readonly Row[] }[]
  keyOf(row: Row): string | number
  renderFirst(row: Row): ReactNode
  renderCell(row: Row, column: Column): ReactNode
  firstWidth: number
  columnWidth: number
  rowHeight: number
  onTitlePress?(column: Column): void
  onRowPress?(row: Row): void
  /** Below the rows, or in place of them. */
  footer?: ReactNode
  /** The last row is near. */
  onMore?(): void
  /** How far it is scrolled down. */
  onScroll?(offset: number): void
}

/** A table that scrolls both ways below a header, and keeps its titles and its first column in sight. */
export function StickyTable<Row>({
  header,
  title,
  corner,
  columns,
  sections,
  keyOf,
  renderFirst,
  renderCell,
  onTitlePress,
  onRowPress,
  footer,
  onMore,
  ...props
}: StickyTableProps<Row>) {
  const sideways = useAnimatedRef<Animated.ScrollView>()
  const offset = useScrollOffset(sideways)
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: -offset.value }] }))
  const [count, setCount] = useState(FIRST)
  useEffect(() => afterDrawing(() => startTransition(() => setCount((now) => Math.max(now, STEP)))), [])
  const scale = Math.max(1, useWindowDimensions().fontScale)
  const first = { width: props.firstWidth * scale }
  const cell = { width: props.columnWidth * scale }
  const row = { height: props.rowHeight * scale }
  const hasRows = sections.some(({ rows }) => rows.length > 0)

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
    props.onScroll?.(contentOffset.y)
    if (contentSize.height - contentOffset.y - layoutMeasurement.height > NEAR) return
    if (sections.some(({ rows }) => rows.length > count)) setCount(count + STEP)
    else onMore?.()
  }
  const lines = (draw: (row: Row) => ReactNode, withTitles?: boolean) =>
    sections.map((section) => (
      <Fragment key={section.title ?? ''}>
        {section.title && (
          <Text numberOfLines={1} style={styles.section}>
            {withTitles ? section.title : ''}
          </Text>
        )}
        {section.rows.slice(0, count).map((one) =>
          onRowPress ? (
            <Pressable
              key={keyOf(one)}
              role="button"
              style={[styles.row, row]}
              onPress={() => onRowPress(one)}
            >
              {draw(one)}
            </Pressable>
          ) : (
            <View key={keyOf(one)} style={[styles.row, row]}>
              {draw(one)}
            </View>
          ),
        )}
      </Fragment>
    ))

  return (
    <Animated.ScrollView
      stickyHeaderIndices={[1]}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      refreshControl={props.refreshControl}
      onScrollBeginDrag={props.onScrollBeginDrag}
      onScroll={onScroll}
    >
      <View>{header}</View>
      <View style={styles.head}>
        {title}
        <View style={styles.titles}>
          <Text style={[styles.title, styles.corner, first]}>{corner}</Text>
          <View style={styles.clipped}>
            <Animated.View style={[styles.cells, moved]}>
              {columns.map((column) => (
                <Text
                  key={column.key}
                  numberOfLines={2}
                  style={[styles.title, cell]}
                  onPress={onTitlePress && (() => onTitlePress(column))}
                >
                  {column.title}
                </Text>
              ))}
            </Animated.View>
          </View>
        </View>
      </View>
      <View>
        {hasRows && (
          <View style={styles.table}>
            <View style={[styles.first, first]}>{lines(renderFirst, true)}</View>
            <Animated.ScrollView
              ref={sideways}
              horizontal
              alwaysBounceHorizontal={false}
              showsHorizontalScrollIndicator={false}
            >
              <View>
                {lines((one) => (
                  <View style={styles.cellsOfRow}>
                    {columns.map((column) => (
                      <View key={column.key} style={[styles.cell, cell]}>
                        {renderCell(one, column)}
                      </View>
                    ))}
                  </View>
                ))}
              </View>
            </Animated.ScrollView>
          </View>
        )}
        {footer}
      </View>
    </Animated.ScrollView>
  )
}

const lineBelow = { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: AppColors.line }

const styles = StyleSheet.create({
  head: { ...lineBelow, backgroundColor: AppColors.white },
  titles: { flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  title: { ...textSmallGrey, flexShrink: 0, paddingRight: AppDimens.space_min, textAlign: 'right' },
  corner: { paddingLeft: AppDimens.margin, paddingRight: 0, textAlign: 'left' },
  clipped: { flex: 1, overflow: 'hidden' },
  cells: { flexDirection: 'row', alignItems: 'center' },
  cellsOfRow: { flexDirection: 'row', paddingRight: AppDimens.space_min },
  table: { flexDirection: 'row', backgroundColor: AppColors.white },
  first: { borderRightWidth: StyleSheet.hairlineWidth, borderRightColor: AppColors.line },
  section: {
    ...textSmallGrey,
    ...lineBelow,
    paddingVertical: AppDimens.space_6,
    paddingLeft: AppDimens.margin,
    backgroundColor: AppColors.background,
  },
  row: { ...lineBelow, flexDirection: 'row' },
  cell: { alignItems: 'flex-end', justifyContent: 'center', paddingRight: AppDimens.space_min },
})
