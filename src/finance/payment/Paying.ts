import { randomUUID } from 'expo-crypto'
import { makeAutoObservable, runInAction } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { URLRoutePath } from '@/core/navigation/URLRouter'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { withSendKey } from '@/core/request/sendKey'
import { PAYPAL_URL } from '@/core/settings/ApiEndpoints'
import { translate, translateServerKeyWithDot } from '@/i18n/translate'
import { openPayPal } from '@/platform/payPal'
import { money } from '@/rfq'
import { isDone, isLost, isRefused } from '../answers'
import { startMoneyAction } from '../code/moneyAction'
import { PaymentApi } from './PaymentApi'
import type { PaymentSelectStore } from './PaymentSelectStore'
import { showPaid } from './paidPage'
import { type PayRequest, payRequest } from './requests'

/** What a press came to. After `open` it can still be paid, and the page or a message says why. */
export type Outcome = 'paid' | 'alreadyPaid' | 'otherTotal' | 'open'

const NOT_PAYABLE = 'business.rfq.err.msg.049'

/** Pays one record. Only the server's word counts, and while that is missing nothing is paid again. */
export class Paying {
  /** An answer was lost: the next press asks what became of the payment. */
  isUnclear = false
  /** What the record costs now, where that is no longer the amount on the page. */
  newTotal?: number = undefined
  /** Of the provider, while nobody knows whether it was paid. */
  private unclearOrder?: string = undefined
  /** The server knows the same payment again by its key. */
  private sent?: { request: PayRequest; key: string } = undefined

  constructor(private choice: PaymentSelectStore) {
    makeAutoObservable<this, 'choice'>(this, { choice: false }, { autoBind: true })
  }

  async pay(navigation: ScreenNavigation): Promise<Outcome> {
    const found = await this.look()
    if (found) return found
    if (this.isUnclear) return this.findOut()
    const alias = this.choice.paymentMethodSelect?.alias
    if (alias === 'PAYPAL') return this.payAtProvider()
    if (alias !== 'CREDIT') return this.send({ request: this.request(), key: randomUUID() })
    await this.payByCredit(navigation)
    return 'open'
  }

  /** One of several payments for a record, of which the server tells only the whole. */
  private get isPart() {
    const { paymentDesc, isPDA } = this.choice.payment
    return Boolean(paymentDesc) || isPDA !== undefined
  }

  private async send(sent: { request: PayRequest; key: string }) {
    this.sent = sent
    return this.conclude(await withSendKey(sent.key, () => PaymentApi.pay(sent.request)))
  }

  /** What keeps the record from being paid as the page shows it. */
  private async look(): Promise<Outcome | undefined> {
    const { payment, moneySelect } = this.choice
    if (this.isPart) return undefined
    const answer = await PaymentApi.record(payment.quotationId)
    if (isLost(answer) || answer.errorCode < 0) return this.refuse(answer)
    const rows = answer.data?.details ?? []
    if (['PAID', 'PTG'].includes(rows[0]?.status ?? '')) return 'alreadyPaid'
    const total = rows.at(-1)
    if (total?.currency !== moneySelect || Number(total.amount) === Number(payment.feeAmount))
      return undefined
    this.setNewTotal(Number(total.amount))
    return 'otherTotal'
  }

  private setNewTotal(total: number) {
    this.newTotal = total
  }

  private findOut() {
    if (this.unclearOrder) return this.confirm(this.unclearOrder)
    // Only the same call tells what became of a part. It pays where the first never arrived.
    if (this.isPart && this.sent) return this.send(this.sent)
    // The record has just been looked at, and is still to be paid.
    this.isUnclear = false
    Toast.info(translate('payment_not_completed'), Toast.LONG)
    return 'open' as const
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
      data: { body: this.request() },
      summary: money(total, moneySelect),
      title: translate('lang_payment_success_Payment_title'),
      alertTitle: translate('lang_error'),
      isPayment: true,
      confirm: ({ body, otpCode, otpRef }) => PaymentApi.pay({ ...body, otpCode, otpRef }),
      open: () => {
        NavigationService.goBackForRouteNames(['BunkerPaymentSelectScreen'], navigation)
        showPaid(navigation, this.choice)
      },
    })
  }

  private async payAtProvider(): Promise<Outcome> {
    const begun = await PaymentApi.beginAtProvider(this.request())
    const order = begun.data?.thirdPayOrderId
    // Whatever became of this call, nothing has been paid by it.
    if (!isDone(begun) || !order) return this.refuse(begun)
    if (await openPayPal(PAYPAL_URL + encodeURIComponent(order), URLRoutePath.prefix))
      return this.confirm(order)
    return this.refuse({ errorCode: 0, errorMessage: translate('lang_Request_error_please_retry') })
  }

  /** The user is back from the provider's page, which does not say whether anything was paid there. */
  private async confirm(order: string): Promise<Outcome> {
    const answer = await PaymentApi.paypalConfirm(order)
    this.unclearOrder = isDone(answer) || isRefused(answer) ? undefined : order
    return this.conclude(answer)
  }

  private async conclude(answer: Result): Promise<Outcome> {
    const wasUnclear = this.isUnclear || Boolean(this.unclearOrder)
    runInAction(() => {
      // A question that never went out leaves it as unclear as it was.
      this.isUnclear = isLost(answer) || (wasUnclear && !isDone(answer) && !isRefused(answer))
    })
    if (isDone(answer)) return 'paid'
    if (this.isUnclear) return 'open'
    // Networks send a call again when its answer is lost: the first one may have paid.
    const found = answer.errorMessage === NOT_PAYABLE ? await this.look() : undefined
    return found ?? this.refuse(answer)
  }

  private refuse({ errorCode, errorMessage = '' }: Result): Outcome {
    const isLimit = errorMessage === 'more request limit'
    const message = isLimit ? translate('BU_more_request_limit') : translateServerKeyWithDot(errorMessage)
    // The end of a session has an alert of its own.
    if (errorCode !== ErrorCode.LOGIN_EXPIRED) Toast.fail(message, Toast.LONG)
    return 'open'
  }
}
