import { makeAutoObservable } from 'mobx'
import { dateToSend } from '@/common/dates'
import { firstEmpty, reportCheck } from '@/rfq/trade'

// What a seller tells of a delivery, while it is typed.

const AN_HOUR = 3_600_000

/** Of goods that the seller brings. */
export class Waybill {
  estDeliveryDate?: Date = undefined
  airwayBillNumber = ''
  desc = ''
  readonly check = reportCheck(() =>
    firstEmpty(
      ['date', 'lang_Select_date', this.estDeliveryDate],
      ['number', 'deliverydetails_details_waybil', this.airwayBillNumber.trim()],
      ['company', 'cartdetailsbymself_package_del', this.desc.trim()],
    ),
  )

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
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
  readonly check = reportCheck(() =>
    firstEmpty(
      ['from', 'ME_mybusiness_TimelinePage_PickupFrom_label', this.from],
      ['to', 'ME_mybusiness_TimelinePage_PickupTo_label', this.to],
    ),
  )

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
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
