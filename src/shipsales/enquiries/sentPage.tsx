/*
 * Builds what the success screen shows after an enquiry is sent: its texts, a button that leads to
 * the user's enquiries, and a feedback panel that gets the enquiry's number if there is one.
 */
import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { NavigationService } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { SNPTabArray } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import { backToOrders } from '@/kit/sending/sent'
import { TargetedFeedbackPanel } from '@/rfq'

/** Some servers answer without the number of the enquiry. */
export const sentPage = (enquiry?: { seqNum: string }): SuccessParams => ({
  title: translate('lang_sent_successfully'),
  subtitle: translate('SP_enquiry_submitted_successfully'),
  showHint: true,
  hintText: translate('SP_revert_back_to_you_within_48_hours'),
  showBuType: Role.SaleNPurchase,
  buttonText: translate('SP_view_my_enquiry'),
  // The enquiries are pushed only if backToOrders answers false, so one press does not navigate
  // twice.
  onButtonPress(navigation) {
    if (backToOrders(navigation)) return
    const enquiries = { routeName: 'SNPNavigator', params: { page: SNPTabArray.buyTabSNP } } as const
    NavigationService.pushRoutesFromTop([enquiries])
  },
  renderMore: () => <TargetedFeedbackPanel bizNo={enquiry?.seqNum} bizType="shipSales" />,
})
