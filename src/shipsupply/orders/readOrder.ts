/*
 * Flattens a server's order, whose lines stand below their products, into one record with a single
 * list of lines, and settles the fields that have two names.
 */
import { readLine } from '../common/readLine'
import type { OrderAnswer, OrderRecord } from './records'

/** An order as all pages know it, whichever names its server has for it. */
export function readOrder(answer: OrderAnswer): OrderRecord {
  const { productList = [], totalAmountFee = 0, isByHrb = 0, ...order } = answer
  const { enquiryId, matchId, channel } = order
  // Fallbacks stand before the spread, so what the server sends wins: a totalAmountFee of 120
  // gives way to a grandTotalAmount of 100.
  return {
    orderNo: enquiryId ?? matchId,
    grandTotalAmount: totalAmountFee,
    isByHRB: isByHrb,
    ...order,
    storeName: productList[0]?.supplierName,
    mallStoreIds: productList.flatMap((product) => product.mallStoreId ?? []),
    productList: productList
      .flatMap(({ products = [], name = '', mallStoreId: storeId }) =>
        products.map((line) => ({ name, storeId, ...line })),
      )
      .map(({ storePrice, ...line }, index) => ({
        ...readLine(line),
        id: line.priceId ?? String(index),
        price: channel === 'Purchase' ? (storePrice ?? line.price) : (line.price ?? storePrice),
      })),
  }
}
