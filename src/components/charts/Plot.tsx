/*
 * Turns days and series into places on a plot, and a touch back into a day and a series. The scale
 * comes from the visible series; xOf and yOf are built on it and on the measured width, and the
 * lines, the dates and the marks under the finger all use them, so they agree. The plot keeps only
 * its width: what is touched goes to the owner through onTouch and returns as a prop.
 */
import { Suspense, useMemo, useState } from 'react'
import { type GestureResponderEvent, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { DISPLAY_DD_MMM, format } from '@/common/dates'
import { lazily } from '@/common/lazily'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { type ChartDay, dateLabels, piecesOf, type Series, ticksOf, valueAt } from './days'

/**
 * The Suspense around it has no fallback, so levels and dates already stand while the code of the
 * lines is still loading.
 */
export const SeriesLines = lazily(() => import('./SeriesLines'))

/**
 * Of the values alone: the highest tick lies at 0 and the lowest at HEIGHT.
 */
const HEIGHT = MySize(150)
/** Room for the date under the finger, and for what the last date has to itself on the right. */
const TOP = MySize(18)
const RIGHT = MySize(24)
/**
 * The text size of ticks and dates. It also decides how many dates fit, each taking twice this
 * size.
 */
const LABEL = MySize(9)
const MOST_DATES = 12

/** What the finger is on. Without a series, a day without any value. */
export interface Touched {
  index: number
  series?: Series
}

interface PlotProps {
  /** The oldest first. */
  days: readonly ChartDay[]
  /**
   * Only those in sight. The ticks follow from them, so hiding a line can change the scale of the
   * others.
   */
  series: readonly Series[]
  touched?: Touched
  /**
   * Called with nothing when the finger lifts or another responder takes over.
   */
  onTouch(touched?: Touched): void
  write(value: number): string
  /** Read out in place of the picture. */
  label: string
}

/** The values of each series over the days, and the one nearest to the finger. */
export function Plot({ days, series, touched, onTouch, write, label }: PlotProps) {
  // 0 until the first layout; lines and dates wait for it.
  const [width, setWidth] = useState(0)
  // Text set smaller than normal doesn't shrink the room kept for it.
  const scale = Math.max(1, useWindowDimensions().fontScale)
  // At least 1, as xOf divides by it.
  const last = Math.max(1, days.length - 1)
  const ticks = useMemo(() => ticksOf(days, series) ?? [], [days, series])
  // Without values there are no ticks, and 0 to 1 keeps yOf from dividing by 0. Ticks from ticksOf
  // always differ.
  const [low = 0, high = 1] = [ticks[0], ticks.at(-1)]
  // A single day stands in the middle. Of five days, index 1 lies at a quarter of the width.
  const xOf = (index: number) => (days.length === 1 ? width / 2 : (index / last) * width)
  // Counts down from the top: between ticks 512 and 641, a value of 576.5 gives 64.5 / 129, half
  // of HEIGHT.
  const yOf = (value: number) => ((high - value) / (high - low)) * HEIGHT

  // biome-ignore lint/correctness/useExhaustiveDependencies: the places follow from these
  const lines = useMemo(
    () =>
      series.map(({ key, color }) => ({
        key,
        color,
        pieces: piecesOf(days, key, (index, value) => ({ x: xOf(index), y: yOf(value) })),
      })),
    [days, series, width],
  )
  // At least 2, because getTickIndexes divides by one less than this. With a LABEL of 9, a width
  // of 300 has room for 16 dates, cut to 12; at a scale of 2 for 8.
  const dates = useMemo(
    () => dateLabels(days, Math.max(2, Math.min(MOST_DATES, Math.floor(width / (2 * LABEL * scale))))),
    [days, width, scale],
  )

  const touch = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) => {
    // The reverse of xOf: with seven days on a width of 300, a touch at 130 gives 2.6 and so index
    // 3. The limits matter because a finger may move on beyond the plot.
    const index = Math.min(last, Math.max(0, Math.round((locationX / (width || 1)) * last)))
    // For a single day last is still 1, so the right half would point to a day that doesn't exist.
    const day = days[days.length === 1 ? 0 : index]
    const distance = ({ key }: Series) => Math.abs(yOf(valueAt(day, key) ?? 0) - locationY)
    // Filtering first makes a new array, so the sort leaves the order of the prop alone, and each
    // distance is that of a real value. At equal distance the earlier series wins.
    const [nearest] = series
      .filter(({ key }) => valueAt(day, key) !== undefined)
      .sort((one, other) => distance(one) - distance(other))
    // Each move renders the plot again, but lines keeps its identity while days, series and width
    // do, so the memoized SeriesLines isn't drawn anew.
    onTouch({ index: days.length === 1 ? 0 : index, series: nearest })
  }

  // Without days no touch is accepted, as there would be no index to report. The row of dates is
  // higher when one of them carries its year, for that text is longer and hangs at a slant.
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={label}
      style={{ flexDirection: 'row', paddingTop: TOP * scale }}
    >
      <View style={{ width: MySize(32) * scale }}>
        {ticks.map((tick) => (
          <Text key={tick} style={[styles.text, styles.tick, { top: yOf(tick) - LABEL * 0.65 * scale }]}>
            {tick}
          </Text>
        ))}
      </View>
      <View style={styles.right}>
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
            {ticks.map((tick) => (
              <View key={tick} style={[styles.level, { top: yOf(tick) }]} />
            ))}
            {width > 0 && (
              <Suspense>
                <SeriesLines lines={lines} width={width} height={HEIGHT} />
              </Suspense>
            )}
            {touched && <Finger {...{ days, touched, width, scale, xOf, yOf, write }} />}
          </View>
        </View>
        <View style={{ height: MySize(dates.some(({ isNewYear }) => isNewYear) ? 50 : 34) * scale }}>
          {width > 0 &&
            dates.map((date) => (
              <Text
                key={date.index}
                numberOfLines={1}
                style={[styles.text, styles.date, { left: xOf(date.index) }]}
              >
                {date.text}
              </Text>
            ))}
        </View>
      </View>
    </View>
  )
}

