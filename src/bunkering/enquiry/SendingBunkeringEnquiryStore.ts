import dayjs from 'dayjs'
import { makeAutoObservable, observable, runInAction } from 'mobx'
import { signedIn, type TermsStore } from '@/account'
import { isOver, newDate } from '@/common/dates'
import { dayOf } from '@/common/dayOf'
import { once } from '@/common/once'
import { valuesOf } from '@/common/said'
import { Check, type Fault, missing } from '@/components/forms/Check'
import type { PickedVessel } from '@/components/named/VesselNameField'
import { Loaded } from '@/components/page/Loaded'
import { ToolsStorage } from '@/components/prices/ToolsStorage'
import type { Port } from '@/core/api/ports'
import { Toast } from '@/core/feedback/Toast'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { serverTime } from '@/core/session/serverTime'
import { currentUser } from '@/core/user/currentUser'
import { isUnsent, type Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Contact, contactFields } from '@/kit/form/Contact'
import { follower, rowFollower } from '@/kit/form/follower'
import { hasAgreed } from '@/kit/form/hasAgreed'
import { Suppliers } from '@/kit/form/Suppliers'
import { asRead } from '@/kit/sending/asRead'
import { formInFront, sendForm } from '@/kit/sending/sent'
import { BunkerEnquiryApi, type SentReply } from '../BunkerEnquiryApi'
import { endOf, hasRunOut } from '../deal/hasRunOut'
import { askedIn } from '../deal/said'
import { getGuestEnquiry } from '../guestEnquiries'
import type { GuestEnquiryRecord } from '../records'
import type { EnquiryParams } from '../routes'
import { type GradeRow, maximumFault, missingQuantity, newRow, quantityFault } from './grades'
import { inDays } from './inDays'
import { getForm, sendEnquiry } from './sendEnquiry'
import { sentPage } from './sentPage'

const HOUR = 3_600_000

const dateIn = (text?: string) => (text ? newDate(dayOf(text)) : undefined)

/** Whether it can be changed yet hangs on its offers. Of a guest's, nobody says that there are any. */
async function readToChange(enquiryId: string): Promise<Result<Partial<GuestEnquiryRecord>>> {
  if (!currentUser.isLogin) return getGuestEnquiry(enquiryId)
  const carryOn = carryingOn()
  const answer = await BunkerEnquiryApi.getOrderDetails(enquiryId)
  if (answer.data?.status !== 'Q') return answer
  const offers = await carryOn(() => BunkerEnquiryApi.getOfferList(enquiryId))
  const offersEnd = isDone(offers) ? endOf(offers.data?.list) : undefined
  return { ...answer, data: { ...answer.data, offersEnd } }
}

/** Suppliers have made offers for it as it stands. Guests are not told. */
const hasOffers = ({ status = 'O', offersEnd }: Partial<GuestEnquiryRecord>) =>
  status !== 'O' && !hasRunOut({ status, offersEnd })

const said = ({ details, rfqValidityDttm }: Partial<GuestEnquiryRecord>) => [
  askedIn(details),
  valuesOf(details, ['anonymous', ...contactFields]),
  rfqValidityDttm,
]

const matters = (enquiry: Partial<GuestEnquiryRecord>) => [said(enquiry), hasOffers(enquiry)]

/** The buyer's enquiry, while it is written or changed. */
export class SendingBunkeringEnquiryStore implements Lasting {
  productList: GradeRow[] = []
  port: Partial<Port> = {}
  vessel?: PickedVessel = undefined
  eta?: Date = inDays(1)
  etd?: Date = inDays(2)
  /** Its user has chosen the stay, here or in the one that is changed. */
  private isStayChosen = false
  /** Hours. */
  validity = 12
  /** Of the one that is changed, when it was read. */
  private hoursLeft?: number = undefined
  remarks = ''
  anonymous = false
  moreOrLess = false
  isSent = false
  /** Its user has seen whom it is from: what is missing there was taken out. */
  private isContactKnown = false

  readonly contact = new Contact()
  readonly suppliers = new Suppliers(BunkerEnquiryApi.getSupRFQV2)
  readonly check = new Check(() => this.findFault())
  /** The one that is changed. */
  readonly enquiry = new Loaded(readToChange, (enquiry) => this.fill(enquiry))
  readonly read = asRead(this.enquiry, matters, { tells: said })
  private follow = follower<SendingBunkeringEnquiryStore>(this)
  private followGrades = rowFollower<GradeRow>((one, other) => one.grade === other.grade)

