import dayjs from 'dayjs'
import { makeAutoObservable, observable } from 'mobx'
import type { TermsStore } from '@/account'
import { isOver } from '@/common/dates'
import { once } from '@/common/once'
import { saysTheSame } from '@/common/said'
import { Check, type Fault, missing } from '@/components/forms/Check'
import type { PickedVessel } from '@/components/named/VesselNameField'
import { openChoice } from '@/components/overlay/openChoice'
import { Loaded } from '@/components/page/Loaded'
import { currentUser } from '@/core/user/currentUser'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Contact, contactFields } from '@/kit/form/Contact'
import { follower, rowFollower } from '@/kit/form/follower'
import { hasAgreed } from '@/kit/form/hasAgreed'
import { asRead } from '@/kit/sending/asRead'
import { formInFront, sendForm } from '@/kit/sending/sent'
import { isOpen, stageOf } from '../callStage'
import { PortAgencyApi } from '../PortAgencyApi'
import { inDays } from '../portStay'
import { inOrder, toggled } from '../purposes'
import type { PortCall, Purpose } from '../records'
import type { PortCallParams } from '../routes'
import { callSaid } from '../said'
import { askContact } from './askContact'
import { BunkeringOperationsForm } from './BunkeringOperationsForm'
import { CargoOperationsStore, inOperations } from './CargoOperationsStore'
import { type CallDraft, callDraft, guestContact } from './drafts'
import { HusbandryStore } from './HusbandryStore'
import { portInEnglish } from './portInEnglish'
import { getForm, sendCall } from './sendCall'
import { lookAtOwnCalls, sentPage } from './sentPage'

/** One draft waits, whatever port and agencies it opens for: so does the question what became of it. */
const NEW_CALL = 'PDARequestScreen'

/** What an owner asks agencies about one call of one vessel, while it is written or changed. */
export class PDARequestStore implements Lasting {
  port: PortCallParams['port'] = undefined
  purposes: Purpose[] = []
  vessel?: PickedVessel = undefined
  eta?: Date = undefined
  /** Days. */
  portStay = ''
  remarks = ''
  /** The optional rows show. */
  moreOrLess = false

  companyIds: readonly string[]
  /** As they were chosen on the way here. */
  private purposesBefore: readonly Purpose[]
  readonly cargo = new CargoOperationsStore()
  readonly bunkering = new BunkeringOperationsForm()
  readonly husbandry = new HusbandryStore()
  readonly contact = new Contact()
  /** As the profile has it, or as a guest has said it before. */
  private profile = this.contact.record
  /** Until its user has decided between this request and one that waits, only that one is kept. */
  isKept = false
  readonly check = new Check(() => this.findFault())
  /** The one that is changed. */
  readonly call = new Loaded(PortAgencyApi.paReqDetails, ({ details }) => this.fill(details))
  /** A change replaces the whole call, also what was changed there on another phone, or accepted. */
  readonly read = asRead(this.call, (call) => [stageOf(call), callSaid(call.details)], {
    sent: (call) => [stageOf(call), callSaid({ ...getForm(this), purposes: this.purposes })],
  })
  private follow = follower<PDARequestStore>(this)
  private followPurposes = rowFollower<Purpose>((one, other) => one === other)

  constructor({ rfqId, port, purposes = [], vessel, operations, companyIds = [] }: PortCallParams = {}) {
    this.port = port
    this.vessel = vessel
    this.purposes = inOrder(purposes)
    this.purposesBefore = this.purposes
    this.companyIds = companyIds
    this.cargo.fill(operations?.map((operation) => ({ cargoType: '', quantity: '', operation })))
    makeAutoObservable<this, 'profile' | 'purposesBefore'>(
      this,
      {
        port: observable.ref,
        vessel: observable.ref,
        companyIds: observable.ref,
        profile: observable.ref,
        purposesBefore: false,
        isKept: false,
      },
      { autoBind: true },
    )
    if (rfqId) void this.call.load(rfqId)
    else void this.goOn(operations)
  }

