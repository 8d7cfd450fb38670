import { runInAction } from 'mobx'
import { forgetAtSignOut } from '@/core/user/userData'
import type { EnquiryParams } from '../routes'
import { SendingBunkeringEnquiryStore } from './SendingBunkeringEnquiryStore'

/** A new enquiry that was left before it was sent waits for the next visit: buyers go back to look at prices. */
let unsent: SendingBunkeringEnquiryStore | undefined
let ofThisUser = new WeakSet<SendingBunkeringEnquiryStore>()

forgetAtSignOut(() => {
  unsent = undefined
  ofThisUser = new WeakSet()
})

export function newEnquiry(params: EnquiryParams = {}) {
  if (params.isEditing) return new SendingBunkeringEnquiryStore()
  const store = unsent ?? new SendingBunkeringEnquiryStore()
  unsent = undefined
  ofThisUser.add(store)
  runInAction(() => store.begin(params))
  return store
}

export function keepUnsent(store: SendingBunkeringEnquiryStore) {
  if (!store.isSent && ofThisUser.has(store)) unsent = store
}
