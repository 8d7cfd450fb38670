import { makeAutoObservable } from 'mobx'
import { valuesOf } from '@/common/said'
import { Check, type Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import type { Lasting } from '@/core/user/useWritten'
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
export class AddressForm implements Lasting {
  address = ''
  postalCode = ''
  isDefault = false
  readonly contact = new Contact()
  readonly check = new Check(() => this.findFault())
  /** As it is kept, of one that is to be changed. */
  readonly kept = new Loaded(
    () => this.find(),
    (address) => this.fill(address),
  )
  private follow = follower<AddressForm>(this)

  constructor(private readonly addressId?: string) {
    makeAutoObservable(this, {}, { autoBind: true })
    if (!addressId) this.contact.fillFromUser()
  }

  get read() {
    if (!this.addressId) return undefined
    const said = (address: Omit<Address, 'addressId'>) => valuesOf(address, WRITTEN)
    return asRead(this.kept, said, { sent: () => said(this.record) })
  }

  get written() {
    const { address, postalCode, isDefault, contact, kept } = this
    return { own: { address, postalCode, isDefault }, contact: contact.written, before: kept.data }
  }

  takeBack({ own, contact, before }: AddressForm['written']) {
    const now = this.kept.data
    // What was typed is what differs from the address of then.
    if (before) this.fill(before)
    Object.assign(this, own)
    this.contact.takeBack(contact)
    if (now) this.fill(now)
  }

  async load() {
    if (this.addressId && !this.kept.data) await this.kept.load()
  }

  private async find() {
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

  private get record() {
    const { contactName, contactEmail, contactNoCode2d, ...contact } = this.contact.record
    return {
      addressId: this.addressId,
      address: this.address.trim(),
      postalCode: this.postalCode.trim(),
      contactPerson: contactName,
      email: contactEmail,
      countryCode2d: contactNoCode2d,
      ...contact,
      isDefault: this.isDefault ? 1 : 0,
    } as const
  }

  /** Answers whether it is kept. */
  async save() {
    return this.check.passes() && addressStore.save(this.record, this.read)
  }
}
