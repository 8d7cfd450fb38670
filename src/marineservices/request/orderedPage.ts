import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import type { RouteFor, RouteToOpen } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { OrderParams } from '../orders/records'
import type { OrderTab } from '../orders/statuses'
import { sentPage } from './sentPage'

/** The same for an order, whose form does not come back: the way back leads to the tab where the orders are that wait with it. */
export function orderedPage(rfqId: string, page: RouteFor<OrderParams>, currentTab: OrderTab): SuccessParams {
  const orders: (RouteToOpen | 'MarineServiceNavigator')[] = [
    'MarineServiceNavigator',
    { routeName: 'MSMyOrderScreen', params: { currentTab } },
  ]
  return {
    ...sentPage(rfqId),
    showLeft: true,
    onLeftPress: () => NavigationService.pushRoutesFromTop(orders),
    buttonText: translate('MS_view_my_order'),
    onButtonPress: () =>
      NavigationService.pushRoutesFromTop([...orders, { routeName: page, params: { rfqId } }]),
  }
}
