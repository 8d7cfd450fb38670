import { makeAutoObservable, observable } from 'mobx'
import { DISPLAY_DATE, format, newDate } from '@/common/dates'
import type { DocumentsStore } from '@/common/files/DocumentsStore'
import { MyParseFloat } from '@/common/numbers'
import { Check, missing } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { fileFault } from '@/kit/files/files'
import { BunkerApi, type SupplierForm } from '../BunkerApi'
import { totalOf } from '../deal/amounts'
import type { GradeLine, OfferRecord } from '../records'
import { newPaper, paperOf, putPaper } from './papers'

const dateOf = (text?: string) => (text ? newDate(text) : undefined)
const textOf = (date?: Date) => date && format(date, DISPLAY_DATE)

const REQUIRED = 'BU_empty'

/** What was delivered, while its supplier records it. */
export class BunkerDeliveryStore {
  readonly offer = new Loaded(BunkerApi.getOfferDetail, (offer) => {
    // What was ordered stays: when it comes again, what was typed stays too.
    if (!this.data.length) this.setData(offer)
  })
  /** The grades with the quantities delivered as typed. */
  data: GradeLine[] = []
  extraCost = ''
  remarks = ''
  bdnDate?: Date = undefined
  invoiceDate?: Date = undefined
  readonly bdn = newPaper()
  readonly invoice = newPaper()
  readonly check = new Check(() => this.findFault())

  constructor() {
    makeAutoObservable<this, 'findFault'>(
      this,
      {
        ...{ offer: false, bdn: false, invoice: false, check: false, findFault: false },
        ...{ bdnDate: observable.ref, invoiceDate: observable.ref },
      },
      { autoBind: true },
    )
  }

  /** Who pays by credit pays from the day of the delivery note. */
  get isShowBDN() {
    return this.offer.data?.paymentMethod === 'CREDIT'
  }

  get totalQuotationAmount() {
    return totalOf(this.data, this.extraCost)
  }

  setData({ details }: OfferRecord) {
    this.data = details.productList.map((line) => ({ ...line }))
    this.extraCost = String(details.extraCost || '')
    this.remarks = details.remarks ?? ''
    this.bdnDate = dateOf(details.bdnDate)
    this.invoiceDate = dateOf(details.invoiceDate)
    putPaper(this.bdn, details.deliveryDocument)
    putPaper(this.invoice, details.invoiceDocument)
  }

  onActualQtyChange(line: GradeLine, actualQty: string) {
    line.actualQty = actualQty
  }

  onExtraCostChange(extraCost: string) {
    this.extraCost = extraCost
  }

  setRemarks(remarks: string) {
    this.remarks = remarks
  }

  setBdnDate(date: Date) {
    this.bdnDate = date
  }

  setInvoiceDate(date: Date) {
    this.invoiceDate = date
  }

  getParams(): SupplierForm {
    const { data, remarks, totalQuotationAmount } = this
    return {
      channel: 'HRB',
      platform: 'MOBILE',
      rfqId: this.offer.data?.rfqId ?? '',
      details: {
        ...this.offer.data?.details,
        productList: data.map((line) => ({ ...line, actualQty: MyParseFloat(line.actualQty) })),
        extraCost: MyParseFloat(this.extraCost),
        totalQuotationAmount,
        remarks,
        bdnDate: textOf(this.bdnDate),
        invoiceDate: textOf(this.invoiceDate),
        deliveryDocument: paperOf(this.bdn),
        invoiceDocument: paperOf(this.invoice),
      },
    }
  }

  private findFault() {
    if (this.data.some(({ actualQty }) => MyParseFloat(actualQty) <= 0))
      return missing('grades', 'BU_actualQty', REQUIRED)
    if (this.isShowBDN && !this.bdnDate) return missing('bdnDate', 'BU_delivery_record_bdn_date', REQUIRED)
    if (!this.invoiceDate) return missing('invoiceDate', 'BU_delivery_record_invoice_date', REQUIRED)
    const paperFault = (at: string, label: string, paper: DocumentsStore) =>
      paper.hasDocuments ? fileFault(at, paper) : missing(at, label, REQUIRED)
    return (
      paperFault('bdn', 'BU_Upload_Bunker_Delivery_Note', this.bdn) ??
      paperFault('invoice', 'BU_Upload_Invoice', this.invoice)
    )
  }
}
