import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import type { Paying } from './Paying'
import type { PaymentSelectStore } from './PaymentSelectStore'

/** The server has said so. It takes the place of the page on which it was paid, which nobody can go back to. */
export function showPaid(
  page: string,
  { payment, total, moneySelect, paymentMethodSelect }: PaymentSelectStore,
  before?: Pick<SuccessParams, 'title' | 'subtitle'>,
) {
  const { orderNo, afterPayment } = payment
  const paid = {
    title: translate('lang_payment_success_Payment_title'),
    subtitle: [orderNo, money(total, moneySelect)].filter(Boolean).join(' · '),
  }
  // Nothing has been paid yet.
  const asked = { title: translate('lang_sent_successfully'), subtitle: translate('SS_cod_success_tips') }
  // What was said of an earlier try no longer holds.
  Toast.clear()
  NavigationService.replaceRoute(page, 'SendingEnquirySuccessScreen', {
    ...(before ?? (paymentMethodSelect?.alias === 'COD' ? asked : paid)),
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
