import { when } from 'mobx'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_LOGIN_EXPIRED } from '@/core/events/names'
import { alerts } from '@/core/feedback/alerts'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'

const isSaid = (message: string) => alerts.open.some((alert) => alert.message === message)

/**
 * A guest has come to what only users may see, as by a link. With no page open, it was one that has closed meanwhile: its
 * user has signed out.
 */
export function offerSignIn() {
  const message = translate('lang_sign_in_to_see')
  if (isSaid(message) || NavigationService.getRouteKeys().length < 2) return
  const takeBack = alerts.show({
    title: translate('alert'),
    message,
    buttons: [
      { text: translate('lang_Cancel'), kind: 'cancel' },
      { text: translate('SignIn'), onPress: () => NavigationService.push('login') },
    ],
    cancelable: true,
  })
  when(() => currentUser.isLogin, takeBack)
}

/** Says once that the session is over, whatever else is being said. Its button leads home. */
export function announceExpiry() {
  const message = translate('lang_login_status_expired')
  if (isSaid(message)) return
  const goHome = () => EventBus.publish(EVENT_LOGIN_EXPIRED)
  alerts.show({
    title: translate('alert'),
    message,
    buttons: [{ text: translate('lang_OK'), onPress: goHome }],
  })
}
