import { sum } from '@/kit/prices/money'
import type { OrderPrice, PriceAnswer, StorePrice } from './records'

function readStore(answer: Partial<StorePrice>): StorePrice {
  const price = {
    storeId: '',
    companyId: '',
    subTotalAmount: 0,
    deliveryFee: 0,
    taxAmount: 0,
    promoteInstantDiscount: 0,
    promoteDiscount: 0,
    promoteMinSpendDiscount: 0,
    promoteMinQuantityDiscount: 0,
    onlineDiscountRate: 0,
    onlineDiscountTotal: 0,
    ...answer,
  }
  const off = [
    ...[price.promoteInstantDiscount, price.promoteDiscount, price.promoteMinSpendDiscount],
    ...[price.promoteMinQuantityDiscount, price.onlineDiscountTotal],
  ]
  const grandTotalAmount = sum([price.subTotalAmount, price.deliveryFee, price.taxAmount, -sum(off)])
  return { grandTotalAmount, ...price }
}

/** What an order costs. Each store's total follows from the amounts before it. */
export function readPrice({ orderList = [], ...answer }: PriceAnswer, currency: string): OrderPrice {
  const stores = orderList.map(readStore)
  return {
    itemSubTotal: 0,
    subTotalAmount: 0,
    deliveryFee: 0,
    discountTotal: 0,
    grandTotalAmount: 0,
    taxAmount: sum(stores.map(({ taxAmount }) => taxAmount)),
    exchangeRate: 1,
    currency,
    ...answer,
    orderList: stores,
  }
}
