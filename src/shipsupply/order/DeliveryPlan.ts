import { makeAutoObservable, observable, runInAction } from 'mobx'
import { isOver } from '@/common/dates'
import { type Fault, missing } from '@/components/forms/Check'
import type { PickedVessel } from '@/components/named/VesselNameField'
import { deliveryPort, type ShopPort } from '@/core/shop/deliveryPort'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import { chooseAddress, defaultAddress, findSavedAgain } from '../addresses/chooseAddress'
import type { Address } from '../api/AddressApi'
import { pickDeliveryPort } from '../common/changeDeliveryPort'
import type { DeliverTo, Delivery, ShipLocation } from './records'

/** An address that the user has kept. */
export const savedPlace = ({ addressId, postalCode }: Address): Delivery => ({ addressId, postalCode })

/** Where, when and to whom supplies are brought: what orders and requests ask alike. */
export class DeliveryPlan {
  deliverTo: DeliverTo = 'Onboard_Ship'
  vessel?: PickedVessel = undefined
  eta?: Date = undefined
  etd?: Date = undefined
  shipLocation: ShipLocation = 'AtBerth'
  address = ''
  postalCode = ''
  /** As the user has kept it, with whoever takes the delivery there. */
  saved?: Address = undefined
  readonly contact = new Contact()
  /** Products are chosen for one port. A request may be for another after all. */
  port: ShopPort = deliveryPort.port

  /** `onPlace` hears of another place: bringing it there costs another sum. */
  constructor(private readonly onPlace?: () => void) {
    makeAutoObservable<this, 'onPlace'>(
      this,
      {
        onPlace: false,
        saved: observable.ref,
        vessel: observable.ref,
        eta: observable.ref,
        etd: observable.ref,
        port: observable.ref,
      },
      { autoBind: true },
    )
    this.contact.fillFromUser()
  }

  /** For a form that outlives the application. Lines are ordered for the port of the shop. */
  get written() {
    const { contact, deliverTo, vessel, eta, etd, shipLocation, address, postalCode, saved } = this
    const own = { deliverTo, vessel, eta, etd, shipLocation, address, postalCode }
    return { contact: contact.written, own, addressId: saved?.addressId }
  }

  takeBack({ contact, own, addressId }: DeliveryPlan['written']) {
    this.contact.takeBack(contact)
    Object.assign(this, own)
    void findSavedAgain(this, addressId)
    this.onPlace?.()
  }

  get isOnBoard() {
    return this.deliverTo === 'Onboard_Ship'
  }

  /** Ashore, the company of a user says enough. */
  get asksContact() {
    return this.isOnBoard || !currentUser.isLogin
  }

  setDeliverTo(deliverTo: DeliverTo) {
    this.deliverTo = deliverTo
    this.onPlace?.()
    if (!this.isOnBoard && !this.address && currentUser.isLogin) void this.beginAtHome()
  }

  setShipLocation(shipLocation: ShipLocation) {
    this.shipLocation = shipLocation
    this.onPlace?.()
  }

  /** The whole shop goes on at that port. */
  async choosePort() {
    const port = await pickDeliveryPort(this.port)
    if (!port || !(await deliveryPort.choose(port))) return
    runInAction(() => {
      this.port = deliveryPort.port
      this.onPlace?.()
    })
  }

  setVessel(vessel: PickedVessel) {
    this.vessel = vessel
  }

  setEta(eta: Date) {
    this.eta = eta
  }

  setEtd(etd: Date) {
    this.etd = etd
  }

  setAddress(address: string) {
    this.address = address
    this.saved = undefined
  }

  private setSelectedAddress(address?: Address) {
    if (!address) return
    this.saved = address
    this.address = address.address
    this.postalCode = address.postalCode ?? ''
  }

  async chooseAddress() {
    this.setSelectedAddress(await chooseAddress(this.saved?.addressId))
  }

  /** What was typed meanwhile stays. */
  private async beginAtHome() {
    const address = await defaultAddress()
    if (!this.address) this.setSelectedAddress(address)
  }

  setPostalCode(postalCode: string) {
    this.postalCode = postalCode
  }

  /** The first thing that is missing or wrong, in the order of the rows. */
  get fault(): Fault | undefined {
    const { contact, isOnBoard, eta, etd } = this
    if (isOnBoard && !this.vessel)
      return { at: 'vessel', message: translate('SS_please_provide_vessel_name') }
    if (isOnBoard && !eta) return missing('dates', 'lang_ETA')
    if (isOnBoard && !etd) return missing('dates', 'lang_ETD')
    // She may lie there already.
    if (isOver(etd ?? eta)) return { at: 'dates', message: translate('lang_date_is_over') }
    if (!isOnBoard && !this.address.trim())
      return { at: 'address', message: translate('SS_delivery_form_address_required') }
    if (!this.asksContact) return undefined
    if (!contact.contactName) return { at: 'contactName', message: translate('SS_please_fill_person') }
    if (!contact.isReachable) return { at: 'contactNo', message: translate('SS_email_or_phone') }
    return contact.numberFault() ?? contact.emailFault()
  }

  private get delivery(): Delivery {
    const { contactName: contactPerson, contactNoCode2d, ...contact } = this.contact.record
    const { contactEmail, contactNo, contactNoCountry } = contact
    return {
      eta: this.eta?.getTime(),
      etd: this.etd?.getTime(),
      vesselName: this.vessel?.vesselName,
      vesselId: this.vessel?.vesselId || undefined,
      ...(this.isOnBoard
        ? {
            shipLocation: this.shipLocation,
            contactPerson,
            contactEmail,
            contactNo,
            contactNoCountry,
            contactCountryCode2d: contactNoCode2d,
          }
        : { ...(this.saved && savedPlace(this.saved)), address: this.address, postalCode: this.postalCode }),
    }
  }

  /** As forms send it. */
  get record() {
    const { deliverTo, delivery, port } = this
    return {
      deliverTo,
      deliveryType: deliverTo,
      deliveryPort: port.portName,
      deliveryPortId: port.portId,
      ...(this.isOnBoard ? { boardShip: delivery } : { shoreAddress: delivery }),
    }
  }
}
