import { reviewsApi } from '@/core/api/reviews'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_COMPANIES_FOR_REVIEW } from '@/core/events/names'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { useBackKey } from '@/kit/page/useBackKey'
import { PartyCard } from '@/kit/record/PartyCard'
import { backToOrders } from '@/kit/sending/sent'
import { ReviewPage, ReviewStore } from '@/rfq'

export interface BusinessReviewParams {
  /** It takes one review. */
  invitationId: string
  companyId: string
  companyName?: string
  companyLogoUrl?: string
  /** At which tab the bunker orders open when the back key leaves it. */
  currentTab?: string
}

/** What the user thinks of a company that has asked for a review. */
export default function MyBusinessReviewScreen({ navigation, route }: ScreenProps<BusinessReviewParams>) {
  const { invitationId, companyId, companyName, companyLogoUrl, currentTab } = route.params
  const store = useWritten(
    () =>
      new ReviewStore({
        about: { category: 'INVITATION', companyId, invitationId },
        send: reviewsApi.addCompanyReview,
        // Its invitation has gone from there.
        look: ['ReviewScreen'],
        sent: {
          onButtonPress(page) {
            EventBus.publish(EVENT_COMPANIES_FOR_REVIEW)
            page.goBack()
          },
        },
      }),
  )
  const leave = (tab?: string) => {
    if (backToOrders(navigation)) return
    if (tab) navigation.popTo('BunkerNavigator', { currentTab: tab, noRefresh: true })
    else navigation.goBack()
  }
  useBackKey(() => leave(currentTab))
  return (
    <ReviewPage store={store} navigation={navigation} onBack={() => leave()}>
      <PartyCard logo={companyLogoUrl} name={companyName} />
    </ReviewPage>
  )
}
