import { Big } from 'big.js'
import type { Deal } from '../../market/deals'
import { DAY, writeTime } from '../../market/times'
import { priceById } from '../catalogue/goods'
import { type Terms, wantedIn } from '../orders/records'

const BY_LAUNCH = 80
const FOR_A_LIST = {
  productName: 'Deck and cabin stores as listed',
  quantity: 1,
  uom: 'Lot',
  remarks: '',
  unitPrice: 1720,
  totalPrice: 1720,
  isAdded: true,
}

/** What a store answers when nobody types it: its usual prices, and the launch. */
export function exampleOffer(bid: Deal<Terms>) {
  const priced = wantedIn(bid).lines.map(({ priceId, quantity }) => {
    const unitPrice = priceById.get(priceId)?.price.price ?? 46.5
    return { unitPrice, totalPrice: new Big(unitPrice).times(quantity).round(2).toNumber() }
  })
  const productList = priced.length ? priced : [FOR_A_LIST]
  const subtotal = productList.reduce((sum, { totalPrice }) => sum.plus(totalPrice), new Big(0))
  return {
    productList,
    subtotal: subtotal.toNumber(),
    logisticsMethod: 'self',
    deliveryFee: BY_LAUNCH,
    totalQuotationAmount: subtotal.plus(BY_LAUNCH).toNumber(),
    remarks: 'All of it is in stock. Our launch brings it within a day.',
    ovDateWithTz: writeTime(Date.now() + 5 * DAY),
  }
}
