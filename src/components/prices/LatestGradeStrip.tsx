/*
 * Joins the prices of a port to the fixed list of charted grades, and draws the result as equal
 * columns. `latestGrades` goes through the legends, not through the prices, so the columns keep
 * their number, order and colours whatever a port sells. The strip then shows a price with its
 * change, or the formatter's answer to `undefined` where there is no price.
 */
import { StyleSheet, Text, View } from 'react-native'
import { formatCurrencyOrPlaceholder } from '@/common/numbers'
import type { Series } from '@/components/charts/days'
import { PriceChange } from '@/components/charts/PriceChange'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { GradePrice } from '@/core/api/MarketDataApi'
import { GRADE_PRICES_CHART_LEGENDS } from './grades'

/** A grade with what a tonne of it costs now. */
export interface LatestGrade extends Series {
  /**
   * Undefined, null and 0 all count as no price: the strip tests for truth, and then leaves out
   * the change as well.
   */
  price?: number | null
  /** Since the price before. */
  diff?: number
}

/** The grades of the charts, each with its price if the port sells it. */
export const latestGrades = (prices: readonly GradePrice[]): LatestGrade[] =>
  GRADE_PRICES_CHART_LEGENDS.map((series) => {
    // A grade that is not in `prices` falls back to {}, so both values become undefined instead of
    // the destructuring throwing. If a grade comes twice, the first one counts.
    const { priceAtLastUpdate: price, diff } = prices.find(({ grade }) => grade === series.key) ?? {}
    return { ...series, price, diff }
  })

/** The latest prices of a few grades, side by side. */
export const LatestGradeStrip = ({ data }: { data: readonly LatestGrade[] }) => (
  <View style={styles.strip}>
    {data.map(({ key, name, color, price, diff }) => (
      <View key={key} style={styles.grade}>
        <View style={styles.name}>
          <View style={[styles.mark, { backgroundColor: color }]} />
          <Text style={textSmallGrey}>{name}</Text>
        </View>
        <View style={styles.price}>
          <Text style={styles.value}>{formatCurrencyOrPlaceholder(price || undefined)}</Text>
          {price ? <PriceChange diff={diff} /> : null}
        </View>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    minHeight: MySize(50),
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_6,
    backgroundColor: AppColors.white,
  },
  grade: { flex: 1, gap: AppDimens.space_2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_4 },
  mark: { width: 8, height: 8, borderRadius: 4 },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: AppDimens.space_4 },
  value: { ...textNormalBlack, fontWeight: AppDimens.weight_600, fontVariant: ['tabular-nums'] },
})
