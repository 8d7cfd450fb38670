import { makeAutoObservable, observable } from 'mobx'
import { isOver, newDate } from '@/common/dates'
import type { Fault } from '@/components/forms/Check'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import { PriceRange } from '../forms/PriceRange'
import type { PostingForm } from '../records'
import type { PostingRecord } from './records'

/** What a seller says of any vessel: the price, when and where she is handed over, and who sells her. */
export class Offer {
  from?: Date = undefined
  to?: Date = undefined
  deliveryArea = ''
  remarks = ''
  readonly price = new PriceRange()
  readonly contact = new Contact()

  constructor() {
    makeAutoObservable(this, { from: observable.ref, to: observable.ref }, { autoBind: true })
  }

  setFrom(date: Date) {
    this.from = date
  }

  setTo(date: Date) {
    this.to = date
  }

  setDeliveryArea(text: string) {
    this.deliveryArea = text
  }

  setRemarks(text: string) {
    this.remarks = text
  }

  fill(record: PostingRecord) {
    const { deliveryStartTime, deliveryEndTime } = record
    this.from = deliveryStartTime ? newDate(deliveryStartTime, true) : undefined
    this.to = deliveryEndTime ? newDate(deliveryEndTime, true) : undefined
    this.deliveryArea = record.deliveryArea ?? ''
    this.remarks = record.remarks ?? ''
    this.price.fill({ ...record, currency: record.exepectedCurrency })
    this.contact.fill({
      companyName: record.cpCompanyName ?? '',
      contactName: record.cpName ?? '',
      contactEmail: record.cpEmail ?? '',
      contactNo: record.cpMobileNumber ?? '',
      contactNoCountry: record.cpPhoneCode,
    })
  }

  /** For a form that outlives the application. */
  get written() {
    const { from, to, deliveryArea, remarks, price, contact } = this
    return { own: { from, to, deliveryArea, remarks }, price: { ...price }, contact: contact.written }
  }

  takeBack({ own, price, contact }: Offer['written']) {
    Object.assign(this, own)
    Object.assign(this.price, price)
    this.contact.takeBack(contact)
  }

  get termsFault(): Fault | undefined {
    const { price, from, to } = this
    if (price.orderFault('price')) return price.orderFault('price')
    if (from && to && from > to)
      return { at: 'delivery', message: translate('SP_later_than_deliver_start_date') }
    return isOver(to) ? { at: 'delivery', message: translate('lang_date_is_over') } : undefined
  }

  get contactFault(): Fault | undefined {
    const { contact } = this
    if (!contact.isReachable) return { at: 'contactNo', message: translate('lang_leave_a_contact') }
    return contact.numberFault() ?? contact.emailFault('SP_email_address_is_invalid')
  }

  /** As it is sent. */
  get body(): Omit<PostingForm, 'newBuildingFlag' | 'imo' | 'builtCountry' | 'vesselImages'> {
    const { price, contact, from, to, deliveryArea, remarks } = this
    const { contactNoCountry, contactNo, contactName, contactEmail, companyName } = contact.record
    return {
      minPrice: price.min,
      maxPrice: price.max,
      exepectedCurrency: price.currency,
      cpName: contactName,
      cpCompanyName: companyName,
      cpEmail: contactEmail,
      cpPhoneCode: contactNoCountry,
      cpMobileNumber: contactNo,
      deliveryStartTime: from?.getTime() ?? '',
      deliveryEndTime: to?.getTime() ?? '',
      deliveryArea,
      remarks,
    }
  }
}
