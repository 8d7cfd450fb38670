import * as Notifications from 'expo-notifications'

type Payload = Record<string, unknown>

const payloadOf = (notification: Notifications.Notification) => notification.request.content.data ?? {}

/** Notifications that reach the phone from the operator's servers. */
export const push = {
  /** The phone's address for notifications; nothing when the user refuses them or the build has no push service. */
  async register() {
    const { granted } = await Notifications.requestPermissionsAsync()
    if (!granted) return undefined
    const token = await Notifications.getDevicePushTokenAsync().catch(() => undefined)
    return token && String(token.data)
  },

  onReceived(listener: () => void) {
    const subscription = Notifications.addNotificationReceivedListener(listener)
    return () => subscription.remove()
  },

  /** Also hears of the notification that started the application. */
  onOpened(listener: (payload: Payload) => void) {
    const launched = Notifications.getLastNotificationResponse()
    if (launched) listener(payloadOf(launched.notification))
    const subscription = Notifications.addNotificationResponseReceivedListener(({ notification }) =>
      listener(payloadOf(notification)),
    )
    return () => subscription.remove()
  },

  clear: () => Notifications.dismissAllNotificationsAsync(),
}
