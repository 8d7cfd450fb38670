import { when } from 'mobx'
import { EventBus } from '@/core/events/Emitter'
import { NORMAL_LOGIN } from '@/core/events/names'
import type { RouteName } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isUnsent } from '@/core/navigation/unsent'
import { currentUser } from '@/core/user/currentUser'
import { waiting } from '../session/screens'
import { onSessionEnded } from '../session/session'
import { navigateByFunctionAccess } from './afterSignIn'
import type { SignInParams } from './openSignIn'

interface SignInOptions extends Pick<SignInParams, 'email' | 'showTouristEntry'> {
  /** The action for which the user signs in. Who may not take it is led home, and told why. */
  functionName?: string
}

/** While one of these is open, the user is still on the way back. */
const ON_THE_WAY: RouteName[] = [
  'login',
  'LoginWithOTPScreen',
  'RegisterSuccessScreen',
  'UpdatePasswordScreen',
]

/** Answers once the sign-in is over: whether the screen that asked for it shows again. */
function returned(asking: string) {
  return new Promise<boolean>((resolve) => {
    const look = () => {
      const isBack = NavigationService.getCurrentRoute()?.key === asking
      if (!isBack && NavigationService.isInRouteStack(ON_THE_WAY)) return
      stop()
      resolve(isBack)
    }
    const stop = NavigationService.onChange(look)
    look()
  })
}

/**
 * Whether the user may go on: at once when signed in, otherwise after a sign-in, when the screen that asked shows
 * again. Leaving the sign-in, or closing that screen, answers no.
 */
export async function signedIn({ functionName, ...params }: SignInOptions = {}) {
  if (currentUser.isLogin) return true
  const asking = NavigationService.getCurrentRoute()
  // A second press, while the sign-in is already opening.
  if (asking && ON_THE_WAY.includes(asking.routeName)) return false
  const key = asking?.key ?? ''
  waiting.add(key)
  NavigationService.push('login', params)
  const isBack = await returned(key)
  waiting.delete(key)
  if (!isBack || !currentUser.isLogin) return false
  if (functionName && !navigateByFunctionAccess(functionName)) return false
  EventBus.publish(NORMAL_LOGIN)
  return true
}

/**
 * The same for a form that goes out right after it. What the sign-in has brought back there is read first: then it answers
 * no, and the next press sends.
 */
export async function signedInToSend(options?: SignInOptions) {
  const key = NavigationService.getCurrentRoute()?.key ?? ''
  const isTyped = isUnsent(key)
  return (await signedIn(options)) && (isTyped || !isUnsent(key))
}

/**
 * The same for a screen that has found the session over while it was sending: it stays open, and its user signs in once
 * more. When anybody else does, it closes. What a guest has open is whose sign-in follows.
 */
export async function signedInAgain(options?: SignInOptions) {
  const key = NavigationService.getCurrentRoute()?.key ?? ''
  const owner = currentUser.userInformation.userId
  const isOthers = () => {
    const { userId } = currentUser.userInformation
    return Boolean(owner && userId) && userId !== owner
  }
  waiting.add(key)
  onSessionEnded()
  const stop = when(isOthers, () => NavigationService.closeAllBut((route) => route.key !== key))
  const isBack = await signedIn(options)
  stop()
  return isBack
}
