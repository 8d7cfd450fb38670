/*
 * Shows one order as a card in a list: its first product, the total and the buttons its status
 * allows. The status is looked up with orderWords for what usually follows, and nextStepOf narrows
 * that to what this order still permits. Opening, paying and reviewing lead to other screens,
 * while chat, tracking and receipt go through orderSteps. Only a confirmed receipt changes the
 * order from the card itself, and then onStep tells the list.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import { OrderStatusChip } from './OrderStatusChip'
import { nextStepOf, orderWords } from './orderStatus'
import { chatAboutOrder, confirmReceipt, followShipment } from './orderSteps'
import type { OrderRecord } from './records'

interface SupplyOrderCardProps {
  order: OrderRecord
  /** The buyer has taken a step here. */
  onStep(): void
}

/** One order of the list, with what its buyer may do. */
export const SupplyOrderCard = observer(function SupplyOrderCard({ order, onStep }: SupplyOrderCardProps) {
  const { id: orderId, orderNo, status, channel, storeName, productList = [] } = order
  const { currency, grandTotalAmount } = order
  // An unknown status yields an empty object, so neither step nor shipment is set and chat is the
  // one button left.
  const { next: usual, hasShipment } = orderWords(status) ?? {}
  // Differs from usual in one case: a completed order that may no longer be reviewed has usual set
  // to review but next undefined, so the review button disappears.
  const next = nextStepOf(order)
  // An empty list leaves first undefined, and the card then shows a general text instead of a
  // name. With 3 products the first is shown and the line below counts 2 more.
  const [first, ...others] = productList
  // Price, specification and discount are shown for orders outside the Purchase channel only.
  const offered = channel === 'Purchase' ? undefined : first
  // Joins the chosen options into one text: items named Red and Large become "Red / Large".
  // Without a specification it stays undefined and the row is left out.
  const choice = offered?.specification?.map(({ itemName }) => itemName).join(' / ')
  // Serves both the card and the payment button, so paying goes on from the detail screen.
  const open = () => NavigationService.navigate('OrderDetailScreen', { orderId })
  // Picks the after-sales wording for the chat button. It covers each status with a shipment,
  // including SHIPPED_UNPAID. COMPLETED has no shipment flag, hence the second test, which uses
  // usual so that the wording stays after the review is written.
  const isPaid = hasShipment || usual === 'review'
  return (
    <RecordCard
      title={orderNo}
      end={<OrderStatusChip status={status} />}
      onPress={open}
      actions={[
        {
          title: translate(isPaid ? 'SS_rfq_detail_after_sales_btn' : 'SS_rfq_detail_chat_btn'),
          onPress: () => chatAboutOrder(order),
        },
        hasShipment && {
          title: translate('SS_order_track'),
          onPress: () => followShipment(order),
        },
        next === 'pay' && { title: translate('lang_Proceed_to_Pay'), onPress: open },
        next === 'receive' && {
          title: translate('SS_order_confirm_receipt'),
          // The list is told only when confirmReceipt resolves to something truthy; otherwise the
          // card stays as it is.
          onPress: async () => (await confirmReceipt(order)) && onStep(),
        },
        next === 'review' && {
          title: translate('SS_order_btn_write_review'),
          onPress: () => NavigationService.navigate('OrderReviewScreen', { orderId }),
        },
      ]}
    >
      <View style={styles.content}>
        <PlaceholderImage source={{ uri: first?.productUrl }} style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={textNormalBlack}>
            {first
              ? [first.name, first.quantity && `x ${first.quantity}`].filter(Boolean).join(' ')
              : translate('SS_other_requirements')}
          </Text>
          {offered && (
            <InfoRows
              hiddenColon
              rows={[
                offered.price && {
                  leftText: translate('SS_order_list_unit_price'),
                  rightText: money(offered.price, currency),
                },
                choice && { leftText: translate('SS_rfq_detail_specification'), rightText: choice },
                offered.discount && {
                  leftText: translate('SS_discount'),
                  rightText: `${offered.discount}%`,
                },
              ]}
            />
          )}
          {others.length > 0 && (
            <Text style={textSmallGrey}>
              {translate('SS_order_more_products').replace('{0}', String(others.length))}
            </Text>
          )}
          <Text numberOfLines={1} style={textSmallGrey}>
            {storeName}
          </Text>
          <Text style={styles.total}>{money(grandTotalAmount, currency)}</Text>
        </View>
      </View>
    </RecordCard>
  )
})

/**
 * The text column takes the width the picture leaves, so long names wrap instead of running off
 * the card.
 */
const styles = StyleSheet.create({
  content: { flexDirection: 'row', gap: AppDimens.space_small },
  picture: { width: 72, height: 72, borderRadius: AppDimens.space_min, overflow: 'hidden' },
  texts: { flex: 1, gap: AppDimens.space_4 },
  total: { ...textNormalBlack, fontWeight: AppDimens.weight_700, color: AppColors.red },
})
