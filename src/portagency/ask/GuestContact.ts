import { makeAutoObservable } from 'mobx'
import { signedIn } from '@/account'
import { once } from '@/common/once'
import { Check, missing } from '@/components/forms/Check'
import { NavigationService } from '@/core/navigation/NavigationService'
import { Contact } from '@/kit/form/Contact'
import { answerContact, whoIsAsked } from './askContact'
import { guestContact } from './drafts'

/** With the keys of their labels. */
const NEEDED = [
  ['contactName', 'lang_contact_person'],
  ['contactNo', 'lang_company_profile_contact_number'],
  ['contactEmail', 'lang_Email_box'],
  ['companyName', 'lang_CompanyName'],
] as const

/** How agencies reach a guest, whose request waits below. */
export class GuestContact {
  readonly contact = whoIsAsked()?.contact ?? new Contact()
  readonly check = new Check(() => this.findFault())
  private isGiven = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get isComplete() {
    return this.missing === undefined
  }

  private get missing() {
    return NEEDED.find(([row]) => !this.contact[row].trim())
  }

  private findFault() {
    const { contact, missing: row } = this
    return row ? missing(row[0], row[1]) : (contact.emailFault() ?? contact.numberFault())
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
