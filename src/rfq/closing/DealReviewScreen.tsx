/*
 * Sets up the review of one finished order and shows it on the shared review page, headed by a
 * card with the order's name and picture. The line of business and the order come from the route
 * and go into the store as the part of the review that the writer can't change.
 */
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import type { OrderRow } from '@/core/api/rfq'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { RoleType } from '@/core/roles/roles'
import { useWritten } from '@/core/user/useWritten'
import { PartyCard } from '@/kit/record/PartyCard'
import { ReviewPage } from './ReviewPage'
import { ReviewStore } from './ReviewStore'
import { noteReviewed } from './reviewedOrders'

export interface DealReviewParams {
  /** The line of business. */
  role: string
  order: Pick<OrderRow, 'rfqId' | 'rfqNo' | 'userName' | 'userAvatar'>
}

/** What a buyer thinks of the seller, once an order is finished. */
export default function DealReviewScreen({ navigation, route }: ScreenProps<DealReviewParams>) {
  const { role, order } = route.params
  const store = useWritten(
    () =>
      new ReviewStore({
        about: { category: role, mallStoreIdList: null, orderId: order.rfqId, orderNo: order.rfqNo },
        send: REVIZERodirad.addOrderReview,
        // An order without an `rfqId` is not noted, as the phone keeps its list by that id. `void`
        // leaves the storing to run on its own.
        onSent: () => order.rfqId && void noteReviewed(order.rfqId),
        // The order no longer asks for one there.
        look: ['orderManagement', { Role: role, RoleType: RoleType.Buyer }],
        sent: { showBuType: role, onButtonPress: (page) => page.goBack() },
      }),
  )
  return (
    <ReviewPage store={store} navigation={navigation}>
      <PartyCard logo={order.userAvatar} name={order.userName} />
    </ReviewPage>
  )
}
