import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { NavigationService } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { backToOrders } from '@/kit/sending/sent'
import { showOwnCalls } from '../calls/ownCalls'

/** Above the form, which waits. */
export function lookAtOwnCalls() {
  showOwnCalls('O')
  NavigationService.push('PortAgencyNavigator', { selectedTab: 'soTabPortAgency' })
}

export const sentPage = (): SuccessParams => ({
  title: translate('lang_sent_successfully'),
  subtitle: translate('PA_agencies_answer'),
  buttonText: translate('lang_View_My_Enquiry'),
  showBuType: Role.PortAgency,
  showLeft: true,
  onButtonPress(navigation) {
    showOwnCalls('O')
    if (!backToOrders(navigation)) navigation.popTo('PortAgencyNavigator', { selectedTab: 'soTabPortAgency' })
  },
})