  constructor() {
    makeAutoObservable(this, { port: observable.ref, vessel: observable.ref }, { autoBind: true })
  }

  /** The form can be sent, as far as can be seen without reading it. */
  get isValid() {
    return !this.findMissing()
  }

  /** Without any grade a press says that one is needed. */
  private findMissing(): Fault | undefined {
    const { productList, eta, etd, validity, contact } = this
    if (!eta || !etd) return missing('eta', 'BU_ETA')
    const fault = missingQuantity(productList)
    if (fault) return fault
    if (!validity) return missing('validity', 'BU_validity')
    return contact.reachFault()
  }

  /** The form opens, maybe from a price. What was typed before stays. */
  begin({ port, grades = [] }: EnquiryParams = {}) {
    if (port) this.port = port
    this.keepStayAhead()
    this.fillContact()
    if (grades.length === 0) return
    const typed = this.productList.filter(({ maxQty }) => maxQty)
    const isNew = (grade: string) => typed.every((row) => row.grade !== grade)
    this.productList = [...typed, ...grades.filter(isNew).map(newRow)]
  }

  private fillContact() {
    const { contact, enquiry } = this
    // One that is changed names whom it is from.
    if (!currentUser.isLogin || enquiry.data) return
    if (this.isContactKnown) return contact.fillNewNames()
    // Who has written it as a guest may have signed in since.
    if (contact.isTyped || contact.isReachable) contact.completeFromUser()
    else contact.fillFromUser()
    this.isContactKnown = contact.isReachable
  }

  /** What was written some days ago may name days that are over. Of a stay that was chosen, its end counts. */
  keepStayAhead() {
    if (!isOver(this.isStayChosen ? this.etd : this.eta)) return
    this.eta = inDays(1)
    this.etd = inDays(2)
  }

  /** A change leaves it as it is: whole hours from now would take some of it away each time. */
  get endsAt() {
    const { validity, hoursLeft, enquiry } = this
    const end = (validity === hoursLeft && enquiry.data?.rfqValidityDttm) || 0
    return end > serverTime() ? end : serverTime() + validity * HOUR
  }

  /** It cannot be changed any more. */
  get isSettled() {
    return hasOffers(this.enquiry.data ?? {})
  }

  /** It comes again when it was changed on another phone. */
  private fill({ details, rfqValidityDttm, status = 'O', offersEnd }: Partial<GuestEnquiryRecord>) {
    if (!details) return
    const { vesselId, vesselName = '', imo, mmsi } = details
    const grades = (details.productList ?? []).map(({ grade, minQty = '', maxQty = '' }) => ({
      grade,
      minQty: `${minQty}`,
      maxQty: `${maxQty}`,
    }))
    this.productList = this.followGrades(this.productList, grades)
    this.follow({
      port: { portId: details.optPort, display: details.optPortName },
      vessel: vesselId ? { vesselId, vesselName, imo, mmsi } : undefined,
      eta: dateIn(details.eta),
      etd: dateIn(details.etd),
      remarks: details.remarks ?? '',
      anonymous: Boolean(details.anonymous),
    })
    this.isStayChosen = true
    const left = rfqValidityDttm ? dayjs(rfqValidityDttm).diff(serverTime(), 'hour', true) : 0
    // One that has run out is sent anew. Of a guest's, only the time says so.
    if (left > 0 && !hasRunOut({ status, offersEnd })) {
      this.hoursLeft = Math.trunc(left)
      this.follow({ validity: this.hoursLeft })
    }
    this.keepStayAhead()
    if (this.contact.isTyped) return
    const { contactEmail = '', contactNo = '' } = details
    // What was taken out there is not replaced by the own one of whoever changes it.
    this.contact.fill(contactEmail || contactNo ? { ...details, contactEmail, contactNo } : details)
  }

