import { memo, useCallback, useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { adjustable } from '@/platform/adjustable'

export const ItemStyle = {
  fontSize: 17,
  fontWeight: 'normal',
  paddingTop: 5,
  paddingBottom: 5,
  color: AppColors.textLabel,
} as const
export const SelectedStyle = { ...ItemStyle, color: AppColors.baseColor } as const

export interface WheelRow {
  label: string
  value: unknown
}

export interface WheelColumn {
  id: string
  /** What its rows are, where there are several wheels. */
  name?: string
  rows: WheelRow[]
  value: unknown
  /** Comes for every row that passes the mark, so that the one under it counts while the wheel still turns. */
  onTurn(value: unknown): void
  /** Its share of the width. */
  flex?: number
}

interface WheelsProps {
  columns: WheelColumn[]
  label?: string
  visibleRows?: number
}

/** Turning columns side by side. The rows in the middle, under the mark, are the chosen ones. */
export function Wheels({ columns, label, visibleRows = 5 }: WheelsProps) {
  const height = Math.round(40 * Math.max(1, useWindowDimensions().fontScale))
  const above = (height * (visibleRows - 1)) / 2
  return (
    <View style={[styles.wheels, { height: height * visibleRows }]}>
      <View style={[styles.mark, { height, top: above }]} />
      {columns.map((column) => (
        // A list that grows or shrinks loses its place: other rows make another wheel.
        <Wheel
          key={`${column.id} ${column.rows.length} ${column.rows[0]?.value}`}
          {...column}
          label={[label, column.name].filter(Boolean).join(', ')}
          height={height}
          above={above}
        />
      ))}
    </View>
  )
}

/** So many rows before and after the chosen one are drawn. A browser turns no further than these in one go. */
const NEAR = 20

interface WheelProps extends WheelColumn {
  label?: string
  height: number
  above: number
}

function Wheel({ rows, value, onTurn, flex = 1, label, height, above }: WheelProps) {
  const found = rows.findIndex((row) => row.value === value)
  const at = Math.max(0, found)
  const scroll = useRef<ScrollView>(null)
  const [start] = useState(at * height)

  // Not every system heeds the first offset.
  useEffect(() => scroll.current?.scrollTo({ y: start, animated: false }), [start])

  // At once: an "OK" right after the press has to find this row under the mark.
  const turnTo = useCallback(
    (index: number) => scroll.current?.scrollTo({ y: index * height, animated: false }),
    [height],
  )
  const follow = (offset: number) => {
    const row = rows[Math.min(rows.length - 1, Math.max(0, Math.round(offset / height)))]
    if (row && row.value !== value) onTurn(row.value)
  }

  const first = Math.max(0, at - NEAR)
  return (
    <View
      {...adjustable((by) => turnTo(at + by))}
      accessibilityLabel={label}
      aria-valuemin={0}
      aria-valuemax={rows.length - 1}
      aria-valuenow={at}
      aria-valuetext={rows[at]?.label}
      style={{ flex }}
    >
      <ScrollView
        ref={scroll}
        tabIndex={-1}
        contentOffset={{ x: 0, y: start }}
        snapToInterval={height}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
        showsVerticalScrollIndicator={false}
        style={styles.snaps}
      >
        <View style={{ height: height * rows.length, marginVertical: above }}>
          {rows.slice(first, at + NEAR + 1).map((row, index) => (
            <Row
              key={String(row.value)}
              label={row.label}
              index={first + index}
              height={height}
              selected={first + index === at}
              onPress={turnTo}
            />
          ))}
        </View>
      </ScrollView>
    </View>
  )
}

interface RowProps {
  label: string
  index: number
  height: number
  selected: boolean
  onPress(index: number): void
}

const Row = memo(function Row({ label, index, height, selected, onPress }: RowProps) {
  return (
    <View style={[styles.row, { height, top: index * height }]}>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        onPress={() => onPress(index)}
        style={[styles.text, selected ? SelectedStyle : ItemStyle]}
      >
        {label}
      </Text>
    </View>
  )
})

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', marginHorizontal: AppDimens.margin, marginBottom: AppDimens.space },
  mark: {
    position: 'absolute',
    left: 0,
    right: 0,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.lightBlue,
  },
  // Browsers know no snap interval; they snap to the rows.
  snaps: { scrollSnapType: 'y mandatory' } as ViewStyle,
  row: {
    scrollSnapAlign: 'center',
    position: 'absolute',
    left: 0,
    right: 0,
    justifyContent: 'center',
    paddingHorizontal: AppDimens.space_4,
  } as ViewStyle,
  text: { textAlign: 'center' },
})
