/*
 * Draws a compact white card that sums up one order and offers a single button to its detail
 * screen. The order comes in whole as a prop, so nothing is loaded here; the one piece of state is
 * whether the extra rows are unfolded. The status runs through orderWords twice: once inside
 * OrderStatusChip for the label, once here to word the button. Amounts are written by money in the
 * order's own currency.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ActionButtons } from '@/components/buttons/ActionBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack } from '@/components/look/CommonStyles'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { FoldLink } from '@/kit/record/FoldLink'
import { InfoRows } from '@/kit/record/InfoRows'
import { getOnboardType } from '../common/DeliveryDetails'
import { OrderStatusChip } from './OrderStatusChip'
import { orderWords } from './orderStatus'
import type { OrderRecord } from './records'

/** Above the chat about an order: which one it is, what it comes to, and the way to it. */
export const OrderInChat = observer(function OrderInChat({ order }: { order: OrderRecord }) {
  // The card starts folded, showing just number, status and total. The state lives in this
  // component, so a freshly mounted card is folded again.
  const [isOpen, setOpen] = useState(false)
  const { id: orderId, status, currency, vesselName, onboardType, productList } = order
  // An unknown status has no words, so the comparison gives false and the button falls back to
  // viewing the order. SHIPPED_UNPAID, for example, has pay as its next step and gets the payment
  // wording.
  const isToPay = orderWords(status)?.next === 'pay'
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text numberOfLines={1} style={styles.number}>
          {order.orderNo}
        </Text>
        <OrderStatusChip status={status} />
      </View>
      <Text style={styles.total}>{money(order.grandTotalAmount, currency)}</Text>
      {isOpen && (
        <InfoRows
          hiddenColon
          rows={[
            { leftText: translate('SS_product_details'), rightText: productList.length },
            vesselName && { leftText: translate('SS_Vessel_Name'), rightText: vesselName },
            onboardType && {
              leftText: translate('SS_chat_ship_location'),
              rightText: getOnboardType(onboardType),
            },
            { leftText: translate('SS_Delivery_Port'), rightText: order.deliveryPort },
            { leftText: translate('SS_Sub_Total'), rightText: money(order.subTotalAmount, currency) },
            {
              leftText: translate('SS_cartdetails_totalfee_deliveryf'),
              rightText: money(order.deliveryFeeTotalAmount, currency),
            },
          ]}
        />
      )}
      <View style={styles.foot}>
        <FoldLink folds isOpen={isOpen} toggle={() => setOpen(!isOpen)} />
        <View style={styles.buttons}>
          <ActionButtons
            small
            actions={[
              {
                title: translate(isToPay ? 'lang_Proceed_to_Pay' : 'SS_view_order'),
                // Both wordings of the button lead to the same screen. No payment starts here; the
                // detail screen gets just the id of the order.
                onPress: () => NavigationService.navigate('OrderDetailScreen', { orderId }),
              },
            ]}
          />
        </View>
      </View>
    </View>
  )
})

/**
 * The number may shrink, so together with numberOfLines={1} a long one is cut short and leaves
 * room for the status chip beside it.
 */
const styles = StyleSheet.create({
  card: {
    gap: AppDimens.space_4,
    margin: AppDimens.space_small,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_small,
  },
  number: { ...cardTitle, flexShrink: 1 },
  total: { ...textNormalBlack, fontWeight: AppDimens.weight_700, color: AppColors.red },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  buttons: { flexDirection: 'row' },
})
