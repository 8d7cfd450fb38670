import { reaction } from 'mobx'
import { SharedForm } from '@/core/user/SharedForm'
import { SendingBunkeringEnquiryStore } from './SendingBunkeringEnquiryStore'

/** The next enquiry, until it is sent. Price board and form write the same one: buyers go back to look at prices. */
export const unsent = new SharedForm('bunker enquiry', () => new SendingBunkeringEnquiryStore())

reaction(
  () => unsent.store.isSent,
  (isSent) => isSent && unsent.startAnew(),
)
