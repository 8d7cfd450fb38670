/*
 * Draws the legends, the date and the plot of one history, all from the same store. A finger on
 * Plot reports what it touches, which is kept here as state, so that the date and the legends
 * change to that day together with the marks in the plot. A press on a legend goes to the store,
 * which changes the hidden keys, and the series left over come back to Plot as its lines. Loading,
 * reloading and failing are read from the store's history; the first load is up to the owner of
 * the store.
 */
import { observer } from 'mobx-react-lite'
import { useMemo, useState } from 'react'
import { type GestureResponderEvent, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { DISPLAY_DATE_V4, format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { Touchable } from '@/components/buttons/Touchable'
import { Spinner } from '@/components/display/Spinner'
import { ListFailedFooter } from '@/components/lists/ListLoadingFooter'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { Later } from '@/components/page/Later'
import { LoadState } from '@/components/page/LoadState'
import { useFetchAhead } from '@/core/navigation/fetchAhead'
import { translate } from '@/i18n/translate'
import { type ChartDay, type Series, valueAt } from './days'
import type { MarketIndexChartStore } from './MarketIndexChartStore'
import { Plot, SeriesLines, type Touched } from './Plot'
import { PriceChange } from './PriceChange'

/** Where a finger rests, in the window. */
export interface Place {
  x: number
  y: number
}

/**
 * Takes pageX and pageY, not the locationX and locationY that Plot uses, since those count from
 * the touched element.
 */
export const placeOf = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): Place => ({
  x: pageX,
  y: pageY,
})

interface LegendProps {
  series: Series
  /**
   * Without a day, or without a value on it, the placeholder stands in and no change is shown.
   */
  day?: ChartDay
  decimals?: number
  /**
   * Only dims the legend; its value still follows the day.
   */
  isHidden: boolean
  /** How many stand side by side. */
  perLine: number
  onPress(): void
  /**
   * When left out, Touchable gets no handler for a long press at all.
   */
  onLongPress?(at: Place): void
}

/** A series with its value of the day. A press hides its line, or brings it back. */
function Legend({ series, day, decimals, isHidden, perLine, onPress, onLongPress }: LegendProps) {
  const { key, name, color } = series
  const value = valueAt(day, key)
  return (
    <Touchable
      accessibilityRole="switch"
      aria-checked={!isHidden}
      style={[styles.legend, { width: `${100 / perLine}%` }, isHidden && styles.dimmed]}
      onPress={onPress}
      onLongPress={onLongPress && ((event) => onLongPress(placeOf(event)))}
    >
      <View style={styles.name}>
        <View style={[styles.mark, { backgroundColor: color }]} />
        <Text numberOfLines={1} style={[textSmallGrey, styles.nameText]}>
          {name}
        </Text>
      </View>
      <Text style={styles.value}>
        {value === undefined ? EMPTY_PLACEHOLDER : formatCurrency(value, decimals)}
      </Text>
      {value !== undefined && <PriceChange diff={day?.values[key]?.diff} decimals={decimals} />}
    </Touchable>
  )
}

export interface MarketIndexChartProps {
  /**
   * The component never calls getData itself. Whoever makes the store does, as the gallery does in
   * an effect.
   */
  store: MarketIndexChartStore
  series: readonly Series[]
  /** What its values are counted in. */
  unit: string
  /**
   * For the legends, their changes and the value under the finger. The scale at the side writes
   * its numbers as they are.
   */
  decimals?: number
  /** What it is about, for those who hear it. */
  title: string
  onLongPress?(series: Series, at: Place): void
}

/** The one line chart: the values of the last day or of that under the finger, and below them how they moved. */
export const MarketIndexChart = observer(function MarketIndexChart({
  store,
  series,
  unit,
  decimals,
  title,
  onLongPress,
}: MarketIndexChartProps) {
  // The lines are a lazy component that Plot draws only once it knows its width, so their fetch is
  // handed over here beforehand.
  useFetchAhead(() => [SeriesLines.fetch])
  // The store puts a new array in place of disabledLegend at each press and never changes the old
  // one, which is how the useMemo below notices.
  const { history, data: days, disabledLegend } = store
  const [touched, setTouched] = useState<Touched>()
  const visible = useMemo(
    () => series.filter(({ key }) => !disabledLegend.includes(key)),
    [series, disabledLegend],
  )
  // Asks all series and not just the visible ones: with every line hidden the empty plot stays,
  // instead of the text that nothing was found.
  const hasValue = (day: ChartDay) => series.some(({ key }) => valueAt(day, key) !== undefined)
  // Without a finger, the last day that has a value in some series, so trailing days without
  // values are passed over. If there is none, the date stays blank.
  const day = touched ? days[touched.index] : days.findLast(hasValue)
  const { fontScale } = useWindowDimensions()
  const fitting = Math.max(1, Math.floor(4 / fontScale))
  // Larger text means fewer side by side: at a fontScale of 1.5, floor(4 / 1.5) gives 2. At 1,
  // four series share a line, while five go in lines of 3. No series gives 0, but then no Legend
  // divides by it.
  const perLine = Math.min(fitting, series.length > 4 ? 3 : series.length)
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <Text style={textSmallGrey}>{unit}</Text>
        <Text style={textSmallGrey}>{day ? format(day.date, DISPLAY_DATE_V4) : ''}</Text>
      </View>
      <View style={styles.legends}>
        {series.map((one) => (
          <Legend
            key={one.key}
            series={one}
            day={day}
            decimals={decimals}
            isHidden={disabledLegend.includes(one.key)}
            perLine={perLine}
            onPress={() => store.onLegendPress(one.key)}
            onLongPress={onLongPress && ((at) => onLongPress(one, at))}
          />
        ))}
      </View>
      <View style={styles.plot}>
        <Later>
          <LoadState store={history} empty={<View />}>
            {() =>
              days.some(hasValue) ? (
                <Plot
                  days={days}
                  series={visible}
                  touched={touched}
                  onTouch={setTouched}
                  write={(value) => formatCurrency(value, decimals)}
                  label={`${title} ${unit}`}
                />
              ) : (
                <Text style={[textSmallGrey, styles.nothing]}>{translate('lang_No_results_found')}</Text>
              )
            }
          </LoadState>
        </Later>
        {history.isReloading && <Spinner style={StyleSheet.absoluteFill} />}
      </View>
      {history.status === 'failed' && history.data && (
        <ListFailedFooter onPress={() => void history.reload()} />
      )}
    </View>
  )
})

/**
 * The legends have no column gap, as widths of 100 / perLine percent plus a gap would push the
 * last one to the next line; paddingRight keeps them apart. The 202 of the plot is the sum of 18,
 * 150 and 34 in Plot: the room on top, the values and the row of dates.
 */
const styles = StyleSheet.create({
  block: {
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_min,
    gap: AppDimens.space_min,
    backgroundColor: AppColors.white,
  },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  legends: { flexDirection: 'row', flexWrap: 'wrap', rowGap: AppDimens.space_min },
  legend: { minHeight: MySize(54), paddingRight: AppDimens.space_4 },
  dimmed: { opacity: 0.4 },
  name: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_4 },
  nameText: { flexShrink: 1 },
  mark: { width: 8, height: 8, borderRadius: 4 },
  value: {
    ...textNormalBlack,
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_700,
    fontVariant: ['tabular-nums'],
  },
  // As high as the chart, so that nothing below it moves.
  plot: { minHeight: MySize(202), justifyContent: 'center' },
  nothing: { textAlign: 'center' },
})
