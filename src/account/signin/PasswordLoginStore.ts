import { makeAutoObservable } from 'mobx'
import { isChinaChannel } from '@/common/device'
import { isEmail } from '@/common/texts'
import { Toast } from '@/core/feedback/Toast'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { translate } from '@/i18n/translate'
import { isMainlandNumber } from '../phone/mainland'
import { UserStore } from '../UserStore'

/** A press on the list of earlier identifiers leaves the field before it counts. */
const PRESS_MS = 200

/** An e-mail address, or on the mainland a mobile number, with its password. */
export class PasswordLoginStore {
  identifier = ''
  password = ''
  private leaving?: ReturnType<typeof setTimeout>

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Who has signed in here before, as far as it fits what is typed. */
  get suggestions() {
    if (!UserStore.showHistory) return []
    return UserStore.accountHistory.filter(
      (known) => known !== this.identifier && known.startsWith(this.identifier),
    )
  }

  getIdentifier() {
    return this.identifier
  }

  setIdentifier(text: string) {
    this.identifier = text.trim()
  }

  setPassword(text: string) {
    this.password = text
  }

  /** What is wrong with the identifier, as a translation key. */
  private get wrongIdentifier() {
    const { identifier } = this
    const isMainland = isChinaChannel()
    if (!identifier)
      return isMainland ? 'login_mobile_number_email_is_required' : 'register_pleaseInputYourEmail'
    if (isEmail(identifier) || (isMainland && isMainlandNumber(identifier))) return undefined
    return isMainland ? 'login_provide_valid_mobile_number_email' : 'login_inputValidEmail'
  }

  validation() {
    const problem = this.wrongIdentifier ?? (this.password ? undefined : 'login_inputPassword')
    return problem ? translate(problem) : ''
  }

  choose(known: string) {
    this.stop()
    this.identifier = known
    UserStore.showAccountHistory(false)
  }

  leaveIdentifier(staysOnScreen: () => boolean) {
    this.leaving = setTimeout(() => {
      UserStore.showAccountHistory(false)
      if (staysOnScreen()) this.checkIdentifier()
    }, PRESS_MS)
  }

  stop() {
    clearTimeout(this.leaving)
  }

  signIn() {
    const problem = this.validation()
    if (problem) return Toast.fail(problem)
    UsageReporter.onClickLoginBtInLoginScreen()
    UserStore.login({ identifier: this.identifier, password: this.password })
  }

  private checkIdentifier() {
    if (!isChinaChannel()) UserStore.valiicationEmail(this.identifier)
    else if (this.wrongIdentifier) Toast.fail(translate(this.wrongIdentifier))
  }
}
