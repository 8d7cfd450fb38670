import dayjs from 'dayjs'
import { makeAutoObservable, observable } from 'mobx'
import { DATE_WITH_T, newDate } from '@/common/dates'
import { MyParseFloat } from '@/common/numbers'
import { Check, type Fault, missing } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import type { Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { serverTime } from '@/core/session/serverTime'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import { follower } from '@/kit/form/follower'
import { asRead } from '@/kit/sending/asRead'
import { BunkerApi, type SupplierForm } from '../BunkerApi'
import { ofGrade, totalOf } from '../deal/amounts'
import { gradesAgain } from '../deal/gradesAgain'
import { joinDeal } from '../deal/joinDeal'
import { askedIn, offeredIn } from '../deal/said'
import { sellOrders } from '../orders/OrdersStore'
import type { GradeLine, InvitationRecord, OfferRecord } from '../records'

const HOUR = 3_600_000

/** By what an offer is found, with what else its row says; without a quotation, there is none yet. */
export type OfferKey = Pick<InvitationRecord, 'rfqId' | 'quotationId'> & Partial<InvitationRecord>

/** Only its row says whether the supplier has an offer there: the status may be that of the enquiry. */
const isQuoted = ({ quotationId }: Partial<InvitationRecord>) => Boolean(quotationId)

async function load(row: Partial<InvitationRecord>): Promise<Result<OfferRecord>> {
  const carryOn = carryingOn()
  const { rfqId = '', quotationId } = row
  const { data: offer, ...answer } = await (quotationId
    ? BunkerApi.getOfferDetail(quotationId)
    : BunkerApi.getrfqDetails(rfqId))
  if (!offer) return answer
  const { status = 'O', rfqNo } = offer
  const isAsTold = row.buyerChatId && isQuoted(row) === (status !== 'O')
  // Links know no chat. A colleague may have made an offer since, and a change of the enquiry ends it.
  const own = isAsTold || !rfqNo ? undefined : await carryOn(() => sellOrders.find(rfqNo))
  if (own && isQuoted(own) !== isQuoted(row)) return carryOn(() => load(own))
  return { ...answer, data: joinDeal({ offer, row: { ...own, ...row }, quotationId }) }
}

/** Hours that are left, as they can be chosen: whole ones, or half an hour. */
function hoursUntil(end: number) {
  const left = (end - serverTime()) / HOUR
  if (left <= 0) return 0
  return left < 1 ? 0.5 : Math.trunc(left)
}

/** What the supplier puts a price on, and what a colleague has asked for it. */
const said = (offer: OfferRecord) => [
  askedIn({ ...offer.details, ...offer.rfqDetails }),
  isQuoted(offer) && offeredIn(offer),
]

/**
 * By what an offer is known again after a lost answer. Its end counts from the sending, and a form that was filled from the enquiry
 * names the buyer's company.
 */
const asSent = (offer: OfferRecord) =>
  offeredIn({
    ...offer,
    status: 'Q',
    details: { ...offer.details, ovDateWithTz: undefined, companyName: undefined },
  })

/** Nobody has accepted one yet. */
export const isOpen = ({ status, acceptedDttm }: OfferRecord) =>
  !acceptedDttm && (status === 'O' || status === 'Q')

/** What a supplier asks for the bunkers of an enquiry, while it is typed. */
export class BunkeringOfferEditorStore implements Lasting {
  readonly page = new Loaded(load, (offer) => this.take(offer))
  readonly read = asRead(this.page, said, {
    sent: (offer) => asSent({ ...offer, details: this.getParams().details }),
    tells: (offer) => isQuoted(offer) && asSent(offer),
    // One that has run out may be asked for anew.
    own: (offer) => isOpen(offer) && isQuoted(offer) && offeredIn(offer),
  })
  offerData?: OfferRecord = undefined
  /** The grades with their prices as typed. */
  data: GradeLine[] = []
  extraCost = ''
  remarks = ''
  /** In hours, which count from the sending. */
  validity = 0
  validityHasChange = false
  readonly contact = new Contact()
  readonly check = new Check(() => this.priceFault() ?? this.contactFault())
  /** For where the contact cannot be changed. */
  readonly priceCheck = new Check(() => this.priceFault())
  private follow = follower<BunkeringOfferEditorStore>(this)

  constructor() {
    makeAutoObservable<this, 'priceFault' | 'contactFault' | 'follow'>(
      this,
      {
        page: false,
        read: false,
        contact: false,
        check: false,
        priceCheck: false,
        priceFault: false,
        contactFault: false,
        follow: false,
        offerData: observable.ref,
      },
      { autoBind: true },
    )
  }

  /** The buyer has an offer already, and gets new prices. */
  get isRevisingOffer() {
    return Boolean(this.offerData?.quotationId)
  }

  get totalQuotationAmount() {
    return totalOf(this.data, this.extraCost)
  }

  /** Of the offer that the buyer has, as long as no other time is chosen. */
  get storedEnd() {
    const end = this.offerData?.details.ovDateWithTz
    return this.isRevisingOffer && !this.validityHasChange && end ? newDate(end, true) : undefined
  }

  /** New prices leave it as it is: whole hours from now would take some of it away each time. */
  private get endsAt() {
    const end = this.storedEnd?.getTime() ?? 0
    return end > serverTime() ? end : serverTime() + this.validity * HOUR
  }

  /** Begins anew: nothing that was typed stays. */
  setData(offer: OfferRecord) {
    Object.assign(this, { offerData: undefined, data: [], validityHasChange: false })
    this.follow = follower<BunkeringOfferEditorStore>(this)
    this.take(offer)
  }

  /** The enquiry may have changed meanwhile, or a colleague the offer: what was typed stays, and all else follows. */
  private take(offer: OfferRecord) {
    const { productList, extraCost, remarks = '', ovDateWithTz } = offer.details
    this.data = gradesAgain(productList, this.data, this.offerData?.details.productList ?? [], 'unitPrice')
    this.offerData = offer
    this.follow({
      extraCost: String(extraCost || ''),
      // Before the first offer, the details are the buyer's.
      remarks: this.isRevisingOffer ? remarks : '',
    })
    if (!this.validityHasChange)
      this.validity = ovDateWithTz ? hoursUntil(newDate(ovDateWithTz, true).getTime()) : 0
    if (this.contact.isTyped) return
    this.contact.fillFromUser()
    if (this.isRevisingOffer) this.contact.fill(offer.details)
  }

  get written() {
    const { page, contact, data, extraCost, remarks, validity, validityHasChange } = this
    const own = { data, extraCost, remarks, validity, validityHasChange }
    return page.data && { offer: page.data, contact: contact.written, own }
  }

  takeBack({ offer, contact, own }: NonNullable<BunkeringOfferEditorStore['written']>) {
    this.take(offer)
    this.contact.takeBack(contact)
    Object.assign(this, own)
    if (this.page.data) this.take(this.page.data)
  }

  onUnitPriceChange(line: GradeLine, unitPrice: string) {
    line.unitPrice = unitPrice
  }

  onExtraCostChange(extraCost: string) {
    this.extraCost = extraCost
  }

  setValidity(hours: number) {
    this.validity = hours
    this.validityHasChange = true
  }

  setRemarks(remarks: string) {
    this.remarks = remarks
  }

  getParams(): SupplierForm {
    const { offerData, data: productList, remarks, totalQuotationAmount } = this
    const { companyName, ...contact } = this.contact.record
    return {
      channel: 'HRB',
      platform: 'MOBILE',
      rfqId: offerData?.rfqId ?? '',
      details: {
        ...offerData?.details,
        ...contact,
        productList,
        extraCost: MyParseFloat(this.extraCost),
        // Before the first offer, they are the buyer's.
        attachment: this.isRevisingOffer ? offerData?.details.attachment : undefined,
        remarks,
        totalQuotationAmount,
        ovDateWithTz: dayjs.utc(this.endsAt).format(DATE_WITH_T),
      },
    }
  }

  private priceFault(): Fault | undefined {
    const unpriced = this.data.find(({ unitPrice }) => MyParseFloat(unitPrice) <= 0)
    if (unpriced) {
      const message = ofGrade(translate('BU_usd_pmt'), unpriced) + translate('BU_can_not_be_null')
      return { at: 'grades', message }
    }
    if (this.validity <= 0) return { at: 'validity', message: translate('BU_validity_validate') }
  }

  private contactFault(): Fault | undefined {
    const { contactEmail, contactNo, contactName, numberFault } = this.contact
    const required = (at: string, label: string) => missing(at, label, 'lang_is_required')
    if (!contactEmail) return required('contactEmail', 'lang_Email_box')
    if (!contactNo) return required('contactNo', 'lang_company_profile_contact_number')
    return numberFault() ?? (contactName ? undefined : required('contactName', 'lang_contact_person'))
  }
}
