import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Check, missing } from '@/components/forms/Check'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import { sendOwn, tellFailure } from '@/kit/sending/sent'

/** With the keys of their labels. */
const NEEDED = [
  ['companyName', 'lang_CompanyName'],
  ['contactName', 'lang_contact_person'],
  ['contactNo', 'lang_company_profile_contact_number'],
  ['contactEmail', 'lang_Email_box'],
] as const

/** A ship owner's application to join the alliance. */
export class AllianceJoinStore implements Lasting {
  contact = new Contact()
  readonly check = new Check(() => this.fault)

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get written() {
    return this.contact.written
  }

  takeBack(written: AllianceJoinStore['written']) {
    this.contact.takeBack(written)
  }

  get isGuestInfoValid() {
    return this.fault === undefined
  }

  private get fault() {
    const { contact } = this
    const lack = NEEDED.find(([row]) => !contact[row].trim())
    return lack ? missing(lack[0], lack[1]) : (contact.numberFault() ?? contact.emailFault())
  }

  getForm() {
    const { companyName, contactName, contactNo, contactEmail, country } = this.contact
    return {
      companyName: companyName.trim(),
      name: contactName.trim(),
      emailAddress: contactEmail.trim(),
      phoneNumber: contactNo,
      phoneCode: country.phonecode,
    }
  }

  onSubmit = once(async () => {
    if (!this.isGuestInfoValid) return
    const answer = await sendOwn(() => REVIZERodirad.applyForJoiningAlliance(this.getForm()), {
      adds: true,
      doubt: 'lang_maybe_twice',
    })
    if (!isDone(answer)) return tellFailure(answer, translate('ktr_sumit_fail'))
    Toast.success(translate('ktr_sumit_success'))
    this.clear()
  })

  private clear() {
    this.contact = new Contact()
  }
}
