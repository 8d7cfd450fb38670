import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { emailProblem } from '../email/emailProblem'
import { isRight } from '../operation'
import { UserStore } from '../UserStore'

/** Has a link to a new password sent by e-mail. */
export class ForgotPasswordStore {
  email = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setEmail(text: string) {
    this.email = text
  }

  send = once(async () => {
    if (isRight(emailProblem(this.email))) await UserStore.findPassword(this.email)
  })
}
