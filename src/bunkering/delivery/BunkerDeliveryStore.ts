import { makeAutoObservable, observable } from 'mobx'
import { DISPLAY_DATE, format, newDate } from '@/common/dates'
import type { DocumentsStore } from '@/common/files/DocumentsStore'
import { MyParseFloat } from '@/common/numbers'
import { Check, missing } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import type { Lasting } from '@/core/user/useWritten'
import { fileFault } from '@/kit/files/files'
import { follower } from '@/kit/form/follower'
import { asRead } from '@/kit/sending/asRead'
import { BunkerApi, type SupplierForm } from '../BunkerApi'
import { totalOf } from '../deal/amounts'
import { gradesAgain } from '../deal/gradesAgain'
import { readDeal } from '../deal/joinDeal'
import { askedIn, offeredIn } from '../deal/said'
import type { GradeLine, InvitationRecord, OfferRecord } from '../records'
import { documentsOf, newPaper, paperOf } from './papers'

const dateOf = (text?: string) => (text ? newDate(text) : undefined)
const textOf = (date?: Date) => date && format(date, DISPLAY_DATE)

const REQUIRED = 'BU_empty'

const said = (offer: OfferRecord) => [askedIn(offer.rfqDetails), offeredIn(offer)]

/** What was delivered, while its supplier records it. */
export class BunkerDeliveryStore implements Lasting {
  readonly offer = new Loaded(
    (quotationId: string) => readDeal(BunkerApi.getOfferDetail(quotationId), { row: this.row, quotationId }),
    (offer) => this.take(offer),
  )
  /** The buyer may have changed what is delivered, and a colleague may have recorded it. */
  readonly read = asRead(this.offer, said, {
    sent: (offer) => said({ ...offer, status: 'V', details: this.getParams().details }),
    own: offeredIn,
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
  private came: GradeLine[] = []
  private follow = follower<BunkerDeliveryStore>(this)
  private followBdn = follower(this.bdn)
  private followInvoice = follower(this.invoice)

  /** The row of the order says more of its payment than the offer. */
  constructor(private row: Partial<InvitationRecord> = {}) {
    makeAutoObservable<this, 'findFault' | 'came' | 'row'>(
      this,
      {
        offer: false,
        read: false,
        bdn: false,
        invoice: false,
        row: false,
        check: false,
        findFault: false,
        came: false,
        bdnDate: observable.ref,
        invoiceDate: observable.ref,
      },
      { autoBind: true },
    )
  }

  /** Who pays by credit pays from the day of the delivery note. */
  get isShowBDN() {
    return (this.row.paymentType ?? this.offer.data?.paymentMethod) === 'CREDIT'
  }

  get totalQuotationAmount() {
    return totalOf(this.data, this.extraCost)
  }

  private take({ details }: OfferRecord) {
    const { productList, extraCost, remarks = '', bdnDate, invoiceDate } = details
    this.data = gradesAgain(productList, this.data, this.came, 'actualQty')
    this.came = productList
    this.follow({
      extraCost: String(extraCost || ''),
      remarks,
      bdnDate: dateOf(bdnDate),
      invoiceDate: dateOf(invoiceDate),
    })
    this.followBdn({ documents: documentsOf(details.deliveryDocument) })
    this.followInvoice({ documents: documentsOf(details.invoiceDocument) })
  }

  get written() {
    const { offer, bdn, invoice, data, extraCost, remarks, bdnDate, invoiceDate } = this
    const own = { data, extraCost, remarks, bdnDate, invoiceDate }
    return offer.data && { record: offer.data, bdn: bdn.written, invoice: invoice.written, own }
  }

  takeBack({ record, bdn, invoice, own }: NonNullable<BunkerDeliveryStore['written']>) {
    this.take(record)
    this.bdn.takeBack(bdn)
    this.invoice.takeBack(invoice)
    Object.assign(this, own)
    if (this.offer.data) this.take(this.offer.data)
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
