import { runInAction } from 'mobx'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { ShipSupplyTabArray, ShipSupplyTabbar } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import { backToOrders, paymentFor } from '@/rfq'
import type { SupplyOrder } from './records'

const openTab = (tab: string) =>
  runInAction(() => {
    ShipSupplyTabbar.selectedTab = tab
  })

/** The user's orders, at one of their tabs. */
export function openSupplyOrders(currentTab: string, page?: ScreenNavigation) {
  if (page && backToOrders(page)) return
  openTab(ShipSupplyTabArray.meTabSupply)
  NavigationService.pushRoutesFromTop([
    'ShipSupplyNavigator',
    { routeName: 'MyOrderScreen', params: { currentTab } },
  ])
}

export function keepShopping() {
  openTab(ShipSupplyTabArray.homeTabSupply)
  NavigationService.pushRoutesFromTop(['ShipSupplyNavigator'])
}

const openPayment = paymentFor('SS', (page) => openSupplyOrders('PAID_PENDING_CONFIRM', page))

/** Pays an order, in the place of the screen that leads there. Whoever leaves without paying finds it among the orders. */
export function payOrder({ replace }: Pick<ScreenNavigation, 'replace'>, order: SupplyOrder) {
  const { id, enquiryId, grandTotalAmount, isByHRB, ...paid } = order
  openPayment(
    { navigate: replace },
    {
      ...{ quotationId: id, salesOrderId: enquiryId, feeAmount: grandTotalAmount, isByHRB },
      ...{ grandTotalAmountUsd: paid.grandTotalAmountUsd, currency: paid.currency, ownerId: paid.ownerId },
      ...{ orderNo: paid.orderNo, companyPaymentTerm: paid.companyPaymentTerm },
      goBackCallBack: () => openSupplyOrders('WAIT_FOR_SHIPMENT'),
    },
  )
}

/** Each store's order is paid by itself. */
export const summaryPage = () => ({
  title: translate('SS_order_Order_Summary'),
  subtitle: translate('SS_order_Order_Successfully_Placed'),
  showHint: true,
  hintText: translate('SS_order_Order_list_to_pay'),
  buttonText: translate('SS_order_My_Order'),
  onButtonPress: (page: ScreenNavigation) => openSupplyOrders('WAIT_FOR_SHIPMENT', page),
  lineText: translate('SS_order_Keep_Shopping'),
  onLinePress: keepShopping,
})

/** Paying on delivery has been asked for. */
export const onDeliveryPage = () => ({
  title: translate('lang_sent_successfully'),
  subtitle: translate('SS_cod_success_tips'),
  buttonText: translate('SS_view_order'),
  onButtonPress: (page: ScreenNavigation) => openSupplyOrders('PAID_PENDING_CONFIRM', page),
})
