import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { routeIds } from '@/core/navigation/openScreens'
import { ORDER_PAGES, type OrderRoute } from '../orderPages'

/** To its page where it is open, as after a change or a payment, or else to a new one. Without an id, to the lists. */
export function backToOrder(page: ScreenNavigation, rfqId: string, route: OrderRoute = 'NewCategoryDetails') {
  if (!rfqId) return page.replace('MSMyOrderScreen', undefined)
  const { routes } = page.getState()
  const open = ORDER_PAGES.find(({ route: name }) =>
    routes.some((one) => one.name === name && routeIds[name]?.(one) === rfqId),
  )
  if (open) page.navigate(open.route, { rfqId })
  else page.replace(route, { rfqId })
}
