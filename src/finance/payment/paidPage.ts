import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import type { Paying } from './Paying'
import type { PaymentSelectStore } from './PaymentSelectStore'

/** What is paid on delivery has not been paid yet, and what the payer's own bank sends has not been seen yet. */
export const paidTitle = ({ paymentMethodSelect: method }: PaymentSelectStore) =>
  translate(
    method?.alias === 'COD' || method?.attachment.hasAttachment
      ? 'lang_sent_successfully'
      : 'lang_payment_success_Payment_title',
  )

/** The server has said so. It takes the place of the page on which it was paid, which nobody can go back to. */
export function showPaid(
  page: string,
  choice: PaymentSelectStore,
  before?: Pick<SuccessParams, 'title' | 'subtitle'>,
) {
  const { payment, total, moneySelect, paymentMethodSelect } = choice
  const { orderNo, afterPayment } = payment
  const isOnDelivery = paymentMethodSelect?.alias === 'COD'
  const paid = [orderNo, money(total, moneySelect)].filter(Boolean).join(' · ')
  // What was said of an earlier try no longer holds.
  Toast.clear()
  NavigationService.replaceRoute(page, 'SendingEnquirySuccessScreen', {
    title: paidTitle(choice),
    subtitle: isOnDelivery ? translate('SS_cod_success_tips') : paid,
    ...before,
    buttonText: translate('lang_View_Order'),
    onButtonPress: afterPayment,
  })
}

/** The page shows an amount that no longer holds, and closes. */
export const tellOtherTotal = (total: Paying['newTotal'], leave: () => void) =>
  alerts.show({
    title: translate('lang_tips'),
    message: `${translate('payment_other_total')} ${money(total?.amount, total?.currency)}`,
    buttons: [{ text: translate('lang_Back'), onPress: leave }],
  })
