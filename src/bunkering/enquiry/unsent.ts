import { action, observable, reaction } from 'mobx'
import { pageOf } from '@/core/navigation/openScreens'
import { currentUser } from '@/core/user/currentUser'
import { keptForm } from '@/core/user/keptForms'
import { forgetAtSignOut, keepForOwner } from '@/core/user/userData'
import { noteHalfWritten } from '@/core/user/useWritten'
import { SendingBunkeringEnquiryStore } from './SendingBunkeringEnquiryStore'

const newEnquiry = () => new SendingBunkeringEnquiryStore()

/** As it was in the form when the application ended. */
function lastEnquiry() {
  const enquiry = newEnquiry()
  const { written } = keptForm(pageOf({ name: 'SendingBunkeringEnquiryScreen' })) ?? {}
  if (written) {
    enquiry.takeBack(written as typeof enquiry.written)
    noteHalfWritten(enquiry)
  }
  return enquiry
}

/** The next enquiry, until it is sent. Price board and form write the same one: buyers go back to look at prices. */
export const unsent = observable({ enquiry: lastEnquiry() }, { enquiry: observable.ref })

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
    if (!isLogin) return
    const last = waiting ?? lastEnquiry()
    // What its user has typed since, as a guest, is newer.
    if (last.isTyped && !unsent.enquiry.isTyped) goOnWith(last)
    waiting = undefined
  },
)
