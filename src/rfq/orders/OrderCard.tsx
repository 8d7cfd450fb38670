import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { businessOfLine } from '@/chat'
import { DISPLAY_TIME_V1, formatUTC } from '@/common/dates'
import type { Actions } from '@/components/buttons/ActionBar'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { openDialog } from '@/components/overlay/Dialog'
import type { OrderRow } from '@/core/api/rfq'
import { DeliveryStatus, OrderStatus, PAYMENT_PAGE_TYPE } from '@/core/api/rfqCodes'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { AvatarImage } from '@/kit/record/AvatarImage'
import { ChatButton } from '@/kit/record/ChatButton'
import { StatusTag } from '@/kit/record/StatusTag'
import { wordsOf } from '../trade/words'
import { OrderCardContent } from './OrderCardContent'
import type { OrderListStore } from './OrderListStore'
import { statusName } from './orderTabs'

const { Open, Draft, Cancelled, Expired, Closed, Completed, Delivered } = OrderStatus
const NOT_UNDER_WAY: string[] = [Open, Draft, Cancelled, Expired].map(({ status }) => status)
const DONE: string[] = [Completed, Delivered].map(({ status }) => status)
const OVER: string[] = [Draft, Cancelled, Expired, Closed].map(({ status }) => status)
const stateOf = (status: string) =>
  DONE.includes(status) ? 'done' : OVER.includes(status) ? 'over' : undefined

const PAID_HERE = ['cash', 'credit']

/** What a side may do with an order as it stands. */
export function stepsOf(order: OrderRow, { trade, isBuyer }: Pick<OrderListStore, 'trade' | 'isBuyer'>) {
  const { orderStatus, deliveryStatus, quotationId, paymentStatus, paymentType = '' } = order
  const isUnderWay = !NOT_UNDER_WAY.includes(orderStatus)
  const words = wordsOf(trade)
  const isPayable = paymentStatus === 'PPM' && PAID_HERE.includes(paymentType.toLowerCase())
  const isReady = deliveryStatus === DeliveryStatus.PendingAppointed
  return {
    follow: isUnderWay && Boolean(deliveryStatus) && words.follow,
    confirm: isUnderWay && isBuyer && isReady && words.confirm,
    pay: isUnderWay && isBuyer && Boolean(quotationId) && isPayable && 'BU_Pay_Now',
    review: isBuyer && Boolean(order.allowableReview) && 'lang_Write_a_Review',
  }
}

interface OrderCardProps {
  order: OrderRow
  store: OrderListStore
  navigation: ScreenNavigation
}

/** The ways to the other side. */
const Contacts = observer(function Contacts({ order, store, navigation }: OrderCardProps) {
  const { userName, quotationCount, chatable, supplyId = '', rfqNo, rfqId, quotationId } = order
  const chat = async () => {
    const chatParams = await store.getOrderChatParams(supplyId, rfqNo, userName)
    const bizType = businessOfLine(store.line)
    if (chatParams && navigation.isFocused())
      navigation.navigate('imChat', { ...chatParams, bizType, rfqId, quotationId })
  }
  const compare = () =>
    navigation.navigate('quotationList', {
      RfqNo: rfqNo,
      QuotationCount: quotationCount,
      Data: store.open(order),
    })
  return (
    <View style={styles.row}>
      {store.isBuyer && (
        <Touchable
          accessibilityLabel={`${translate('SS_Quotation')} ${quotationCount}`}
          hitSlop={4}
          style={styles.quotations}
          onPress={compare}
        >
          <Picture source={images.mybiz.rfqQuote} size={18} tintColor={AppColors.baseColor} />
          <Text style={styles.count}>{quotationCount}</Text>
        </Touchable>
      )}
      {Boolean(chatable) && <ChatButton onPress={chat} />}
    </View>
  )
})

/** Who is on the other side, once that is known, and since when. */
const Party = observer(function Party({ order }: Pick<OrderCardProps, 'order'>) {
  const { userName, userAvatar, postDate, expiresDate, orderStatus } = order
  const posted = `${translate('SP_post_on')} ${formatUTC(postDate)}`
  const isOpen = orderStatus === Open.status && Boolean(expiresDate)
  const end = `${translate('lang_Valid_Till')} ${formatUTC(expiresDate, DISPLAY_TIME_V1)}`
  return (
    <View style={styles.row}>
      {userName ? <AvatarImage source={userAvatar} size={36} /> : null}
      <View style={styles.texts}>
        {userName ? (
          <Text numberOfLines={1} style={styles.name}>
            {userName}
          </Text>
        ) : null}
        <Text style={textSmallGrey}>{posted}</Text>
        {isOpen && <Text style={textSmallGrey}>{end}</Text>}
      </View>
    </View>
  )
})

/** One order of a list, with what its state allows. */
export const OrderCard = observer(function OrderCard({ order, store, navigation }: OrderCardProps) {
  const { trade, line, listTabs } = store
  const Content = trade.orders?.Content ?? OrderCardContent
  const { follow, confirm, pay, review } = stepsOf(order, store)
  const show = (PARAMS_TAB_SELECTED: 'RFQ' | 'Timeline') =>
    navigation.navigate('orderManagementDetails', { PARAMS_DATA: store.open(order), PARAMS_TAB_SELECTED })
  const askToConfirm = () =>
    openDialog({
      title: translate('ME_mybusiness_OrderManagementListPage_Alert_info'),
      message: confirm ? translate(confirm) : undefined,
      buttons: [
        { text: translate('lang_Cancelled'), kind: 'cancel' },
        { text: translate('Confirm'), onPress: () => void store.confirmDelivery(order) },
      ],
    })
  const payNow = () => {
    store.open(order)
    navigation.navigate('TransactionRFQDetailScreen', { id: order.quotationId, type: PAYMENT_PAGE_TYPE.RFQ })
  }
  const writeReview = () => {
    store.open(order)
    const { rfqId, rfqNo, userName, userAvatar } = order
    navigation.navigate('DealReviewScreen', { role: line, order: { rfqId, rfqNo, userName, userAvatar } })
  }
  const actions: Actions = [
    follow && { title: translate(follow), onPress: () => show('Timeline') },
    confirm && { title: translate(confirm), onPress: askToConfirm },
    pay && { title: translate(pay), onPress: payNow },
    review && { title: translate(review), onPress: writeReview },
  ]
  const status = statusName(listTabs, order.orderStatus)
  const heading = (
    <View style={styles.heading}>
      <Text style={cardTitle}>{order.rfqNo}</Text>
      {status && <StatusTag text={translate(status)} state={stateOf(order.orderStatus)} />}
    </View>
  )
  return (
    <RecordCard
      title={heading}
      end={<Contacts order={order} store={store} navigation={navigation} />}
      actions={actions}
      onPress={() => show('RFQ')}
    >
      <View style={styles.content}>
        <Party order={order} />
        <Content order={order} />
      </View>
    </RecordCard>
  )
})

const styles = StyleSheet.create({
  content: { gap: AppDimens.space_least },
  row: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  heading: { flexShrink: 1, alignItems: 'flex-start', gap: AppDimens.space_4 },
  texts: { flex: 1, gap: AppDimens.space_2 },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  quotations: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_4,
    height: 44,
    paddingHorizontal: AppDimens.space_small,
    borderRadius: 22,
    backgroundColor: AppColors.lightBlue,
  },
  count: { ...textNormalBlack, fontWeight: AppDimens.weight_700, color: AppColors.baseColor },
})
