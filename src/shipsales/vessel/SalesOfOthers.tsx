/*
 * Puts a price into context for a buyer: an estimated range for the vessel, a summary of similar
 * deals, and cards of recent sales. The three parts do not depend on one another, and each is left
 * out when its data is missing. The estimate comes with the vessel itself, while deals and recent
 * sales are read from the page store. Links lead on to the valuation tool and to the list of past
 * transactions.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { formatDay } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { FoldLink } from '@/kit/record/FoldLink'
import { useFold } from '@/kit/record/useFold'
import { PastSaleCard } from '../market/PastSaleCard'
import type { SimilarSale, SimilarSales, VesselDetail } from './records'
import type { SnpVessselDetailStore } from './SnpVessselDetailStore'

/**
 * One deal in two lines, built so that gaps leave no stray commas or dots. With the year 2010 and
 * no value in built, the brackets hold just 2010; with neither, they hold the placeholder. A
 * deadweight of 0 counts as unknown and is left out together with its separator, whereas a missing
 * buyer is named as undisclosed.
 */
const Sale = ({ sale }: { sale: SimilarSale }) => (
  <View style={styles.sale}>
    <View style={styles.line}>
      <Text style={styles.name}>
        {`${sale.name || EMPTY_PLACEHOLDER} (${[sale.year, sale.built].filter(Boolean).join(', ') || EMPTY_PLACEHOLDER})`}
      </Text>
      <Text style={styles.price}>{sale.priceDisplay}</Text>
    </View>
    <View style={styles.line}>
      <Text style={styles.note}>
        {[
          sale.deadweight && `${formatCurrency(sale.deadweight, 0)} ${translate('SP_DWT')}`,
          sale.buyer || translate('SP_undisclosed'),
        ]
          .filter(Boolean)
          .join(' · ')}
      </Text>
      <Text style={textSmallGrey}>{formatDay(sale.transactionTime)}</Text>
    </View>
  </View>
)

const SimilarDeals = observer(function SimilarDeals({ similar }: { similar: SimilarSales }) {
  // The total is shown as it was delivered and is not counted from deals, so it may differ from
  // the number of rows below.
  const { total, minSale, maxSale, deals = [] } = similar
  const { shown, ...fold } = useFold(deals, 2)
  // Either end may be missing. Its column and label stay then, so that the three columns keep
  // their places, but there is no price and no date.
  const ends = [
    { label: 'SP_lowest_price', sale: minSale },
    { label: 'SP_hight_price', sale: maxSale },
  ]
  // The index is a sound key here because the rows keep no state of their own.
  return (
    <Section padded title={translate('SP_similar_dealss_in_past_3_months')}>
      <View style={styles.ends}>
        <View style={styles.end}>
          <Text style={cardTitle}>{total}</Text>
          <Text style={textSmallGrey}>{translate('SP_similar_deals_letter')}</Text>
        </View>
        {ends.map(({ label, sale }) => (
          <View key={label} style={[styles.end, styles.apart]}>
            <Text style={cardTitle}>{sale?.priceDisplay}</Text>
            <Text style={textSmallGrey}>{translate(label)}</Text>
            {sale && <Text style={textSmallGrey}>{formatDay(sale.transactionTime)}</Text>}
          </View>
        ))}
      </View>
      {shown.map((sale, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two sisters may have been sold together
        <Sale key={index} sale={sale} />
      ))}
      <FoldLink {...fold} />
    </Section>
  )
})

const Valuation = observer(function Valuation({ vessel }: { vessel: VesselDetail }) {
  const { valueCurrency, valueMinPriceDisplay, valueMaxPriceDisplay } = vessel
  // The lower price decides whether there is an estimate at all. It is ready-made text, so a
  // missing amount may also arrive as the placeholder, and that has to be tested besides the empty
  // case.
  if (!valueMinPriceDisplay || valueMinPriceDisplay === EMPTY_PLACEHOLDER) return null
  // The parts are joined by single spaces after empty ones are removed: 'USD', '5', '6' become
  // 'USD 5 - 6', and without a currency '5 - 6' is left, with no space in front.
  return (
    <Section padded title={translate('SP_vessel_valuation')}>
      <Text style={styles.value}>
        {[valueCurrency, valueMinPriceDisplay, '-', valueMaxPriceDisplay].filter(Boolean).join(' ')}
      </Text>
      <Text style={textSmallGrey}>{translate('SP_valuation_is_calculated_using')}</Text>
      <TextButton
        buttonText={translate('SP_harborly_vessel_valuation_tool')}
        color={AppColors.baseColor}
        fontSize={AppDimens.font_size_small}
        hitSlop={12}
        style={styles.link}
        onPress={() => NavigationService.navigate('VesselValuation')}
      />
    </Section>
  )
})

/** What she may be worth, and what others have been sold for. */
export const SalesOfOthers = observer(function SalesOfOthers({
  vessel,
  page,
}: {
  vessel: VesselDetail
  page: SnpVessselDetailStore
}) {
  const { vesselType } = vessel
  // The store is read here, during the render of an observer, so that MobX can redraw this part
  // when sales arrive after the vessel.
  const { recentSales } = page
  const similar = page.similar.data
  // Similar deals need at least one deal; a total alone does not bring up the section. The ternary
  // matters, since && would pass on a length of 0, which React Native would try to draw outside a
  // Text. The link to past transactions takes the type of this vessel along as a list of one, or
  // an empty list if it is unknown.
  return (
    <>
      <Valuation vessel={vessel} />
      {similar?.deals?.length ? <SimilarDeals similar={similar} /> : null}
      {recentSales.length > 0 && (
        <View>
          <View style={styles.line}>
            <Text accessibilityRole="header" style={cardTitle}>
              {translate('SP_similar_transactions')}
            </Text>
            <TextButton
              buttonText={translate('SP_view_more')}
              color={AppColors.baseColor}
              hitSlop={12}
              onPress={() =>
                NavigationService.navigate('PastTransactions', {
                  vesselTypes: vesselType ? [vesselType] : [],
                })
              }
            />
          </View>
          <View style={styles.cards}>
            {recentSales.map((sale) => (
              <PastSaleCard key={sale.id} sale={sale} />
            ))}
          </View>
        </View>
      )}
    </>
  )
})

/**
 * In a line, name and note take the width that is left, so long ones wrap while the price or the
 * date beside them keeps its place at the right.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_small,
  },
  ends: { flexDirection: 'row', paddingBottom: AppDimens.space_small },
  end: { flex: 1, alignItems: 'center', gap: AppDimens.space_4 },
  apart: { borderLeftWidth: 1, borderLeftColor: AppColors.line },
  sale: {
    gap: AppDimens.space_4,
    paddingVertical: AppDimens.space_min,
    borderTopWidth: AppDimens.line,
    borderTopColor: AppColors.line,
  },
  name: { ...textNormalBlack, flex: 1 },
  note: { ...textSmallGrey, flex: 1 },
  price: { ...textNormalBlack, color: AppColors.red },
  link: { alignSelf: 'flex-start' },
  value: { ...cardTitle, paddingBottom: AppDimens.space_min },
  // The cards keep off the edges of a list by themselves.
  cards: { marginHorizontal: -AppDimens.space_small },
})
