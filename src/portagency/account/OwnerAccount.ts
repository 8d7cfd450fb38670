import { makeAutoObservable, observable } from 'mobx'
import { signedInToSend, type TermsStore } from '@/account'
import { once } from '@/common/once'
import { saysTheSame } from '@/common/said'
import { Check, type Fault, missing } from '@/components/forms/Check'
import { ask } from '@/components/overlay/Dialog'
import { Loaded } from '@/components/page/Loaded'
import { claimGuestRecords } from '@/core/api/guestRecords'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import { follower } from '@/kit/form/follower'
import { hasAgreed } from '@/kit/form/hasAgreed'
import { asRead } from '@/kit/sending/asRead'
import { formInFront, sendStep } from '@/kit/sending/sent'
import { BunkeringOperationsForm } from '../ask/BunkeringOperationsForm'
import { isAccepted, type Stage, stageOf } from '../callStage'
import { showOwnCalls } from '../calls/ownCalls'
import { payAccount } from '../calls/payAccount'
import { contactIn } from '../contactIn'
import { prefundOf } from '../costs'
import { type CallAccount, loadAccount, loadAccountToAct } from '../loadAccount'
import { type Acceptance, PortAgencyApi } from '../PortAgencyApi'
import { inDays, inHours } from '../portStay'
import type { AccountRecord, PortCall } from '../records'
import { callSaid, readSaid } from '../said'
import { askRevise } from './askRevise'

/** Whether the owner takes an estimate for the call as it was before. */
const takesOutdated = () =>
  ask({ title: translate('PA_to_be_revised'), message: translate('PA_made_before_change') })

/** What was accepted here is to be paid, also while the lists of the server do not say so yet. */
const asAccepted = (read: CallAccount): CallAccount =>
  isAccepted(read.account)
    ? read
    : { ...read, account: { ...read.account, status: 'A', paymentStatus: 'PPM' } }

/** All that is paid follows from these. */
const hasSumsOf = (read: AccountRecord, now?: AccountRecord) => {
  const sums = [read, now].map((one) => [one?.quotation, one?.finalActualAmount, one?.details.prefund])
  return saysTheSame(sums[0], sums[1])
}

type Vessel = Pick<PortCall, 'vesselId' | 'vesselName' | 'imo' | 'mmsi'>

/** An agency's account as its owner reads it, and what the owner says when taking it. */
export class OwnerAccount implements Lasting {
  /** Its owner has pressed something: from then on, it is read with all that this stands on. */
  private isActedOn = false
  readonly page = new Loaded(
    async (quotationId: string, rfqId?: string) => {
      const answer = await (this.isActedOn ? loadAccountToAct : loadAccount)(quotationId, rfqId)
      return this.isTaken && answer.data ? { ...answer, data: asAccepted(answer.data) } : answer
    },
    (read) => this.fill(read),
  )
  readonly contact = new Contact()
  readonly bunkering = new BunkeringOperationsForm()
  /** The one of the call, or another. */
  vessel?: Vessel = undefined
  /** Days. */
  portStay = ''
  remarks = ''
  /** Its owner has accepted it on this page. */
  private isTaken = false
  readonly check = new Check(() => this.findFault())
  /** The call too: what its owner says here replaces what stands there. */
  readonly read = asRead(this.page, ({ call, account }) => [callSaid(call.details), readSaid(account)])
  private follow = follower<OwnerAccount>(this)

  constructor() {
    makeAutoObservable<this, 'isActedOn'>(
      this,
      { read: false, isActedOn: false, vessel: observable.ref },
      { autoBind: true },
    )
  }

  /** It can still be accepted. */
  get isOffered() {
    const { account } = this.page.data ?? {}
    return account !== undefined && stageOf(account) === 'offered'
  }

  get hasBunkers() {
    return this.page.data?.call.details.purposes.includes('BUNKERING_OPERATIONS') ?? false
  }

  /** What the acceptance leaves out stays with the call: the number of the vessel before, under the name of this one. */
  setVessel({ vesselId, vesselName, imo = '', mmsi = '' }: Vessel) {
    this.vessel = { vesselId, vesselName, imo, mmsi }
  }

  setPortStay(days: string) {
    this.portStay = days
  }

  setRemarks(text: string) {
    this.remarks = text
  }

  /** Accepts the estimate as it was read, and goes on to pay it. */
  accept = once(async (navigation: ScreenNavigation) => {
    const read = this.page.read()
    const answers = this.read.held?.()
    if (!read || !this.check.passes()) return
    if (read.account.isOutdated && !(await takesOutdated())) return
    if (!(await signedInToSend())) return
    this.isActedOn = true
    const form = formInFront()
    await Promise.all([claimGuestRecords(), this.contact.completeCountry()])
    const { id: quotationId, rfqId, supplyId, quotation } = read.account
    const acceptance = { rfqId, supplyId, quotationId, quotation, details: this.accepted }
    const accept = () => PortAgencyApi.padAccept(acceptance)
    const thing = `port agency acceptance ${quotationId}`
    const find = () => this.has(read.account, 'unpaid', 'unpaidUnderWay', 'underWay')
    if (!(await sendStep(accept, { thing, answers, find, form }))) return
    this.noteAccepted()
    showOwnCalls('A')
    // Only now the list names the agency, to which the payment goes.
    await this.page.reload()
    // It can have changed while it was accepted: then its owner reads it before paying.
    if (!hasSumsOf(read.account, this.page.data?.account))
      return Toast.info(translate('lang_changed_meanwhile'), Toast.LONG)
    const isFree = prefundOf(quotation, read.account.details.prefund) === 0
    if (navigation.isFocused() && !isFree) await this.pay(navigation)
    else Toast.success(translate('MS_quotation_accepted'), Toast.LONG)
  })

