import { Big } from 'big.js'
import { makeAutoObservable } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { MIME_TYPES } from '@/common/files/kinds'
import { Loaded } from '@/components/page/Loaded'
import { sum } from '@/kit/prices/money'
import type { Payment } from '@/rfq'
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

/** How one payment is to be made: the methods offered for it, and what the payer has chosen. */
export class PaymentSelectStore {
  termsHasChecked = false
  readonly methods = new Loaded(PaymentApi.paymentMethodStrategy)
  /** Of a bank transfer. */
  readonly proofs = new DocumentsStore(PROOFS)
  /** What the operator takes for the payment, as a share of the amount. The record of the payment tells it. */
  markupRate = 0
  private alias?: string = undefined

  constructor(readonly payment: Payment) {
    makeAutoObservable(this, { payment: false }, { autoBind: true })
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
    return alias === 'PAYPAL' ? new Big(amount).times(rate).round(2).toNumber() : 0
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
    const { paymentMethodSelect: method, proofs } = this
    if (!method || !this.termsHasChecked) return false
    if (!method.attachment.hasAttachment) return true
    return proofs.checkDocumentIsValid() && (proofs.hasDocuments || !method.attachment.requireAttachment)
  }
}
