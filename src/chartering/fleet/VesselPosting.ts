import { makeAutoObservable, observable } from 'mobx'
import type { TermsStore } from '@/account'
import { isOver } from '@/common/dates'
import { once } from '@/common/once'
import { Check, type Fault, missing } from '@/components/forms/Check'
import type { Port } from '@/core/api/ports'
import type { FleetVesselRow } from '@/core/api/vessels'
import { Toast } from '@/core/feedback/Toast'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import { hasAgreed } from '@/kit/form/hasAgreed'
import { sendWritten } from '@/kit/sending/sent'
import { tellFleetChange } from '@/vessels'
import { VesselApi, type VesselForm } from '../api/VesselApi'
import { contactFault } from '../common/posterContact'
import { COMM_VALUE, type CommValue } from '../records'

/** A vessel that is put on the market, by a user or a guest. */
export class VesselPosting implements Lasting {
  vessel?: FleetVesselRow = undefined
  openDate?: Date = undefined
  port?: Port = undefined
  /** For matches only: the market does not show it. */
  isPrivate = false
  isAnonymous = false
  businessType: CommValue = COMM_VALUE.NoComm

  readonly contact = new Contact()
  readonly check = new Check(() => this.findFault())

  constructor() {
    makeAutoObservable(
      this,
      { vessel: observable.ref, openDate: observable.ref, port: observable.ref },
      { autoBind: true },
    )
    this.contact.fillFromUser()
  }

  get written() {
    const { contact, vessel, openDate, port, isPrivate, isAnonymous, businessType } = this
    return { contact: contact.written, own: { vessel, openDate, port, isPrivate, isAnonymous, businessType } }
  }

  takeBack({ contact, own }: VesselPosting['written']) {
    this.contact.takeBack(contact)
    Object.assign(this, own)
  }

  setVessel(vessel: FleetVesselRow) {
    this.vessel = vessel
  }
  setOpenDate(date: Date) {
    this.openDate = date
  }
  setPort(port: Port) {
    this.port = port
  }
  togglePrivate() {
    this.isPrivate = !this.isPrivate
  }
  toggleAnonymous() {
    this.isAnonymous = !this.isAnonymous
  }
  setBusinessType(value: CommValue) {
    this.businessType = value
  }

  private findFault(): Fault | undefined {
    if (!this.vessel) return missing('vessel', 'lang_VesselName')
    if (!this.openDate) return missing('openDate', 'CH_opendate')
    if (isOver(this.openDate)) return { at: 'openDate', message: translate('lang_date_is_over') }
    if (!this.port) return missing('port', 'CH_Open_Port')
    return contactFault(this.contact)
  }

  private get form(): VesselForm | undefined {
    const { vessel, openDate, port } = this
    if (!vessel || !openDate || !port) return undefined
    const { companyName, contactName, contactEmail, contactNo, ...country } = this.contact.record
    return {
      vesselId: vessel.vesselId,
      vesselName: vessel.vesselName ?? '',
      charteringType: 'ALL',
      openDate: openDate.getTime(),
      openPortId: port.portId,
      openPortName: port.portName,
      anonymous: this.isAnonymous,
      availability: this.isPrivate ? 0 : 1,
      businessType: this.businessType,
      companyName,
      contactPerson: contactName,
      email: contactEmail,
      phoneNumber: contactNo,
      contactNoCountry: country.contactNoCountry,
      countryCode: country.contactNoCode2d,
    }
  }

  /** Answers whether the vessel has been posted. */
  submit = once(async (terms: TermsStore) => {
    const form = this.check.passes() && hasAgreed(terms) && this.form
    if (!form) return false
    const sent = { answers: 'nothing', look: ['MyFleetScreen', { showAll: true }] } as const
    if (!(await sendWritten(() => VesselApi.addVesselToFleet(form), sent))) return false
    Toast.success(translate('CD_submission_successful'))
    tellFleetChange()
    return true
  })
}
