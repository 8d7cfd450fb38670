import { runInAction } from 'mobx'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { BunkerTabArray, BunkerTabbar } from '@/core/status/tabs'
import { backToOrders, paymentFor } from '@/rfq'
import { buyOrders } from '../orders/OrdersStore'
import type { OfferRecord } from '../records'

const openPayment = paymentFor('BU', (page) => {
  buyOrders.show('A')
  if (backToOrders(page)) return
  runInAction(() => {
    BunkerTabbar.selectedTab = BunkerTabArray.buyTabBunker
  })
  NavigationService.pushRoutesFromTop(['BunkerNavigator'])
})

/** Leads on to pay an accepted offer, with exactly the total that it showed. */
export function payOffer(
  navigation: Pick<ScreenNavigation, 'navigate'>,
  { id, quotationId = id, details, rfqNo, companyId }: OfferRecord,
) {
  const { totalQuotationAmount: feeAmount, currency = 'USD' } = details
  if (feeAmount)
    openPayment(navigation, { quotationId, feeAmount, currency, orderNo: rfqNo, ownerId: companyId })
}
