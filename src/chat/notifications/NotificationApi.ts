import { send, silent } from '@/core/api/calls'
import { askNotifications } from '@/core/api/notifications'
import { getIdentity } from '@/core/session/loginInformation'
import { paths } from '@/core/settings/ApiEndpoints'

const mine = () => ({ userId: getIdentity()?.sub })

/** The user's push notifications, and the messages in the inbox of the main service. */
export class NotificationApi {
  test = (body: object) => send({ ...paths.register, server: 'general' }, body, silent)

  // These answer all that the service says, with its own code in `retCode`. Guests may ask, too.
  pushNotificationList = () => askNotifications(paths.pushList, { ...mine(), application: 'hrb' })
  readNotification = (ids: string[]) => askNotifications(paths.readPush, { ...mine(), ids })
  getUnreadCount = () => askNotifications(paths.unread, { ...mine(), application: 'hrb' })

  getInboxMsgList = () => send(paths.inboxMsgList, { ...mine(), limit: 50 }, silent)
  getInboxUnreadMessage = () =>
    send(paths.inboxUnreadMessage, { ...mine(), application: 'CHARTERING' }, silent)
  setMessagesAlreadyRead = (ids: string[]) => send(paths.inboxRead, { ...mine(), ids }, silent)
}

export default new NotificationApi()
