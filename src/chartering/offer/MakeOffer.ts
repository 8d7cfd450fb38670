import { comparer, makeAutoObservable, observable } from 'mobx'
import { compareInDays, isOver } from '@/common/dates'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { MIME_TYPES } from '@/common/files/kinds'
import { isNumber } from '@/common/numbers'
import { type Said, valuesOf } from '@/common/said'
import { Check, type Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { silent } from '@/core/api/calls'
import type { FleetVesselRow } from '@/core/api/vessels'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { failure } from '@/core/request/failure'
import { carryingOn } from '@/core/request/quietly'
import { BusinessType } from '@/core/roles/roles'
import { serverTime } from '@/core/session/serverTime'
import { currentUser } from '@/core/user/currentUser'
import type { LastSent } from '@/core/user/sends'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { fileFault, whichFiles } from '@/kit/files/files'
import { asRead, type Read, sumOfSaid } from '@/kit/sending/asRead'
import { backToOrders, sendForm } from '@/kit/sending/sent'
import { CargoApi } from '../api/CargoApi'
import { type Ask, asOne, orNothing } from '../api/calls'
import { OfferApi } from '../api/OfferApi'
import { united } from '../api/readRecords'
import { isTimeCharter } from '../common/dealRows'
import { formDocuments, offerDocuments } from '../common/documents'
import { NO_AMOUNTS } from '../common/terms'
import { isOwnCargo } from '../market/posting'
import {
  type CargoEnquiry,
  CargoStatus,
  type CharterOffer,
  type CharterStatus,
  cargoTerms,
  type DealDocument,
  MAY_OFFER,
  type OfferForm,
} from '../records'
import { draftFor, draftOf, emptyDraft, type OfferDraft, termsOf } from './offerForm'
import { type Particulars, particularsOf } from './particulars'
import { isWithdrawable, withdrawOffer } from './withdrawOffer'

/** Leads back to the orders of all businesses, or else to the offers that were made. */
function sentPage(): SuccessParams {
  const isFromOrders = NavigationService.isInRouteStack('MeBuyOrSellOrderScreen')
  return {
    title: translate('CH_submitted_successfully'),
    buttonText: translate(isFromOrders ? 'CH_back_to_my_order' : 'CH_OpenQuotationManagement'),
    onButtonPress: (page) =>
      backToOrders(page) || NavigationService.pushRoutesFromTop(['QuotationManagementScreen']),
    showLeft: true,
  }
}

/** What an owner answers, and what has been said to it so far. */
export interface Answering {
  enquiry: CargoEnquiry
  offer?: CharterOffer
  /** One of `MAY_OFFER`, or how the offer stands that was made last. Guests read none. */
  standing?: CharterStatus | 'UNKNOWN'
}

/** What the own lists say of an offer. Looking for an invitation among the offers that were made would read all of them. */
async function inLists(ask: Ask, offerId: string, enquiryNo?: string) {
  const order = await ask(() => OfferApi.findMyOrder(offerId, enquiryNo))
  if (order?.offerStatus === STATUS_INVITED) return { order }
  const no = order?.enquiryNo ?? enquiryNo
  return { order, quotation: await ask(() => orNothing(OfferApi.findQuotation(offerId, no))) }
}

/** `row`: what a list has told of the enquiry. */
const read = (enquiryId: string, offerId?: string, row?: Partial<CargoEnquiry>) =>
  asOne(async (ask): Promise<Answering> => {
    const { isLogin } = currentUser
    const [asked, listed, terms, { order, quotation } = {}, standing] = await Promise.all([
      ask(() => CargoApi.getEnquiryById(enquiryId)),
      // That does not say what the cargo is and where it goes: without an offer, the market does. Its charterer may have
      // changed both since the row was read.
      offerId ? undefined : ask(() => orNothing(CargoApi.getCargoDetails(enquiryId, silent))),
      offerId ? ask(() => OfferApi.getOfferById(offerId)) : undefined,
      offerId && isLogin ? inLists(ask, offerId, row?.enquiryNo) : undefined,
      isLogin ? ask(() => CargoApi.checkOfferStatusOfEnquiry(enquiryId)) : undefined,
    ])
    // A stranger's link may name another cargo than that of the offer.
    if (terms?.enquiryId && terms.enquiryId !== String(enquiryId)) await ask(async () => failure())
    // What was agreed in a deal that has come to nothing is not what is asked for now.
    const noLaycan = { offerLaycanFrom: undefined, offerLaycanTo: undefined }
    const enquiry = { ...united<CargoEnquiry>(row, listed, order, asked), ...noLaycan, enquiryId }
    const offer = terms && {
      ...united<CharterOffer>(quotation, order, terms),
      // How the last offer for the cargo stands says nothing of an earlier one.
      offerStatus:
        order?.offerStatus ?? quotation?.offerStatus ?? (standing === 'UNKNOWN' ? undefined : standing),
    }
    return { enquiry, offer, standing }
  })

function offeredIn(offer?: CharterOffer): Said {
  const { port, ...draft } = offer ? draftOf(offer) : emptyDraft()
  return [offer?.offerStatus, port?.portId, Object.values(draft), whichFiles(offer?.makeOfferDocs)]
}

const askedIn = ({ enquiry }: Answering): Said => [
  valuesOf(enquiry, ['cargoStatus', ...cargoTerms]),
  [enquiry.loadingPort, enquiry.dischargingPort, enquiry.deliveryPort].map((port) => port?.portId),
]

/** What its charterer has set, and what the own company has offered. */
const said = ({ standing, offer, ...asked }: Answering): Said => [standing, askedIn(asked), offeredIn(offer)]

const { STATUS_INVITED, STATUS_NEW_OFFER, STATUS_CANCELLED, STATUS_EXPIRED } = CargoStatus
const { DOC, DOCX, PDF, JPG } = MIME_TYPES

/** Another offer begins with the last one's terms. */
const hasTerms = (offer?: CharterOffer): offer is CharterOffer =>
  Boolean(offer && (offer.offerStatus === STATUS_NEW_OFFER || offer.freight || offer.dailyHire))

/** What the form says by itself. Not every way here knows the invitation, which names a vessel. */
function suggestionFor({ enquiry, offer }: Answering, before?: OfferDraft): OfferDraft {
  const { vesselId = '', vesselName = '' } = offer ?? before ?? {}
  if (!hasTerms(offer)) return { ...draftFor(enquiry), vesselId, vesselName }
  const draft = draftOf(offer)
  return { ...draft, expiredTime: (draft.expiredTime ?? 0) > serverTime() ? draft.expiredTime : undefined }
}

/** What a field says together with others: an amount is nothing without its unit, nor the end of a laycan without its start. */
const termOf = (name: string) => name.replace(/(Id|Name|From|To|Type|Unit)$/, '')

const told = (at: string, message: string): Fault => ({ at, message })
const choose = (at: string, label: string) => told(at, translate('lang_please_select') + translate(label))

/** An owner's offer for an enquiry: the first one, or another in its place. */
export class MakeOffer implements Lasting {
  readonly page = new Loaded(read, (page) => this.fill(page))
  private readonly answers = asRead(this.page, said, {
    sent: ({ enquiry, offer }) =>
      offer && said({ enquiry, offer: this.offered(offer), standing: STATUS_NEW_OFFER }),
    own: ({ offer }) => this.isUpdate && offeredIn(offer),
  })
  readonly read: Read = {
    ...this.answers,
    // Not every way here knows the offer that holds. Until then, nobody can tell whether it is newer than what was typed.
    says: () => (this.objection === 'have_made_offer' ? undefined : this.answers.says?.()),
  }
  readonly check = new Check(() => this.findFault())
  readonly files = new DocumentsStore({
    documentTypes: [DOC, DOCX, PDF, JPG],
    multipleDocuments: true,
    changeClearDocuments: true,
  })
  draft = emptyDraft()
  /** As it was chosen. */
  vessel?: FleetVesselRow = undefined
  private typedParticulars: Partial<Particulars> = {}
  showMore = false
  /** What the form said by itself. */
  private suggested?: OfferDraft
  /** That came from an offer. */
  private isFromOffer = false
  private storedFiles: DealDocument[] = []

  constructor() {
    makeAutoObservable<this, 'storedFiles' | 'suggested' | 'isFromOffer'>(
      this,
      { vessel: observable.ref, storedFiles: false, suggested: false, isFromOffer: false },
      { autoBind: true },
    )
  }

  get isTC() {
    return Boolean(this.page.data && isTimeCharter(this.page.data.enquiry))
  }

  private get status() {
    return this.page.data?.offer?.offerStatus
  }

  /** The charterer has terms already, and gets others. */
  get isUpdate() {
    return this.status === STATUS_NEW_OFFER
  }

  get isWithdrawable() {
    return isWithdrawable(this.page.data?.offer ?? {})
  }

  /** Whoever comes from a list of enquiries has no offer yet that would say so. */
  get isInvited() {
    return (this.status ?? this.page.data?.standing) === STATUS_INVITED
  }

  /** Of an offer that was withdrawn, or has run out, nothing is left: another one is the first again. */
  private get isNew() {
    const { status } = this
    return !status || status === STATUS_CANCELLED || status === STATUS_EXPIRED
  }

  /** Why no offer can be made for it, as the key of a text. */
  get objection() {
    const { enquiry, standing } = this.page.data ?? {}
    if (!enquiry) return undefined
    if (isOwnCargo(enquiry)) return 'CH_own_cargo'
    const { isLogin, userInformation } = currentUser
    if (isLogin && userInformation.bizType !== BusinessType.ShipOwner.code)
      return 'mobile_not_allow_make_offer'
    if (!standing || this.isUpdate || MAY_OFFER.includes(standing)) return undefined
    // Whoever comes from the market may have forgotten an earlier one.
    return standing === STATUS_NEW_OFFER ? 'have_made_offer' : 'CH_no_more_offers'
  }

  /** What its owner reads in place of the form: one that was withdrawn says nothing where a later one holds. */
  get lastOffer() {
    return this.objection === 'have_made_offer' ? undefined : this.page.data?.offer
  }

  get canOffer() {
    return !this.objection && (this.isNew || this.isInvited || this.isUpdate)
  }

  set(change: Partial<OfferDraft>) {
    Object.assign(this.draft, change)
  }

  setVessel(vessel: FleetVesselRow) {
    this.vessel = vessel
    // The laytime of a voyage belongs to no vessel.
    if (this.isTC) this.typedParticulars = {}
    this.set({ vesselId: vessel.vesselId, vesselName: vessel.vesselName ?? '' })
  }

  get particulars(): Particulars {
    // An invitation may say what the cargo asks for.
    const { offer } = this.page.data ?? {}
    return { ...particularsOf(this.vessel, hasTerms(offer) ? offer : undefined), ...this.typedParticulars }
  }

  setParticulars(change: Partial<Particulars>) {
    Object.assign(this.typedParticulars, change)
  }

  setLaycanFrom(laycanFrom: number) {
    const { laycanTo } = this.draft
    this.set({ laycanFrom, laycanTo: compareInDays(laycanFrom, laycanTo) ? laycanTo : undefined })
  }

  /** Of the hire or the freight. */
  get price() {
    const { isTC, draft } = this
    const [amount, unit] = isTC ? [draft.dailyHire, draft.dailyHireUnit] : [draft.freight, draft.freightType]
    return { amount, unit, isText: NO_AMOUNTS.includes(unit) }
  }

  /** The price is a number, unless its unit wants a text. Other clients write "12,500". */
  private get hasAmount() {
    const { amount, isText } = this.price
    return isText || isNumber(amount.replaceAll(',', ''))
  }

  setPrice(amount: string) {
    this.set(this.isTC ? { dailyHire: amount } : { freight: amount })
  }

  setPriceUnit(unit: string) {
    this.set(this.isTC ? { dailyHireUnit: unit } : { freightType: unit })
    // A formula says nothing where a number is wanted.
    if (!this.hasAmount) this.setPrice('')
  }

  toggleMore() {
    this.showMore = !this.showMore
  }

  get form(): OfferForm {
    const { enquiry, offer } = this.page.data ?? {}
    const { companyId, companyName } = currentUser.userInformation
    return {
      ...termsOf(this.draft, this.isTC),
      enquiryId: enquiry?.enquiryId ?? '',
      offerId: (!this.isNew && offer?.offerId) || null,
      shipownerId: companyId,
      shipownerName: companyName,
      documents: offerDocuments(this.files, this.storedFiles),
    }
  }

  /**
   * It gets an id of its own, also where it follows one that was withdrawn: the page does not show it. A colleague may have made
   * the one that there is after a lost answer.
   */
  private firstFor({ enquiryId }: CargoEnquiry) {
    return {
      look: ['QuotationManagementScreen'] satisfies RouteLink,
      record: sumOfSaid(offeredIn(this.offered())),
      async find({ record }: LastSent) {
        const carryOn = carryingOn()
        const own = (await OfferApi.findQuotationFor(enquiryId)).data
        const now = own && (await carryOn(() => read(enquiryId, own.offerId))).data
        return now && sumOfSaid(offeredIn(now.offer)) === record
      },
    }
  }

  /** As the charterer will have it. */
  private offered(offer?: CharterOffer): CharterOffer {
    const { draft, isTC, form } = this
    const terms = Object.fromEntries(Object.entries(draft).filter(([name]) => name in form))
    return {
      ...(offer as CharterOffer),
      ...emptyDraft(),
      ...terms,
      offerStatus: STATUS_NEW_OFFER,
      offerLaycanFrom: draft.laycanFrom,
      offerLaycanTo: draft.laycanTo,
      offerRemarks: draft.remarks,
      tcPort: isTC ? draft.port : undefined,
      makeOfferDocs: form.documents,
    }
  }

  async send() {
    if (!this.page.data) return
    if (!this.check.passes()) {
      // It is among those that are folded.
      this.showMore ||= ['expiredTime', 'subjectDueTime'].includes(this.check.told?.at ?? '')
      return
    }
    const { enquiry } = this.page.data
    await sendForm(() => OfferApi.makeOrUpdateOffer(this.form), sentPage, {
      answers: this.read,
      adds: !this.form.offerId,
      ...(!this.form.offerId && this.firstFor(enquiry)),
    })
  }

  /** `leave` closes the page: there is nothing left to revise. */
  withdraw(leave: () => unknown) {
    const { offer } = this.page.data ?? {}
    if (offer) withdrawOffer(offer.offerId, this.read, leave)
  }

  private fill(page: Answering) {
    if (this.suggested) return this.follow(page, this.suggested)
    this.draft = { ...this.suggest(page) }
    if (!this.isFromOffer) return
    const { subjectDueTime, expiredTime, commission, redeliveryPortRegion, remarks } = this.draft
    this.showMore = Boolean(subjectDueTime || expiredTime || commission || redeliveryPortRegion || remarks)
  }

  get written() {
    const { page, draft, vessel, typedParticulars, showMore } = this
    const { suggested, isFromOffer, storedFiles } = this
    const before = { suggested, isFromOffer, storedFiles }
    const own = { draft, vessel, typedParticulars, showMore, ...before }
    return page.data && { files: this.files.written, own }
  }

  takeBack({ files, own }: NonNullable<MakeOffer['written']>) {
    this.files.takeBack(files)
    Object.assign(this, own)
    if (this.page.data) this.fill(this.page.data)
  }

  private suggest(page: Answering) {
    const { makeOfferDocs = [] } = page.offer ?? {}
    this.files.follow(formDocuments(makeOfferDocs))
    this.storedFiles = makeOfferDocs
    this.isFromOffer = hasTerms(page.offer)
    this.suggested = suggestionFor(page, this.suggested)
    return this.suggested
  }

  /** When the page comes again, what was typed stays. All else says what is asked for now, or what a colleague has offered. */
  private follow(page: Answering, before: OfferDraft) {
    // An earlier offer says nothing of the one that holds, and terms that the charterer has made void are the best to begin with.
    if (!this.canOffer || (this.isFromOffer && !hasTerms(page.offer))) return
    const now = this.suggest(page)
    const names = Object.keys(now) as (keyof OfferDraft)[]
    const typed = names.filter((name) => !comparer.structural(this.draft[name], before[name])).map(termOf)
    const untouched = names.filter((name) => !typed.includes(termOf(name)))
    Object.assign(this.draft, Object.fromEntries(untouched.map((name) => [name, now[name]])))
  }

  private findFault(): Fault | undefined {
    const { draft, isTC, price } = this
    if (!draft.vesselId) return told('vessel', translate('ME_mybusiness_OpenPosition_Alert_message'))
    if (!price.amount.trim())
      return told('price', translate(isTC ? 'CH_enter_daily_hire' : 'CH_enter_freight'))
    if (!this.hasAmount)
      return told('price', translate(isTC ? 'CH_dailyHire' : 'CH_freight') + translate('CH_should_be_number'))
    return (
      (isTC ? this.hireFault() : this.voyageFault()) ??
      this.deadlineFault() ??
      fileFault('documents', this.files)
    )
  }

  private hireFault() {
    const { deliveryLaycan, port } = this.draft
    if (!port?.portId) return told('port', translate('CH_ShoppingCartDelivery_Toast_message3_label'))
    if (!deliveryLaycan) return choose('deliveryLaycan', 'CH_delivery_laycan_new')
    if (isOver(deliveryLaycan)) return told('deliveryLaycan', translate('CH_laycan_is_over'))
  }

  private voyageFault() {
    const { demurrage, laycanFrom, laycanTo, cargoQuantity } = this.draft
    const { layTime } = this.particulars
    if (layTime && !isNumber(layTime))
      return told('layTime', translate('CH_tc_offer_details_laytime') + translate('CH_should_be_number'))
    if (!demurrage) return told('demurrage', translate('lang_demurrage_holder'))
    if (!laycanFrom) return choose('laycan', 'CH_Laycan_From')
    if (!laycanTo) return choose('laycan', 'CH_Laycan_To')
    if (isOver(laycanTo)) return told('laycan', translate('CH_laycan_is_over'))
    if (!cargoQuantity)
      return told('quantity', translate('createrfq_common_enter') + translate('CH_cargo_quantity'))
  }

  private deadlineFault() {
    const { expiredTime, subjectDueTime } = this.draft
    if (expiredTime && expiredTime <= serverTime())
      return told('expiredTime', translate('CH_offer_expiry_passed'))
    if (subjectDueTime && subjectDueTime <= serverTime())
      return told('subjectDueTime', translate('CH_choose_later_time'))
  }
}
