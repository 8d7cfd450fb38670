import dayjs from 'dayjs'
import { makeAutoObservable, observable } from 'mobx'
import type { TermsStore } from '@/account'
import { isOver, momentOfDay } from '@/common/dates'
import { MyParseInt } from '@/common/numbers'
import { once } from '@/common/once'
import { valuesOf } from '@/common/said'
import { Check, type Fault, missing } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { serverTime } from '@/core/session/serverTime'
import { SNPTabArray } from '@/core/status/tabs'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import { hasAgreed } from '@/kit/form/hasAgreed'
import { asRead, type Read, sumOfSaid } from '@/kit/sending/asRead'
import { sendForm } from '@/kit/sending/sent'
import { PriceRange } from '../forms/PriceRange'
import type { SentEnquiry } from '../records'
import { SNPApi } from '../SNPApi'
import { goneAs } from '../status'
import type { VesselDetail } from '../vessel/records'
import { sentPage } from './sentPage'
import type { Wish } from './wish'

export interface Wanted extends Wish {
  /** The vessel that it is about. */
  id?: string
  /** What has led to her. */
  collection?: string
  /** They are still to be built. */
  isNew?: boolean
}

const WISHED: (keyof Wish)[] = ['vesselType', 'dwt', 'age', 'builtCountry']

/** Nobody sells a ship for less. */
const LEAST_PRICE = 10_000

/** What the buyer has read of her. Only some servers say of one on sale that she is. */
const offered = (vessel: VesselDetail) => [
  goneAs(vessel),
  valuesOf(vessel, ['platformPriceDisplay', 'vesselType', 'dwt', 'builtYear']),
]

/** A buyer asks for a vessel on sale, for one that fits, or for new buildings. */
export class AddEnquriyStore implements Lasting {
  readonly wish: Wish
  /** What the filters said that have led here. */
  private readonly filters: Wish
  /** Of new buildings. */
  count = ''
  deliveryArea = ''
  from?: Date = undefined
  to?: Date = undefined
  remarks = ''
  readonly budget = new PriceRange()
  readonly contact = new Contact()
  readonly check = new Check(() => this.fault)
  readonly vessel = new Loaded(SNPApi.getVesselDetail)
  private readonly offer?: Read
  readonly id?: string
  private readonly collection?: string
  readonly isNew: boolean

  constructor({ id, collection, isNew = false, ...wish }: Wanted = {}) {
    this.id = id
    this.offer = id ? asRead(this.vessel, offered) : undefined
    this.collection = collection
    this.isNew = isNew
    this.wish = wish
    this.filters = { ...wish }
    makeAutoObservable(
      this,
      { id: false, isNew: false, from: observable.ref, to: observable.ref },
      { autoBind: true },
    )
    this.contact.fillFromUser()
  }

  load() {
    return this.id ? this.vessel.load(this.id) : undefined
  }

  setWish(wish: Wish) {
    Object.assign(this.wish, wish)
  }

  setCount(text: string) {
    this.count = text
  }

  setDeliveryArea(text: string) {
    this.deliveryArea = text
  }

  /** Most buyers take her within a month. What is still to be built takes years. */
  setFrom(date: Date) {
    this.from = date
    if (!this.isNew) this.to ??= momentOfDay(dayjs(date).add(1, 'month').toDate())
  }

  setTo(date: Date) {
    this.to = date
    const start = this.isNew ? 0 : dayjs(date).subtract(1, 'month').valueOf()
    this.from ??= momentOfDay(new Date(Math.max(serverTime(), start)))
  }

  setRemarks(text: string) {
    this.remarks = text
  }

  /** A price is typed for her, or for whatever is looked for. */
  get read(): Lasting['read'] {
    return this.offer ?? { says: () => ({ all: sumOfSaid(valuesOf(this.wish, WISHED)) }) }
  }

  get written() {
    const { filters, wish, count, deliveryArea, from, to, remarks, budget, contact } = this
    const own = { count, deliveryArea, from, to, remarks }
    return { own, filters, wish: { ...wish }, budget: { ...budget }, contact: contact.written }
  }

  takeBack({ own, filters, wish, budget, contact }: AddEnquriyStore['written']) {
    Object.assign(this, own)
    // Whoever looks for something else by now asks for that.
    const newer = Object.entries(this.filters).filter(
      ([name, code]) => code && code !== Reflect.get(filters, name),
    )
    this.setWish({ ...wish, ...Object.fromEntries(newer) })
    Object.assign(this.budget, budget)
    this.contact.takeBack(contact)
  }

  private get wishFault(): Fault | undefined {
    const { vesselType, dwt, age, builtCountry } = this.wish
    if (this.id) return undefined
    if (!vesselType) return missing('vesselType', 'SP_Vessel_Type_building')
    if (!dwt) return missing('dwt', 'SP_capacityDWT')
    if (!age && !this.isNew) return missing('age', 'SP_age')
    if (!builtCountry) return missing('builtCountry', 'SP_ship_builder')
    return this.isNew && !MyParseInt(this.count) ? missing('count', 'SP_no_new_building') : undefined
  }

  private get fault(): Fault | undefined {
    const { from, to, budget, contact } = this
    // Of new buildings, a single price is a hint.
    const isBinding = !this.isNew || Boolean(budget.min && budget.max)
    const isCheap =
      isBinding && [budget.min, budget.max].some((price) => price && Number(price) < LEAST_PRICE)
    if (this.wishFault) return this.wishFault
    if (!this.deliveryArea.trim()) return missing('deliveryArea', 'SP_deliver_ship_to')
    if (!from || !to) return missing('delivery', 'SP_deliver_ship_on')
    if (from > to) return { at: 'delivery', message: translate('SP_later_than_deliver_start_date') }
    if (isOver(to)) return { at: 'delivery', message: translate('lang_date_is_over') }
    if (budget.orderFault('budget')) return budget.orderFault('budget')
    if (isCheap)
      return { at: 'budget', message: `${translate('SP_price_cannot_be_lower_than')}${LEAST_PRICE}` }
    if (!contact.isReachable) return { at: 'contactNo', message: translate('lang_leave_a_contact') }
    return contact.numberFault() ?? contact.emailFault('SP_email_address_is_invalid')
  }

  private get form(): SentEnquiry {
    const { budget, contact, from, to, isNew } = this
    const { contactName, contactNoCountry, contactNo, contactEmail, companyName } = contact.record
    return {
      ...(this.id ? { vesselFormId: this.id, collection: this.collection } : this.wish),
      ...(isNew && { newBuildingNum: MyParseInt(this.count) }),
      minPrice: budget.min,
      maxPrice: budget.max,
      currency: budget.currency,
      negotiationFlag: budget.isEmpty ? 1 : 0,
      deliveryArea: this.deliveryArea.trim(),
      deliveryStartTime: from?.getTime(),
      deliveryEndTime: to?.getTime(),
      remarks: this.remarks,
      cpName: contactName,
      cpPhoneCode: contactNoCountry,
      cpMobileNumber: contactNo,
      cpEmail: contactEmail,
      cpCompanyName: companyName,
    }
  }

  send = once(async (terms: TermsStore) => {
    if (!this.check.passes() || !hasAgreed(terms)) return
    await sendForm(() => SNPApi.addEnquiry(this.form), sentPage, {
      answers: this.offer,
      adds: true,
      look: ['SNPNavigator', { page: SNPTabArray.buyTabSNP }],
    })
  })
}
