import { reaction, when } from 'mobx'
import { JPushTypeEnum, NotificationStore, setJPushInfo } from '@/chat'
import { AlertConfirmStatus } from '@/common/access'
import { isAndroid, isChinaChannel } from '@/common/device'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { DeviceEvents } from '@/core/events/Emitter'
import { EVENT_NOTIFICATION } from '@/core/events/names'
import { alerts } from '@/core/feedback/alerts'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { StorageManager } from '@/core/storage/StorageManager'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { HomeMyTasksStore } from '@/home/tasks/HomeMyTasksStore'
import { translate } from '@/i18n/translate'
import { push } from '@/platform/push'

/** Tells the operator's servers, at each sign-in, where to reach this phone. Sign-out takes that back. */
async function register(address: string) {
  await StorageManager.saveJPushRegistrationID(address)
  await REVIZERodirad.syncPush(address)
}

/** What it tells of counts as unread, and may wait for the user on the home screen. */
function onNotification() {
  setJPushInfo(JPushTypeEnum.NEWNOTIFICATION, true)
  void NotificationStore.loadRows()
  void HomeMyTasksStore.getMyTasksInfo()
  DeviceEvents.publish(EVENT_NOTIFICATION)
}

const ANSWER = 'WantsNotifications'

/** Nothing where it was taken back, as by a sign-out. */
const askForNotifications = () =>
  new Promise<boolean | undefined>((resolve) => {
    const answer = (wants: boolean) => () => {
      void StorageManager.save(ANSWER, wants)
      resolve(wants)
    }
    alerts.show({
      title: translate('permission_request'),
      message: translate('permissions_tips'),
      buttons: [
        { text: translate('lang_Cancelled'), kind: 'cancel', onPress: answer(false) },
        { text: translate('lang_OK'), onPress: answer(true) },
      ],
      // It closes before the button does its work.
      onClose: () => setTimeout(() => resolve(undefined)),
    })
  })

/** In the Chinese edition, Android users read first what the phone is about to ask. Who says no is not asked again. */
export async function mayRegister() {
  if (!isAndroid() || !isChinaChannel()) return true
  let wants = (await StorageManager.awaitLoad<boolean>(ANSWER)) ?? undefined
  while (wants === undefined) wants = await askForNotifications()
  return wants || push.isGranted()
}

async function start() {
  // What the phone still shows was meant for the last user.
  forgetAtSignOut(() => void push.clear())
  // The phone asks the user whether notifications may come: not before, nor over, the question for consent.
  await when(() => AlertConfirmStatus.policy)
  if (!(await mayRegister())) return
  const address = await AppStatusStore.setupJpush(onNotification)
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
