/*
 * Keeps the draft of a charter's final information while a form fills it through the setters.
 * findFault names the first gap in it, and formFor turns it into the request for a given offer.
 * The draft leaves through written and comes back through takeBack, so both must agree on its
 * shape.
 */
import { makeAutoObservable } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { MIME_TYPES } from '@/common/files/kinds'
import { type Fault, missing } from '@/components/forms/Check'
import { fileFault } from '@/kit/files/files'
import { stepPapers } from '../common/documents'
import type { CharterOffer, DeliveryForm } from '../records'

const { XLS, XLSX, DOC, DOCX, PDF, JPG } = MIME_TYPES

/** What the owner records once a fixed charter was delivered. */
export class AddFinalInfoStore {
  amount = ''
  paymentStatus = ''
  deliveryDate?: Date = undefined
  remarks = ''
  readonly files = new DocumentsStore({
    documentTypes: [XLS, XLSX, DOC, DOCX, PDF, JPG],
    multipleDocuments: true,
    changeClearDocuments: true,
  })

  constructor() {
    // The files are a store of their own and stay out of this one. Bound methods can be handed to
    // inputs as bare callbacks.
    makeAutoObservable(this, { files: false }, { autoBind: true })
  }

  get written() {
    const { files, amount, paymentStatus, deliveryDate, remarks } = this
    return { files: files.written, own: { amount, paymentStatus, deliveryDate, remarks } }
  }

  takeBack({ files, own }: AddFinalInfoStore['written']) {
    this.files.takeBack(files)
    // The keys of own are the field names themselves, so a renamed field must be renamed in
    // written too.
    Object.assign(this, own)
  }

  setAmount(amount: string) {
    this.amount = amount
  }

  setPaymentStatus(status: string) {
    this.paymentStatus = status
  }

  setDeliveryDate(date: Date) {
    this.deliveryDate = date
  }

  setRemarks(remarks: string) {
    this.remarks = remarks
  }

  /**
   * Checks from the top of the form down and stops at the first gap. Remarks may stay empty.
   */
  findFault(): Fault | undefined {
    if (!this.amount) return missing('amount', 'CH_finalAmount')
    if (!this.paymentStatus) return missing('paymentStatus', 'CH_paymentStatus')
    if (!this.deliveryDate) return missing('deliveryDate', 'CH_actualDeliveredDate')
    return fileFault('files', this.files)
  }

  /**
   * Run findFault first: without a date, 0 would be sent.
   */
  formFor({ enquiryId, offerId }: CharterOffer): DeliveryForm {
    return {
      enquiryId,
      offerId,
      finalAmount: this.amount,
      paymentStatus: this.paymentStatus,
      deliveryDate: this.deliveryDate?.getTime() ?? 0,
      documents: stepPapers(this.files),
      remarks: this.remarks.trim(),
    }
  }
}
