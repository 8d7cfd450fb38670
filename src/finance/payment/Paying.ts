import { makeAutoObservable } from 'mobx'
import { latest } from '@/common/latest'
import { MyParseFloat } from '@/common/numbers'
import { silent } from '@/core/api/calls'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { URLRoutePath } from '@/core/navigation/URLRouter'
import { ErrorCode, isDone, isRefused, isSessionOver, type Result } from '@/core/request/ErrorCode'
import { PAYPAL_URL } from '@/core/settings/ApiEndpoints'
import { askForLast, doElsewhere, forgetSend, isUnanswered, type Last, type Thing } from '@/core/user/sends'
import { translate, translateServerKeyWithDot } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { sendOwn } from '@/kit/sending/sent'
import { openPayPal } from '@/platform/payPal'
import type { Payment } from '@/rfq'
import { backToPayment } from '../backToPayment'
import { askForCode } from '../code/moneyAction'
import { paths } from '../endpoints'
import type { PaymentInfo } from '../FinanceApi'
import { PaymentApi } from './PaymentApi'
import type { PaymentSelectStore } from './PaymentSelectStore'
import { paidTitle, showPaid } from './paidPage'
import { isPaid, isTotalOf, markupIn, totalIn } from './paymentRecord'
import { paymentOf, payRequest } from './requests'

/** What a press came to. After `open` it can still be paid, and the page or a message says why. */
export type Outcome = 'paid' | 'otherTotal' | 'open'

/** The provider has not been paid for this order. */
const NOTHING_PAID = 1001
const NOT_PAYABLE = 'business.rfq.err.msg.049'
const TOO_MANY = 'more request limit'

const answerOf = ({ became, answer }: Last): Result => {
  const errorMessage = answer.errorMessage || translate('payment_not_completed')
  return became === 'notArrived' ? { ...answer, errorMessage } : answer
}

/** One of several payments for a record, of which the server tells only the whole. */
const isPart = ({ paymentDesc, isPDA }: Payment) => Boolean(paymentDesc) || isPDA !== undefined

const thingOf = (payment: Payment) =>
  paymentOf(payment.quotationId, isPart(payment) ? `${payment.paymentDesc} ${payment.isPDA}` : '')

/** Pays one record. Only the server's word counts, and while that is missing nothing is paid again. */
export class Paying {
  /** What the record costs now, where that is no longer the amount on the page. */
  newTotal?: { amount: number; currency: string } = undefined
  /** What the page says of it, where it was not paid by this press. */
  private paidBefore?: { title?: string; subtitle?: string } = undefined

  private askForFee = latest(() => PaymentApi.record(this.choice.payment, silent))

  constructor(readonly choice: PaymentSelectStore) {
    makeAutoObservable<this, 'askForFee'>(this, { askForFee: false }, { autoBind: true })
  }

  /** An answer was lost: the next press asks what became of the payment. */
  get isUnclear() {
    return isUnanswered(this.thing)
  }

  /** What the operator takes for it has to be read before anything is paid. */
  async loadFee() {
    const data = (await this.askForFee())?.data
    if (data) this.choice.setMarkupRate(markupIn(data))
  }

  async pay(navigation: ScreenNavigation): Promise<Outcome> {
    const record = await this.read()
    if (typeof record === 'string') return record
    // Whoever has left may be paying it anew by now, in another way.
    if (!navigation.isFocused()) return 'open'
    const changed = record && this.compare(record)
    const sent = this.sentFrom(navigation)
    // Whoever has to read another total first is not asked whether to pay again.
    const last = await askForLast(sent, !changed)
    if (changed && last?.became !== 'arrived') return changed
    // The record tells nothing of a part: what has not come is paid by the same press.
    const goesOn = !last || last.became === 'again' || (this.isPart && last.became === 'notArrived')
    if (!goesOn) return this.concludeLast(last)
    // It may have been paid while its user decided.
    const decided = last?.became === 'again' ? await this.read() : undefined
    if (typeof decided === 'string') return decided
    // Whoever has only asked for the last one may have chosen nothing yet.
    if (!navigation.isFocused() || !this.choice.getIsValid) return 'open'
    const alias = this.choice.paymentMethodSelect?.alias
    if (alias === 'PAYPAL') return this.payAtProvider(navigation, sent)
    if (alias !== 'CREDIT') {
      const request = this.request()
      const more = { isOne: !this.isPart, adds: this.isPart }
      const answer = await sendOwn(() => PaymentApi.pay(request), { ...sent, ...more })
      // The last one has arrived after all, and its user wants no other.
      const arrived = answer.errorCode === ErrorCode.REPEATED && (await askForLast(sent, false))
      return arrived ? this.concludeLast(arrived) : this.conclude(answer)
    }
    await this.payByCredit(navigation, sent)
    return 'open'
  }

  private get isPart() {
    return isPart(this.choice.payment)
  }

  private get thing() {
    return thingOf(this.choice.payment)
  }

  private sentFrom(navigation: ScreenNavigation): Thing {
    const { payment, total, moneySelect } = this.choice
    const find = async () => {
      const isFound = isPaid((await PaymentApi.record(payment, silent)).data)
      if (isFound) this.notePaidBefore()
      return isFound
    }
    return {
      thing: this.thing,
      title: paidTitle(this.choice),
      text: [payment.orderNo, money(total, moneySelect)].filter(Boolean).join(' · '),
      find: this.isPart ? undefined : find,
      look() {
        backToPayment(navigation)
        payment.afterPayment(navigation)
      },
    }
  }

