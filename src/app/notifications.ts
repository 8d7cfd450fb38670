import { reaction } from 'mobx'
import { JPushTypeEnum, setJPushInfo } from '@/chat'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { StorageManager } from '@/core/storage/StorageManager'
import { currentUser } from '@/core/user/currentUser'

/** Tells the operator's servers, at each sign-in, where to reach this phone. Sign-out takes that back. */
async function register(address: string) {
  await StorageManager.saveJPushRegistrationID(address)
  await REVIZERodirad.syncPush(address)
}

async function start() {
  const address = await AppStatusStore.setupJpush(() => setJPushInfo(JPushTypeEnum.NEWNOTIFICATION, true))
  if (!address) return
  reaction(
    () => currentUser.isLogin,
    (isLogin) => isLogin && void register(address),
    { fireImmediately: true },
  )
}

let started: Promise<void> | undefined

/** Once for the running application, however often its root is mounted. */
export function initNotification() {
  started ??= start()
  return started
}
