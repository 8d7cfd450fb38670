import type { Context } from 'hono'
import type { ListedSupply } from '@/shipsupply/common/SupplyLines'
import type { OrderAnswer } from '@/shipsupply/orders/records'
import { fileAddress } from '../../files'
import { timeOf } from '../../market/deals'
import { sellerOf } from '../../market/parties'
import { isReviewable } from '../../market/reviews'
import { portIn } from '../../records/portsIn'
import { stores } from '../catalogue/goods'
import { deliveryOf, feesOf, linesOf, pricesOf } from '../requests/told'
import { agreedFor, dollarsOf, type Order, statusOf, type Terms, wantedIn } from './records'

/** Of a direct order, as it was placed. */
const pricedLines = (lines: ListedSupply[], unitPrices: readonly number[]) =>
  lines.map((line, index) => ({ ...line, price: unitPrices[index] }))

function amountsOf({ price, ...terms }: Terms) {
  if (!price) return { ...pricesOf(terms), otherFeeList: feesOf(terms) }
  const { storeId, companyId, deliveryFee: deliveryFeeTotalAmount, ...amounts } = price
  return { ...amounts, deliveryFeeTotalAmount }
}

/** The order on paper. */
export const orderPdf = ({ no }: Order) => fileAddress(`supplies/Order ${no}.pdf`)

/** An order as its buyer reads it. */
function orderRecord(c: Context, order: Order) {
  const { details: terms, id, no: orderNo, requestId: matchId = '' } = order
  const company = sellerOf(order)
  const wanted = wantedIn(order)
  const { amount, currency } = agreedFor(order)
  const lines = linesOf(c, wanted, terms)
  const store = stores.find((each) => each.company.id === company?.id)
  return {
    ...deliveryOf(c, wanted),
    deliveryPort: portIn(c.req.header('language'), wanted.portName),
    ...amountsOf(terms),
    id,
    orderNo,
    matchId,
    channel: wanted.channel,
    status: statusOf(order),
    enquiryId: wanted.channel === 'Purchase' ? orderNo : matchId,
    currency,
    grandTotalAmount: amount,
    grandTotalAmountUsd: dollarsOf({ currency, amount }),
    ownerId: company?.id ?? '',
    isByHRB: company?.bizType === 'hrb_supplier' ? 1 : 0,
    storeName: company?.name,
    countryCode2d: company?.countryCode,
    mallStoreId: store?.id,
    createTime: timeOf(order, 'accept') ?? order.history[0]?.time ?? 0,
    productList: terms.unitPrices ? pricedLines(lines, terms.unitPrices) : lines,
    remarks: wanted.remarks,
    paymentMethod: terms.paymentMethod,
    adminCharge: terms.adminCharge,
    orderPayTime: timeOf(order, 'pay'),
    allowableReview: isReviewable(order),
  }
}

/** The same as it stands in lists and on its page: below each product what was ordered of it. */
export function toldOrder(c: Context, order: Order): OrderAnswer {
  const { productList, storeName: supplierName, mallStoreId, ...record } = orderRecord(c, order)
  return {
    ...record,
    totalAmountFee: record.grandTotalAmount,
    productList: productList.map(({ id: priceId, ...line }) => ({
      name: line.name,
      supplierName,
      mallStoreId,
      products: [{ ...line, priceId, storePrice: line.price }],
    })),
  }
}