interface FingerProps extends Pick<PlotProps, 'days' | 'write'> {
  touched: Touched
  width: number
  /** Of the user's text. */
  scale: number
  xOf(index: number): number
  yOf(value: number): number
}

/** Leads from the point to its day above and its value at the side that the finger leaves free. */
function Finger({ days, touched: { index, series }, width, scale, xOf, yOf, write }: FingerProps) {
  // The date is centred on the point but kept within the plot: 56 wide on a width of 300, with x
  // at 290, it starts at 244 and not at 262.
  const dayWidth = MySize(56) * scale
  const day = days[index]
  // Undefined when no series was near; then only the upright line and the date appear.
  const value = series && valueAt(day, series.key)
  const [x, y] = [xOf(index), value === undefined ? undefined : yOf(value)]
  // In the left quarter, below 75 of 300, the value moves to the right edge.
  const side = x < width / 4 ? styles.atRight : styles.atLeft
  return (
    <>
      <View style={[styles.across, { left: x }]} />
      <View
        style={[
          styles.day,
          {
            top: -TOP * scale,
            width: dayWidth,
            left: Math.max(0, Math.min(width - dayWidth, x - dayWidth / 2)),
          },
        ]}
      >
        <Text numberOfLines={1} style={styles.mark}>
          {format(day?.date, DISPLAY_DD_MMM)}
        </Text>
      </View>
      {value !== undefined && y !== undefined && (
        <>
          <View style={[styles.along, { top: y }]} />
          <View style={[styles.dot, { left: x - DOT / 2, top: y - DOT / 2, borderColor: series?.color }]} />
          <Text style={[styles.mark, styles.value, side, { top: y - MySize(8) * scale }]}>
            {write(value)}
          </Text>
        </>
      )}
    </>
  )
}

/**
 * Half of it is taken off x and y, so that the dot is centred on its point.
 */
const DOT = 9

/**
 * Dates turn about their top left corner, which keeps their beginning below their point.
 */
const styles = StyleSheet.create({
  right: { flex: 1, paddingRight: RIGHT },
  plot: { height: HEIGHT, userSelect: 'none' },
  text: { fontSize: LABEL, lineHeight: LABEL * 1.3, color: AppColors.textLabel },
  tick: { position: 'absolute', right: AppDimens.space_4, fontVariant: ['tabular-nums'] },
  date: {
    position: 'absolute',
    top: AppDimens.space_4,
    transformOrigin: 'left top',
    transform: [{ rotate: '45deg' }],
  },
  level: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: StyleSheet.hairlineWidth,
    backgroundColor: AppColors.line,
  },
  across: { position: 'absolute', top: 0, bottom: 0, width: 1, backgroundColor: AppColors.lineBlue },
  along: { position: 'absolute', left: 0, right: 0, height: 1, backgroundColor: AppColors.lineBlue },
  dot: {
    position: 'absolute',
    width: DOT,
    height: DOT,
    borderWidth: 2,
    borderRadius: DOT,
    backgroundColor: AppColors.white,
  },
  mark: {
    paddingHorizontal: AppDimens.space_4,
    borderRadius: AppDimens.radius,
    overflow: 'hidden',
    fontSize: AppDimens.font_size_min,
    lineHeight: MySize(16),
    color: AppColors.white,
    backgroundColor: AppColors.baseColor,
  },
  day: { position: 'absolute', alignItems: 'center' },
  value: { position: 'absolute', fontVariant: ['tabular-nums'] },
  atLeft: { left: 0 },
  atRight: { right: 0 },
})
