import { makeAutoObservable } from 'mobx'

/** A new password, typed twice. */
export class NewPassword {
  password = ''
  repeated = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setPassword(text: string) {
    this.password = text
  }

  setRepeated(text: string) {
    this.repeated = text
  }

  /** As a translation key. */
  get problem() {
    const { password, repeated } = this
    if (!password) return 'reset_password_pls_enter_a_new_password'
    if (!repeated) return 'reset_password_pls_confirm_your_password'
    if (password !== repeated) return 'reset_password_two_passwords_not_match'
    return password.length < 8 || password.length > 16 ? 'input_error_new_password_8to16' : undefined
  }
}
