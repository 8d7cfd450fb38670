import { needsCompany, refuse, signedIn } from '@/account'
import { SingleAlert } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import type { RouteToOpen } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { BusinessType } from '@/core/roles/roles'
import { CUSTOMER_CARE_EMAIL } from '@/core/settings/ApiEndpoints'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { staying } from './common/staying'
import { enquiryListGuestStore, type OpenEnquiry } from './GuestEnquiries'

/** A guest chose an open enquiry: after a sign-in on to the offer, if this user may make one. */
export async function makeOffer(enquiry: OpenEnquiry) {
  enquiryListGuestStore.stashEnquiry(enquiry)
  if (await signedIn()) await navigateByClickedEnquiry()
  else enquiryListGuestStore.resetClickedEnquiry()
}

export async function navigateByClickedEnquiry() {
  const isHere = staying()
  try {
    if (await needsCompany()) return
    if (currentUser.userInformation.bizType !== BusinessType.ShipOwner.code)
      return refuse(`${translate('mobile_not_allow_make_offer')} ${CUSTOMER_CARE_EMAIL}`)
    const mayOffer = await enquiryListGuestStore.canMakeOfferOrNot()
    if (!isHere()) return
    const row = enquiryListGuestStore.getClickedEnquiry()
    const offer: RouteToOpen = {
      routeName: 'MakeOfferScreen',
      params: { enquiryId: row?.enquiryId ?? '', row },
    }
    NavigationService.pushRoutesFromTop(['EnquiryManagementScreen', ...(mayOffer ? [offer] : [])])
    if (!mayOffer) SingleAlert.show({ title: translate('lang_tips'), msg: translate('have_made_offer') })
  } catch (error) {
    if (!isHere()) return
    NavigationService.pushRoutesFromTop(['EnquiryManagementScreen'])
    Toast.show((error as Error).message)
  } finally {
    enquiryListGuestStore.resetClickedEnquiry()
  }
}
