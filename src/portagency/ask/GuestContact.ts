/*
 * Collects a guest's contact and tells the waiting request whether it was given. `submit` checks
 * and saves it, `signIn` completes it from the user, and both set `isGiven` before going back.
 * `close` answers with that flag, so it has to run after them, when the page is left.
 */
import { makeAutoObservable } from 'mobx'
import { signedIn } from '@/account'
import { once } from '@/common/once'
import { Check, type Fault, missing } from '@/components/forms/Check'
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
  /**
   * The first fault found counts: an empty field, then the email, then the number.
   */
  readonly check = new Check(() => this.gap ?? this.contact.emailFault() ?? this.contact.numberFault())
  /**
   * Stays false when the page is left without submitting or signing in, and `close` then answers
   * with false.
   */
  private isGiven = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get isComplete() {
    return !this.gap
  }

  private get gap(): Fault | undefined {
    const lack = NEEDED.find(([row]) => !this.contact[row].trim())
    return lack && missing(lack[0], lack[1])
  }

  submit() {
    if (!this.check.passes()) return
    // Not awaited, so the page goes back without waiting for the save.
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
