import { Platform } from 'react-native'
import { Endpoint, type Method, RestClient } from '@/core/request/RestClient'
import * as paths from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { base, pathOf, sessionUserId, silent } from './calls'

export interface PushMessage {
  id: string
  content: string
  createdTime: string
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

/** Answers the raw reply, and rejects when the call fails. */
const direct = async <Body>(method: Method, address: string, body?: object, timeout?: number) => {
  const client = new RestClient({ baseURL: address, timeout })
  const { status, data } = await client.call(Endpoint(method, ''), undefined, body)
  return { status, data: data as Body }
}

const notify = (path: string, body?: object, method: Method = 'POST') =>
  direct<NotificationReply>(method, paths.IMMockURL + path, body)

const mine = () => ({ userId: sessionUserId(), application: 'hrb' })

/** Callers catch: without a session, or when the service is not there, these reject. */
export const notificationApi = {
  pushNotificationList: async () => notify(paths.pushList, mine()),
  pushNotificationListPage: async (extra: object = {}) => notify(paths.pushListPage, { ...mine(), ...extra }),
  readNotification: async (ids: string[]) => notify(paths.readPush, { ids, userId: sessionUserId() }),
  getUnreadCount: async () => notify(paths.unread, mine()),
  getUnreadCountNew: async () => notify(paths.unreadV2, mine()),
  getUnreadCountAll: async () => notify(pathOf(paths.unreadAll, 'hrb', sessionUserId()), undefined, 'GET'),

  /** Names this phone as one on which the signed-in user is reached. */
  syncPush: (registrationId: string) =>
    base.post(
      paths.syncPush,
      { registrationId, deviceId: getUniqueID(), platform: Platform.OS, userId: sessionUserId() },
      silent,
    ),
  /** Done when the status is 200 and the body true. */
  deletePush: (registrationId: string) =>
    direct<boolean>(
      'PUT',
      paths.BASE_URL + paths.deletePush,
      { registrationId, deviceId: getUniqueID(), platform: Platform.OS },
      paths.TIMEOUT,
    ),
}
