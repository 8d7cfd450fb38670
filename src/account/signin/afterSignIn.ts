import { enquiryListGuestStore } from '@/chartering'
import { Store } from '@/components/forms/Store'
import { EventBus } from '@/core/events/Emitter'
import { NORMAL_LOGIN } from '@/core/events/names'
import { SingleAlert } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { BusinessType } from '@/core/roles/roles'
import { getIdentity } from '@/core/session/loginInformation'
import { CUSTOMER_CARE_EMAIL } from '@/core/settings/ApiEndpoints'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { isVerifyUser } from '../session/userChecks'

/** Forms that send themselves once their user has signed in. */
const WAITING_FORMS = ['SupplySubmitRFQScreen', 'PDARequestScreen', 'RFQDetailsScreen']

const explain = (msg: string) => SingleAlert.show({ title: translate('lang_tips'), msg })

function refuse(reason: string) {
  NavigationService.popToTop()
  explain(reason)
}

/** Leads the new user back to what asked for the sign-in, and lets it go on. */
export async function navigateByPreviousAction(navigation: ScreenNavigation) {
  if (enquiryListGuestStore.getClickedEnquiry()) return navigateByClickedEnquiry()
  if (Store.getBackToBuildRFQ()) return navigateByFunctionAccess(navigation)
  const form = navigation.getState().routes.findLast(({ name }) => WAITING_FORMS.includes(name))
  if (!form) return navigation.goBack()
  NavigationService.goBackForRouteNames([form.name], navigation)
  EventBus.publish(NORMAL_LOGIN)
}

/** A guest had chosen an open enquiry: on to the offer, if this user may make one. */
export async function navigateByClickedEnquiry() {
  try {
    if (currentUser.userInformation.bizType !== BusinessType.ShipOwner.code)
      return refuse(`${translate('mobile_not_allow_make_offer')} ${CUSTOMER_CARE_EMAIL}`)
    const mayOffer = await enquiryListGuestStore.canMakeOfferOrNot()
    const offer = {
      routeName: 'MakeOfferScreen',
      params: { data: enquiryListGuestStore.getClickedEnquiry() },
    }
    NavigationService.pushRoutesFromTop(['EnquiryManagementScreen', ...(mayOffer ? [offer] : [])])
    if (!mayOffer) explain(translate('have_made_offer'))
  } catch (error) {
    NavigationService.pushRoutesFromTop(['EnquiryManagementScreen'])
    Toast.show((error as Error).message)
  } finally {
    enquiryListGuestStore.resetClickedEnquiry()
  }
}

/** A guest had filled in a request: back to it, if this user may send it. */
export function navigateByFunctionAccess(navigation: ScreenNavigation) {
  if (!isVerifyUser()) refuse(translate('mobile_account_under_review'))
  else if (!Store.hasFunctionAccess())
    refuse(`${translate('mobile_not_allow_make_enquiry')} ${CUSTOMER_CARE_EMAIL}`)
  else {
    navigation.goBack()
    EventBus.publish(NORMAL_LOGIN)
  }
  Store.resetRFQFlags()
}

/** The operator can demand a new password. */
export function navigateToUpdatePasswordOnce() {
  if (getIdentity()?.acceptTc === false) NavigationService.navigate('UpdatePasswordScreen')
}
