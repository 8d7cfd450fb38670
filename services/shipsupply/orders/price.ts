import { Big } from 'big.js'
import type { Delivery, OrderPrice, OrderQuery, StorePrice } from '@/shipsupply/order/records'
import { type Priced, pricedLine, totalsOf } from '../catalogue/cart'
import { type ShopStore, stores } from '../catalogue/goods'
import { inCurrency, rateOf } from '../catalogue/money'

const GST = 7
/** In US dollars: a van, a van and a launch, a longer way out. */
const FEES = { AtBerth: 30, Alongside: 30, Anchorage: 80, OPL: 150 }
const ASHORE = 20
/** The platform's own store brings it on board for nothing from this sum on. */
const FREE_FROM = 500

const sum = (amounts: readonly number[]) =>
  amounts.reduce((total, amount) => total.plus(amount), new Big(0)).toNumber()

function deliveryOf(store: ShopStore, currency: string, subTotal: number, onBoard?: Delivery) {
  if (!onBoard) return { deliveryFee: inCurrency(currency, ASHORE) }
  const ruleFreight = inCurrency(currency, FEES[onBoard.shipLocation ?? 'AtBerth'] ?? FEES.AtBerth)
  if (!store.isOwn) return { deliveryFee: ruleFreight }
  const freeShippingAmount = inCurrency(currency, FREE_FROM)
  return { ruleFreight, freeShippingAmount, deliveryFee: subTotal >= freeShippingAmount ? 0 : ruleFreight }
}

function priceOfStore(
  store: ShopStore,
  currency: string,
  lines: readonly Priced[],
  hasTax: boolean,
  onBoard?: Delivery,
): StorePrice {
  const { totalAmount, totalPaymentAmount, discountDetail: off } = totalsOf(currency, lines)
  const delivery = deliveryOf(store, currency, totalPaymentAmount, onBoard)
  const taxAmount = hasTax ? new Big(totalPaymentAmount).times(GST).div(100).round(2).toNumber() : 0
  return {
    storeId: store.id,
    companyId: store.company.id,
    subTotalAmount: totalAmount,
    taxAmount,
    ...delivery,
    promoteInstantDiscount: off.totalInstantDiscountAmount,
    promoteDiscount: off.totalDiscountAmount,
    promoteMinSpendDiscount: off.totalFullAmount,
    promoteMinQuantityDiscount: off.totalFullQuantity,
    onlineDiscountRate: 0,
    onlineDiscountTotal: 0,
    grandTotalAmount: sum([totalPaymentAmount, delivery.deliveryFee, taxAmount]),
  }
}

/** What an order costs now, store by store. Answers nothing when a line of it cannot be had at a price. */
export function priceOf(query: OrderQuery, currency: string): OrderPrice | undefined {
  const { productList, boardShip, deliveryPortId } = query
  const byStore = new Map<ShopStore, { priced: Priced[]; hasTax: boolean }>()
  for (const { priceId, quantity, gst } of productList) {
    const priced = quantity > 0 ? pricedLine(currency, priceId, quantity, deliveryPortId) : undefined
    const store = stores.find(({ id }) => id === priced?.good.store.id)
    if (!priced || !store) return undefined
    const own = byStore.get(store) ?? { priced: [], hasTax: gst > 0 }
    own.priced.push(priced)
    byStore.set(store, own)
  }
  const orderList = [...byStore].map(([store, { priced, hasTax }]) =>
    priceOfStore(store, currency, priced, hasTax, boardShip),
  )
  const total = (amountOf: (price: StorePrice) => number) => sum(orderList.map(amountOf))
  const subTotalAmount = total((price) => price.subTotalAmount)
  return {
    itemSubTotal: subTotalAmount,
    subTotalAmount,
    orderList,
    currency,
    exchangeRate: rateOf(currency),
    deliveryFee: total((price) => price.deliveryFee),
    taxAmount: total((price) => price.taxAmount),
    discountTotal: total((price) =>
      sum([
        price.promoteInstantDiscount,
        price.promoteDiscount,
        price.promoteMinSpendDiscount,
        price.promoteMinQuantityDiscount,
      ]),
    ),
    grandTotalAmount: total((price) => price.grandTotalAmount),
  }
}
