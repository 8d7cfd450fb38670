import { makeAutoObservable } from 'mobx'

/** Whether the user of a form has agreed to the terms. Each form that is opened has its own. */
export class TermsStore {
  agree = false
  /** The reminder shows. */
  visible = false

  /** Guests are always asked, and with `asksAll` users with an account too. */
  constructor(readonly asksAll = false) {
    makeAutoObservable(this, { asksAll: false }, { autoBind: true })
  }

  setAgree(agree: boolean) {
    this.agree = agree
    this.visible = false
  }

  setVisible(visible: boolean) {
    this.visible = visible
  }
}
