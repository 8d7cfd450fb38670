import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'

/** Back to the payment for which the user came here, over whatever lies between; else to the first screen. */
export function leaveCredit(navigation: ScreenNavigation) {
  if (!NavigationService.goBackForRouteNames(['BunkerPaymentSelectScreen'], navigation)) navigation.popToTop()
}
