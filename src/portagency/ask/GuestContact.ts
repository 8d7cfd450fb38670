import { makeAutoObservable } from 'mobx'
import { signedIn } from '@/account'
import { once } from '@/common/once'
import { Check } from '@/components/forms/Check'
import { NavigationService } from '@/core/navigation/NavigationService'
import { Contact } from '@/kit/form/Contact'
import { takeAsked } from './askContact'
import { guestContact } from './drafts'

/** How agencies reach a guest, whose request waits below. */
export class GuestContact {
  readonly contact: Contact
  readonly check = new Check(() => this.contact.emailFault() ?? this.contact.numberFault())
  private isGiven = false
  private readonly asked = takeAsked()

  constructor() {
    this.contact = this.asked?.contact ?? new Contact()
    makeAutoObservable<this, 'asked'>(this, { asked: false }, { autoBind: true })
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
    this.asked?.answer(this.isGiven)
  }
}
