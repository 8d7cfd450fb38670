import { makeAutoObservable } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { URLRoutePath } from '@/core/navigation/URLRouter'
import { isDone, isSaid, isSessionOver, type Result } from '@/core/request/ErrorCode'
import { PAYPAL_URL } from '@/core/settings/ApiEndpoints'
import { askForLast, expectAnswer, forgetSend, isUnanswered } from '@/core/user/sends'
import { translate, translateServerKeyWithDot } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { openPayPal } from '@/platform/payPal'
import { sendOwn } from '@/rfq'
import { backToPayment } from '../backToPayment'
import { startMoneyAction } from '../code/moneyAction'
import { paths } from '../endpoints'
import { PaymentApi } from './PaymentApi'
import type { PaymentSelectStore } from './PaymentSelectStore'
import { showPaid } from './paidPage'
import { paymentOf, payRequest } from './requests'

/** What a press came to. After `open` it can still be paid, and the page or a message says why. */
export type Outcome = 'paid' | 'alreadyPaid' | 'otherTotal' | 'open'

/** The provider has not been paid for this order. */
const NOTHING_PAID = 1001
const NOT_PAYABLE = 'business.rfq.err.msg.049'

/** Pays one record. Only the server's word counts, and while that is missing nothing is paid again. */
export class Paying {
  /** What the record costs now, where that is no longer the amount on the page. */
  newTotal?: { amount: number; currency: string } = undefined

  constructor(readonly choice: PaymentSelectStore) {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** An answer was lost: the next press asks what became of the payment. */
  get isUnclear() {
    return isUnanswered(this.thing)
  }

  async pay(navigation: ScreenNavigation): Promise<Outcome> {
    const found = await this.look()
    if (found) return found
    const last = await askForLast(this.sent)
    // The record tells nothing of a part: what has not come is paid by the same press.
    const goesOn = last?.became === 'again' || (this.isPart && last?.became === 'notArrived')
    if (last && !goesOn) return this.conclude(last.answer)
    const alias = this.choice.paymentMethodSelect?.alias
    if (alias === 'PAYPAL') return this.payAtProvider()
    if (alias !== 'CREDIT') {
      const request = this.request()
      return this.conclude(await sendOwn(() => PaymentApi.pay(request), this.sent))
    }
    await this.payByCredit(navigation)
    return 'open'
  }

  /** One of several payments for a record, of which the server tells only the whole. */
  private get isPart() {
    const { paymentDesc, isPDA } = this.choice.payment
    return Boolean(paymentDesc) || isPDA !== undefined
  }

  private get thing() {
    const { quotationId, paymentDesc, isPDA } = this.choice.payment
    return paymentOf(quotationId, this.isPart ? `${paymentDesc} ${isPDA}` : '')
  }

  private get sent() {
    const { payment, total, moneySelect } = this.choice
    return {
      thing: this.thing,
      title: translate('lang_payment_success_Payment_title'),
      text: [payment.orderNo, money(total, moneySelect)].filter(Boolean).join(' · '),
    }
  }

  /** What keeps the record from being paid as the page shows it. */
  private async look(): Promise<Outcome | undefined> {
    const { payment, moneySelect } = this.choice
    if (this.isPart) return undefined
    const answer = await PaymentApi.record(payment)
    if (!isSaid(answer)) return this.refuse(answer)
    const rows = answer.data?.details ?? []
    if (['PAID', 'PTG'].includes(rows[0]?.status ?? '')) {
      await forgetSend(this.thing)
      return 'alreadyPaid'
    }
    const { amount, currency = 'USD' } = rows.at(-1) ?? {}
    // An order in another currency is kept in US dollars besides.
    const shown = currency === moneySelect ? payment.feeAmount : payment.grandTotalAmountUsd
    const isKnown = currency === moneySelect || currency === 'USD'
    if (!amount || !shown || !isKnown || Math.abs(Number(amount) - Number(shown)) < 0.01) return undefined
    this.setNewTotal({ amount: Number(amount), currency })
    return 'otherTotal'
  }

  private setNewTotal(total: Paying['newTotal']) {
    this.newTotal = total
  }

  private request() {
    const { payment, paymentMethodSelect: method, proofs } = this.choice
    const files = method?.attachment.hasAttachment ? proofs.documents : []
    const attachments = files.flatMap(({ remoteUri }) => remoteUri ?? [])
    return payRequest(payment, method?.alias ?? '', attachments)
  }

  private payByCredit(navigation: ScreenNavigation) {
    const { total, moneySelect } = this.choice
    return startMoneyAction(navigation, {
      ...this.sent,
      data: { body: this.request() },
      summary: money(total, moneySelect),
      alertTitle: translate('lang_error'),
      isPayment: true,
      confirm: ({ body, otpCode, otpRef }) => PaymentApi.pay({ ...body, otpCode, otpRef }),
      open: () => {
        backToPayment(navigation)
        showPaid(navigation, this.choice)
      },
    })
  }

  private async payAtProvider(): Promise<Outcome> {
    const begun = await PaymentApi.beginAtProvider(this.request())
    const order = begun.data?.thirdPayOrderId
    // Whatever became of this call, nothing has been paid by it.
    if (!isDone(begun) || !order) return this.refuse(begun)
    // The provider's page does not say whether anything was paid there, and this application may end behind it.
    const ask = { to: paths.paypalConfirm, body: { thirdPayOrderId: order }, notDone: NOTHING_PAID }
    await expectAnswer(this.sent, ask)
    if (await openPayPal(PAYPAL_URL + encodeURIComponent(order), URLRoutePath.prefix)) {
      const last = await askForLast(this.sent, false)
      return last ? this.conclude(last.answer) : 'open'
    }
    await forgetSend(this.thing)
    return this.refuse({ errorCode: 0, errorMessage: translate('lang_Request_error_please_retry') })
  }

  private async conclude(answer: Result): Promise<Outcome> {
    if (isDone(answer)) return 'paid'
    if (this.isUnclear) return 'open'
    // Networks send a call again when its answer is lost: the first one may have paid.
    const found = answer.errorMessage === NOT_PAYABLE ? await this.look() : undefined
    return found ?? this.refuse(answer)
  }

  private refuse(answer: Result): Outcome {
    const { errorMessage = '' } = answer
    const isLimit = errorMessage === 'more request limit'
    const message = isLimit ? translate('BU_more_request_limit') : translateServerKeyWithDot(errorMessage)
    // The end of a session has an alert of its own.
    if (!isSessionOver(answer)) Toast.fail(message, Toast.LONG)
    return 'open'
  }
}