  /** Nothing is missing. Port stay, remarks and bunkers may stay open. */
  get isValid() {
    return !this.findMissing()
  }

  private findMissing(): Fault | undefined {
    const { port, purposes, vessel, eta, contact } = this
    if (!port) return missing('port', 'PA_Port_Of_Call')
    if (!vessel?.vesselId || !vessel.vesselName) return missing('vessel', 'lang_VesselName')
    if (!eta) return missing('eta', 'PA_eta')
    if (purposes.length === 0) return missing('purposes', 'PA_purpose_of_call')
    const jobs = {
      CARGO_OPERATIONS: this.cargo,
      BUNKERING_OPERATIONS: this.bunkering,
      HUSBANDRY: this.husbandry,
    }
    for (const purpose of purposes) {
      const lack = jobs[purpose].findMissing()
      if (lack) return lack
    }
    return contact.reachFault()
  }

  /** An agency is accepted, or the vessel has arrived. */
  get isSettled() {
    const { data } = this.call
    return data !== undefined && !isOpen(data)
  }

  /** What the phone keeps until it is sent. */
  get draft(): CallDraft {
    const { port, purposes, purposesBefore, companyIds, vessel, eta, portStay, remarks, profile } = this
    const { record } = this.contact
    const { bunkers, bunkerSupplier, bunkerSurveyor } = this.bunkering
    return {
      port,
      purposes: [...purposes],
      purposesBefore,
      companyIds,
      vessel,
      eta: eta?.getTime(),
      portStay,
      remarks,
      cargoes: this.cargo.job?.cargoes ?? [],
      bunkering: { bunkers: bunkers.map((bunker) => ({ ...bunker })), bunkerSupplier, bunkerSurveyor },
      services: this.husbandry.job?.services ?? [],
      contact: Object.fromEntries(
        contactFields
          .filter((field) => record[field] !== profile[field])
          .map((field) => [field, record[field]]),
      ),
    }
  }

  /** A new one waits as a draft. */
  get written() {
    const { call, purposes, vessel, eta, portStay, remarks, moreOrLess, cargo, husbandry, contact } = this
    const { bunkers, bunkerSupplier, bunkerSurveyor } = this.bunkering
    const own = { purposes, vessel, eta, portStay, remarks, moreOrLess }
    const bunkering = { bunkers, bunkerSupplier, bunkerSurveyor }
    const jobs = { bunkering, cargoes: cargo.cargoes, services: husbandry.services }
    return call.data && { asked: call.data.details, own, ...jobs, contact: contact.written }
  }

  takeBack({ asked, own, bunkering, cargoes, services, contact }: NonNullable<PDARequestStore['written']>) {
    this.fill(asked)
    Object.assign(this, own)
    Object.assign(this.bunkering, bunkering)
    this.cargo.cargoes = cargoes
    this.husbandry.services = services
    this.contact.takeBack(contact)
    if (this.call.data) this.fill(this.call.data.details)
  }

  private async goOn(operations?: PortCallParams['operations']) {
    this.contact.fillFromUser()
    const [draft, contact] = await Promise.all([
      callDraft.read(),
      currentUser.isLogin ? undefined : guestContact.read(),
    ])
    if (contact) this.contact.fill(contact)
    this.noteProfile()
    const { vessel } = this
    const other = draft?.vessel
    // The user came with a vessel, and has begun to write about another one.
    if (draft && vessel && other && other.vesselId !== vessel.vesselId) {
      const options = [other.vesselName ?? '', vessel.vesselName ?? '']
      const isNew = (await openChoice({ title: translate('PA_which_request'), options })) === 1
      if (!isNew) this.restoreWhole(draft)
    } else if (draft) this.restore(draft, operations)
    this.isKept = true
  }

  private noteProfile() {
    this.profile = this.contact.record
  }

