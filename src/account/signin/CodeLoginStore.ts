import { Toast } from '@/core/feedback/Toast'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { translate } from '@/i18n/translate'
import { CodeRequest } from '../phone/CodeRequest'
import { TermsStore } from '../terms/TermsStore'
import { UserStore } from '../UserStore'
import { domesticForm } from './signIn'

/** A mainland mobile number and the code sent to it, by a user who agrees to the terms. */
export class CodeLoginStore {
  readonly request = new CodeRequest('LOGIN')
  readonly terms = new TermsStore()

  getIdentifier = () => this.request.phone

  /** Whether nothing is missing; otherwise the user is told what. */
  isComplete() {
    const { problem } = this.request
    if (problem) Toast.fail(translate(problem))
    else if (!this.terms.agree) this.terms.setVisible(true)
    return !problem && this.terms.agree
  }

  signIn() {
    const { phone, code } = this.request
    UsageReporter.onClickLoginBtInLoginScreen()
    UserStore.loginInChina(domesticForm({ identifier: phone, verifyCode: code }))
  }
}
