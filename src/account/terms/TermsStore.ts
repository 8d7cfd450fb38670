import { makeAutoObservable } from 'mobx'

/** Whether the user of a form has agreed to the terms. Each form that is opened has its own. */
export class TermsStore {
  agree = false
  /** The reminder shows. */
  visible = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setAgree(agree: boolean) {
    this.agree = agree
    this.visible = false
  }

  setVisible(visible: boolean) {
    this.visible = visible
  }
}
