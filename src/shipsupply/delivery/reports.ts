import { makeAutoObservable } from 'mobx'
import { dateToSend, isOver, momentOfDay, newDate } from '@/common/dates'
import type { Logistics } from '@/core/api/rfq'
import { serverTime } from '@/core/session/serverTime'
import { loadValue, saveValue } from '@/core/storage/stored'
import { ownKey } from '@/core/user/ownKey'
import { translate } from '@/i18n/translate'
import { firstEmpty, reportCheck } from '@/rfq/trade'

// What a seller tells of a delivery, while it is typed.

const AN_HOUR = 3_600_000
const COMPANY = 'DeliveryCompany'

const pastFault = (at: string, isPast: boolean) =>
  isPast ? { at, message: translate('lang_date_is_over') } : undefined

/** Of goods that the seller brings. */
export class Waybill {
  estDeliveryDate?: Date = undefined
  airwayBillNumber = ''
  desc = ''
  /** Of one that was reported: the goods may have come by then. */
  isCorrection = false
  readonly check = reportCheck(
    () =>
      firstEmpty(
        ['date', 'lang_Select_date', this.estDeliveryDate],
        ['number', 'deliverydetails_details_waybil', this.airwayBillNumber.trim()],
        ['company', 'cartdetailsbymself_package_del', this.desc.trim()],
      ) ?? pastFault('date', !this.isCorrection && isOver(this.estDeliveryDate)),
  )

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  set(change: Partial<Pick<Waybill, 'estDeliveryDate' | 'airwayBillNumber' | 'desc' | 'isCorrection'>>) {
    Object.assign(this, change)
  }

  correct({ estDeliveryDate, airwayBillNumber = '', desc = '' }: Partial<Logistics>) {
    this.set({ estDeliveryDate: newDate(estDeliveryDate), airwayBillNumber, desc, isCorrection: true })
  }

  /** Most sellers have one way to bring things: it stands there already the next time. */
  async suggestCompany() {
    const last = await loadValue<string>(ownKey(COMPANY))
    if (last && !this.desc) this.set({ desc: last })
  }

  keepCompany() {
    void saveValue(ownKey(COMPANY), this.desc)
  }

  /** The company alone may be that of the last time. */
  get written() {
    const { estDeliveryDate, airwayBillNumber, desc, isCorrection } = this
    if (!estDeliveryDate && !airwayBillNumber) return undefined
    return { estDeliveryDate, airwayBillNumber, desc, isCorrection }
  }

  get record() {
    const { estDeliveryDate, airwayBillNumber, desc } = this
    return {
      estDeliveryDate: estDeliveryDate && momentOfDay(estDeliveryDate).toISOString(),
      airwayBillNumber: airwayBillNumber.trim(),
      desc,
    }
  }
}

/** When the platform's own logistics may fetch the goods. */
export class PickupWindow {
  from?: Date = undefined
  to?: Date = undefined
  readonly check = reportCheck(
    () =>
      firstEmpty(
        ['from', 'ME_mybusiness_TimelinePage_PickupFrom_label', this.from],
        ['to', 'ME_mybusiness_TimelinePage_PickupTo_label', this.to],
      ) ?? pastFault('to', Number(this.to) <= serverTime()),
  )

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** A driver needs some time. */
  get earliestEnd() {
    return new Date((this.from?.getTime() ?? serverTime()) + AN_HOUR)
  }

  setFrom(from: Date) {
    this.from = from
    if (!this.to || this.to < this.earliestEnd) this.to = this.earliestEnd
  }

  setTo(to: Date) {
    this.to = to
  }

  get written() {
    const { from, to } = this
    return from || to ? { from, to } : undefined
  }

  takeBack(written: PickupWindow['written']) {
    Object.assign(this, written)
  }

  get record() {
    return { pickupFrom: dateToSend(this.from, true), pickupTo: dateToSend(this.to, true) }
  }
}
