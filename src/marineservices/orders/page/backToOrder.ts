import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { routeIds } from '@/core/navigation/openScreens'
import type { OrderRoute } from '../records'

/** All lead to the page of an order. */
const ORDER_PAGES: OrderRoute[] = [
  ...(['OrderSupply', 'NewCategoryDetails', 'NewOrderDetails'] as const),
  ...(['OrderDetails', 'MarineOrderDetailScreen'] as const),
  ...(['EmergencyOrderDetails', 'MsCustomServiceDetailsInScreen'] as const),
  ...(['CTMDetails', 'CEAOrderDetailScreen'] as const),
]

/** To its page where it is open, as after a change or a payment, or else to a new one. Without an id, to the lists. */
export function backToOrder(page: ScreenNavigation, rfqId: string, route: OrderRoute = 'NewCategoryDetails') {
  if (!rfqId) return page.replace('MSMyOrderScreen', undefined)
  const { routes } = page.getState()
  const open = ORDER_PAGES.find((name) =>
    routes.some((route) => route.name === name && routeIds[name]?.(route) === rfqId),
  )
  if (open) page.navigate(open, { rfqId })
  else page.replace(route, { rfqId })
}
