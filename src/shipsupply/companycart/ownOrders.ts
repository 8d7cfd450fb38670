import type { RouteLink } from '@/core/navigation/AppRoutes'
import { Role } from '@/core/roles/roles'

/** Where the buyer sees whether an order arrived whose answer was lost. Courses have a list of their own. */
export const ownOrders = (isCourse: boolean): RouteLink => [
  'MyOrderTabsListPage',
  { Role: isCourse ? Role.Crewing : Role.ShipSupply },
]
