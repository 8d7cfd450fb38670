import { reviewsApi } from '@/core/api/reviews'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { useWritten } from '@/core/user/useWritten'
import { useBackKey } from '@/kit/page/useBackKey'
import { PartyCard } from '@/kit/record/PartyCard'
import { backToOrders } from '@/kit/sending/sent'
import { ReviewPage, ReviewStore } from '@/rfq'
import type { EnquiryRecord, OfferRecord } from '../records'

export interface OrderReviewParams {
  params: {
    /**
     * A row of the orders, or an accepted offer with the id of its enquiry. They name the supplier's company by different
     * fields.
     */
    orderInfo: Partial<EnquiryRecord> &
      Partial<Pick<OfferRecord, 'companyId' | 'companyName' | 'companyLogoUrl'>>
  }
  /** The status at whose tab the orders open after it. */
  currentTab?: string
}

/** What a buyer thinks of the supplier, once the order is closed. */
export default function BunkerOrderReviewScreen({ navigation, route }: ScreenProps<OrderReviewParams>) {
  const { orderInfo } = route.params.params
  const companyId = orderInfo.quotationCompanyId || orderInfo.companyId
  const store = useWritten(
    () =>
      new ReviewStore({
        about: {
          category: Role.Bunkering,
          mallStoreIdList: null,
          orderId: orderInfo.id,
          orderNo: orderInfo.rfqNo,
          companyId,
        },
        send: reviewsApi.addOrderReview,
        look: companyId ? ['ServiceRatingScreen', { companyId }] : undefined,
        sent: {
          showBuType: Role.Bunkering,
          biType: 'bunkerReview',
          onButtonPress: (page) =>
            backToOrders(page) ||
            NavigationService.goBackForRouteNames(['BunkerNavigator'], page) ||
            page.goBack(),
        },
      }),
  )
  const { currentTab } = route.params
  const leave = () => {
    if (backToOrders(navigation)) return
    if (currentTab) navigation.popTo('BunkerNavigator', { currentTab, noRefresh: true })
    else navigation.goBack()
  }
  useBackKey(leave)
  return (
    <ReviewPage store={store} navigation={navigation} onBack={leave}>
      <PartyCard
        logo={orderInfo.quotationCompanyLogoUrl || orderInfo.companyLogoUrl}
        name={orderInfo.quotationCompanyName || orderInfo.companyName}
      />
    </ReviewPage>
  )
}
