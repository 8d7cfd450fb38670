import { EventBus } from '@/core/events/Emitter'
import { EVENT_LOGIN_EXPIRED } from '@/core/events/names'
import { alerts } from '@/core/feedback/alerts'
import { translate } from '@/i18n/translate'

/** Says once that the session is over, whatever else is being said. Its button leads home. */
export function announceExpiry() {
  const message = translate('lang_login_status_expired')
  if (alerts.open.some((alert) => alert.message === message)) return
  const goHome = () => EventBus.publish(EVENT_LOGIN_EXPIRED)
  alerts.show({
    title: translate('alert'),
    message,
    buttons: [{ text: translate('lang_OK'), onPress: goHome }],
  })
}
