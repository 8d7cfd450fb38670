import { alerts } from '@/core/feedback/alerts'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { openSent } from '@/rfq'
import type { Paying } from './Paying'
import type { PaymentSelectStore } from './PaymentSelectStore'

/** The server has said so. The page takes the place of the payment, which nobody can go back to. */
export function showPaid(
  navigation: ScreenNavigation,
  { payment, total, moneySelect, paymentMethodSelect }: PaymentSelectStore,
  isPaidBefore = false,
) {
  const { orderNo, afterPayment } = payment
  const paid = {
    title: translate('lang_payment_success_Payment_title'),
    subtitle: [orderNo, money(total, moneySelect)].filter(Boolean).join(' · '),
  }
  // Nothing has been paid yet.
  const asked = { title: translate('lang_sent_successfully'), subtitle: translate('SS_cod_success_tips') }
  const before = { title: translate('lang_Paid'), subtitle: translate('payment_already_paid') }
  openSent(navigation, {
    ...(isPaidBefore ? before : paymentMethodSelect?.alias === 'COD' ? asked : paid),
    buttonText: translate('lang_View_Order'),
    onButtonPress: afterPayment,
  })
}

/** Nothing was paid: the page shows an amount that no longer holds, and closes. */
export const tellOtherTotal = (total: Paying['newTotal'], leave: () => void) =>
  alerts.show({
    title: translate('lang_tips'),
    message: `${translate('payment_other_total')} ${money(total?.amount, total?.currency)}`,
    buttons: [{ text: translate('lang_Back'), onPress: leave }],
  })
