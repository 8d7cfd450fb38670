/*
 * Lets a buyer write a review of an order, or read the one already written. `loadReviewed` finds
 * the order and fetches its review only when none can be written now. The screen takes data
 * without a review as leave to show the form, and leaves all else, including an order not yet
 * loaded, to `RecordPage`. Both ways share `Supplier` and `backFrom`.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import { type ReceivedReview, reviewsApi } from '@/core/api/reviews'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { PartyCard } from '@/kit/record/PartyCard'
import { ReviewPage, ReviewStore } from '@/rfq'
import { MarineServiceApi } from '../../MarineServiceApi'
import { afterOrder } from '../afterOrder'
import { findOrder } from '../findOrder'
import { kindOf } from '../kinds'
import type { OrderRoute } from '../orderPages'
import { backToOrder } from '../page/backToOrder'
import type { OrderParams, ServiceOrder } from '../records'
import { OrderReview } from './OrderReview'

/**
 * The review step of an order passes only `rfqId` and `type`. After a confirmation `isOrderClosed`
 * and `page` come too, and change both the way back and whether a form may open.
 */
export interface ReviewParams extends OrderParams {
  /** It comes from the page that says so, which has taken the place of the order's. */
  isOrderClosed?: boolean
  /** Its page, where that has gone. */
  page?: OrderRoute
}

function reviewFor({ type, details }: ServiceOrder, { rfqId, isOrderClosed, page: route }: ReviewParams) {
  const { orderInfo, finalSupplierInfo: supplier } = details
  const { showBuType, reviewed: biType } = afterOrder(kindOf({ type }))
  // An empty id counts as missing here, so the id in `orderInfo` steps in. With neither, `look`
  // stays undefined and no rating page is linked.
  const companyId = supplier?.supplierId || orderInfo.supplierId
  return new ReviewStore({
    about: {
      showMore: false,
      category: 'MS',
      orderId: orderInfo.rfqId,
      orderNo: orderInfo.rfqNo,
      companyId,
    },
    send: reviewsApi.addOrderReview,
    look: companyId ? ['ServiceRatingScreen', { companyId }] : undefined,
    sent: {
      showBuType,
      biType,
      // Once the order's page has been replaced, `goBack` would not lead to it, so it is opened
      // anew by its id and route.
      onButtonPress: (page) => (isOrderClosed ? backToOrder(page, rfqId, route) : page.goBack()),
    },
  })
}

const Supplier = observer(function Supplier({ order }: { order: ServiceOrder }) {
  const { orderInfo, finalSupplierInfo: supplier } = order.details
  return (
    <PartyCard
      logo={supplier?.supplierLogoUrl}
      name={supplier?.supplierName}
      rows={[{ leftText: translate('MS_order_id'), rightText: orderInfo.rfqNo }]}
    />
  )
})

interface NewReviewProps {
  order: ServiceOrder
  params: ReviewParams
  navigation: ScreenNavigation
}

/** For the arrow, where the page of the order has gone. */
const backFrom = (navigation: ScreenNavigation, { rfqId, isOrderClosed, page }: ReviewParams) =>
  isOrderClosed ? () => backToOrder(navigation, rfqId, page) : undefined

/**
 * A component of its own, because its hook needs an order that is there only after loading, and
 * hooks cannot be called conditionally in the screen.
 */
function NewReview({ order, params, navigation }: NewReviewProps) {
  const review = useWritten(() => reviewFor(order, params))
  return (
    <ReviewPage store={review} navigation={navigation} onBack={backFrom(navigation, params)}>
      <Supplier order={order} />
    </ReviewPage>
  )
}

/** The order, with what its buyer has said of it already. One that was closed just now need not say that it can be reviewed. */
async function loadReviewed({
  rfqId,
  type,
  isOrderClosed,
}: ReviewParams): Promise<Result<{ order: ServiceOrder; review?: ReceivedReview }>> {
  const carryOn = carryingOn()
  const { data: order, ...answer } = await findOrder({ rfqId, type })
  // `answer` has lost its `data`, so a failure never reaches the form.
  if (!isDone(answer) || !order) return answer
  const { reviewId } = order.details.orderInfo
  // `isOrderClosed` stays in the params after the review is sent, hence the check of `reviewId`:
  // just closed and without an id opens the form, while the same params with an id go on to read
  // the review.
  if (order.allowableReview || (isOrderClosed && !reviewId)) return { ...answer, data: { order } }
  const { data: review, ...read } = await carryOn(() => MarineServiceApi.getOrderReview(reviewId ?? rfqId))
  // The order is not returned alone when its review cannot be read: the screen would take that as
  // leave to write another.
  return review ? { ...read, data: { order, review } } : read
}

/** What a buyer thinks of whoever has served the vessel: to write once, and to read again. */
export default observer(function MSOrderReviewScreen({ navigation, route }: ScreenProps<ReviewParams>) {
  const [page] = useState(() => new Loaded(loadReviewed))
  const { params } = route
  useRefresh(() => page.load(params), onOpen)
  const { data } = page
  if (data && !data.review) return <NewReview order={data.order} params={params} navigation={navigation} />
  return (
    <RecordPage
      title={translate('MS_review')}
      navigation={navigation}
      onLeftPress={backFrom(navigation, params)}
      store={page}
    >
      {({ order, review }) => (
        <>
          <Supplier order={order} />
          {review && <OrderReview review={review} />}
        </>
      )}
    </RecordPage>
  )
})
