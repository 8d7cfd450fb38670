import { action, observable, reaction } from 'mobx'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut, keepForOwner } from '@/core/user/userData'
import { SendingBunkeringEnquiryStore } from './SendingBunkeringEnquiryStore'

const newEnquiry = () => new SendingBunkeringEnquiryStore()

/** The next enquiry, until it is sent. Price board and form write the same one: buyers go back to look at prices. */
export const unsent = observable({ enquiry: newEnquiry() }, { enquiry: observable.ref })

const goOnWith = action((enquiry: SendingBunkeringEnquiryStore) => {
  unsent.enquiry = enquiry
})

reaction(
  () => unsent.enquiry.isSent,
  (isSent) => isSent && goOnWith(newEnquiry()),
)

/** Its user's session has expired. */
let waiting: SendingBunkeringEnquiryStore | undefined

forgetAtSignOut(() => {
  waiting = unsent.enquiry
  goOnWith(newEnquiry())
})
keepForOwner(() => {
  waiting = undefined
})
reaction(
  () => currentUser.isLogin,
  (isLogin) => {
    // What its user has typed since, as a guest, is newer.
    if (isLogin && waiting?.isTyped && !unsent.enquiry.isTyped) goOnWith(waiting)
    if (isLogin) waiting = undefined
  },
)
