import { makeAutoObservable } from 'mobx'
import { dateToSend } from '@/common/dates'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { Check, type Fault } from '@/components/forms/Check'
import { ONE_PHOTO } from '@/components/named/AttachmentUploadList'
import { SingleAlert } from '@/core/feedback/alerts'
import { SubCategory } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { fileFault } from '@/kit/files/files'

// What a seller tells of a delivery, while it is typed.

const AN_HOUR = 3_600_000

const checkOf = (find: () => Fault | undefined) => new Check(find, (msg) => SingleAlert.show({ msg }))

/** The first of the rows that was left empty. */
function firstEmpty(...rows: [at: string, label: string, value: unknown][]): Fault | undefined {
  const [at, label] = rows.find(([, , value]) => !value) ?? []
  return at && label ? { at, message: translate('createrfq_common_enter') + translate(label) } : undefined
}

/** Of goods that the seller brings. */
export class Waybill {
  estDeliveryDate?: Date = undefined
  airwayBillNumber = ''
  desc = ''
  readonly check = checkOf(() =>
    firstEmpty(
      ['date', 'lang_Select_date', this.estDeliveryDate],
      ['number', 'deliverydetails_details_waybil', this.airwayBillNumber.trim()],
      ['company', 'cartdetailsbymself_package_del', this.desc.trim()],
    ),
  )

  constructor() {
    makeAutoObservable(this, { check: false }, { autoBind: true })
  }

  set(change: Partial<Pick<Waybill, 'estDeliveryDate' | 'airwayBillNumber' | 'desc'>>) {
    Object.assign(this, change)
  }

  get record() {
    const { estDeliveryDate, airwayBillNumber, desc } = this
    // A day, which is the same one wherever it is read.
    return { estDeliveryDate: dateToSend(estDeliveryDate), airwayBillNumber: airwayBillNumber.trim(), desc }
  }
}

/** When the platform's own logistics may fetch the goods. */
export class PickupWindow {
  from?: Date = undefined
  to?: Date = undefined
  readonly check = checkOf(() =>
    firstEmpty(
      ['from', 'ME_mybusiness_TimelinePage_PickupFrom_label', this.from],
      ['to', 'ME_mybusiness_TimelinePage_PickupTo_label', this.to],
    ),
  )

  constructor() {
    makeAutoObservable(this, { check: false }, { autoBind: true })
  }

  /** A driver needs some time. */
  get earliestEnd() {
    return new Date((this.from ?? new Date()).getTime() + AN_HOUR)
  }

  setFrom(from: Date) {
    this.from = from
    if (this.to && this.to < this.earliestEnd) this.to = undefined
  }

  setTo(to: Date) {
    this.to = to
  }

  get record() {
    return { pickupFrom: dateToSend(this.from, true), pickupTo: dateToSend(this.to, true) }
  }
}

/** What was bunkered, and the note that proves it. */
export class BunkerNote {
  quantity = ''
  readonly documents = new DocumentsStore(ONE_PHOTO, '', false)
  readonly check = checkOf(() => this.fault())

  constructor() {
    makeAutoObservable(this, { documents: false, check: false }, { autoBind: true })
  }

  setQuantity(quantity: string) {
    this.quantity = quantity
  }

  get record() {
    const document = this.documents.documents.map(({ name, remoteUri }) => ({
      fileName: name,
      fileLabel: '',
      filePath: remoteUri,
      fileType: 'jpg',
    }))
    return { module: SubCategory.BU.BUBUS, quantity: this.quantity, document }
  }

  private fault() {
    const { documents } = this
    return (
      firstEmpty(
        ['quantity', 'Quantity_T', this.quantity],
        ['document', 'lang_Timeline_BDM_Upload', documents.hasDocuments],
      ) ?? fileFault('document', documents)
    )
  }
}
