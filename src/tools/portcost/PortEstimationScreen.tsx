/*
 * Shows a finished estimate that arrives in the route params: the total, a table of its parts and,
 * behind the info icon, a sheet that explains each part. The total is multiplied by the rate of
 * the currency selected in PortCostCurrencyStore, while the parts are printed as they came. The
 * choice lives in that store and not in the screen, so a new currency redraws the observer and
 * outlasts the visit.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import {
  textMiddleBlack,
  textNormalBlack,
  textNormalGrey,
  textSmallGrey,
} from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { openSheet } from '@/components/overlay/Sheet'
import { openSelection } from '@/components/select/openSelection'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { transLanguageFromKeywork, translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { type CostItem, TOTAL } from './PortCostCalculatorStore'
import { PortCostCurrencyStore } from './PortCostCurrencyStore'

/**
 * What the caller hands over when it opens the screen. Both fields may be left out, and so may the
 * params as a whole.
 */
export interface PortEstimation {
  /** US dollars. */
  total?: number
  /**
   * The parts in the order of the table. The field names serve as React keys, so they must not
   * repeat. An entry named TOTAL stays in the table but is left out of the explanations, and the
   * last row is tinted whichever entry it is.
   */
  result?: CostItem[]
}

/**
 * Loads the currencies, lets the user pick one and puts it into the shared store. It ends quietly
 * when there is nothing to pick from.
 */
async function chooseCurrency(navigation: ScreenNavigation) {
  // They may have failed to come earlier.
  await PortCostCurrencyStore.getAllCurrencies()
  // Read after the wait, so that the list is the one the request has left behind. The method is
  // called without its store, so it must not depend on `this`.
  const { currenciesList, selectCurrency } = PortCostCurrencyStore
  // The user may have gone on while the currencies were loading; without the focus check the
  // selection would open over another screen.
  if (currenciesList.length === 0 || !navigation.isFocused()) return
  // Sorting rearranges the array it is called on, so a copy is sorted and the store's list keeps
  // its order.
  const rows = [...currenciesList].sort((one, other) => one.currency.localeCompare(other.currency))
  const chosen = await openSelection({ title: translate('lang_Select_Currency'), rows, textTag: 'currency' })
  // Without a choice the currency stays as it was.
  if (chosen) selectCurrency(chosen)
}

/** What each cost is charged for. */
const explain = (items: CostItem[]) =>
  openSheet(
    () => (
      <View style={styles.explanations}>
        {items
          .filter(({ fieldName }) => fieldName !== TOTAL)
          .map(({ fieldName, comment }) => (
            <View key={fieldName}>
              <Text style={styles.strong}>{transLanguageFromKeywork(fieldName)}</Text>
              <Text style={textNormalGrey}>{comment}</Text>
            </View>
          ))}
      </View>
    ),
    { title: translate('lang_details') },
  )

/** What a port call costs: the total in any currency, its parts in US dollars. */
export default observer(function PortEstimationScreen({
  navigation,
  route,
}: ScreenProps<PortEstimation | undefined>) {
  // Opened without params, the screen shows a total of 0 and an empty table.
  const { total = 0, result = [] } = route.params ?? {}
  // The rate is the price of one US dollar in the chosen currency: a total of 1000 at 1.35 shows
  // as 1,350.00.
  const { currency, rate } = PortCostCurrencyStore.selectedCurrency
  return (
    <RecordPage
      title={translate('PD_estimation')}
      navigation={navigation}
      rightIcon={images.icon.info}
      rightLabel={translate('lang_details')}
      onRightPress={() => explain(result)}
    >
      <View style={styles.head}>
        <Text style={textMiddleBlack}>{translate('PA_disbursement_estimation')}</Text>
        <View style={styles.total}>
          <Touchable
            accessibilityLabel={translate('lang_Select_Currency')}
            accessibilityValue={{ text: currency }}
            style={styles.currency}
            onPress={() => void chooseCurrency(navigation)}
          >
            <Text style={styles.strong}>{currency}</Text>
            <Picture source={images.icon.arrow_down} size={16} />
          </Touchable>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
            {formatCurrency(rate * total)}
          </Text>
        </View>
        <Text style={styles.note}>{translate('Estimated_calculation_note')}</Text>
      </View>
      <Section>
        <View style={[styles.row, styles.titles]}>
          <Text style={styles.name}>{translate('TL_Activities')}</Text>
          <Text style={textNormalGrey}>{translate('ME_mybusiness_additionalcost_lable')}</Text>
        </View>
        {result.map(({ fieldName, value }, index) => (
          <View key={fieldName} style={[styles.row, index === result.length - 1 && styles.last]}>
            <Text style={styles.name}>{transLanguageFromKeywork(fieldName)}</Text>
            <Text style={textNormalBlack}>{value}</Text>
          </View>
        ))}
      </Section>
    </RecordPage>
  )
})

/**
 * The amount may shrink, so a long total gets smaller letters beside the currency button and does
 * not run out of its row. `titles` and `last` only tint, and rely on `row` before them for the
 * layout.
 */
const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: AppDimens.space_min, paddingVertical: AppDimens.space_small },
  total: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  currency: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_4, minHeight: 44 },
  strong: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  amount: {
    flexShrink: 1,
    fontSize: AppDimens.MySize(28),
    fontWeight: AppDimens.weight_700,
    color: AppColors.baseColor,
  },
  note: { ...textSmallGrey, width: '80%', textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    minHeight: 44,
    paddingHorizontal: AppDimens.margin,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
  titles: { backgroundColor: AppColors.borderColor },
  last: { backgroundColor: AppColors.lightBlue },
  name: { ...textNormalGrey, flex: 1 },
  explanations: { gap: AppDimens.space, padding: AppDimens.space, paddingTop: 0 },
})
