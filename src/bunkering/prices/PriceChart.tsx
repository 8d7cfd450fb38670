/*
 * Draws one line per grade from plain rotated views, under it the dates and beside it the price
 * levels. `rangeOf` gives the price span, `place` turns a day and its price into pixels, and
 * `piecesOf` cuts each grade into runs that `Stroke` joins point by point. Touches go the other
 * way, from pixels to the index of a day. The parent keeps that index and hands it back as
 * `touched`, which places the cursor.
 */
import { useState } from 'react'
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import type { DayPrices } from '../records'
import { type Point, piecesOf, rangeOf, type Series, SHORT_DATE } from './lines'

const HEIGHT = MySize(132)
const AXIS = MySize(34)
const DOT = 5

/** A line from one point to the next; of a single day, a dot. */
function Stroke({ from, to, color }: { from: Point; to?: Point; color: string }) {
  // A run of a single day has no next point, so the dot is centred on the point itself.
  if (!to) {
    const place = { left: from.x - DOT / 2, top: from.y - DOT / 2 }
    return <View style={[styles.dot, place, { backgroundColor: color }]} />
  }
  // A view turns about its centre, so the bar is laid flat around the midpoint and then rotated.
  // From (0, 0) to (30, 40) the length is 50, which gives width 51.5, left -10.75 and top 19.25.
  const [width, height] = [to.x - from.x, to.y - from.y]
  const length = Math.hypot(width, height)
  const place = {
    // The ends meet, whatever the angle.
    width: length + 1.5,
    left: (from.x + to.x - length - 1.5) / 2,
    top: (from.y + to.y) / 2 - 0.75,
    transform: [{ rotate: `${Math.atan2(height, width)}rad` }],
  }
  return <View style={[styles.stroke, place, { backgroundColor: color }]} />
}

interface PriceChartProps {
  /** The oldest first. */
  days: readonly DayPrices[]
  series: readonly Series[]
  /** The day under the finger. */
  touched?: number
  /**
   * Gets the index in `days` nearest to the finger, or none once the finger lifts or the gesture
   * is taken over.
   */
  onTouch(index?: number): void
  label: string
}

/** How prices moved, day by day. */
export function PriceChart({ days, series, touched, onTouch, label }: PriceChartProps) {
  // Stays 0 until the plot is laid out. No strokes are drawn before that, as their points would
  // all share one x.
  const [width, setWidth] = useState(0)
  // Undefined when no day has a price for these grades; then there are no levels, and no pieces to
  // place either.
  const range = rangeOf(
    days,
    series.map(({ grade }) => grade),
  )
  // At least 1, so that a single day does not lead to a division by zero.
  const last = Math.max(1, days.length - 1)
  const xOf = (index: number) => (days.length === 1 ? width / 2 : (index / last) * width)
  // The highest price lies at 0 and the lowest at `HEIGHT`. `rangeOf` keeps the two apart, so the
  // divisor is never zero: between 500 and 520, a price of 515 lies a quarter of the way down.
  const place = (index: number, price: number) => ({
    x: xOf(index),
    y: range ? ((range.high - price) / (range.high - range.low)) * HEIGHT : 0,
  })
  // Reverses `xOf` and keeps the result within the days, even when the finger slides off the plot.
  // With five days on a width of 200, a touch at 130 gives 2.6 and so index 3.
  const touch = ({ nativeEvent }: GestureResponderEvent) =>
    onTouch(Math.min(days.length - 1, Math.max(0, Math.round((nativeEvent.locationX / (width || 1)) * last))))

  const levels = range ? [range.high, (range.high + range.low) / 2, range.low] : []
  const dates = [days[0], days[Math.floor(last / 2)], days.length > 1 ? days.at(-1) : undefined]
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={label}>
      <View style={styles.chart}>
        <View style={styles.levels}>
          {levels.map((level) => (
            <Text key={level} style={styles.text}>
              {Math.round(level)}
            </Text>
          ))}
        </View>
        <View
          style={styles.plot}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
          onStartShouldSetResponder={() => days.length > 0}
          onResponderGrant={touch}
          onResponderMove={touch}
          onResponderRelease={() => onTouch()}
          onResponderTerminate={() => onTouch()}
        >
          {/* Touches are measured from the plot, and not from a line in it. */}
          <View pointerEvents="none" style={StyleSheet.absoluteFill}>
            {levels.map((level, index) => (
              <View key={level} style={[styles.level, { top: (index * HEIGHT) / 2 }]} />
            ))}
            {touched !== undefined && <View style={[styles.cursor, { left: xOf(touched) }]} />}
            {width > 0 &&
              series.map(({ grade, color }) =>
                piecesOf(days, grade, place).map((points) =>
                  points.map((from, index) =>
                    index > 0 && index === points.length - 1 ? null : (
                      <Stroke key={from.x} from={from} to={points[index + 1]} color={color} />
                    ),
                  ),
                ),
              )}
          </View>
        </View>
      </View>
      <View style={styles.dates}>
        {dates.map((day) =>
          day ? (
            <Text key={day.date} style={styles.text}>
              {format(day.date, SHORT_DATE)}
            </Text>
          ) : null,
        )}
      </View>
    </View>
  )
}

/**
 * The column of levels is 12 taller than the plot and starts 6 above it. That is half a line of
 * text at each end, so the outer labels are centred on their lines.
 */
const styles = StyleSheet.create({
  chart: { flexDirection: 'row', paddingVertical: AppDimens.space_min },
  levels: { width: AXIS, height: HEIGHT + 12, marginVertical: -6, justifyContent: 'space-between' },
  plot: { flex: 1, height: HEIGHT },
  level: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: StyleSheet.hairlineWidth,
    backgroundColor: AppColors.line,
  },
  cursor: { position: 'absolute', top: 0, bottom: 0, width: 1, backgroundColor: AppColors.lineBlue },
  stroke: { position: 'absolute', height: 1.5, borderRadius: 1 },
  dot: { position: 'absolute', width: DOT, height: DOT, borderRadius: DOT },
  dates: { flexDirection: 'row', justifyContent: 'space-between', paddingLeft: AXIS },
  text: { fontSize: AppDimens.font_size_min, lineHeight: 12, color: AppColors.textLabel },
})
