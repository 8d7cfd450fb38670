import type { Context } from 'hono'
import type { SupplyLine } from '@/shipsupply/common/SupplyLines'
import type { OrderAnswer, OrderRecord, Shipment } from '@/shipsupply/orders/records'
import { fileAddress } from '../../files'
import { partnerId } from '../../market/chats'
import { timeOf } from '../../market/deals'
import { sellerOf } from '../../market/parties'
import { logisticsOf } from '../../market/request/orders'
import { isReviewable } from '../../market/reviews'
import { portIn } from '../../records/portsIn'
import { stores } from '../catalogue/goods'
import { deliveryOf, feesOf, linesOf, pricesOf } from '../requests/told'
import { agreedFor, dollarsOf, type Order, statusOf, type Terms, wantedIn } from './records'

/** Of a direct order, as it was placed. */
const pricedLines = (lines: SupplyLine[], unitPrices: readonly number[]) =>
  lines.map((line, index) => ({ ...line, price: unitPrices[index] }))

function amountsOf({ price, ...terms }: Terms) {
  if (!price) return { ...pricesOf(terms), otherFeeList: feesOf(terms) }
  const { storeId, companyId, deliveryFee: deliveryFeeTotalAmount, ...amounts } = price
  return { ...amounts, deliveryFeeTotalAmount }
}

function shipmentOf(order: Order): Shipment | undefined {
  if (!order.details.delivery || order.status === 'A') return undefined
  const { airwayBillNumber, type, desc = type, estDeliveryDate } = logisticsOf(order)
  return {
    ...{ airwayBillNumber, desc, estDeliveryDate },
    ...{ shippedTime: timeOf(order, 'deliver'), receivedTime: timeOf(order, 'confirm') },
  }
}

/** An order as its buyer reads it. */
export function orderRecord(c: Context, order: Order): OrderRecord {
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
    ...{ id, orderNo, matchId, channel: wanted.channel, status: statusOf(order) },
    enquiryId: wanted.channel === 'Purchase' ? orderNo : matchId,
    ...{ currency, grandTotalAmount: amount, grandTotalAmountUsd: dollarsOf({ currency, amount }) },
    ...{ ownerId: company?.id ?? '', isByHRB: company?.bizType === 'hrb_supplier' ? 1 : 0 },
    ...{
      storeName: company?.name,
      storeLogoUrl: company?.logoUrl,
      countryCode2d: company?.countryCode,
      mallStoreId: store?.id,
    },
    chatUserId: partnerId(order, 'seller'),
    createTime: timeOf(order, 'accept') ?? order.history[0]?.time ?? 0,
    productList: terms.unitPrices ? pricedLines(lines, terms.unitPrices) : lines,
    remarks: wanted.remarks,
    paymentMethod: terms.paymentMethod,
    adminCharge: terms.adminCharge,
    orderPayTime: timeOf(order, 'pay'),
    shipment: shipmentOf(order),
    isReviewed: order.status === 'Z' && !isReviewable(order),
    pdfUrl: fileAddress(`supplies/Order ${orderNo}.pdf`),
  }
}

/** The same as it stands in lists and on its page: below each product what was ordered of it. */
export function toldOrder(c: Context, order: Order): OrderAnswer {
  const { productList = [], ...record } = orderRecord(c, order)
  const { storeName: supplierName, mallStoreId } = record
  return {
    ...record,
    totalAmountFee: record.grandTotalAmount,
    productList: productList.map(({ id: priceId, ...line }) => ({
      ...{ name: line.name, supplierName, mallStoreId },
      products: [{ ...line, priceId, storePrice: line.price }],
    })),
  }
}
