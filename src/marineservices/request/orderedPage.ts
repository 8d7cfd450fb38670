import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { backToOrders } from '@/kit/sending/sent'
import { orderMoved } from '../orders/list/orderMoved'
import type { OrderRoute } from '../orders/orderPages'
import type { OrderTab } from '../orders/statuses'
import { sentPage } from './sentPage'

/** The lists with what was ordered: those of the "me" hub where the user came from there. Nothing leads back into the form. */
export function openOrders(currentTab: OrderTab) {
  if (backToOrders()) return orderMoved(currentTab)
  NavigationService.pushRoutesFromTop([
    'MarineServiceNavigator',
    { routeName: 'MSMyOrderScreen', params: { currentTab } },
  ])
}

/** The page of a new order, above the lists. Without its id, they show it. */
export function openOrdered(rfqId: string, page: OrderRoute, currentTab: OrderTab) {
  openOrders(currentTab)
  if (rfqId) NavigationService.navigate(page, { rfqId })
}

/** The same as `sentPage` for an order, whose form does not come back. `sent` says it in other words. */
export const orderedPage = (
  rfqId: string,
  page: OrderRoute,
  currentTab: OrderTab,
  sent = sentPage,
): SuccessParams => ({
  ...sent(rfqId),
  showLeft: true,
  onLeftPress: () => openOrders(currentTab),
  buttonText: translate('MS_view_my_order'),
  onButtonPress: () => openOrdered(rfqId, page, currentTab),
})