  /** Also what is chosen on the way here: that belongs to the request which is given up. */
  private restoreWhole(draft: CallDraft) {
    const { port = this.port, purposes = this.purposes, companyIds = [] } = draft
    this.port = port
    this.purposes = purposes
    this.companyIds = companyIds
    this.restore(draft)
  }

  private restore(draft: CallDraft, operations?: PortCallParams['operations']) {
    this.port ??= draft.port
    this.purposes = this.purposesIn(draft)
    this.vessel = draft.vessel ?? this.vessel
    this.eta = draft.eta ? new Date(draft.eta) : undefined
    this.portStay = draft.portStay
    this.remarks = draft.remarks
    this.cargo.fill(inOperations(draft.cargoes, operations))
    this.bunkering.fill(draft.bunkering)
    this.husbandry.fill(draft.services)
    this.contact.fill(draft.contact ?? {})
    const { companyName, contactName } = draft.contact ?? {}
    this.moreOrLess = Boolean(draft.portStay || draft.remarks || companyName || contactName)
  }

  /** Whoever comes the same way finds them as they were. On another way, what was ticked in the form joins what is chosen now. */
  private purposesIn({ purposes = [], purposesBefore = purposes }: CallDraft) {
    if (saysTheSame(purposesBefore, this.purposesBefore)) return purposes
    return inOrder([...this.purposes, ...purposes.filter((one) => !purposesBefore.includes(one))])
  }

  /** It comes again when it was changed on another phone. */
  private fill(call: PortCall) {
    const { optPort, optPortName, vesselId, vesselName, imo, mmsi, portStayHours } = call
    this.port = { portId: optPort, name: optPortName, display: optPortName }
    this.purposes = inOrder(this.followPurposes(this.purposes, call.purposes))
    this.follow({
      vessel: { vesselId, vesselName, imo, mmsi },
      eta: call.eta ? new Date(call.eta) : undefined,
      portStay: inDays(portStayHours),
      remarks: call.remarks ?? '',
      moreOrLess: true,
    })
    this.cargo.fill(call.cargoOperationsJobInfo?.cargoes)
    this.bunkering.fill(call.bunkeringOperationsJobInfo)
    this.husbandry.fill(call.husbandryJobInfo?.services)
    if (!this.contact.isTyped) this.contact.fill({ ...call, companyName: call.contactCompanyName })
  }

  setPort(port: PortCallParams['port']) {
    this.port = port
  }
  togglePurpose(purpose: Purpose) {
    this.purposes = toggled(this.purposes, purpose)
  }
  setSelectedVessel(vessel: PickedVessel) {
    this.vessel = vessel
  }
  setEta(date: Date) {
    this.eta = date
  }
  setPortStay(days: string) {
    this.portStay = days
  }
  setRemarks(text: string) {
    this.remarks = text
  }
  toggleShowMoreOrLess() {
    this.moreOrLess = !this.moreOrLess
  }

  private findFault(): Fault | undefined {
    const lack = this.findMissing()
    if (lack) return lack
    if (isOver(dayjs(this.eta).add(Number(this.portStay), 'day')))
      return { at: 'eta', message: translate('lang_date_is_over') }
    return this.contact.emailFault() ?? this.contact.numberFault()
  }

  onSubmit = once(async (terms?: TermsStore) => {
    if (!this.check.passes() || !hasAgreed(terms)) return
    const form = formInFront()
    const isNew = !this.call.data
    const sentTo = () => sentPage(this.contact.contactEmail)
    if (isNew && !currentUser.isLogin && !(await askContact(this.contact))) return
    await this.contact.completeCountry()
    if (isNew) {
      const sent = { thing: NEW_CALL, adds: true, look: lookAtOwnCalls, form } as const
      const answer = await sendForm(() => sendCall(this), sentTo, sent)
      if (answer) await callDraft.save()
      return
    }
    if (this.port) this.setPort(await portInEnglish(this.port))
    await sendForm(() => sendCall(this), sentTo, { answers: this.read, form })
  })
}
