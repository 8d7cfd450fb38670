import { MyParseFloat } from '@/common/numbers'
import { DeviceEvents } from '@/core/events/Emitter'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { ShipSupplyTabArray } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import { backToOrders } from '@/kit/sending/sent'
import { paymentFor } from '@/rfq'
import type { SupplyOrder } from './records'

const { homeTabSupply, meTabSupply } = ShipSupplyTabArray

/** In place of all that has led there. Whoever came from the orders in the "me" hub finds them below it. */
export function openShop(selectedTab: string = homeTabSupply) {
  const shop = { selectedTab }
  if (backToOrders()) NavigationService.navigate('ShipSupplyNavigator', shop)
  else NavigationService.pushRoutesFromTop([{ routeName: 'ShipSupplyNavigator', params: shop }])
}

/** The orders in the "me" hub go to another tab: `{ currentTab }`. */
export const SHOW_ORDERS_IN_HUB = 'BackToMeBuyOrSellOrderScreenEmit'

/** The user's orders, at one of their tabs. */
export function openSupplyOrders(currentTab: string, page?: ScreenNavigation) {
  if (backToOrders(page)) return DeviceEvents.publish(SHOW_ORDERS_IN_HUB, { currentTab })
  NavigationService.pushRoutesFromTop([
    { routeName: 'ShipSupplyNavigator', params: { selectedTab: meTabSupply } },
    { routeName: 'MyOrderScreen', params: { currentTab } },
  ])
}

export const keepShopping = () => openShop()

const openPayment = paymentFor('SS', (page) => openSupplyOrders('PAID_PENDING_CONFIRM', page))

const handOff = ({ id, enquiryId, grandTotalAmount, ...order }: SupplyOrder) => ({
  quotationId: id,
  salesOrderId: enquiryId,
  feeAmount: grandTotalAmount,
  isByHRB: order.isByHRB,
  grandTotalAmountUsd: order.grandTotalAmountUsd,
  currency: order.currency,
  ownerId: order.ownerId,
  orderNo: order.orderNo,
  companyPaymentTerm: order.companyPaymentTerm,
})

/** Pays an order, in the place of the screen that leads there. Whoever leaves without paying finds it among the orders. */
export const payPlaced = ({ replace }: Pick<ScreenNavigation, 'replace'>, order: SupplyOrder) =>
  openPayment(
    { navigate: replace },
    { ...handOff(order), goBackCallBack: () => openSupplyOrders('WAIT_FOR_SHIPMENT') },
  )

/** The same from the page of the order, to which whoever does not pay returns. */
export const payFromPage = (navigation: Pick<ScreenNavigation, 'navigate'>, order: SupplyOrder) =>
  // Without a total there is nothing that could be paid.
  MyParseFloat(order.grandTotalAmount) ? openPayment(navigation, handOff(order)) : Toast.fail()

/** Each store's order is paid by itself. */
export const summaryPage = () => ({
  title: translate('SS_order_Order_Summary'),
  subtitle: translate('SS_order_Order_Successfully_Placed'),
  showHint: true,
  hintText: translate('SS_order_Order_list_to_pay'),
  leftButtonText: translate('SS_order_Keep_Shopping'),
  onLeftButtonPress: keepShopping,
  buttonText: translate('SS_order_My_Order'),
  onButtonPress: (page: ScreenNavigation) => openSupplyOrders('WAIT_FOR_SHIPMENT', page),
})

/** Paying on delivery has been asked for. */
export const onDeliveryPage = () => ({
  title: translate('lang_sent_successfully'),
  subtitle: translate('SS_cod_success_tips'),
  buttonText: translate('SS_view_order'),
  onButtonPress: (page: ScreenNavigation) => openSupplyOrders('PAID_PENDING_CONFIRM', page),
})
