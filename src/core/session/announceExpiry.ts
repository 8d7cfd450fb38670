import { when } from 'mobx'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_LOGIN_EXPIRED } from '@/core/events/names'
import { alerts } from '@/core/feedback/alerts'
import type { RouteName } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'

const SIGN_IN: RouteName[] = ['login', 'LoginWithOTPScreen']

const isSaid = (message: string) => alerts.open.some((alert) => alert.message === message)

/** The pages that ask their guest by themselves. */
const asking = new Set<{ screen?: string }>()
let takeBack = () => {}

/** Until the answer is called, nothing above this screen says the same as its page. */
export function asksOnPage(screen?: string) {
  const page = { screen }
  asking.add(page)
  takeBack()
  return () => void asking.delete(page)
}

/**
 * A guest has come to what only users may see, as by a link. With no page open, it was one that has closed meanwhile: its
 * user has signed out. Who is signing in already needs no reminder.
 */
export function offerSignIn() {
  const message = translate('lang_sign_in_to_see')
  const open = NavigationService.getRouteKeys()
  const isAsked = [...asking].some(({ screen }) => screen === open.at(-1))
  if (isSaid(message) || isAsked || open.length < 2 || NavigationService.isInRouteStack(SIGN_IN)) return
  takeBack = alerts.show({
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
