import { notificationApi } from '@/core/api/notifications'
import { serverApi } from '@/core/request/serverApi'
import { getIdentity } from '@/core/session/loginInformation'
import * as paths from '@/core/settings/ApiEndpoints'

const quiet = { loading: false, errors: false }

const mine = () => ({ userId: getIdentity()?.sub })

/** The user's push notifications, and the messages in the inbox of the main service. */
export class NotificationApi {
  restClient = serverApi(paths.HRBMockURL)
  inboxMessageClient = serverApi(paths.BASE_URL)

  test = (body: object) => this.restClient.post(paths.register, body, quiet)

  pushNotificationList = notificationApi.pushNotificationList
  readNotification = notificationApi.readNotification
  getUnreadCount = notificationApi.getUnreadCount

  getInboxMsgList = () => this.inboxMessageClient.post(paths.inboxMsgList, { ...mine(), limit: 50 }, quiet)
  getInboxUnreadMessage = () =>
    this.inboxMessageClient.post(paths.inboxUnreadMessage, { ...mine(), application: 'CHARTERING' }, quiet)
  setMessagesAlreadyRead = (ids: string[]) =>
    this.inboxMessageClient.post(paths.inboxRead, { ...mine(), ids }, quiet)
}

export default new NotificationApi()
