import { Platform } from 'react-native'
import { send, unasked, withUser } from '@/core/api/calls'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { Endpoint, RestClient } from '@/core/request/RestClient'
import { paths, TIMEOUT } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { addressOf, type Operation, withIds } from '@/core/settings/operations'

export interface PushMessage {
  id?: string
  content?: string
  createdTime?: string
}

/** The notification service's own envelope. */
export interface NotificationReply {
  /** 200 on success. */
  retCode: number
  retMsg?: string
  /** Unread messages. */
  total?: number
  /** The latest message. */
  pushMessage?: PushMessage
  /** The messages asked for. */
  list?: PushMessage[]
}

const OK = 200

const thisPhone = (registrationId: string) => ({
  registrationId,
  deviceId: getUniqueID(),
  platform: Platform.OS,
})

/** The service wants neither the client channel nor the language, so it has a road of its own. */
export const askNotifications = (to: Operation, body?: object) =>
  new RestClient({ baseURL: addressOf(to) }).call<NotificationReply>(Endpoint(to.method, ''), undefined, body)

async function notify(to: Operation, body?: object): Promise<Result<NotificationReply>> {
  const answer = await askNotifications(to, body)
  const { retCode, retMsg } = answer.data ?? {}
  if (!isDone(answer) || retCode === OK) return answer
  return { errorCode: retCode || ErrorCode.NETWORK_UNKNOWN_ERROR, errorMessage: retMsg }
}

const mine = (to: Operation, extra?: object) =>
  withUser((userId) => notify(to, { userId, application: 'hrb', ...extra }))

export const notificationApi = {
  pushNotificationList: () => mine(paths.pushList),
  pushNotificationListPage: (extra?: object) => mine(paths.pushListPage, extra),
  readNotification: (ids: string[]) => withUser((userId) => notify(paths.readPush, { ids, userId })),
  getUnreadCount: () => mine(paths.unread),
  getUnreadCountNew: () => mine(paths.unreadV2),
  getUnreadCountAll: () => withUser((userId) => notify(withIds(paths.unreadAll, userId))),

  /** Names this phone as one on which the signed-in user is reached. */
  syncPush: (registrationId: string) =>
    withUser((userId) => send(paths.syncPush, { ...thisPhone(registrationId), userId }, unasked)),
  /** Done when it answers true. The token is that of the user who was reached here. */
  deletePush: (registrationId: string, token?: string) =>
    new RestClient({ baseURL: addressOf(paths.deletePush), timeout: TIMEOUT }).call<boolean>(
      Endpoint(paths.deletePush.method, ''),
      undefined,
      thisPhone(registrationId),
      token,
    ),
}
