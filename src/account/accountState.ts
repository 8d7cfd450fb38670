import { makeAutoObservable, observable } from 'mobx'
import type { MachineVerification } from '@/core/api/account'
import { currentUser } from '@/core/user/currentUser'

const emptied = () => ({
  /** What was sent to register or to sign in, without what proves the user. */
  tempUser: {} as { email?: string; identifier?: string; [field: string]: unknown },
  /** The signed-in user's cart lines. */
  cartCount: 0,
  /** The user's company may pay on delivery. */
  codValid: false,
})

/** What the account's operations share. Who is signed in is kept one layer below, in `currentUser`. */
class AccountState {
  tempUser = emptied().tempUser
  cartCount = 0
  codValid = false

  /** An operation runs: the buttons that start one rest until it has ended. */
  isRequest = false
  /** The sign-in under way is the one after a registration, which has a message of its own. */
  isAutoLogin = false

  /** The human check that the sign-on server asks for: 0 none, 1 a press, 2 a slide. */
  machineVerification: 0 | 1 | 2 = 0
  machineVerificationData?: MachineVerification
  /** How each open check is loaded anew. The newest one stands on top. */
  reloads: (() => void)[] = []

  /** Who has signed in on this phone, and whether the sign-in screen offers them. */
  accountHistory: string[] = []
  showHistory = false

  /** The dialog that sends the verification e-mail again. */
  isShowSentEmail = false
  errorMsgShow = false
  email = ''

  constructor() {
    makeAutoObservable(this, { tempUser: observable.ref, reloads: observable.shallow }, { autoBind: true })
  }

  get isLogin() {
    return currentUser.isLogin
  }

  get userInformation() {
    return currentUser.userInformation
  }

  get reloadMachineVerificationCallBack() {
    return this.reloads.at(-1)
  }

  set(change: Partial<Omit<AccountState, 'isLogin' | 'userInformation' | 'set' | 'forget'>>) {
    Object.assign(this, change)
  }

  forget() {
    this.set(emptied())
  }
}

export const accountState = new AccountState()
