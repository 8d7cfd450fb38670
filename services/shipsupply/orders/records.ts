import { Big } from 'big.js'
import type {
  DeliverTo,
  Delivery,
  OrderChannel,
  StorePrice,
  SupplyOrder,
  SupplyOrderStatus,
} from '@/shipsupply/order/records'
import { type Deal, requestOf } from '../../market/deals'
import { sellerOf } from '../../market/parties'
import type { Quotation } from '../../market/request/terms'
import { writeTime } from '../../market/times'
import { priceById } from '../catalogue/goods'
import { rateOf } from '../catalogue/money'

/** One product that is asked for or ordered. */
export interface WantedLine {
  priceId: string
  quantity: number
  remarks?: string
}

/** What one buyer wants of one store or, with a document, of whoever has it. */
export interface Wanted {
  channel: OrderChannel
  lines: WantedLine[]
  attachment?: object[]
  deliverTo: DeliverTo
  delivery: Delivery
  portId: string
  portName: string
  remarks?: string
}

/**
 * What is owed for an order: "due" until somebody pays, "checking" until the desk has seen the money. Paying on delivery is
 * "asked" for first and then "allowed".
 */
export type Payment = 'due' | 'asked' | 'allowed' | 'checking' | 'refused' | 'paid'

/** What a store asks and, once that is accepted, what became of the order. */
export interface Terms extends Quotation {
  payment?: Payment
  paymentMethod?: string
  paymentProofs?: string[]
  adminCharge?: number
  /** Of a direct order, as its buyer has read it. */
  price?: StorePrice & { currency: string }
  /** In a match, the buyer confirms the purchase order before paying. */
  isPurchased?: boolean
}

export type Enquiry = Deal<Wanted>
export type Order = Deal<Terms>

export const wantedIn = (deal: Deal) => (requestOf<Wanted>(deal) ?? (deal as Enquiry)).details

const BEFORE_SHIPPING: Record<Payment, SupplyOrderStatus> = {
  due: 'WAIT_FOR_SHIPMENT',
  refused: 'PAYMENT_REJECTED',
  asked: 'PENDING_COD_APPROVAL',
  checking: 'PAID_PENDING_CONFIRM',
  allowed: 'PAID',
  paid: 'PAID',
}
const SHIPPED: Record<Payment, SupplyOrderStatus> = {
  due: 'SHIPPED_UNPAID',
  allowed: 'SHIPPED_UNPAID',
  refused: 'SHIPPED_REJECTED',
  asked: 'SHIPPED_PENDING_APPROVAL',
  checking: 'SHIPPED_PENDING_APPROVAL',
  paid: 'DELIVERING',
}

/** Of an accepted offer, in the words of the application. */
export function statusOf({ status, details: { payment = 'due' } }: Order): SupplyOrderStatus {
  if (status === 'Z') return 'COMPLETED'
  return (status === 'V' ? SHIPPED : BEFORE_SHIPPING)[payment]
}

/** Paying on delivery begins with the delivery. */
export const isOwed = ({ status, details: { payment = 'due' } }: Order) =>
  (status === 'A' && ['due', 'refused'].includes(payment)) ||
  (status === 'V' && ['due', 'refused', 'allowed'].includes(payment))

export const dollarsOf = ({ currency, amount }: { currency: string; amount: number }) =>
  new Big(amount).div(rateOf(currency)).round(2).toNumber()

/** What the buyer pays, in the currency of the order. */
export const agreedFor = ({ details: { price, totalQuotationAmount = 0 } }: Order) =>
  price
    ? { amount: price.grandTotalAmount, currency: price.currency }
    : { amount: totalQuotationAmount, currency: 'USD' }

const timeText = (time?: number) => (time ? writeTime(time) : undefined)

/** In the words of the form that all lines share. */
export function asRequest({ details }: Enquiry) {
  const { delivery, deliverTo, lines, portId, portName, remarks, attachment } = details
  const { contactCountryCode2d: countryCode2D, contactNoCountry = '', ...more } = delivery
  return {
    ...{ category: 'SS', subCategory: 'SSSSO', paymentMethod: 'cash', remarks, attachment },
    productList: lines.flatMap(({ priceId, quantity, remarks: notes = '' }) => {
      const sold = priceById.get(priceId)
      return sold ? [{ productName: sold.good.name, quantity, uom: sold.price.uom, remarks: notes }] : []
    }),
    ...{ vesselName: more.vesselName, optPort: portId, optPortName: portName, portId },
    deliveryOption: deliverTo === 'Onboard_Ship' ? 'onBoard' : 'onshore',
    ...{ deliveryAddress: more.address, terminalBerth: more.shipLocation },
    ...{ eta: timeText(more.eta), etd: timeText(more.etd) },
    ...{ contactPerson: more.contactPerson, contactNo: more.contactNo, contactEmail: more.contactEmail },
    ...{ countryCode2D, countryCode: contactNoCountry && `+${contactNoCountry}` },
  }
}

export const asQuotation = (order: Order) => ({
  ...order.details,
  isPaid: 'AVZ'.includes(order.status) && !isOwed(order),
})

/** What the payment page has to know. */
export function orderRecord(order: Order): SupplyOrder {
  const company = sellerOf(order)
  const { channel } = wantedIn(order)
  const { amount, currency } = agreedFor(order)
  return {
    ...{ id: order.id, orderNo: order.no, channel, status: statusOf(order) },
    enquiryId: channel === 'Purchase' ? order.no : (order.requestId ?? ''),
    ...{ currency, grandTotalAmount: amount, grandTotalAmountUsd: dollarsOf({ currency, amount }) },
    ownerId: company?.id ?? '',
    isByHRB: company?.bizType === 'hrb_supplier' ? 1 : 0,
    countryCode2d: company?.countryCode,
  }
}
