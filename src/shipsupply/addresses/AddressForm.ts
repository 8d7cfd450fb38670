import { makeAutoObservable } from 'mobx'
import { Check, type Fault } from '@/components/forms/Check'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import { addressStore } from './addressStore'

/** A delivery address while it is written: one that is there already, or a new one. */
export class AddressForm {
  address = ''
  postalCode = ''
  isDefault = false
  readonly contact = new Contact()
  readonly check = new Check(() => this.findFault())
  private isFilled = false

  constructor(private readonly addressId?: string) {
    makeAutoObservable(this, {}, { autoBind: true })
    if (!addressId) this.contact.fillFromUser()
  }

  /** The address to change may have been opened by a link, before the list is there. What was typed stays. */
  async load() {
    if (!this.addressId || this.isFilled) return
    if (!addressStore.addressList.length) await addressStore.getAddressList()
    this.fill()
  }

  private fill() {
    const known = addressStore.addressList.find(({ addressId }) => addressId === this.addressId)
    if (!known) return
    this.isFilled = true
    this.address = known.address
    this.postalCode = known.postalCode ?? ''
    this.isDefault = known.isDefault === 1
    this.contact.fill({
      ...{ companyName: known.companyName, contactName: known.contactPerson, contactEmail: known.email },
      ...{ contactNo: known.contactNo, contactNoCountry: known.contactNoCountry },
      contactNoCode2d: known.countryCode2d,
    })
  }

  setAddress(address: string) {
    this.address = address
  }

  setPostalCode(postalCode: string) {
    this.postalCode = postalCode
  }

  toggleDefault() {
    this.isDefault = !this.isDefault
  }

  private findFault(): Fault | undefined {
    const { contact } = this
    if (!this.address.trim())
      return { at: 'address', message: translate('SS_delivery_form_address_required') }
    if (!contact.contactName.trim()) return { at: 'contactName', message: translate('SS_please_fill_person') }
    if (!contact.isReachable) return { at: 'contactNo', message: translate('SS_email_or_phone') }
    return contact.numberFault() ?? contact.emailFault()
  }

  /** Answers whether it is kept. */
  async save() {
    if (!this.check.passes()) return false
    const { contactName, contactEmail, contactNoCode2d, ...contact } = this.contact.record
    return addressStore.save({
      ...{ addressId: this.addressId, address: this.address.trim(), postalCode: this.postalCode.trim() },
      ...{ contactPerson: contactName, email: contactEmail, countryCode2d: contactNoCode2d, ...contact },
      isDefault: this.isDefault ? 1 : 0,
    })
  }
}
