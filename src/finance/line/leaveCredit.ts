import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { backToPayment } from '../backToPayment'

/** Back to the payment for which the user came here; else to the first screen. */
export function leaveCredit(navigation: ScreenNavigation) {
  if (!backToPayment(navigation)) navigation.popToTop()
}
