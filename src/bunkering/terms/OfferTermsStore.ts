import { makeAutoObservable, observable } from 'mobx'
import { once } from '@/common/once'
import { valuesOf } from '@/common/said'
import { Check, type Fault, missing } from '@/components/forms/Check'
import type { PickedVessel } from '@/components/named/VesselNameField'
import { Loaded } from '@/components/page/Loaded'
import { afterClaim } from '@/core/api/guestRecords'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { serverTime } from '@/core/session/serverTime'
import { currentUser } from '@/core/user/currentUser'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Contact, contactFields } from '@/kit/form/Contact'
import { follower } from '@/kit/form/follower'
import { asRead, sumOfSaid } from '@/kit/sending/asRead'
import { formInFront, sendWritten } from '@/kit/sending/sent'
import { BunkerEnquiryApi } from '../BunkerEnquiryApi'
import { idsOf } from '../deal/idsOf'
import { joinDeal } from '../deal/joinDeal'
import { findGuestEnquiry } from '../guestEnquiries'
import type { EnquiryRecord, OfferEntry, OfferRecord } from '../records'
import type { OfferTermsParams } from '../routes'
import {
  acceptOffer,
  forgetAcceptance,
  hasNewTotal,
  isSettled,
  mayAccept,
  tellAccepted,
  termsOf,
  wasAccepted,
} from './acceptance'
import { isPaidOutside, payOffer } from './payOffer'

type Mode = OfferTermsParams['offerDetailsParams']['offerStatus']

const required = (at: string, label: string) => missing(at, label, 'lang_is_required')

/** An offer does not say the country of the number. */
const toldFields = contactFields.filter((field) => field !== 'contactNoCode2d')

const contactOf = ({ userContact, details: { vesselId, vesselName } }: OfferRecord) => [
  valuesOf(userContact, toldFields),
  vesselId,
  vesselName,
]

const findEnquiry = async (rfqId: string) =>
  currentUser.isLogin ? (await BunkerEnquiryApi.getOrderDetails(rfqId)).data : findGuestEnquiry(rfqId)

/** One supplier's terms, and what the buyer completes to accept them. */
export class OfferTermsStore implements Lasting {
  readonly offer = new Loaded(
    // A guest may have signed in since, to accept it.
    (quotationId: string) =>
      afterClaim(() => (quotationId ? this.readOffer(quotationId) : this.readClosed())),
    (offer) => this.fill(offer),
  )
  /** It is accepted as it was read, and its contact may be a colleague's. */
  readonly read = asRead(this.offer, (offer) => [termsOf(offer), contactOf(offer)])
  readonly contact = new Contact()
  vessel?: PickedVessel = undefined
  readonly check = new Check(() => this.findFault())
  /** What the buyer has asked for. */
  private enquiry?: EnquiryRecord
  /** The user who has sent it. What a guest has sent has one after the sign-in. */
  private createdBy?: string
  private follow = follower<OfferTermsStore>(this)

  constructor(
    private mode: Mode,
    /** The row that has opened it, and the offer there. */
    private row?: EnquiryRecord,
    private entry?: Partial<OfferEntry>,
  ) {
    makeAutoObservable<this, 'row' | 'entry' | 'enquiry' | 'createdBy'>(
      this,
      { row: false, entry: false, enquiry: false, createdBy: false, vessel: observable.ref },
      { autoBind: true },
    )
    this.enquiry = row
  }

  private async readOffer(quotationId: string): Promise<Result<OfferRecord>> {
    const carryOn = carryingOn()
    const { data: offer, ...answer } = await BunkerEnquiryApi.getSupplierOfferDetails(quotationId)
    if (!offer) return answer
    this.createdBy = offer.rfqCreatedBy
    // Tasks and links know nothing but the offer.
    const { rfqId } = offer
    if (!this.enquiry && rfqId) this.enquiry = await carryOn(() => findEnquiry(rfqId))
    const { enquiry, entry: row } = this
    return { ...answer, data: joinDeal({ offer, enquiry, row, quotationId }) }
  }

  /** An enquiry that closed without an order: the first offer for it, or else what was asked for. */
  private async readClosed(): Promise<Result<OfferRecord>> {
    const carryOn = carryingOn()
    const { enquiry } = this
    const { data, ...answer } = await BunkerEnquiryApi.getOfferList(idsOf(enquiry ?? {}).offers)
    if (!isDone(answer)) return answer
    const quotationId = data?.list?.find((entry) => entry.quotationId)?.quotationId
    if (!quotationId) return { ...answer, data: joinDeal({ enquiry }) }
    const { data: offer, ...read } = await carryOn(() => this.readOffer(quotationId))
    if (!offer) return read
    // Nobody has accepted it, so that its total was never owed.
    const details = { ...offer.details, totalQuotationAmount: undefined }
    return { ...read, data: { ...offer, details, status: 'E' } }
  }

