import * as Notifications from 'expo-notifications'

type Payload = Record<string, unknown>

/** iOS gives as `data` only what lies under "body"; the rest comes with the trigger. */
function payloadOf({ request: { content, trigger } }: Notifications.Notification): Payload {
  const whole = trigger && 'payload' in trigger ? trigger.payload : undefined
  return { ...whole, ...content.data }
}

/** Notifications that reach the phone from the operator's servers. */
export const push = {
  isGranted: async () => (await Notifications.getPermissionsAsync()).granted,

  /** The phone's address for notifications; nothing when the user refuses them or the build has no push service. */
  async register() {
    const { granted } = await Notifications.requestPermissionsAsync()
    if (!granted) return undefined
    try {
      const { data } = await Notifications.getDevicePushTokenAsync()
      return String(data)
    } catch (error) {
      // As on phones without Google's services. The operator should know how many go without notifications.
      console.warn('[push] this phone cannot be registered', error)
      return undefined
    }
  },

  onReceived(listener: () => void) {
    const subscription = Notifications.addNotificationReceivedListener(listener)
    return () => subscription.remove()
  },

  /** Also hears of the notification that started the application. */
  onOpened(listener: (payload: Payload) => void) {
    const open = ({ notification }: Notifications.NotificationResponse) => {
      // The phone remembers the last tap, also when the scripts start anew.
      Notifications.clearLastNotificationResponse()
      listener(payloadOf(notification))
    }
    const launched = Notifications.getLastNotificationResponse()
    if (launched) open(launched)
    const subscription = Notifications.addNotificationResponseReceivedListener(open)
    return () => subscription.remove()
  },

  clear: () => Notifications.dismissAllNotificationsAsync(),
}
