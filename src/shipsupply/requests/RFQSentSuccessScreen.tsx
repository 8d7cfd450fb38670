import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { OrderParams } from '../orders/OrderDetailScreen'

/** A quotation was accepted. Its order is there, and waits for the payment. */
export default function RFQSentSuccessScreen({ route, ...props }: ScreenProps<OrderParams>) {
  const { orderId } = route.params
  const params = {
    header: translate('SS_sent_successfully'),
    title: translate('SS_quotation_sent_success_title'),
    subtitle: translate('SS_quotation_sent_success_desc'),
    buttonText: translate('SS_quotation_sent_success_button'),
    showLeft: true,
    onButtonPress: ({ replace }: ScreenNavigation) => replace('OrderDetailScreen', { orderId }),
  }
  return <SendingEnquirySuccessScreen {...props} route={{ ...route, params }} />
}
