import { runInAction } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import { isPaidHere } from '@/components/forms/payments'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { BunkerTabArray, BunkerTabbar } from '@/core/status/tabs'
import { backToOrders } from '@/kit/sending/sent'
import { paymentFor } from '@/rfq'
import { buyOrders } from '../orders/OrdersStore'
import type { OfferRecord } from '../records'
import { tellAccepted } from './acceptance'

const openPayment = paymentFor('BU', (page) => {
  buyOrders.show('A')
  if (backToOrders(page)) return
  runInAction(() => {
    BunkerTabbar.selectedTab = BunkerTabArray.buyTabBunker
  })
  NavigationService.pushRoutesFromTop(['BunkerNavigator'])
})

/** The buyer pays the supplier directly: an accepted offer is confirmed at once. */
export function isPaidOutside({ rfqDetails }: OfferRecord) {
  const method = rfqDetails?.paymentMethod
  return Boolean(method && !isPaidHere(method))
}

/** Leads on to pay an accepted offer, with exactly the total that it showed. */
export function payOffer(navigation: Pick<ScreenNavigation, 'navigate'>, offer: OfferRecord) {
  if (isPaidOutside(offer)) return tellAccepted()
  const { id, quotationId = id, details, rfqNo, companyId } = offer
  const { totalQuotationAmount, currency = 'USD' } = details
  const feeAmount = MyParseFloat(totalQuotationAmount)
  // Nobody says how much it is.
  if (!feeAmount) return Toast.fail()
  openPayment(navigation, { quotationId, feeAmount, currency, orderNo: rfqNo, ownerId: companyId })
}
