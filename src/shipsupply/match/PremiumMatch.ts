/*
 * Holds the form with which a buyer asks the platform to find supplies, from the first entry to
 * the sending. The fields for all ways of delivery exist side by side, and deliverTo decides which
 * of them are checked and which go out. onSubmit checks the form, sees to the sign-in and the
 * company, and only then builds the request from the fields. A new field that should outlast the
 * page has to be added both to written and to takeBack.
 */
import { makeAutoObservable, observable, runInAction } from 'mobx'
import { needsCompany, signedIn, type TermsStore } from '@/account'
import { isOver } from '@/common/dates'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { once } from '@/common/once'
import { Check, type Fault, missing } from '@/components/forms/Check'
import type { PickedVessel } from '@/components/named/VesselNameField'
import { type Country, countryOfCode } from '@/components/select/countries'
import { getCurrency } from '@/core/currency/currency'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_REFRESH_RFQ_LIST_MESSAGE } from '@/core/events/names'
import { deliveryPort, type ShopPort, shopPort } from '@/core/shop/deliveryPort'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { fileFault } from '@/kit/files/files'
import { hasAgreed } from '@/kit/form/hasAgreed'
import { formInFront, sendForm } from '@/kit/sending/sent'
import { chooseAddress, findSavedAgain } from '../addresses/chooseAddress'
import type { Address } from '../api/AddressApi'
import { RequestApi } from '../api/RequestApi'
import { pickDeliveryPort } from '../common/changeDeliveryPort'
import { savedPlace } from '../order/DeliveryPlan'
import type { DeliverTo, Delivery, ShipLocation } from '../order/records'
import type { RequestForm } from '../requests/records'
import { sentDocuments } from '../requests/sentDocuments'

/** Hands a list or photos to the platform, which finds the supplies. Only what its way of delivery asks for goes out. */
export class PremiumMatch implements Lasting {
  deliverTo: DeliverTo = 'Onboard_Ship'
  vessel?: PickedVessel = undefined
  port: ShopPort = deliveryPort.port
  eta?: Date = undefined
  shipLocation: ShipLocation = 'Alongside'
  address = ''
  country?: Country = undefined
  remarks = ''
  readonly documentObservable = new DocumentsStore({ multipleDocuments: false, maxImages: 3 })
  readonly check = new Check(() => this.fault)
  saved?: Address = undefined

  constructor() {
    // With ref, MobX notices only that one of these values is replaced, not a change inside it, so
    // assign a new object instead of altering the old one. autoBind lets the page hand over
    // methods such as setRemarks without a wrapper.
    makeAutoObservable(
      this,
      {
        documentObservable: false,
        vessel: observable.ref,
        port: observable.ref,
        eta: observable.ref,
        country: observable.ref,
        saved: observable.ref,
      },
      { autoBind: true },
    )
  }

  get written() {
    const { deliverTo, vessel, port, eta, shipLocation, address, remarks } = this
    const own = { deliverTo, vessel, port, eta, shipLocation, address, remarks }
    // The country and the saved address are written down by their keys alone, and takeBack looks
    // them up again.
    const { country, saved, documentObservable } = this
    return { own, country: country?.iso, addressId: saved?.addressId, files: documentObservable.written }
  }

  takeBack({ own, country = '', addressId, files }: PremiumMatch['written']) {
    // Later sources win in Object.assign, so the port made by shopPort replaces the plain one in
    // own.
    Object.assign(this, own, { port: shopPort(own.port) })
    this.setCountry(country)
    this.documentObservable.takeBack(files)
    // This is not awaited: the rest of the form is back at once, and the saved address follows
    // when the search ends.
    void findSavedAgain(this, addressId)
  }

  setDeliverTo(deliverTo: DeliverTo) {
    // Nothing else is reset. An address typed for Onshore_Address is still there after a change to
    // Onboard_Ship and back, and delivery leaves it out in between.
    this.deliverTo = deliverTo
  }

  setSelectedVessel(vessel: PickedVessel) {
    this.vessel = vessel
  }

  /** The shop stays where it is. */
  async choosePort() {
    const port = await pickDeliveryPort(this.port)
    // Without a choice the port stays as it was. runInAction is needed because the code after an
    // await no longer belongs to the action that began it.
    if (port)
      runInAction(() => {
        this.port = port
      })
  }