  get written() {
    const { enquiry, contact, suppliers, productList, port, vessel, eta, etd } = this
    const { validity, hoursLeft, remarks, anonymous, moreOrLess, isContactKnown, isStayChosen } = this
    const known = { isContactKnown, isStayChosen }
    const own = { productList, port, vessel, eta, etd, remarks, anonymous, moreOrLess, ...known }
    return {
      record: enquiry.data,
      contact: contact.written,
      suppliers: suppliers.written,
      // What nobody has touched goes on running out.
      own: validity === hoursLeft ? own : { ...own, validity },
    }
  }

  takeBack({ record, contact, suppliers, own }: SendingBunkeringEnquiryStore['written']) {
    if (record) this.fill(record)
    this.contact.takeBack(contact)
    this.suppliers.takeBack(suppliers)
    Object.assign(this, own)
    if (this.enquiry.data) this.fill(this.enquiry.data)
  }

  setPort(port: Partial<Port>) {
    this.port = port
  }
  setSelectedVessel(vessel: PickedVessel) {
    this.vessel = vessel
  }
  setEta(date: Date) {
    this.eta = date
    this.isStayChosen = true
  }
  setEtd(date: Date) {
    this.etd = date
    this.isStayChosen = true
  }
  setValidity(hours: number) {
    this.validity = hours
  }
  setRemarks(text: string) {
    this.remarks = text
  }
  setAnonymous(isAnonymous: boolean) {
    this.anonymous = isAnonymous
  }
  toggleShowMoreOrLess() {
    this.moreOrLess = !this.moreOrLess
  }

  addGrade(grade: string) {
    this.productList.push(newRow(grade))
  }
  deleteGrade(row: GradeRow) {
    this.productList = this.productList.filter((one) => one !== row)
  }
  onMinimumQuantityChange(text: string, row: GradeRow) {
    row.minQty = text
  }
  onMaximumQuantityChange(text: string, row: GradeRow) {
    row.maxQty = text
  }
  onMinimumQuantityBlur(row: GradeRow) {
    const fault = quantityFault(row)
    if (fault) Toast.info(fault.message)
  }
  onMaximumQuantityBlur(row: GradeRow) {
    const fault = maximumFault(row)
    if (fault) Toast.info(fault)
  }

  private findFault(): Fault | undefined {
    const { productList, contact, suppliers } = this
    const lack = this.findMissing()
    if (lack) return lack
    if (isOver(this.etd)) return { at: 'eta', message: translate('lang_date_is_over') }
    if (!this.port.portId) return missing('port', 'BU_selected_delivery_port')
    if (productList.length === 0) return { at: 'grades', message: translate('BU_minimum_number_1') }
    for (const row of productList) {
      const fault = quantityFault(row)
      if (fault) return fault
    }
    const wrong = contact.numberFault() ?? contact.emailFault()
    if (wrong) return wrong
    // A change goes to whom the enquiry went.
    if (this.enquiry.data) return undefined
    if (suppliers.awaited) return suppliers.awaited
    if (suppliers.checkedSuppliers.length === 0)
      return { at: 'suppliers', message: translate('BU_select_at_least_one_supplier') }
  }

  onSubmit = once(async (terms?: TermsStore) => {
    if (!this.check.passes() || !hasAgreed(terms)) return
    const { port } = this
    const form = getForm(this)
    const rfqValidityDttm = newDate(form.details.ovDateWithTz ?? '', true).getTime()
    // A change replaces all of it, also what was changed on another phone.
    const answers = asRead(this.enquiry, matters, {
      sent: () => said({ ...form, rfqValidityDttm }),
      tells: said,
    })
    // Its page goes at once, and what is typed from then on belongs to the next one.
    const page = (reply?: SentReply) => {
      runInAction(() => (this.isSent = true))
      return sentPage(reply)
    }
    const answer = await sendForm(() => sendEnquiry(this, form), page, {
      answers,
      entered: this.validity,
      adds: !this.enquiry.data,
      look: ['BunkerNavigator', { currentTab: 'O' }],
    })
    if (answer) void ToolsStorage.savePortPricesSelectedPort(port ?? null)
  })

  /** For a guest who has an account: what was typed here goes out under the user's name, once it is complete. */
  signIn = once(async (start?: EnquiryParams) => {
    const isTyped = isUnsent(formInFront().key)
    if (!(await signedIn())) return
    // What stands here now has come back from another day, for the port of then.
    if (!isTyped) return this.begin(start)
    this.fillContact()
    if (this.isValid) await this.onSubmit()
  })
}
