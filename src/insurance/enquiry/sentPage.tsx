import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { TargetedFeedbackPanel } from '@/rfq'

/** The desk has the enquiry, and answers outside of the application. */
export function sentPage(): SuccessParams {
  // Enquiries have no number that their user knows.
  const bizNo = String(serverTime())
  return {
    title: translate('SS_sent_successfully'),
    subtitle: translate('Insurance_We_have_received_your_enquiry'),
    showHint: true,
    hintText: translate('Insurance_We_will_be_in_touch'),
    showLeft: true,
    buttonText: translate('Insurance_Back_to_Insurance'),
    onButtonPress: (navigation) => navigation.navigate('InsuranceHome'),
    renderMore: () => <TargetedFeedbackPanel bizNo={bizNo} bizType="insurance" />,
  }
}
