import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { isEmail, isPhoneNumber } from '@/common/texts'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import { sendOwn, tellFailure } from '@/kit/sending/sent'

/** A ship owner's application to join the alliance. */
export class AllianceJoinStore {
  contact = new Contact()

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get isGuestInfoValid() {
    const { companyName, contactName, contactNo, contactEmail, country } = this.contact
    const isNamed = Boolean(companyName.trim() && contactName.trim() && country.phonecode)
    return isNamed && isPhoneNumber(contactNo) && isEmail(contactEmail.trim())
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
