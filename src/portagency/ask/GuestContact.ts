import { makeAutoObservable } from 'mobx'
import { signedIn } from '@/account'
import { once } from '@/common/once'
import { Check } from '@/components/forms/Check'
import { NavigationService } from '@/core/navigation/NavigationService'
import { Contact } from '@/kit/form/Contact'
import { answerContact, whoIsAsked } from './askContact'
import { guestContact } from './drafts'

/** How agencies reach a guest, whose request waits below. */
export class GuestContact {
  readonly contact = whoIsAsked()?.contact ?? new Contact()
  readonly check = new Check(() => this.contact.emailFault() ?? this.contact.numberFault())
  private isGiven = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get isComplete() {
    const { contactName, contactNo, contactEmail, companyName } = this.contact
    return [contactName, contactNo, contactEmail, companyName].every((text) => text.trim())
  }

  submit() {
    if (!this.check.passes()) return
    void guestContact.save(this.contact.record)
    this.goOn()
  }

  signIn = once(async () => {
    if (!(await signedIn())) return
    this.contact.completeFromUser()
    this.goOn()
  })

  private goOn() {
    this.isGiven = true
    NavigationService.goBack()
  }

  /** The request is in front again. */
  close() {
    answerContact(this.isGiven)
  }
}
