import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { backToOrders } from '@/kit/sending/sent'
import { showOwnCalls } from '../calls/ownCalls'

/** Above the form, which waits. */
export function lookAtOwnCalls() {
  showOwnCalls('O')
  NavigationService.push('PortAgencyNavigator', { selectedTab: 'soTabPortAgency' })
}

/** Answers go to a user's own address, and to the one that a guest has left. */
export const sentPage = (guestsEmail?: string): RouteLink => [
  'SendingPAEnquirySuccessScreen',
  {
    subtitle: translate('PA_agencies_answer'),
    showHint: true,
    email: currentUser.isLogin ? undefined : guestsEmail,
    buttonText: translate('lang_View_My_Enquiry'),
    showBuType: Role.PortAgency,
    onButtonPress(navigation) {
      showOwnCalls('O')
      if (!backToOrders(navigation))
        navigation.popTo('PortAgencyNavigator', { selectedTab: 'soTabPortAgency' })
    },
  },
]
