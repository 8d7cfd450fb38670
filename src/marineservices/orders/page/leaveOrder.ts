import type { RouteName } from '@/core/navigation/AppRoutes'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { openOrders } from '../../request/orderedPage'
import { orderMoved } from '../list/orderMoved'
import { NewMSStatus } from '../statuses'

/** From which orders are opened. */
const LISTS: readonly string[] = [
  ...(['MarineServiceNavigator', 'MSMyOrderScreen', 'MSEnquiryListScreen'] as const),
  ...(['MarineServiceSearchScreen', 'MeBuyOrSellOrderScreen'] as const),
] satisfies RouteName[]

/** By the arrow of its page. What has to be paid is among the unpaid orders, also for whoever came from a notice. */
export function leaveOrder(navigation: ScreenNavigation, status?: string) {
  const below = navigation.getState().routes.at(-2)?.name ?? ''
  if (status === NewMSStatus.Unpaid && !LISTS.includes(below)) return openOrders('Unpaid')
  if (status === NewMSStatus.Cancelled) orderMoved('Closed')
  navigation.goBack()
}
