import { send, silent } from '@/core/api/calls'
import { notificationApi } from '@/core/api/notifications'
import { getIdentity } from '@/core/session/loginInformation'
import { paths } from '@/core/settings/ApiEndpoints'

const mine = () => ({ userId: getIdentity()?.sub })

/** The user's push notifications, and the messages in the inbox of the main service. */
export class NotificationApi {
  test = (body: object) => send(paths.register, body, silent)

  pushNotificationList = notificationApi.pushNotificationList
  readNotification = notificationApi.readNotification
  getUnreadCount = notificationApi.getUnreadCount

  getInboxMsgList = () => send(paths.inboxMsgList, { ...mine(), limit: 50 }, silent)
  getInboxUnreadMessage = () =>
    send(paths.inboxUnreadMessage, { ...mine(), application: 'CHARTERING' }, silent)
  setMessagesAlreadyRead = (ids: string[]) => send(paths.inboxRead, { ...mine(), ids }, silent)
}

export default new NotificationApi()
