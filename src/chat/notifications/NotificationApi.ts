import { send } from '@/core/api/calls'
import { notificationApi } from '@/core/api/notifications'
import { getIdentity } from '@/core/session/loginInformation'
import { paths } from '@/core/settings/ApiEndpoints'

const quiet = { loading: false, errors: false }

const mine = () => ({ userId: getIdentity()?.sub })

/** The user's push notifications, and the messages in the inbox of the main service. */
export class NotificationApi {
  test = (body: object) => send(paths.register, body, quiet)

  pushNotificationList = notificationApi.pushNotificationList
  readNotification = notificationApi.readNotification
  getUnreadCount = notificationApi.getUnreadCount

  getInboxMsgList = () => send(paths.inboxMsgList, { ...mine(), limit: 50 }, quiet)
  getInboxUnreadMessage = () =>
    send(paths.inboxUnreadMessage, { ...mine(), application: 'CHARTERING' }, quiet)
  setMessagesAlreadyRead = (ids: string[]) => send(paths.inboxRead, { ...mine(), ids }, quiet)
}

export default new NotificationApi()
