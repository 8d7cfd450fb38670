import { once } from '@/common/once'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { isRight } from '../operation'
import { CodeRequest } from '../phone/CodeRequest'
import { TermsStore } from '../terms/TermsStore'
import { UserStore } from '../UserStore'
import { verified } from '../verification/openVerification'
import { domesticForm } from './signIn'

/** A mainland mobile number and the code sent to it, by a user who agrees to the terms. */
export class CodeLoginStore {
  readonly request = new CodeRequest('LOGIN')
  readonly terms = new TermsStore()

  getIdentifier = () => this.request.phone

  signIn = once(async () => {
    const { problem, phone, code } = this.request
    if (!isRight(problem)) return
    if (!this.terms.agree) return this.terms.setVisible(true)
    if (!(await verified())) return
    UsageReporter.onClickLoginBtInLoginScreen()
    UserStore.loginInChina(domesticForm({ identifier: phone, verifyCode: code }))
  })
}
