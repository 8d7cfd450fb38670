import { runInAction } from 'mobx'
import { claimGuestRecords } from '@/core/api/guestRecords'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { isRefused } from '@/core/request/ErrorCode'
import { MarineServiceTabArray, MarineServiceTabbar } from '@/core/status/tabs'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { backToOrders } from '@/kit/sending/sent'
import type { CategoryOrderStore } from './CategoryOrderStore'

/** A guest has signed in on the page. What somebody else has sent from this phone waits for its owner. */
export async function leaveToOwner(page: CategoryOrderStore, navigation: ScreenNavigation) {
  await claimGuestRecords('marineServices')
  const answer = await page.order.peek()
  if (!answer) return
  const { userId } = currentUser.userInformation
  const { visitorCreatedBy: owner = userId } = answer.data?.details.orderInfo ?? {}
  if (owner === userId && !isRefused(answer)) return
  Toast.info(translate('MS_Order_details_Only_rfq_owner'), Toast.LONG)
  // It may lie below the screen on which the guest has signed in, which stays.
  if (!navigation.isFocused()) return navigation.goBack()
  runInAction(() => {
    MarineServiceTabbar.selectedTab = MarineServiceTabArray.homeTabMarineService
  })
  backToOrders() || NavigationService.pushRoutesFromTop(['MarineServiceNavigator'])
}