  setEta(eta: Date) {
    this.eta = eta
  }

  setType(shipLocation: ShipLocation) {
    this.shipLocation = shipLocation
  }

  onAddressChange(address: string) {
    this.address = address
    // An edited text no longer stands for the saved address, whose details delivery would
    // otherwise still send along.
    this.saved = undefined
  }

  async chooseAddress() {
    const address = await chooseAddress(this.saved?.addressId)
    if (!address) return
    runInAction(() => {
      // Both fields are set directly and in one action, since going through onAddressChange would
      // clear saved again.
      this.saved = address
      this.address = address.address
    })
  }

  setCountry(code: string) {
    this.country = countryOfCode(code)
  }

  setRemarks(remarks: string) {
    this.remarks = remarks
  }

  /** The first thing that is missing, in the order of the rows. */
  private get fault(): Fault | undefined {
    const { documentObservable: files, deliverTo } = this
    if (!files.hasDocuments)
      return { at: 'documents', message: translate('SS_please_upload_your_enquiry_list') }
    const file = fileFault('documents', files)
    if (file) return file
    if (deliverTo === 'Onboard_Ship') {
      if (!this.vessel) return { at: 'vessel', message: translate('SS_please_provide_vessel_name') }
      if (!this.eta) return missing('eta', 'SS_ETA')
    }
    // TBA ends here, so a date left over from another way of delivery cannot hold up the form.
    if (deliverTo === 'TBA') return this.country ? undefined : missing('country', 'lang_Country')
    // On board the date is certain to be set by now. On shore it is optional and may be undefined.
    if (isOver(this.eta)) return { at: 'eta', message: translate('lang_date_is_over') }
    // An address of spaces alone is trimmed to nothing and counts as missing.
    if (deliverTo === 'Onboard_Ship' || this.address.trim()) return undefined
    return { at: 'address', message: translate('SS_delivery_form_address_required') }
  }

  private get delivery(): Pick<RequestForm, 'boardShip' | 'shoreAddress' | 'tba'> {
    const { vessel, shipLocation, saved, country } = this
    // With || any falsy id is left out, and the vessel goes by its name alone.
    const ship: Delivery = { vesselName: vessel?.vesselName, vesselId: vessel?.vesselId || undefined }
    const eta = this.eta?.getTime()
    if (this.deliverTo === 'Onboard_Ship')
      // Matches say `type` for where the ship lies, all other requests `shipLocation`.
      return { boardShip: { ...ship, eta, shipLocation, type: shipLocation } }
    if (this.deliverTo === 'TBA')
      return { tba: { ...ship, countryCode2d: country?.iso, countryName: country?.name } }
    // The typed address comes last, so it wins over a field of the same name from savedPlace.
    return {
      shoreAddress: { ...ship, eta, ...(saved && savedPlace(saved)), address: this.address.trim() },
    }
  }

  private get form(): RequestForm {
    const { deliverTo, port, remarks, documentObservable } = this
    // The spread of delivery adds exactly one of boardShip, shoreAddress and tba, the one that
    // fits deliverTo.
    return {
      documents: sentDocuments(documentObservable),
      productList: [],
      deliverTo,
      deliveryType: deliverTo,
      ...this.delivery,
      deliveryPort: port.portName,
      deliveryPortId: port.portId,
      remarks,
      channel: 'MATCH',
      currency: getCurrency(),
    }
  }

  /** Guests sign in first, and it goes out after that. */
  onSubmit = once(async (terms: TermsStore) => {
    if (!this.check.passes() || !hasAgreed(terms)) return
    if (!(await signedIn({ showTouristEntry: false }))) return
    const form = formInFront()
    if (await needsCompany()) return
    // The form is read only when sendForm calls the function. The success page gets the orderNo of
    // the first request, or undefined if the answer holds none.
    const sent = await sendForm(
      () => RequestApi.send(this.form),
      (requests) => ['MatchSuccessScreen', { enquiryId: requests?.[0]?.orderNo }],
      { adds: true, look: ['MariveSupplyListScreen'], form },
    )
    if (sent) EventBus.publish(EVENT_REFRESH_RFQ_LIST_MESSAGE)
  })
}
