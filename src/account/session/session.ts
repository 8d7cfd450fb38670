import { reaction, runInAction } from 'mobx'
import { isChinaChannel } from '@/common/device'
import type { UserInformation } from '@/core/api/account'
import { unasked } from '@/core/api/calls'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { isDone, isSessionOver } from '@/core/request/ErrorCode'
import type { Call } from '@/core/request/serverApi'
import { getIdentity, getToken, isUser } from '@/core/session/loginInformation'
import { dropSignIn, endToken } from '@/core/session/Sso'
import { TokenManager } from '@/core/session/TokenManager'
import { companyStatuses } from '@/core/settings/codes'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { StorageManager } from '@/core/storage/StorageManager'
import { currentUser, emptyUser, type UserRecord } from '@/core/user/currentUser'
import { discardWritten, forgetUserData, hideUserData } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { accountState } from '../accountState'
import { closeUserScreens } from './screens'
import { withoutSecrets } from './secrets'

/** It can also end while a sign-in still waits for the record of its user. */
export const hasUserToken = () => isUser(getIdentity())

let sessions = 0

/** Tells later whether the session that a call was made in still lasts: an answer that comes after it is dropped. */
export function thisSession() {
  const mine = sessions
  return () => mine === sessions
}

/** Of the user who was here last. It takes the phone off the list for notices, and ends after that. */
let lastToken: string | undefined

/** The phone is being taken off the list for notices. */
let leaving: Promise<boolean> | undefined

/** How long the next user waits for that. */
const PATIENCE = 3000

/** Nobody is signed in, and a sign-in may go out. */
export async function readyForNext() {
  const out = session.logout()
  await Promise.race([out, new Promise((resolve) => setTimeout(resolve, PATIENCE))])
}

async function forgetPushRegistration(token?: string) {
  const id = await StorageManager.loadJPushRegistrationID()
  if (!id) return true
  const answer = await REVIZERodirad.deletePush(id, token)
  // Of a session that has expired, nobody takes the token any more: the phone asks as a guest's.
  const { data: isForgotten = false } =
    token && isSessionOver(answer) ? await REVIZERodirad.deletePush(id) : answer
  // Somebody may have signed in since, whom this has taken off the list, too.
  if (currentUser.isLogin) void REVIZERodirad.syncPush(id)
  else if (isForgotten && !hasUserToken() && token === lastToken)
    await StorageManager.saveJPushRegistrationID('')
  return isForgotten
}

/** Without a network it waits for one, as the notices do. */
async function endLastToken(token?: string) {
  if (token && (await endToken(token)) && token === lastToken) lastToken = undefined
}

async function leave(): Promise<boolean> {
  const token = lastToken
  const isForgotten = await forgetPushRegistration(token)
  // The next sign-in need not wait for that.
  void endLastToken(token)
  // Who has signed in meanwhile may be gone again.
  return lastToken && lastToken !== token ? leave() : isForgotten
}

/** The phone gets no more notices of the last user, whose token is worth nothing any more. */
function leavePush() {
  leaving ??= leave().finally(() => {
    leaving = undefined
  })
  return leaving
}

const leavePushIfGuest = () => {
  if (!hasUserToken()) void leavePush()
}

// What a phone without a network could not take back waits for one.
reaction(
  () => AppStatusStore.serverReachable,
  (isReachable) => isReachable && leavePushIfGuest(),
)

/** Whose session has expired: what this user has written still waits. */
let owner = ''

/** The one road on which a session ends. The user is out at once, and the servers are told afterwards. */
function endSession(isExpired: boolean, token = getToken()) {
  const { userId } = currentUser.userInformation
  lastToken = token ?? undefined
  runInAction(() => {
    sessions++
    owner = isExpired ? userId : ''
    if (isExpired) hideUserData()
    else forgetUserData()
    accountState.forget()
    TokenManager.terminate()
    void StorageManager.saveUserInfo(isExpired ? { isLogin: false, userId } : { isLogin: false })
    currentUser.signOut()
  })
  closeUserScreens()
  return leavePush()
}

