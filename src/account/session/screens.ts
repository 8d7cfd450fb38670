import type { RouteName } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'

/** The screens that wait for a sign-in, by the key of their route. */
export const waiting = new Set<string>()

/** Then nothing on the way to it may close what was open. */
export const isSignInAwaited = () => NavigationService.getRouteKeys().some((key) => waiting.has(key))

const ways: RouteName[] = ['login', 'LoginWithOTPScreen', 'RegisterScreen', 'TouristInfoScreen']

/** What was open may show the user whose session has ended. */
export const closeUserScreens = () =>
  NavigationService.closeAllBut(
    ({ key, name }) => waiting.has(key) || (ways as readonly string[]).includes(name),
  )