  /** What there is to pay now, where the server can say that, or why nothing is paid. */
  private async read(): Promise<PaymentInfo | Outcome | undefined> {
    const answer = await PaymentApi.record(this.choice.payment)
    // Some servers cannot read the records of each business.
    if (isRefused(answer) || answer.errorCode === 500) return undefined
    if (!isDone(answer)) return this.refuse(answer)
    const { data: record = {} } = answer
    // Another part may have been paid.
    if (this.isPart || !isPaid(record)) return record
    await forgetSend(this.thing)
    this.notePaidBefore()
    return 'paid'
  }

  private notePaidBefore() {
    this.setPaidBefore({ title: translate('lang_Paid'), subtitle: translate('payment_already_paid') })
  }

  /** What keeps it from being paid as the page shows it. */
  private compare(record: PaymentInfo): Outcome | undefined {
    const { payment, moneySelect, markupRate } = this.choice
    const { amount: written, currency = 'USD' } = totalIn(record) ?? {}
    const amount = MyParseFloat(written)
    const share = markupIn(record)
    // What was asked for when the page opened is older.
    this.askForFee.cancel()
    // An order in another currency is kept in US dollars besides.
    const shown = currency === moneySelect ? payment.feeAmount : payment.grandTotalAmountUsd
    const isKnown = !this.isPart && (currency === moneySelect || currency === 'USD')
    if (amount && shown && isKnown && !isTotalOf(amount, shown, share)) {
      this.setNewTotal({ amount, currency })
      return 'otherTotal'
    }
    if (share === markupRate) return undefined
    // The page shows it now, and the next press pays.
    this.choice.setMarkupRate(share)
    const { total, moneySelect: own } = this.choice
    Toast.info(`${translate('lang_Total_Amount')} ${money(total, own)}`, Toast.LONG)
    return 'open'
  }

  private setPaidBefore(paid: Paying['paidBefore']) {
    this.paidBefore = paid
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

  private payByCredit(navigation: ScreenNavigation, sent: Thing) {
    const { total, moneySelect } = this.choice
    return askForCode(navigation, {
      ...sent,
      title: translate('lang_payment_success_Payment_title'),
      data: { body: this.request() },
      summary: money(total, moneySelect),
      alertTitle: translate('lang_error'),
      isPayment: true,
      isOne: !this.isPart,
      confirm: ({ body, otpCode, otpRef }) => PaymentApi.pay({ ...body, otpCode, otpRef }),
      open: () => {
        backToPayment(navigation)
        this.showPaid(navigation)
      },
      finish: () => this.showPaid(navigation),
    })
  }

  /** In place of its payment page, also where that lies below others, or was opened anew meanwhile: nobody pays it again there. */
  showPaid(navigation: ScreenNavigation) {
    const page = navigation
      .getState()
      .routes.find(
        ({ name, params }) =>
          name === 'BunkerPaymentSelectScreen' && thingOf(params as Payment) === this.thing,
      )
    if (page) showPaid(page.key, this.choice, this.paidBefore)
  }

  private async payAtProvider(navigation: ScreenNavigation, sent: Thing): Promise<Outcome> {
    const begun = await PaymentApi.beginAtProvider(this.request())
    const order = begun.data?.thirdPayOrderId
    // Whatever became of this call, nothing has been paid by it.
    if (!navigation.isFocused()) return 'open'
    if (!isDone(begun) || !order) return this.refuse(begun)
    // The provider's page does not say whether anything was paid there, and this application may end behind it.
    const ask = { to: paths.paypalConfirm, body: { thirdPayOrderId: order }, notDone: NOTHING_PAID }
    const page = PAYPAL_URL + encodeURIComponent(order)
    if (!(await doElsewhere(sent, ask, () => openPayPal(page, URLRoutePath.prefix))))
      return this.refuse({ errorCode: 0, errorMessage: translate('lang_Request_error_please_retry') })
    const last = await askForLast(sent, false)
    // Whoever has left may have paid in another way since, and is told only of what was paid here.
    const isTold = last?.became === 'arrived' || navigation.isFocused()
    return last && isTold ? this.concludeLast(last) : 'open'
  }

  /** It may have been paid in another way than is chosen now. */
  private concludeLast(last: Last) {
    if (last.became === 'arrived') this.setPaidBefore({ title: last.title, subtitle: last.text })
    return this.conclude(answerOf(last))
  }

  private async conclude(answer: Result): Promise<Outcome> {
    if (isDone(answer)) return 'paid'
    // Networks send a call again when its answer is lost: the first one may have paid.
    if (answer.errorMessage === NOT_PAYABLE && (await this.read()) === 'paid') return 'paid'
    // The page says that nobody knows.
    return this.isUnclear && !isRefused(answer) ? 'open' : this.refuse(answer)
  }

  private refuse(answer: Result): Outcome {
    const { errorMessage, errMsg } = answer
    const isLimit = [errorMessage, errMsg].includes(TOO_MANY)
    const message = isLimit ? translate('BU_more_request_limit') : translateServerKeyWithDot(errorMessage)
    // The end of a session has an alert of its own.
    if (!isSessionOver(answer)) Toast.fail(message, Toast.LONG)
    return 'open'
  }
}
