import { comparer, makeAutoObservable, observable } from 'mobx'
import type { TermsStore } from '@/account'
import { newDate } from '@/common/dates'
import { once } from '@/common/once'
import { type Said, valuesOf } from '@/common/said'
import { Check, type Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { whichFiles } from '@/kit/files/files'
import { Contact } from '@/kit/form/Contact'
import { hasAgreed } from '@/kit/form/hasAgreed'
import { asRead, sendForm, sendWritten } from '@/rfq'
import { PriceRange } from '../forms/PriceRange'
import type { PostingForm } from '../records'
import { SNPApi } from '../SNPApi'
import { formOf } from './postingStep'
import type { PostingRecord } from './records'
import type { SectionImageDocumentListStore } from './SectionImageDocumentListStore'
import { countSent, sentPage } from './sentPage'

/** What only one of the two forms asks for. */
interface Own {
  form: 'VesselSaleForm' | 'NewBuilding'
  photos?: SectionImageDocumentListStore
  fault(): Fault | undefined
  fill(record: PostingRecord): void
  body(): Omit<Partial<PostingForm>, 'id'>
}

/** What its form sends, and whether it may still change. */
const posted = (posting: PostingRecord): Said => [
  valuesOf(posting, ['publish', 'withdrawn', 'sellStatus', 'imo', 'builtCountry']),
  valuesOf(posting, ['minPrice', 'maxPrice', 'exepectedCurrency', 'negotiationFlag']),
  valuesOf(posting, ['deliveryStartTime', 'deliveryEndTime', 'deliveryArea', 'remarks']),
  valuesOf(posting, ['cpName', 'cpCompanyName', 'cpEmail', 'cpPhoneCode', 'cpMobileNumber']),
  valuesOf(posting, ['name', 'engineModel', 'vesselType', 'dwt', 'newBuildingNum']),
  valuesOf(posting, ['extraCapacity', 'extraCapacityUnit']),
  [whichFiles(posting.vesselImages), valuesOf(posting.vesselImages, ['labelKey'])],
]

/**
 * What a seller says of any vessel: the price, when and where she is handed over, and who sells her. With an `id` it changes
 * a posting, as long as the platform has not checked it.
 */
export class Offer {
  from?: Date = undefined
  to?: Date = undefined
  deliveryArea = ''
  remarks = ''
  readonly price = new PriceRange()
  readonly contact = new Contact()
  readonly check = new Check(() => this.fault)
  readonly record = new Loaded(SNPApi.vesselDetailNew, (record) => this.take(record))
  /** The form as its record filled it last. */
  private came?: PostingForm = undefined

  constructor(
    private readonly own: Own,
    readonly id?: string,
  ) {
    if (!id) this.contact.fillFromUser()
    makeAutoObservable<this, 'own' | 'came'>(
      this,
      { own: false, id: false, came: false, from: observable.ref, to: observable.ref },
      { autoBind: true },
    )
  }

  load() {
    return this.id ? this.record.load(this.id) : undefined
  }

  /** The platform has checked it: buyers read it, and it does not change any more. */
  get isClosed() {
    return Boolean(this.record.data?.publish)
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

  /** It comes again when it was changed from another phone: what was typed here stays, and all else follows. */
  private take(record: PostingRecord) {
    const { came } = this
    const form = formOf(record)
    // Whoever has led here did not know what she is. This form would send her without what only the other one has.
    if (form !== this.own.form) {
      if (NavigationService.isInRouteStackTop(this.own.form)) this.replaceBy(form)
      return
    }
    const typed = Object.entries(this.body).filter(
      // Photos look after themselves: some may still be on their way.
      ([name, value]) =>
        came && name !== 'vesselImages' && !comparer.structural(value, Reflect.get(came, name)),
    )
    this.fill(record)
    this.came = this.body
    this.fill({ ...record, ...Object.fromEntries(typed) })
  }

  private fill(record: PostingRecord) {
    const { deliveryStartTime, deliveryEndTime } = record
    this.from = deliveryStartTime ? newDate(deliveryStartTime, true) : undefined
    this.to = deliveryEndTime ? newDate(deliveryEndTime, true) : undefined
    this.deliveryArea = record.deliveryArea ?? ''
    this.remarks = record.remarks ?? ''
    this.price.fill({ ...record, currency: record.exepectedCurrency })
    this.contact.fill({
      ...{ companyName: record.cpCompanyName ?? '', contactName: record.cpName ?? '' },
      ...{ contactEmail: record.cpEmail ?? '', contactNo: record.cpMobileNumber ?? '' },
      contactNoCountry: record.cpPhoneCode,
    })
    this.own.fill(record)
  }

  private get fault(): Fault | undefined {
    const { contact, from, to } = this
    return (
      this.own.fault() ??
      this.price.orderFault('price') ??
      (from && to && from > to
        ? { at: 'delivery', message: translate('SP_later_than_deliver_start_date') }
        : undefined) ??
      this.own.photos?.faultAt('photos') ??
      (contact.isReachable ? undefined : { at: 'contactNo', message: translate('lang_leave_a_contact') }) ??
      contact.numberFault() ??
      contact.emailFault('SP_email_address_is_invalid')
    )
  }

  private get body(): PostingForm {
    const { price, contact, from, to, deliveryArea, remarks, id } = this
    const { contactNoCountry, contactNo, contactName, contactEmail, companyName } = contact.record
    // Where a form asks for none, those that the platform has added stay.
    const { vesselImages = [] } = this.record.data ?? {}
    return {
      ...{ newBuildingFlag: 0, imo: '', builtCountry: '', vesselImages, ...this.own.body(), id },
      ...{ minPrice: price.min, maxPrice: price.max, exepectedCurrency: price.currency },
      ...{ cpName: contactName, cpCompanyName: companyName, cpEmail: contactEmail },
      ...{ cpPhoneCode: contactNoCountry, cpMobileNumber: contactNo },
      ...{ deliveryStartTime: from?.getTime() ?? '', deliveryEndTime: to?.getTime() ?? '' },
      ...{ deliveryArea, remarks },
    }
  }

  private post() {
    return SNPApi.addVessel(this.body)
  }

  send = once(async (terms?: TermsStore) => {
    // Where the form has its own tick, it cannot be sent without.
    if (!this.check.passes() || (terms && !hasAgreed(terms))) return
    if (!this.id) {
      if (await sendForm(this.post, sentPage, { adds: true })) countSent()
      return
    }
    const form = NavigationService.getCurrentRoute()?.key
    const answer = await sendWritten(this.post, {
      answers: asRead(this.record, posted),
    })
    if (!answer) return
    Toast.success(translate('SP_Modified_successfully'))
    // Whoever has left meanwhile stays there.
    if (NavigationService.getCurrentRoute()?.key === form) this.open()
  })

  /** The page of the posting takes the place of its form. */
  open() {
    this.replaceBy('EditVesselSaleForm')
  }

  private replaceBy(routeName: 'EditVesselSaleForm' | Own['form']) {
    if (!this.id) return
    NavigationService.navigateSingle({
      ...{ routeName, replacedRouteName: this.own.form },
      params: { id: this.id },
    })
  }
}
