import { NavigationService } from '@/core/navigation/NavigationService'

export interface SignInParams {
  /** What the form starts with. */
  email?: string
  /** Whoever asks for the sign-in can also go on without one: a guest leaves contact details instead. */
  showTouristEntry?: boolean
  successCallback?: () => void
}

const ways = { login: 'LoginWithOTPScreen', LoginWithOTPScreen: 'login' } as const

/** The ways to sign in take each other's place, so that going back always leads to what asked for it. */
export function openSignIn(routeName: keyof typeof ways, params?: SignInParams) {
  if (NavigationService.isInRouteStack(routeName)) NavigationService.navigate(routeName, params)
  else NavigationService.navigateSingle({ routeName, replacedRouteName: ways[routeName], params })
}
