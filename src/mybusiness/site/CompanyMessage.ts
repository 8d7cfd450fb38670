import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { isEmail } from '@/common/texts'
import { Check, type Fault, missing } from '@/components/forms/Check'
import { Toast } from '@/core/feedback/Toast'
import { currentUser } from '@/core/user/currentUser'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { sendWritten } from '@/kit/sending/sent'
import { MiniSiteApi } from '../MiniSiteApi'

/** What a visitor writes to a company. Guests may do so too. */
export class CompanyMessage implements Lasting {
  name = currentUser.userInformation.userName
  email = currentUser.userInformation.userEmail
  message = ''
  readonly check = new Check(() => this.findFault())

  constructor(private companyId: string) {
    makeAutoObservable<this, 'companyId'>(this, { companyId: false }, { autoBind: true })
  }

  get written() {
    const { name, email, message } = this
    return { name, email, message }
  }

  takeBack(written: CompanyMessage['written']) {
    Object.assign(this, written)
  }

  setName(name: string) {
    this.name = name
  }

  setEmail(email: string) {
    // Keyboards add a space after an address that they complete.
    this.email = email.trim()
  }

  setMessage(message: string) {
    this.message = message
  }

  send = once(async () => {
    if (!this.check.passes()) return
    const { companyId: targetCompanyId, name, email, message } = this
    const send = () => MiniSiteApi.sendMessage({ targetCompanyId, name, email, message })
    if (!(await sendWritten(send, { adds: true, doubt: 'lang_maybe_twice' }))) return
    this.setMessage('')
    Toast.success(translate('lang_sent_successfully'))
  })

  private findFault(): Fault | undefined {
    if (!this.name.trim()) return missing('name', 'Name')
    if (!isEmail(this.email)) return { at: 'email', message: translate('lang_review_validEmail') }
    if (!this.message.trim()) return missing('message', 'Message')
    return undefined
  }
}
