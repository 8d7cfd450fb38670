/*
 * Lets a buyer write a review of the store behind one order. The screen first loads the order by
 * the id in its route and shows a plain page bound to that load until the data is there. Only then
 * is OrderReview mounted, which builds a ReviewStore from the order and hands it to the shared
 * ReviewPage. Sending, noting the order as reviewed and moving on afterwards are all callbacks set
 * up in reviewOf.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import { reviewsApi } from '@/core/api/reviews'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { PartyCard } from '@/kit/record/PartyCard'
import { noteReviewed, ReviewPage, ReviewStore } from '@/rfq'
import { OrderApi } from '../api/OrderApi'
import { openSupplyOrders } from '../order/afterOrder'
import type { OrderParams } from './OrderDetailScreen'
import type { OrderRecord } from './records'

/**
 * Stores default to an empty list, in which case look is undefined and there is no store page to
 * offer. With several stores the first one is taken for that page, though the review names them
 * all.
 */
const reviewOf = ({ id: orderId, orderNo, mallStoreIds = [] }: OrderRecord) =>
  new ReviewStore({
    about: {
      category: Role.ShipSupply,
      orderId,
      orderNo,
      mallStoreIdList: mallStoreIds,
      showMore: false,
    },
    send: reviewsApi.addOrderReview,
    // The promise is dropped on purpose with void: whoever calls onSent does not wait for the
    // noting to finish.
    onSent: () => void noteReviewed(orderId),
    look: mallStoreIds[0]
      ? ['SupplierStoreAboutStoreScreen', { storeId: mallStoreIds[0], initialPage: 1 }]
      : undefined,
    sent: {
      showBuType: Role.ShipSupply,
      biType: 'supplyReview',
      onButtonPress: (page) => openSupplyOrders('APP_COMPLETED', page),
    },
  })

interface OrderReviewProps {
  order: OrderRecord
  navigation: ScreenNavigation
}

/**
 * A component of its own, because the review needs a loaded order from its very first render and a
 * hook cannot be called conditionally in the screen.
 */
function OrderReview({ order, navigation }: OrderReviewProps) {
  const review = useWritten(() => reviewOf(order))
  return (
    <ReviewPage store={review} navigation={navigation} maxImages={20} maxImgPick={4}>
      <PartyCard
        name={order.storeName}
        rows={[{ leftText: translate('SS_order_id'), rightText: order.orderNo }]}
      />
    </ReviewPage>
  )
}

/** What a buyer thinks of the store, once the goods are there. */
export default observer(function OrderReviewScreen({ navigation, route }: ScreenProps<OrderParams>) {
  // The initializer runs on the first render alone, so one Loaded lasts as long as the screen.
  const [order] = useState(() => new Loaded(OrderApi.getOrderDetail))
  useRefresh(() => order.load(route.params.orderId), onOpen)
  return order.data ? (
    <OrderReview order={order.data} navigation={navigation} />
  ) : (
    <RecordPage title={translate('SS_companyreview_ReviewText_label')} navigation={navigation} store={order}>
      {null}
    </RecordPage>
  )
})
