import dayjs from 'dayjs'
import { makeAutoObservable, observable } from 'mobx'
import { isOver, newDate } from '@/common/dates'
import { type Fault, missing } from '@/components/forms/Check'
import type { PickedVessel } from '@/components/named/VesselNameField'
import type { Port } from '@/core/api/ports'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import type { ContactField } from '@/kit/form/ContactBlock'
import { follower } from '@/kit/form/follower'
import type { CallInfo, ContactInfo } from '../orders/records'
import { portShown } from '../service/servicePort'

/** What may have to be filled in. Each is a `Spot` of its name. */
export type CallField = 'port' | 'vessel' | 'eta' | 'portStay' | ContactField

const LABELS: Record<CallField, string> = {
  port: 'lang_Port',
  vessel: 'lang_VesselName',
  eta: 'lang_ETA',
  portStay: 'lang_PortStay',
  companyName: 'lang_CompanyName',
  contactName: 'lang_contact_person',
  contactEmail: 'lang_Email',
  contactNo: 'lang_Contact_Number',
}

/** As requests say it. */
export function infoOf(contact: Contact): ContactInfo {
  const { contactName, contactEmail, ...record } = contact.record
  return { ...record, contactPerson: contactName, email: contactEmail }
}

/** The call of a vessel at which she is served, and who speaks for her: in requests, and when a quotation is accepted. */
export class ServiceCall {
  port: Partial<Port> = {}
  vessel?: PickedVessel = undefined
  eta?: Date = undefined
  /** Days. */
  portStay = ''
  readonly contact = new Contact()
  /** Any vessel can be asked for. An order is for one that the server knows. */
  private isForKnown = false
  /** What was sent so far. */
  private sentEta?: Date = undefined
  private follow = follower<ServiceCall>(this)

  /**
   * `required` is what this page cannot do without. With neither a number nor an address in it, one of them is enough.
   * `mayHaveCome`: any day will do.
   */
  constructor(
    private required: readonly CallField[] = [],
    readonly mayHaveCome = false,
  ) {
    makeAutoObservable<this, 'required'>(
      this,
      { port: observable.ref, vessel: observable.ref, required: observable.ref },
      { autoBind: true },
    )
  }

  /** What an acceptance cannot do without depends on what is ordered. */
  requireForOrder(fields: readonly CallField[]) {
    this.required = fields
    this.isForKnown = true
  }

  setPort(port: Partial<Port>) {
    this.port = port
  }

  setVessel(vessel: PickedVessel) {
    this.vessel = vessel
  }

  setEta(date: Date) {
    this.eta = date
  }

  setPortStay(days: string) {
    this.portStay = days
  }

  /** From an order that was sent. What was typed since it came stays. */
  fill({ orderInfo, contactInfo }: { orderInfo: CallInfo; contactInfo: ContactInfo }) {
    const { portId, portName, vesselId = '', vesselName, imo, mmsi, eta, portStayDays } = orderInfo
    this.sentEta = eta ? newDate(eta, true) : undefined
    this.follow({
      port: portId || portName ? { portId, id: portId, portName, display: portShown(portName) } : {},
      vessel: vesselName ? { vesselId, vesselName, imo, mmsi } : undefined,
      eta: this.sentEta,
      portStay: String(portStayDays || ''),
    })
    if (this.contact.isTyped) return
    const { contactPerson: contactName, email: contactEmail, ...contact } = contactInfo
    // Old records have blanks within the number, which no form takes, and some servers have it as a number.
    const contactNo = String(contactInfo.contactNo ?? '').replace(/\s/g, '')
    this.contact.fillGiven({ ...contact, contactName, contactEmail, contactNo })
  }

  /** For a form that outlives the application. */
  get written() {
    const { port, vessel, eta, portStay, contact } = this
    return { contact: contact.written, own: { port, vessel, eta, portStay } }
  }

  takeBack({ contact, own }: ServiceCall['written']) {
    this.contact.takeBack(contact)
    Object.assign(this, own)
  }

  isRequired(field: CallField) {
    return this.required.includes(field)
  }

  /** Of some, servers know only the name. */
  get hasPort() {
    return Boolean(this.port.portId || this.port.portName)
  }

  /** Without them, a number or an address is enough. */
  get hasFixedContact() {
    return this.isRequired('contactNo') || this.isRequired('contactEmail')
  }

  /** A form may have waited for its user for days. A request that does not need the day is changed without a new one. */
  private get hasLeft() {
    const { eta, portStay, sentEta, mayHaveCome } = this
    const isAsSent = !this.isRequired('eta') && eta?.getTime() === sentEta?.getTime()
    if (!eta || mayHaveCome || isAsSent) return false
    return isOver(dayjs(eta).add(Number(portStay), 'day').toDate())
  }

  get fault(): Fault | undefined {
    const { contact, vessel } = this
    const values: Record<CallField, unknown> = {
      port: this.hasPort,
      vessel: this.isForKnown ? vessel?.vesselId : vessel?.vesselName,
      eta: this.eta,
      portStay: Number(this.portStay),
      companyName: contact.companyName.trim(),
      contactName: contact.contactName.trim(),
      contactEmail: contact.contactEmail.trim(),
      contactNo: contact.contactNo,
    }
    const absent = this.required.find((field) => !values[field])
    if (absent === 'vessel' && vessel?.vesselName)
      return { at: absent, message: phrase(translate('lang_please_select'), translate(LABELS.vessel)) }
    if (absent) return missing(absent, LABELS[absent])
    if (this.hasLeft) return { at: 'eta', message: translate('lang_date_is_over') }
    if (!this.hasFixedContact && !contact.isReachable)
      return { at: 'contactNo', message: translate('MS_Form_Request_least_one_contact') }
    return contact.numberFault() ?? contact.emailFault()
  }

  get orderInfo(): CallInfo {
    const { port, eta, portStay } = this
    // What else a search knows of her is not for the supplier.
    const { vesselId, vesselName, imo, mmsi } = this.vessel ?? {}
    return {
      portId: port.portId,
      portName: port.portName,
      vesselId,
      vesselName,
      imo,
      mmsi,
      eta: eta?.getTime(),
      portStayDays: portStay || undefined,
    }
  }

  get contactInfo(): ContactInfo {
    return infoOf(this.contact)
  }
}
