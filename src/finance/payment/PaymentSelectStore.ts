import { makeAutoObservable, observable, runInAction } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { MIME_TYPES } from '@/common/files/kinds'
import { Check, type Fault, missing } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { MarketDataApi } from '@/core/api/MarketDataApi'
import { Toast } from '@/core/feedback/Toast'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { fileFault } from '@/kit/files/files'
import { inCents, product, sum } from '@/kit/prices/money'
import type { Payment } from '@/rfq'
import { type CreditAccount, FinanceApi } from '../FinanceApi'
import { canChoose, type OfferedMethod, offeredMethods } from './offeredMethods'
import { PaymentApi } from './PaymentApi'
import { feeOn } from './paymentRecord'
import { currencyOf, methodQuery } from './requests'

const PROOFS = {
  documentTypes: [MIME_TYPES.PDF, MIME_TYPES.JPG, MIME_TYPES.PNG],
  multipleDocuments: true,
  changeClearDocuments: true,
  maxAllImages: 3,
  maxSize: 5,
}

/** Says so when nothing has come. */
async function toldData<Data>(call: Promise<Result<Data>>) {
  const answer = await call
  if (!isDone(answer)) Toast.fail(answer.errorMessage, Toast.LONG)
  return answer.data
}

/** How one payment is to be made: the methods offered for it, and what the payer has chosen. */
export class PaymentSelectStore {
  termsHasChecked = false
  readonly methods = new Loaded(PaymentApi.paymentMethodStrategy)
  /** Of a bank transfer. */
  readonly proofs = new DocumentsStore(PROOFS)
  readonly check = new Check(() => this.findMissing())
  /** What the operator takes for the payment, as a share of the amount. The record of the payment tells it. */
  markupRate = 0
  /** How many Singapore dollars a US dollar is. */
  rate?: number = undefined
  creditData?: CreditAccount = undefined
  private alias?: string = undefined

  constructor(readonly payment: Payment) {
    makeAutoObservable(this, { payment: false, creditData: observable.ref }, { autoBind: true })
  }

  async loadRate() {
    const rate = await toldData(MarketDataApi.currenciesSGP())
    if (rate) runInAction(() => (this.rate = rate))
  }

  async loadCredit() {
    const credit = await toldData(FinanceApi.getMyCredit())
    if (credit) runInAction(() => (this.creditData = credit))
  }

  /** Of the credit line. */
  get balance() {
    return this.creditData?.availableBalance
  }

  loadPayMethods() {
    return this.methods.load(methodQuery(this.payment))
  }

  get payMethod(): OfferedMethod[] {
    return offeredMethods(this.payment, this.methods.data ?? [])
  }

  /** Nothing once the method can no longer be chosen, as after a credit line was used up. */
  get paymentMethodSelect() {
    return this.payMethod.find((method) => method.alias === this.alias && canChoose(method))
  }

  setPaymentMethodSelect({ alias }: OfferedMethod) {
    this.alias = alias
  }

  toggleTermsHasChecked() {
    this.termsHasChecked = !this.termsHasChecked
  }

  get moneySelect() {
    return currencyOf(this.payment)
  }

  /** What the provider adds to an amount, to the cent. */
  chargeOn(amount: number) {
    const { alias, rate = 0 } = this.paymentMethodSelect ?? {}
    return alias === 'PAYPAL' ? inCents(product(amount, rate)) : 0
  }

  setMarkupRate(share: number) {
    this.markupRate = share
  }

  get serviceFee() {
    return feeOn(this.payment.feeAmount, this.markupRate)
  }

  /** What leaves the payer's account. */
  get total() {
    const { feeAmount } = this.payment
    return sum([feeAmount, this.chargeOn(feeAmount), this.serviceFee])
  }

  get getIsValid() {
    return !this.findMissing()
  }

  private findMissing(): Fault | undefined {
    const { paymentMethodSelect: method, proofs } = this
    if (!method) return { at: 'method', message: translate('SS_select_paymentMethod') }
    const { hasAttachment, requireAttachment } = method.attachment
    if (hasAttachment && requireAttachment && !proofs.hasDocuments) return missing('proofs', 'CD_bank_slip')
    const unsent = hasAttachment ? fileFault('proofs', proofs) : undefined
    if (unsent) return unsent
    if (!this.termsHasChecked) return { at: 'terms', message: translate('Agreement_has_not_been_selected') }
  }
}
