import { runInAction } from 'mobx'
import type { RouteFor } from '@/core/navigation/AppRoutes'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { MarineServiceTabArray, MarineServiceTabbar } from '@/core/status/tabs'
import { backToOrders } from '@/rfq'
import { isNewOrder, isReadOnly, kindOf, type OrderKind } from './kinds'
import type { MSOrderRecord, OrderParams } from './records'
import { NewMSStatus, type OrderTab } from './statuses'

type OrderRoute = RouteFor<OrderParams>

/** Of all others it depends on whether they are quoted still. */
const PAGES: { [Kind in OrderKind]?: OrderRoute } = {
  helicopter: 'NewOrderDetails',
  tanks: 'NewOrderDetails',
  emergency: 'EmergencyOrderDetails',
  custom: 'MsCustomServiceDetailsInScreen',
  cash: 'CTMDetails',
  endorsement: 'CEAOrderDetailScreen',
}

const QUOTED: readonly (string | undefined)[] = [NewMSStatus.Open, NewMSStatus.Quoted]

/** The page of an order. Those of type 6 have none. */
export function routeOfOrder(order: MSOrderRecord): OrderRoute | undefined {
  const { status, cancelStatus } = order
  const type = Number(order.type)
  if (type === 6) return undefined
  if (!isNewOrder(type)) return isReadOnly(type) ? 'MarineOrderDetailScreen' : 'OrderDetails'
  const isQuoted = QUOTED.includes(status) || cancelStatus === NewMSStatus.Quoted
  return PAGES[kindOf(order)] ?? (isQuoted ? 'OrderSupply' : 'NewCategoryDetails')
}

/** The user's orders, at one of their tabs. Whoever came from the lists of the "me" hub goes back to them. */
export function openMyOrders(currentTab: OrderTab, page?: ScreenNavigation) {
  if (page && backToOrders(page)) return
  runInAction(() => {
    MarineServiceTabbar.selectedTab = MarineServiceTabArray.homeTabMarineService
  })
  NavigationService.pushRoutesFromTop([
    'MarineServiceNavigator',
    { routeName: 'MSMyOrderScreen', params: { currentTab } },
  ])
}
