import { makeAutoObservable, runInAction } from 'mobx'
import { Check, type Fault, missing } from '@/components/forms/Check'
import { isDone } from '@/core/request/ErrorCode'
import type { Lasting } from '@/core/user/useWritten'
import { Contact } from '@/kit/form/Contact'
import { sendOwn, tellFailure } from '@/kit/sending/sent'
import { ValuationApi } from './ValuationApi'

/** Asks the operator's people for a valuation. */
export class ValuationContact implements Lasting {
  request = ''
  readonly contact = new Contact()
  readonly check = new Check(() => this.fault)

  constructor() {
    this.contact.fillFromUser()
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get written() {
    return { request: this.request, contact: this.contact.written }
  }

  takeBack({ request, contact }: ValuationContact['written']) {
    this.request = request
    this.contact.takeBack(contact)
  }

  setRequest(text: string) {
    this.request = text
  }

  clear() {
    const { contact } = this
    contact.fill({ contactName: '', companyName: '', contactEmail: '', contactNo: '' })
    this.request = ''
  }

  private get fault(): Fault | undefined {
    const { contact } = this
    if (!contact.contactName.trim()) return missing('contactName', 'lang_contact_person')
    if (!contact.companyName.trim()) return missing('companyName', 'lang_CompanyName')
    if (!contact.contactEmail.trim()) return missing('contactEmail', 'lang_Email_box')
    const wrongEmail = contact.emailFault()
    if (wrongEmail) return wrongEmail
    if (!contact.contactNo) return missing('contactNo', 'lang_phone_no')
    return (
      contact.numberFault() ?? (this.request.trim() ? undefined : missing('request', 'lang_your_request'))
    )
  }

  /** Answers whether it was taken. */
  async send() {
    if (!this.check.passes()) return false
    const { contactName, companyName, contactEmail, contactNo, contactNoCountry } = this.contact.record
    const answer = await sendOwn(
      () =>
        ValuationApi.contactForVV({
          name: contactName.trim(),
          company: companyName.trim(),
          email: contactEmail,
          phone: `+${contactNoCountry} ${contactNo}`,
          request: this.request.trim(),
        }),
      { adds: true, doubt: 'lang_maybe_twice' },
    )
    if (!isDone(answer)) {
      tellFailure(answer)
      return false
    }
    // Whoever has gone on to another screen comes back to this one, and must not send it again.
    runInAction(() => {
      this.request = ''
    })
    return true
  }
}
