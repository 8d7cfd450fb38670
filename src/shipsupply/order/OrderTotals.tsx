import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { MyParseFloat } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import type { OrderPrice } from './records'

/** What the whole order comes to. */
export const OrderTotals = observer(function OrderTotals({ price }: { price: OrderPrice }) {
  const { currency, exchangeRate } = price
  const shown = (amount: number) => money(amount, currency)
  return (
    <Section title={translate('lang_Order_Summary')} padded>
      <InfoRows
        hiddenColon
        rows={[
          { leftText: translate('SS_Item_Subtotal'), rightText: shown(price.itemSubTotal) },
          MyParseFloat(price.discountTotal) > 0 && {
            leftText: translate('SS_cart_Discount_Total'),
            rightText: `-${shown(price.discountTotal)}`,
            rightTextStyle: styles.off,
          },
          {
            leftText: translate('SS_cartdetails_totalfee_deliveryf'),
            rightText: shown(price.deliveryFee),
          },
          MyParseFloat(price.taxAmount) > 0 && {
            leftText: translate('SS_order_detail_GST'),
            rightText: shown(price.taxAmount),
          },
          {
            leftText: translate('cart_totalamt_totalamount'),
            rightText: shown(price.grandTotalAmount),
            rightTextStyle: styles.total,
          },
          currency !== 'USD' && {
            leftText: translate('lang_Exchange_Rate'),
            rightText: `${money(100)} = ${shown(exchangeRate * 100)}`,
          },
        ]}
      />
    </Section>
  )
})

const styles = StyleSheet.create({
  off: { fontWeight: AppDimens.weight_600, color: AppColors.red },
  total: { fontWeight: AppDimens.weight_700 },
})
