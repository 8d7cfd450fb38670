import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useMemo, useState } from 'react'
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { openChoice } from '@/components/overlay/openChoice'
import { LoadState } from '@/components/page/LoadState'
import { openPortPicker, PopularPortTypeBunker } from '@/components/select/PortPickerModal'
import { translate } from '@/i18n/translate'
import { daysToDraw, priceAt, type Series } from './lines'
import { PERIODS, type PriceBoardStore } from './PriceBoardStore'
import { PriceChange } from './PriceChange'
import { PriceChart } from './PriceChart'

const GRADE_PRICES_CHART_LEGENDS: Series[] = [
  { grade: 'VLSFO', color: AppColors.red },
  { grade: 'MGO', color: AppColors.legendGreen },
  { grade: 'IFO380', color: AppColors.legendLightBlue },
]

const periodTexts = () => [
  `1 ${translate('Week')}`,
  `1 ${translate('Month')}`,
  `3 ${translate('TL_Months')}`,
  `1 ${translate('Year')}`,
]

const Choice = ({ text, style, onPress }: { text?: string; style: object; onPress(): void }) => (
  <Touchable style={styles.choice} onPress={onPress}>
    <Text numberOfLines={1} style={style}>
      {text}
    </Text>
    <Picture source={images.icon.arrow_down_grey} size={18} />
  </Touchable>
)

/** The prices of one port: now, on the day under the finger, and over a period. */
export const PortChart = observer(function PortChart({ store }: { store: PriceBoardStore }) {
  const { port, period, latest, history } = store
  const [hidden, setHidden] = useState<string[]>([])
  const [touched, setTouched] = useState<number>()
  const days = useMemo(() => daysToDraw(history.data ?? []), [history.data])
  const portId = port?.portId
  // biome-ignore lint/correctness/useExhaustiveDependencies: the store reads both
  useLayoutEffect(() => void store.loadPort(), [store, portId, period])
  const hasPrices = days.some(({ gradePrices }) => gradePrices.length > 0)
  const day = touched === undefined ? undefined : days[touched]

  const choosePort = async () => {
    const chosen = await openPortPicker({ type: PopularPortTypeBunker, port })
    if (chosen) store.setPort(chosen)
  }
  const choosePeriod = async () => {
    const chosen = await openChoice({ options: periodTexts(), selected: PERIODS.indexOf(period) })
    const next = chosen === undefined ? undefined : PERIODS[chosen]
    if (next) store.setPeriod(next)
  }
  const toggle = (grade: string) =>
    setHidden(hidden.includes(grade) ? hidden.filter((one) => one !== grade) : [...hidden, grade])

  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Choice
          text={port?.display ?? translate('BU_selected_delivery_port')}
          style={styles.port}
          onPress={() => void choosePort()}
        />
        <Text style={[textSmallGrey, styles.unit]}>{day ? format(day.date) : translate('TL_USD_MT')}</Text>
        <Choice
          text={periodTexts()[PERIODS.indexOf(period)]}
          style={textSmallGrey}
          onPress={() => void choosePeriod()}
        />
      </View>
      <View style={styles.legends}>
        {GRADE_PRICES_CHART_LEGENDS.map(({ grade, color }) => {
          const price = day ? priceAt(day, grade) : latest.data?.find((one) => one.grade === grade)
          const isHidden = hidden.includes(grade)
          return (
            <Touchable
              key={grade}
              accessibilityRole="switch"
              aria-checked={!isHidden}
              style={[styles.legend, isHidden && styles.dimmed]}
              onPress={() => toggle(grade)}
            >
              <View style={styles.name}>
                <View style={[styles.mark, { backgroundColor: color }]} />
                <Text style={textSmallGrey}>{grade}</Text>
              </View>
              <Text style={styles.price}>
                {price?.priceAtLastUpdate ? formatCurrency(price.priceAtLastUpdate) : EMPTY_PLACEHOLDER}
              </Text>
              <PriceChange diff={price?.diff} />
            </Touchable>
          )
        })}
      </View>
      <View style={styles.chart}>
        {port && (
          <LoadState store={history}>
            {() =>
              hasPrices ? (
                <PriceChart
                  label={`${port?.display} ${translate('TL_USD_MT')}`}
                  days={days}
                  series={GRADE_PRICES_CHART_LEGENDS.filter(({ grade }) => !hidden.includes(grade))}
                  touched={touched}
                  onTouch={setTouched}
                />
              ) : (
                <Text style={textSmallGrey}>{translate('lang_No_results_found')}</Text>
              )
            }
          </LoadState>
        )}
        {history.isReloading && <ActivityIndicator style={StyleSheet.absoluteFill} />}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: AppDimens.margin,
    paddingBottom: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  choice: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, minHeight: 44 },
  port: {
    ...textNormalBlack,
    flexShrink: 1,
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_700,
  },
  unit: { flex: 1, textAlign: 'center' },
  legends: { flexDirection: 'row' },
  legend: { flex: 1, gap: AppDimens.space_2, minHeight: MySize(56) },
  dimmed: { opacity: 0.4 },
  name: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_4 },
  mark: { width: 8, height: 8, borderRadius: 4 },
  price: {
    ...textNormalBlack,
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_700,
    fontVariant: ['tabular-nums'],
  },
  // As high as the chart, so that nothing below it moves.
  chart: { minHeight: MySize(132) + 32 },
})
