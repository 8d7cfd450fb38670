/*
 * Sums up an order in rows with a total below, and ends in one button that opens the order. The
 * status feeds both the chip and the wording of the button. The record comes in complete from the
 * caller; nothing is loaded or changed here.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { RecordInChat } from '@/kit/record/RecordInChat'
import { getOnboardType } from '../common/DeliveryDetails'
import { OrderStatusChip } from '../orders/OrderStatusChip'
import { isToPay } from '../orders/orderStatus'
import type { OrderRecord } from '../orders/records'

/** Above the chat about an order: which one it is, what it comes to, and the way to it. */
export const OrderInChat = observer(function OrderInChat({ order }: { order: OrderRecord }) {
  // A missing product list counts as empty and shows 0. The number is that of the entries, not of
  // the pieces: two products of ten each give 2. The rows for vessel and onboard type drop out
  // when their value is empty, while the port and the amounts keep their rows.
  const { id: orderId, status, currency, vesselName, onboardType, productList = [] } = order
  return (
    <RecordInChat
      title={order.orderNo}
      end={<OrderStatusChip status={status} />}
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
      actions={[
        {
          title: translate(isToPay(status) ? 'lang_Proceed_to_Pay' : 'SS_view_order'),
          // The button goes to the same screen whether it speaks of paying or of viewing; isToPay
          // changes only its title. The id is renamed above because the route expects `orderId`.
          onPress: () => NavigationService.navigate('OrderDetailScreen', { orderId }),
        },
      ]}
    >
      <Text style={styles.total}>{money(order.grandTotalAmount, currency)}</Text>
    </RecordInChat>
  )
})

const styles = StyleSheet.create({
  total: { ...textNormalBlack, fontWeight: AppDimens.weight_700, color: AppColors.red },
})
