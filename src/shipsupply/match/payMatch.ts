import { MyParseFloat } from '@/common/numbers'
import { send, withIds } from '@/core/api/calls'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { after } from '@/core/request/quietly'
import { type OtpChallenge, type OtpCode, startMoneyAction } from '@/finance'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { asRead } from '@/kit/sending/asRead'
import { formInFront } from '@/kit/sending/sent'
import { MatchApi } from '../api/MatchApi'
import { paths } from '../endpoints'
import type { SupplyEnquiry } from '../requests/records'
import type { Match } from './Match'

/** The refusal of a company that has no account to pay from. */
const NO_ACCOUNT = 'payment.company.nocash.acc'

/** Whoever pays says what came of it. */
const paying = { errors: false }

interface MatchPayment {
  /** Of the offer that was accepted. */
  id: string
  feeAmount?: number
  currency?: string
}

/** The check uses the code up and pays nothing: only what follows it is a payment that can get lost. */
const pay = (payment: MatchPayment & OtpCode) =>
  after(
    () => send(withIds(paths.otpCheck, payment.otpRef, payment.otpCode), {}, paying),
    (checked) => (isDone(checked) ? send(paths.salesOrderPay, payment, paying) : checked),
  )

const isPaid = ({ status }: SupplyEnquiry) => status === 'Paid' || status === 'Completed'

/** Pays the order that a match has become. */
export async function payMatch(navigation: ScreenNavigation, { offer, load, paymentType }: Match) {
  const { data } = offer
  // Nobody confirms a sum that has not come.
  if (!data || !MyParseFloat(data.grandTotalAmount)) return load()
  const { id, rfqNo, grandTotalAmount: feeAmount, currency } = data
  if (paymentType === 'other') return navigation.navigate('SupplyTTOrderConfirmedScreen', { id })
  const { errorMessage } = await MatchApi.paymentBalance()
  if (!navigation.isFocused()) return
  if (errorMessage === NO_ACCOUNT) return navigation.navigate('SupplyCashOrderConfirmedScreen', { id })
  const amount = money(feeAmount, currency)
  return startMoneyAction(navigation, {
    thing: `payment ${id}`,
    data: { body: { id, feeAmount, currency } },
    summary: amount,
    text: [rfqNo, amount].filter(Boolean).join(' · '),
    title: translate('lang_payment_success_Payment_title'),
    // The page may have renewed itself since the press.
    answers: asRead({ data, peek: offer.peek, reload: offer.reload }, (match) => [
      match.grandTotalAmount,
      match.currency,
      match.status,
    ]),
    async find() {
      const { data: match } = await MatchApi.readMatch(id)
      return match && isPaid(match)
    },
    look() {
      NavigationService.navigate('SupplyDetailsOfferScreen', { id })
      void load()
    },
    sendCode: () => send<OtpChallenge>(paths.createOTP, {}),
    isCodeSpent: true,
    confirm: ({ body, otpCode, otpRef }) => pay({ ...body, otpCode, otpRef }),
    refusal: 'SS_no_OTP',
    isPayment: true,
    // The code is spent: no way back leads to its page.
    open: () => formInFront().replace('SupplyOrderConfirmedScreen', { id }),
    finish: load,
  })
}
