/*
 * Holds what was entered about a bank transfer, and turns it into the `Remittance` that is sent.
 * `isComplete` says whether the required parts are there, and `details` trims and filters them.
 */
import { makeAutoObservable } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { MIME_TYPES } from '@/common/files/kinds'
import type { Remittance } from '../LedraApi'

/**
 * One limit for images, for all images together and for documents.
 */
const MOST_SLIPS = 3

/** What the user says of a bank transfer. */
export class RemittanceForm {
  /** As typed. Until then it is what has to be remitted. */
  amount?: string = undefined
  sourceBank = ''
  remittanceDate?: Date = undefined
  transactionReference = ''
  remarks = ''
  readonly bankSlips = new DocumentsStore({
    changeClearDocuments: true,
    documentTypes: [MIME_TYPES.PDF, MIME_TYPES.JPG, MIME_TYPES.PNG],
    maxSize: 5,
    maxImages: MOST_SLIPS,
    maxAllImages: MOST_SLIPS,
    maxDocuments: MOST_SLIPS,
  })

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /**
   * Neither the amount nor the remarks count here; the repayment checks the amount itself. A name
   * of mere spaces is trimmed to '' and counts as missing.
   */
  get isComplete() {
    const { sourceBank, transactionReference, remittanceDate, bankSlips } = this
    return Boolean(
      sourceBank.trim() && transactionReference.trim() && remittanceDate && bankSlips.hasDocuments,
    )
  }

  /**
   * Leaves out the amount, which the repayment adds. Without a date it gives 0, so `isComplete`
   * has to be checked first where the date is sent. Of three slips, one without `remoteUri` and
   * one with `deleted` at 1, a single attachment remains.
   */
  get details(): Remittance {
    return {
      sourceBank: this.sourceBank.trim(),
      remittanceDate: this.remittanceDate?.getTime() ?? 0,
      transactionReference: this.transactionReference.trim(),
      remarks: this.remarks,
      attachments: this.bankSlips.documents.flatMap(({ remoteUri, deleted }) =>
        remoteUri && deleted !== 1 ? remoteUri : [],
      ),
    }
  }

  /**
   * From the first call on, even with '', the amount no longer follows what has to be remitted.
   */
  setAmount(amount: string) {
    this.amount = amount
  }

  setSourceBank(name: string) {
    this.sourceBank = name
  }

  setRemittanceDate(date: Date) {
    this.remittanceDate = date
  }

  setTransactionReference(reference: string) {
    this.transactionReference = reference
  }

  setRemarks(remarks: string) {
    this.remarks = remarks
  }
}
