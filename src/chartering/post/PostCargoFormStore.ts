import { makeAutoObservable } from 'mobx'
import { signedIn } from '@/account'
import { once } from '@/common/once'
import { VesselType } from '@/common/VesselTypes'
import { Check, type Fault } from '@/components/forms/Check'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import type { CargoForm, MatchQuery } from '../api/CargoApi'
import { contactFault } from '../common/posterContact'
import { sector } from '../common/sector'
import type { CharteringType } from '../records'
import { type CargoFields, emptyCargo, hireFault, voyageFault } from './cargoForm'
import type { PastCargo } from './cargoHistory'

/** What the cargo of a sector travels under. */
const SECTOR_KEYS = {
  [VesselType.DRY_BULK]: 'drybulkInfo',
  [VesselType.TANKER]: 'tankerInfo',
  [VesselType.CHEMICAL]: 'chemicalInfo',
  [VesselType.GAS]: 'gasInfo',
  [VesselType.LNG]: 'gasInfo',
  [VesselType.CONTAINER]: 'containerInfo',
} as const

export const keyOf = (vesselType: string) =>
  vesselType in SECTOR_KEYS ? SECTOR_KEYS[vesselType as keyof typeof SECTOR_KEYS] : 'UNDEFINED'

const ANY = 'Any'

const wholeSecond = (date?: Date) => date && Math.floor(date.getTime() / 1000) * 1000

/** The cargo that a charterer describes. Both kinds of charter keep what was written about them. */
export class PostCargoFormStore {
  currentTab: CharteringType = 'VC'
  readonly vcPostForm = emptyCargo()
  readonly tcPostForm = emptyCargo()
  remark = ''
  readonly contact = new Contact()
  readonly check = new Check(() => this.findFault())
  /** Whoever matches vessels may stay unknown; whoever asks for offers may not. */
  private isSending = false

  constructor(public selectedVesselType: string) {
    makeAutoObservable(this, {}, { autoBind: true })
    this.contact.fillFromUser()
  }

  get isContainer() {
    return this.selectedVesselType === VesselType.CONTAINER
  }

  /** Container ships are hired, and never carry one cargo. */
  get charteringType(): CharteringType {
    return this.isContainer ? 'TC' : this.currentTab
  }

  get form() {
    return this.charteringType === 'VC' ? this.vcPostForm : this.tcPostForm
  }

  /** Where the vessel has to come to. */
  get port() {
    return this.charteringType === 'VC' ? this.vcPostForm.loadingPort : this.tcPostForm.deliveryPort
  }

  setCurrentTab(type: CharteringType) {
    this.currentTab = type
  }

  setSelectedVesselType(vesselType: string) {
    this.selectedVesselType = vesselType
    sector.setSelectedVesselType(vesselType)
  }

  setRemark(text: string) {
    this.remark = text
  }

  set(changes: Partial<CargoFields>) {
    const { loadingPort, dischargingPort } = { ...this.form, ...changes }
    if (loadingPort?.portId && loadingPort.portId === dischargingPort?.portId)
      return Toast.info(translate('CH_loadingDischargingPortNotSame'))
    Object.assign(this.form, changes)
  }

  /** Takes over what was said about an earlier one. */
  onCargoSelect({ laycanFrom, laycanTo, loadRate = '', dischargeRate = '', ...cargo }: PastCargo) {
    const dateOf = (time?: number) => (time ? new Date(time) : undefined)
    Object.assign(this.vcPostForm, {
      ...cargo,
      loadRate,
      dischargeRate,
      laycanFrom: dateOf(laycanFrom),
      laycanTo: dateOf(laycanTo),
    })
  }

  /** Vessels can be matched to it. */
  validateValue() {
    return this.check.passes()
  }

  /** It can be sent. */
  validate() {
    this.isSending = true
    return this.check.passes()
  }

  /** For a form that outlives the application. */
  get written() {
    const { selectedVesselType, currentTab, vcPostForm, tcPostForm, remark, contact } = this
    const own = { selectedVesselType, currentTab, vcPostForm, tcPostForm, remark }
    return { own, contact: contact.written }
  }

  takeBack({ own, contact }: PostCargoFormStore['written']) {
    Object.assign(this, own)
    this.contact.takeBack(contact)
  }

  signIn = once(async () => {
    if (await signedIn()) this.contact.completeFromUser()
  })

  private findFault(): Fault | undefined {
    const { form } = this
    const fault = this.charteringType === 'VC' ? voyageFault(form) : hireFault(form, this.isContainer)
    return fault ?? (this.isSending ? contactFault(this.contact) : undefined)
  }

  /** What is to be carried, or hired. */
  private termsFor(shipType: string) {
    const { form, isContainer } = this
    const { laycanFrom, laycanTo } = form
    const common = {
      shipType,
      remark: this.remark,
      laycanFrom: wholeSecond(laycanFrom),
      laycanTo: wholeSecond(laycanTo),
    }
    const { volume, capacity, volumeFrom, volumeTo } = form
    const size = isContainer
      ? { volumeFrom, volumeTo }
      : { ...(volume && { volume }), ...(capacity && { capacity }) }
    if (this.charteringType === 'TC') {
      const { duration, durationUnit, deliveryPort } = form
      const hire = { ...common, ...size, deliveryPortId: deliveryPort?.portId }
      return duration ? { ...hire, duration, durationUnit } : hire
    }
    const { cargoName, loadingPort, dischargingPort } = form
    return {
      ...common,
      ...size,
      cargoName,
      loadingPortId: loadingPort?.portId,
      dischargingPortId: dischargingPort?.portId,
    }
  }

  /** By what vessels match: whoever gets to see the cargo changes nothing there. */
  get wanted() {
    const { selectedVesselType, charteringType } = this
    return { selectedVesselType, charteringType, terms: this.termsFor(ANY) }
  }

  private cargoFor(shipType: string) {
    const { privateStatus, anonymousStatus: anonymous, businessType } = this.form
    const cargoStatus = privateStatus ? ('PRIVATE_ORDER' as const) : ('MARKET_ORDER' as const)
    return { ...this.termsFor(shipType), cargoStatus, anonymous, businessType }
  }

  /** As it is posted, with who posts it. Every type of ship in the sector will do, unless one is named. */
  getForm(shipType = ANY): CargoForm {
    const { companyName, contactName, contactEmail, contactNo, ...country } = this.contact.record
    return {
      ...this.cargoFor(shipType),
      companyName,
      contactPerson: contactName,
      email: contactEmail,
      phoneNumber: contactNo,
      contactNoCountry: country.contactNoCountry,
      countryCode: country.contactNoCode2d,
    }
  }

  getQuery(shipType = ANY): MatchQuery {
    const { selectedVesselType: vesselType, charteringType } = this
    return {
      vesselType,
      charteringType,
      [keyOf(vesselType)]: this.cargoFor(shipType),
      page: { pageNo: 1, pageSize: 100 },
    }
  }
}
