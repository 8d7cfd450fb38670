import type { RouteFor } from '@/core/navigation/AppRoutes'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import type { OrderParams } from '../records'

/** All lead to the page of an order. */
const ORDER_PAGES: RouteFor<OrderParams>[] = [
  ...(['OrderSupply', 'NewCategoryDetails', 'NewOrderDetails'] as const),
  ...(['OrderDetails', 'MarineOrderDetailScreen'] as const),
]

/** To its page where it is open, as after a change or a payment. */
export function backToOrder(page: ScreenNavigation, rfqId: string) {
  if (!NavigationService.goBackForRouteNames(ORDER_PAGES, page)) page.replace('NewCategoryDetails', { rfqId })
}
