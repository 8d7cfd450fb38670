import { makeAutoObservable } from 'mobx'
import { StorageManager } from '@/core/storage/StorageManager'
import { currentUser, type UserRecord } from '@/core/user/currentUser'
import { forgetUserData } from '@/core/user/userData'

/** The account of whoever uses the application. */
class User {
  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    currentUser.setService(this)
  }

  get isLogin() {
    return currentUser.isLogin
  }

  get userInformation() {
    return currentUser.userInformation
  }

  /** Takes the stored record at start-up; a signed-out record leaves the default one in place. */
  restore(record: Partial<UserRecord>) {
    if (record.isLogin) currentUser.signIn(record)
  }

  async getUserInformation() {}

  async logout() {
    currentUser.signOut()
    forgetUserData()
    await StorageManager.saveUserInfo({ isLogin: false })
    return true
  }
}

export const UserStore = new User()
