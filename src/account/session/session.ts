import { runInAction } from 'mobx'
import { isChinaChannel } from '@/common/device'
import type { UserInformation } from '@/core/api/account'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { getIdentity } from '@/core/session/loginInformation'
import { TokenManager } from '@/core/session/TokenManager'
import { StorageManager } from '@/core/storage/StorageManager'
import { currentUser, type UserRecord } from '@/core/user/currentUser'
import { forgetUserData } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { accountState } from '../accountState'
import { isDone, showLoading } from '../operation'
import { withoutSecrets } from './secrets'

const SUSPENDED = 'B'

const hasUserToken = () => getIdentity()?.isGuest === false

let sessions = 0

/** Tells later whether the session that a call was made in still lasts: an answer that comes after it is dropped. */
export function thisSession() {
  const mine = sessions
  return () => mine === sessions
}

/** A sign-out under way. */
let ending: Promise<boolean> | undefined

/** A sign-in waits for it, or it would end the new session. */
export const signedOut = () => ending ?? Promise.resolve(true)

function end(steps: () => Promise<boolean>) {
  ending ??= steps().finally(() => {
    ending = undefined
  })
  return ending
}

/** The phone gets no more notices of this user. */
async function forgetPushRegistration() {
  try {
    const id = await StorageManager.loadJPushRegistrationID()
    if (!id) return true
    const { status, data } = await REVIZERodirad.deletePush(id)
    const isForgotten = status === 200 && data === true
    if (isForgotten) await StorageManager.saveJPushRegistrationID('')
    return isForgotten
  } catch {
    return false
  }
}

/** Leaves nothing of the user: in the stores, on the phone, and no token either. */
export const resetData = () =>
  runInAction(() => {
    sessions++
    forgetUserData()
    accountState.forget()
    TokenManager.terminate()
    void StorageManager.saveUserInfo({ isLogin: false })
    currentUser.signOut()
  })

/** Takes back a sign-in that must not stand. What a guest has filled in meanwhile stays. */
export const refuseSignIn = () =>
  end(async () => {
    await Promise.all([REVIZERodirad.logout(), currentUser.isLogin && forgetPushRegistration()])
    if (currentUser.isLogin) resetData()
    else TokenManager.terminate()
    return true
  })

/** Takes in the server's record of the user. No user of a suspended company gets in: answers false for one. */
export function admit(user: UserInformation) {
  if (user.companyStatus !== SUSPENDED) {
    session._updateUserInfo(user)
    return true
  }
  void refuseSignIn()
  Toast.fail(translate('lang_your_account_has_been_suspended'))
  return false
}

export const session = {
  /** Takes the stored record at start-up; a signed-out record leaves the default one in place. */
  restore(record: Partial<UserRecord>) {
    if (record.isLogin) currentUser.signIn(record)
    // A sign-in that the end of the application cut short.
    else if (hasUserToken()) TokenManager.terminate()
  },

  /** Puts these fields over the record, which then counts as signed in, and saves the whole of it. */
  _updateUserInfo(change: UserInformation) {
    const { phoneNumber = currentUser.userInformation.phoneNumber, ...fields } = withoutSecrets(change)
    const record = { ...currentUser.userInformation, ...fields, phoneNumber: String(phoneNumber ?? '') }
    record.categories ??= []
    record.companyInfo ??= {}
    record.isLogin = true
    void StorageManager.saveUserInfo(record)
    currentUser.signIn(record)
  },

  async getUserInformation(callback?: () => void) {
    accountState.set({ isRequest: false })
    if (!hasUserToken()) return
    const lasts = thisSession()
    const answer = await REVIZERodirad.userInformation()
    const user = answer.data
    if (!isDone(answer) || !user || !lasts()) return
    if (isChinaChannel())
      void session.getBindPhone((bound) => {
        const phone = bound?.phone && { phoneNumber: bound.phone, phoneDialingCode: '86' }
        if (lasts()) admit({ ...user, ...phone })
      })
    else admit(user)
    callback?.()
  },

  /** The mobile number that signs in too, or nothing. */
  async getBindPhone(callback: (bound?: { phone?: string }) => void) {
    const { data } = await REVIZERodirad.getBindPhone()
    callback(data ?? undefined)
  },

  /** Answers whether the phone was taken off the list for notices as well; the user is signed out in any case. */
  logout() {
    if (!currentUser.isLogin) return signedOut()
    return end(async () => {
      showLoading()
      const isForgotten = await forgetPushRegistration()
      Toast.hide()
      resetData()
      return isForgotten
    })
  },

  resetData,
}

/** The session has ended by itself, and its token is gone already. */
export function onSessionEnded() {
  if (!currentUser.isLogin) return
  resetData()
  void forgetPushRegistration()
}
