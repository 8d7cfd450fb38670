import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { MyParseFloat } from '@/common/numbers'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import type { StorePrice } from './records'

interface StorePriceRowsProps {
  price: StorePrice
  currency: string
  isTaxed: boolean
  onTax(): void
}

/** What the lines of one store come to. */
export const StorePriceRows = observer(function StorePriceRows({
  price,
  currency,
  isTaxed,
  onTax,
}: StorePriceRowsProps) {
  const off = (title: string, amount: number) =>
    MyParseFloat(amount) > 0 && {
      leftText: title,
      rightText: `-${money(amount, currency)}`,
      rightTextStyle: styles.off,
    }
  return (
    <View style={styles.rows}>
      <InfoRows
        hiddenColon
        rows={[
          { leftText: translate('SS_Sub_Total'), rightText: money(price.subTotalAmount, currency) },
          off(translate('SS_amount_save'), price.promoteInstantDiscount),
          off(translate('SS_cart_Discount'), price.promoteDiscount),
          off(translate('SS_full_amount_reduction'), price.promoteMinSpendDiscount),
          off(translate('SS_full_package_discount'), price.promoteMinQuantityDiscount),
          price.onlineDiscountRate > 0 &&
            off(
              `${price.onlineDiscountRate}% ${translate('SS_order_Discount_For_Transacting_Online')}`,
              price.onlineDiscountTotal,
            ),
          {
            leftText: translate('SS_cartdetails_totalfee_deliveryf'),
            rightText: money(price.deliveryFee, currency),
          },
          isTaxed && {
            leftText: translate('SS_order_detail_GST'),
            rightText: money(price.taxAmount, currency),
          },
        ]}
      />
      <CheckBox label={`${translate('SS_order_detail_GST')} (7%)`} checked={isTaxed} onPress={onTax} />
      <InfoRows
        hiddenColon
        rows={[
          {
            leftText: translate('SS_Total'),
            rightText: money(price.grandTotalAmount, currency),
            rightTextStyle: styles.total,
          },
        ]}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  rows: { paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.space_small },
  off: { color: AppColors.red },
  total: { fontWeight: AppDimens.weight_700 },
})
