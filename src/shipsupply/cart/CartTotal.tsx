import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { MyParseFloat } from '@/common/numbers'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { openSheet } from '@/components/overlay/Sheet'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import { SupplyCart } from './SupplyCart'

const Discounts = observer(function Discounts() {
  const {
    totalAmount,
    totalPromotionDiscountAmount: off,
    discountDetail,
    currency,
  } = SupplyCart.total.data ?? {}
  const row = (title: string, amount?: number) =>
    amount ? { leftText: translate(title), rightText: `-${money(amount, currency)}` } : undefined
  return (
    <View style={styles.sheet}>
      <InfoRows
        hiddenColon
        rows={[
          { leftText: translate('SS_cart_Total_Amount'), rightText: money(totalAmount, currency) },
          row('SS_cart_Save', discountDetail?.totalInstantDiscountAmount),
          row('SS_cart_Discount', discountDetail?.totalDiscountAmount),
          row('SS_cart_Full_amount_reduction', discountDetail?.totalFullAmount),
          row('SS_cart_Full_package_discount', discountDetail?.totalFullQuantity),
          { isLine: true },
          off && { ...row('SS_cart_Discount_Total', off), rightTextStyle: styles.off },
        ]}
      />
    </View>
  )
})

const showDiscounts = () => openSheet(() => <Discounts />, { title: translate('SS_cart_Discount_Details') })

/** What the ticked lines cost, and what comes off. Before the server has added up again, it is pale. */
export const CartTotal = observer(function CartTotal() {
  const { data, status } = SupplyCart.total
  // After a refusal, what is known is that of other lines.
  const known = status === 'failed' ? undefined : data
  const { totalPaymentAmount: total = 0, totalPromotionDiscountAmount: off = 0, currency } = known ?? {}
  return (
    <View style={[styles.total, status !== 'idle' && styles.old]}>
      <Text style={textSmallGrey}>{translate('SS_Total')}</Text>
      {MyParseFloat(total) > 0 && (
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
          {money(total, currency)}
        </Text>
      )}
      {MyParseFloat(off) > 0 && (
        <Touchable style={styles.discount} hitSlop={12} onPress={showDiscounts}>
          <Text numberOfLines={1} style={styles.less}>{`-${money(off, currency)}`}</Text>
          <Picture source={images.icon.arrow_down} size={14} />
        </Touchable>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  total: { flex: 1, alignItems: 'flex-end' },
  old: { opacity: 0.5 },
  amount: {
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_700,
    color: AppColors.red,
  },
  discount: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_2 },
  less: { ...textSmallGrey, flexShrink: 1 },
  sheet: { paddingHorizontal: AppDimens.space, paddingBottom: AppDimens.space },
  off: { fontWeight: AppDimens.weight_700, color: AppColors.red },
})
