import { makeAutoObservable } from 'mobx'
import { valuesOf } from '@/common/said'
import { Check, type Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import { follower } from '@/kit/form/follower'
import { asRead } from '@/kit/sending/asRead'
import { type Address, AddressApi } from '../api/AddressApi'
import { addressStore } from './addressStore'

const WRITTEN = [
  ...(['address', 'postalCode', 'contactPerson', 'companyName', 'email'] as const),
  ...(['contactNoCountry', 'contactNo', 'countryCode2d', 'isDefault'] as const),
]

/** A delivery address while it is written: one that is there already, or a new one. */
export class AddressForm {
  address = ''
  postalCode = ''
  isDefault = false
  readonly contact = new Contact()
  readonly check = new Check(() => this.findFault())
  /** As it is kept, of one that is to be changed. */
  readonly kept = new Loaded(
    () => this.read(),
    (address) => this.fill(address),
  )
  private follow = follower<AddressForm>(this)

  constructor(private readonly addressId?: string) {
    makeAutoObservable(this, {}, { autoBind: true })
    if (!addressId) this.contact.fillFromUser()
  }

  async load() {
    if (this.addressId && !this.kept.data) await this.kept.load()
  }

  private async read() {
    const { data, ...answer } = await AddressApi.getAddressList()
    return { ...answer, data: data?.find(({ addressId }) => addressId === this.addressId) }
  }

  private fill(known: Address) {
    const { address, postalCode = '', isDefault } = known
    this.follow({ address, postalCode, isDefault: isDefault === 1 })
    if (this.contact.isTyped) return
    this.contact.fill({
      companyName: known.companyName,
      contactName: known.contactPerson,
      contactEmail: known.email,
      contactNo: known.contactNo,
      contactNoCountry: known.contactNoCountry,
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
    const form = {
      addressId: this.addressId,
      address: this.address.trim(),
      postalCode: this.postalCode.trim(),
      contactPerson: contactName,
      email: contactEmail,
      countryCode2d: contactNoCode2d,
      ...contact,
      isDefault: this.isDefault ? 1 : 0,
    } as const
    const sent = () => valuesOf(form, WRITTEN)
    return addressStore.save(
      form,
      this.addressId ? asRead(this.kept, (address) => valuesOf(address, WRITTEN), { sent }) : undefined,
    )
  }
}