  /** What the buyer can do. The deal may have gone on since the page was opened, as in its chat: what had run out holds again. */
  get step() {
    const { status, quotationValidityDttm = 0 } = this.offer.data ?? {}
    if (this.mode === 'View') return undefined
    if (status === 'Q') return serverTime() <= quotationValidityDttm ? 'Confirm' : undefined
    // Some orders are confirmed before they are paid.
    const isUnpaid = status === 'U' || (status === 'A' && this.row?.status === 'A')
    return isUnpaid ? 'PayNow' : undefined
  }

  setSelectedVessel(vessel: PickedVessel) {
    this.vessel = vessel
  }

  pay(navigation: ScreenNavigation) {
    if (this.offer.data) payOffer(navigation, this.offer.data)
  }

  /** Goes on to pay what was accepted. If that fails, the page shows what holds now. */
  accept = once(async (navigation: ScreenNavigation) => {
    // These are the terms that the user has seen, whatever loads from here on.
    const read = this.offer.read()
    const form = formInFront()
    if (!read || !this.check.passes() || !(await mayAccept())) return
    const hasArrived = await wasAccepted(read)
    const accepted = hasArrived && (await this.offer.reload())
    if (accepted && isSettled(accepted)) return tellAccepted()
    const isAccepted =
      hasArrived || ((await this.updateContact(read, form)) && (await acceptOffer(read, form)))
    if (isAccepted && isPaidOutside(read)) void this.offer.reload()
    if (isAccepted) return navigation.isFocused() ? payOffer(navigation, read) : tellAccepted()
    if (!navigation.isFocused()) return
    const now = await this.offer.reload()
    if (!now) return
    await forgetAcceptance(now)
    if (navigation.isFocused() && hasNewTotal(read, now)) return
    // Somebody else has accepted it, and the page says it now.
    if (now.status === 'U') Toast.clear()
  })

  private updateContact({ rfqId }: OfferRecord, form: ReturnType<typeof formInFront>) {
    const { vesselId, vesselName, imo, mmsi } = this.vessel ?? {}
    const typed = { ...this.contact.record, vesselId, vesselName, imo, mmsi }
    // The offer is read once more before it goes out, and after the sign-in that says more.
    const update = () =>
      BunkerEnquiryApi.updateContact({
        rfqId: this.enquiry ? idsOf(this.enquiry).contact : rfqId,
        userId: this.createdBy,
        ...typed,
      })
    // A colleague may have named another vessel in the enquiry.
    const sent = () => [valuesOf(typed, toldFields), typed.vesselId, typed.vesselName]
    const answers = asRead(this.offer, contactOf, { sent })
    // One that was there before is as good as sent.
    return sendWritten(update, { answers, record: sumOfSaid(sent()), form })
  }

  private fill({ userContact, details }: OfferRecord) {
    const { vesselId = '', vesselName = '', imo, mmsi } = details
    this.follow({ vessel: { vesselId, vesselName, imo, mmsi } })
    if (this.contact.isTyped) return
    // The enquiry may name nobody.
    this.contact.fillFromUser()
    this.contact.fill(userContact ?? (currentUser.isLogin ? {} : (this.enquiry?.details ?? {})))
  }

  get written() {
    const { offer, contact, vessel } = this
    return offer.data && { record: offer.data, contact: contact.written, vessel }
  }

  takeBack({ record, contact, vessel }: NonNullable<OfferTermsStore['written']>) {
    this.fill(record)
    this.contact.takeBack(contact)
    this.vessel = vessel
    if (this.offer.data) this.fill(this.offer.data)
  }

  private findFault(): Fault | undefined {
    const { contactEmail, contactNo, companyName, contactName } = this.contact
    if (!contactEmail) return required('contactEmail', 'lang_Email_box')
    if (!contactNo) return required('contactNo', 'lang_company_profile_contact_number')
    if (!this.vessel?.vesselId) return required('vessel', 'lang_Vessel_Name')
    if (!companyName) return { at: 'companyName', message: translate('company_name_is_required') }
    if (!contactName) return required('contactName', 'common_contact_person')
  }
}