  private noteAccepted() {
    this.isTaken = true
    if (this.page.data) this.page.data = asAccepted(this.page.data)
  }

  async pay(navigation: ScreenNavigation) {
    const { call, account } = this.page.data ?? {}
    if (!call || !account) return
    const { id: quotationId, companyId, status } = account
    const { rfqId, rfqNo } = call
    const isDue = await payAccount(navigation, { rfqId, rfqNo, quotationId, companyId, status })
    if (!isDue) await this.page.reload()
  }

  /** Takes the final account as it was read. The page then says what is left to pay. */
  confirm = once(async (terms?: TermsStore) => {
    const account = this.page.read()?.account
    const answers = this.read.held?.()
    if (!account || !this.check.passes() || !hasAgreed(terms)) return
    this.isActedOn = true
    const form = formInFront()
    await this.contact.completeCountry()
    const { id: quotationId, rfqId, supplyId, finalActualAmount = 0 } = account
    const taken = { rfqId, supplyId, quotationId, finalActualAmount }
    const completion = { ...taken, ...contactIn(this.contact), remarks: this.remarks }
    const complete = () => PortAgencyApi.rfqComplete(completion)
    const thing = `port agency completion ${quotationId}`
    const find = () => this.has(account, 'owed', 'settled')
    if (!(await sendStep(complete, { thing, answers, find, form }))) return
    showOwnCalls('Z')
    await this.page.reload()
  })

  /** What should be changed is said in the chat, and not once more at the confirmation. */
  askRevise = once(async (navigation: ScreenNavigation) => {
    const account = this.page.data?.account
    this.isActedOn = true
    if (!account || !(await askRevise(account, this.read))) return
    const { id: quotationId, supplyId } = account
    if (!navigation.isFocused()) return void this.page.reload()
    navigation.navigate('PANegotiateScreen', { supplyId, quotationId, draft: this.remarks })
    this.setRemarks('')
  })

  /** After a lost answer, the account itself tells whether it was taken. A colleague may have taken it at another price. */
  private async has(read: AccountRecord, ...stages: Stage[]) {
    const now = (await this.page.peek())?.data?.account
    return now && stages.includes(stageOf(now)) && hasSumsOf(read, now)
  }

  private get accepted(): Acceptance['details'] {
    const { companyName, country } = this.contact
    const asked = this.page.data?.call.details
    const portStayHours = inHours(this.portStay, asked?.portStayHours)
    return {
      ...(this.vessel?.vesselId !== asked?.vesselId && this.vessel),
      ...contactIn(this.contact),
      contactCountry: country.name,
      // The server takes it under both names.
      companyName,
      contactCompanyName: companyName,
      portStayHours,
      ...(this.hasBunkers && { bunkeringOperationsJobInfo: this.bunkering.getForm() }),
    }
  }

  /** It comes again when the call or the account has changed. */
  private fill({ call: { details }, account }: CallAccount) {
    const { bunkeringOperationsJobInfo: asked } = details
    const { bunkeringOperationsJobInfo: offered } = account.details
    const { vesselId, vesselName, imo, mmsi } = details
    this.follow({
      vessel: { vesselId, vesselName, imo, mmsi },
      portStay: inDays(details.portStayHours),
    })
    this.bunkering.fill({
      ...asked,
      // The agency may have named them.
      bunkerSupplier: asked?.bunkerSupplier || offered?.bunkerSupplier,
      bunkerSurveyor: asked?.bunkerSurveyor || offered?.bunkerSurveyor,
    })
    if (this.contact.isTyped) return
    this.contact.fillFromUser()
    this.contact.fillGiven({ ...details, companyName: details.contactCompanyName })
  }

  get written() {
    const { page, contact, bunkering, vessel, portStay, remarks } = this
    const { bunkerSupplier, bunkerSurveyor } = bunkering
    const own = { vessel, portStay, remarks }
    const parties = { bunkerSupplier, bunkerSurveyor }
    return page.data && { read: page.data, contact: contact.written, parties, own }
  }

  takeBack({ read, contact, parties, own }: NonNullable<OwnerAccount['written']>) {
    this.fill(read)
    this.contact.takeBack(contact)
    Object.assign(this.bunkering, parties)
    Object.assign(this, own)
    if (this.page.data) this.fill(this.page.data)
  }

  private findFault(): Fault | undefined {
    const { contact } = this
    return (
      (this.isOffered ? this.findEstimateFault() : undefined) ??
      (contact.contactName ? undefined : missing('contactName', 'lang_contact_person')) ??
      (contact.contactEmail ? undefined : missing('contactEmail', 'lang_Email_box')) ??
      contact.emailFault() ??
      (contact.contactNo ? undefined : missing('contactNo', 'lang_contact_no')) ??
      contact.numberFault()
    )
  }

  private findEstimateFault(): Fault | undefined {
    const fault = this.hasBunkers ? this.bunkering.validate() : undefined
    if (fault) return fault
    if (!(Number(this.portStay) > 0)) return missing('portStay', 'PA_port_stay')
    if (!this.contact.companyName) return missing('companyName', 'lang_CompanyName')
  }
}
