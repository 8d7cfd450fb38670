import { functionAccess } from '@/common/access'
import { SingleAlert } from '@/core/feedback/alerts'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { getIdentity } from '@/core/session/loginInformation'
import { CUSTOMER_CARE_EMAIL } from '@/core/settings/ApiEndpoints'
import { noteSent } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { askForCompany } from '../company/askForCompany'
import { goBackPast } from '../goBackPast'
import { NoCompanyInfo } from '../session/userChecks'

/** The screens between a sign-in and what asked for it. */
const DETOUR = ['login', 'LoginWithOTPScreen', 'TouristInfoScreen']

/** Leads back to what asked for the sign-in. */
export const navigateByPreviousAction = (navigation: ScreenNavigation) => goBackPast(navigation, DETOUR)

/** Ends on the first screen what the new user may not go on with, and says why. */
export function refuse(reason: string) {
  // It will not go out, and its screen closes without a question.
  noteSent()
  NavigationService.popToTop()
  SingleAlert.show({ title: translate('lang_tips'), msg: reason })
}

/** Whether the new user may send the request for which they signed in. It waits for whoever has no company yet. */
export function navigateByFunctionAccess(functionName: string) {
  if (NoCompanyInfo()) void askForCompany()
  else if (functionAccess(functionName)) return true
  else refuse(`${translate('mobile_not_allow_make_enquiry')} ${CUSTOMER_CARE_EMAIL}`)
  return false
}

/** The operator can demand a new password. */
export function navigateToUpdatePasswordOnce() {
  if (getIdentity()?.acceptTc === false) NavigationService.navigate('UpdatePasswordScreen')
}
