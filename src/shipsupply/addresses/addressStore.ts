import { makeAutoObservable, observable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { forgetAtSignOut } from '@/core/user/userData'
import type { Read } from '@/kit/sending/asRead'
import { sendStep, sendWritten } from '@/kit/sending/sent'
import { type Address, AddressApi, type AddressForm } from '../api/AddressApi'

/** The delivery addresses of the signed-in user. */
class AddressStore {
  readonly list = new Loaded(AddressApi.getAddressList)
  /** What was written last: whoever adds one while choosing means that one. */
  saved?: Address = undefined

  constructor() {
    makeAutoObservable(this, { saved: observable.ref }, { autoBind: true })
    forgetAtSignOut(this.clear)
  }

  get addressList() {
    return this.list.data ?? []
  }

  get defaultAddress() {
    return this.addressList.find(({ isDefault }) => isDefault === 1)
  }

  async getAddressList() {
    await this.list.load()
  }

  /** Answers whether it is kept. `answers`: the address that it changes. */
  async save(form: AddressForm, answers?: Read) {
    const answer = await sendWritten(() => AddressApi.saveAddress(form), {
      adds: !form.addressId,
      answers,
      look: ['AddressListScreen'],
    })
    if (!answer) return false
    await this.list.load()
    // A lost answer is found in the list.
    this.setSaved(answer.data ?? this.addressList.find(({ addressId }) => addressId === form.addressId))
    return true
  }

  async remove(addressId: string) {
    const thing = `address ${addressId}`
    if (!(await sendStep(() => AddressApi.deleteAddress(addressId), { thing }))) return false
    await this.list.load()
    return true
  }

  private setSaved(address?: Address) {
    this.saved = address
  }

  private clear() {
    this.list.clear()
    this.saved = undefined
  }
}

export const addressStore = new AddressStore()