/** Nobody has asked for it. The phone may have dropped the token already. */
export function onSessionEnded(token?: string | null) {
  if (currentUser.isLogin) void endSession(true, token)
}

/** Takes back a sign-in that is under way. What a guest has filled in meanwhile stays. */
function abandonSignIn() {
  sessions++
  dropSignIn()
  if (accountState.isRequest && Toast.current?.loading) Toast.hide()
  accountState.set({ isRequest: false, isAutoLogin: false })
  if (!hasUserToken()) return
  void endToken()
  TokenManager.terminate()
}

/** Takes in the server's record of the user. No user of a suspended company gets in: answers false for one. */
export function admit(user: UserInformation) {
  if (user.companyStatus !== companyStatuses.suspended) {
    takeIn(user)
    return true
  }
  void session.logout()
  Toast.hide()
  // It says whom to write to.
  alerts.show({
    title: translate('alert'),
    message: translate('lang_your_account_has_been_suspended'),
    buttons: [{ text: translate('lang_OK') }],
  })
  return false
}

/** The number stands beside the name, or with the contact alone. */
function phoneOf({ userContact, ...user }: UserInformation) {
  const { phoneNumber = '', phoneDialingCode = '' } = user.phoneNumber ? user : { ...user, ...userContact }
  return {
    phoneNumber: String(phoneNumber),
    phoneDialingCode: String(phoneDialingCode),
    phoneCountryCode: user.phoneCountryCode ?? userContact?.phoneCountryCode,
  }
}

/** The user's whole record. */
function takeIn(user: UserInformation) {
  const record = { ...emptyUser(), ...withoutSecrets(user), ...phoneOf(user), isLogin: true }
  record.categories ??= []
  record.companyInfo ??= {}
  if (owner && owner !== record.userId) discardWritten()
  owner = ''
  void StorageManager.saveUserInfo(record)
  currentUser.signIn(record)
}

/** Counts what the user has saved: an answer that was asked for before it knows the record of then. */
let changes = 0

export const session = {
  /** Takes the stored record at start-up; a signed-out record leaves the default one in place. */
  restore(record: Partial<UserRecord>) {
    if (record.isLogin && hasUserToken()) return currentUser.signIn(record)
    owner = record.userId ?? ''
    // The phone had no room for the sign-out, or has lost the session.
    if (record.isLogin) void StorageManager.saveUserInfo({ isLogin: false, userId: owner })
    // A sign-in that the end of the application cut short.
    if (hasUserToken()) TokenManager.terminate()
    leavePushIfGuest()
  },

  /** Puts these fields over the record, which then counts as signed in, and saves the whole of it. */
  _updateUserInfo(change: UserInformation) {
    changes++
    takeIn({ ...currentUser.userInformation, ...change })
  },

  async getUserInformation(callback?: () => void, call: Call = unasked): Promise<void> {
    if (!hasUserToken()) return
    const lasts = thisSession()
    const known = changes
    const answer = await REVIZERodirad.userInformation(call)
    const user = answer.data
    if (!isDone(answer) || !user || !lasts() || !hasUserToken()) return
    if (known !== changes) return session.getUserInformation(callback, call)
    if (!isChinaChannel()) {
      admit(user)
      callback?.()
      return
    }
    const taken = session.getBindPhone((bound) => {
      const phone = bound?.phone && { phoneNumber: bound.phone, phoneDialingCode: '86' }
      if (!lasts() || !hasUserToken()) return
      if (known === changes) admit({ ...user, ...phone })
      else void session.getUserInformation()
    })
    callback?.()
    // Whoever waits goes on with the new record.
    await taken
  },

  /** The mobile number that signs in too, or nothing. */
  async getBindPhone(callback: (bound?: { phone?: string }) => void) {
    const { data } = await REVIZERodirad.getBindPhone()
    callback(data ?? undefined)
  },

  /**
   * Ends a sign-in that is under way, too. Answers whether the phone was taken off the list for notices as well; the
   * user is signed out in any case.
   */
  logout() {
    if (currentUser.isLogin) return endSession(false)
    abandonSignIn()
    return leaving ?? Promise.resolve(true)
  },

  resetData: () => void endSession(false),
}
