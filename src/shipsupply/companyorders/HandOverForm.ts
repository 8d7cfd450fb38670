/*
 * Holds what a seller enters to hand over an order, checks it and sends it. The loaded order
 * decides through isPickup which fields are needed and which call is made, so submit gives false
 * until there is an order. After the check it sends through sendWritten and tells of the move to
 * PAD. The entries leave the form through written and come back through takeBack.
 */
import { makeAutoObservable, observable } from 'mobx'
import { isOver } from '@/common/dates'
import { Check, type Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { asRead } from '@/kit/sending/asRead'
import { sendWritten } from '@/kit/sending/sent'
import { showMoved } from '@/rfq'
import { CompanyOrderApi } from '../api/CompanyOrderApi'
import type { CompanyOrder } from './records'

/** The time of one date on the day of another. */
function onDay(day: Date, time: Date) {
  // Seconds are dropped: the 12th with a time picked on the 3rd at 14:30:50 gives the 12th at
  // 14:30:00 in the device's time zone, as milliseconds.
  return new Date(
    day.getFullYear(),
    day.getMonth(),
    day.getDate(),
    time.getHours(),
    time.getMinutes(),
  ).getTime()
}

/** How an order leaves its seller: fetched by the platform's courier, or on the seller's own way. */
export class HandOverForm implements Lasting {
  readonly order = new Loaded(CompanyOrderApi.getTransactionOrderDetail)
  /** Of the pickup, or when it arrives. */
  day?: Date = undefined
  ready?: Date = undefined
  close?: Date = undefined
  wayBillNumber = ''
  readonly check = new Check(() => this.findFault())
  /**
   * With status PAD, an empty wayBillNumber here is enough; a typed 123 counts as sent only if the
   * order as read has 123 too.
   */
  readonly read = asRead(this.order, ({ status }) => status, {
    // Whoever has handed it over meanwhile may have done so otherwise.
    isSent: ({ status, wayBillNumber = '' }) =>
      status === 'PAD' && (!this.wayBillNumber || wayBillNumber === this.wayBillNumber),
  })

  constructor() {
    // With autoBind the setters can be handed over as callbacks without losing this.
    makeAutoObservable(
      this,
      { day: observable.ref, ready: observable.ref, close: observable.ref },
      { autoBind: true },
    )
  }

  get written() {
    const { day, ready, close, wayBillNumber } = this
    return { day, ready, close, wayBillNumber }
  }

  /**
   * Takes the same four keys that written gives; a new field has to be added there to come back.
   */
  takeBack(written: HandOverForm['written']) {
    Object.assign(this, written)
  }

  setDay(day: Date) {
    this.day = day
  }

  setReady(time: Date) {
    this.ready = time
  }

  setClose(time: Date) {
    this.close = time
  }

  setWayBillNumber(number: string) {
    this.wayBillNumber = number
  }

  get isPickup() {
    return this.order.data?.isHrbDelivery === 1
  }

  /** Answers whether the buyer knows of it now. */
  async submit() {
    const { order, check, read } = this
    const { data } = order
    if (!data || !check.passes()) return false
    const isSent = await sendWritten(() => this.send(data), { answers: read })
    if (isSent) showMoved('PAD')
    return Boolean(isSent)
  }

  private send(order: CompanyOrder) {
    // The defaults are there for the types: findFault lets nothing through without a day, nor a
    // pickup without ready and close.
    const { day = new Date(), ready = day, close = day, wayBillNumber } = this
    const date = day.getTime()
    if (!this.isPickup)
      return CompanyOrderApi.submitDeliveryInfo(order.id, { deliveryDate: date, wayBillNumber })
    return CompanyOrderApi.submitPickupInfo(order.id, {
      pickupDate: date,
      readyByTime: onDay(day, ready),
      closeTime: onDay(day, close),
    })
  }

  /**
   * Gives the first fault alone, in the order of the fields. Both times are moved to the pickup
   * day before they are compared, as a picked time may carry another date; 14:30 to 14:30 is
   * refused.
   */
  private findFault(): Fault | undefined {
    const { day, ready, close } = this
    const missing = (at: string, key: string) => ({ at, message: translate(key) })
    if (isOver(day)) return missing('day', 'lang_date_is_over')
    if (!this.isPickup) return day ? undefined : missing('day', 'Set_Estimated_Delivery_Date')
    if (!day) return missing('day', 'lang_select_pick_up_date')
    if (!ready) return missing('ready', 'lang_select_pick_up_start_time')
    if (!close) return missing('close', 'lang_select_pick_up_close_time')
    // No courier comes before the packages are ready.
    if (onDay(day, close) <= onDay(day, ready)) return missing('close', 'Note_Please_set_at_least_120_msg')
  }
}
