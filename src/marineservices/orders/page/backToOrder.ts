import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { OrderRoute } from '../orderPages'

/** To its page where it is open, as after a change or a payment, or else to a new one. Without an id, to the lists. */
export function backToOrder(page: ScreenNavigation, rfqId: string, route: OrderRoute = 'NewCategoryDetails') {
  if (rfqId) page.popTo(route, { rfqId })
  else page.replace('MSMyOrderScreen', undefined)
}
