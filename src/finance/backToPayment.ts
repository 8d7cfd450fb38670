import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'

/** To the payment for which the user came here, over whatever lies between; false where there is none. */
export const backToPayment = (navigation: ScreenNavigation) =>
  NavigationService.goBackForRouteNames(['BunkerPaymentSelectScreen'], navigation)
