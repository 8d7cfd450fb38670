import { Big } from 'big.js'
import type { EnquiryStatus } from '@/shipsupply/common/supplyStatus'
import type { PurchaseOrder } from '@/shipsupply/match/records'
import type {
  DeliverTo,
  Delivery,
  OrderChannel,
  StorePrice,
  SupplyOrderStatus,
} from '@/shipsupply/order/records'
import type { GuestInfo } from '@/shipsupply/requests/records'
import { bidsOf, type Deal, requestOf } from '../../market/deals'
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
  /** Its buyer has accepted a quotation: it has become an order, and is no match any more. */
  isOrdered?: boolean
  /** Who has asked without an account. */
  guest?: Omit<GuestInfo, 'deviceId'>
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
  /** The same of one piece of each of its lines. */
  unitPrices?: number[]
  /** In a match, the buyer confirms the purchase order before paying. */
  purchase?: PurchaseOrder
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

const CLOSED: Record<string, EnquiryStatus | undefined> = {
  C: 'Cancelled',
  X: 'Rejected',
  E: 'Expired',
  Z: 'Completed',
}

/** What a request has become. */
export const orderBehind = (request: Enquiry) =>
  bidsOf<Terms>(request).find(({ status }) => 'AVZ'.includes(status))

/** Of a request, in the words of the application. */
export function enquiryStatusOf(request: Enquiry): EnquiryStatus {
  const bids = bidsOf<Terms>(request)
  const order = orderBehind(request)
  const closed = CLOSED[request.status]
  if (closed) return closed
  if (!order) return bids.some(({ status }) => status === 'Q') ? 'Received_Quotation' : 'Pending_Quotation'
  const { payment = 'due', purchase } = order.details
  if (['checking', 'paid'].includes(payment)) return 'Paid'
  return purchase ? 'Pending_Payment' : 'Quotation_Accepted'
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

const PLACES: Record<string, string | undefined> = {
  AtBerth: 'At berth',
  Alongside: 'Alongside',
  Anchorage: 'At the anchorage',
  OPL: 'Outside port limits',
}

const DELIVERIES: Record<DeliverTo, string | undefined> = {
  Onboard_Ship: 'onBoard',
  Onshore_Address: 'onshore',
  TBA: undefined,
}

/** In the words of the form that all lines share. */
export function asRequest(request: Enquiry) {
  const { delivery, deliverTo, lines, portId, portName, attachment } = request.details
  const { contactCountryCode2d: countryCode2D, contactNoCountry = '', ...more } = delivery
  return {
    category: 'SS',
    subCategory: 'SSSSO',
    paymentMethod: 'cash',
    attachment,
    remarks: request.details.remarks ?? '',
    productList: lines.flatMap(({ priceId, quantity, remarks: notes = '' }) => {
      const sold = priceById.get(priceId)
      if (!sold) return []
      const { good, price } = sold
      const productName = [good.name, ...price.specs.map(({ itemName }) => itemName)].join(', ')
      return [{ productName, impa: price.impa, quantity, uom: price.uom, remarks: notes }]
    }),
    vesselName: more.vesselName,
    optPort: portId,
    optPortName: portName,
    portId,
    deliveryOption: DELIVERIES[deliverTo],
    deliveryAddress: [more.address, more.postalCode, more.countryName].filter(Boolean).join(', '),
    terminalBerth: PLACES[more.shipLocation ?? ''],
    eta: timeText(more.eta),
    etd: timeText(more.etd),
    contactPerson: more.contactPerson,
    contactNo: more.contactNo,
    contactEmail: more.contactEmail,
    countryCode2D,
    countryCode: contactNoCountry && `+${contactNoCountry}`,
  }
}

/** The purchase order, which is for the store alone. */
export function additionOf(order: Order) {
  const { po, remarks } = order.details.purchase ?? {}
  const all = [wantedIn(order).remarks, remarks].filter(Boolean).join('\n')
  return { purchaseOrder: po, remarks: all }
}

/** The prices of a direct order, as if its store had offered them. */
function quotedIn({ price, unitPrices = [] }: Terms) {
  if (!price) return {}
  const inDollars = (amount: number) => dollarsOf({ currency: price.currency, amount })
  const off = [
    ...[price.promoteInstantDiscount, price.promoteDiscount],
    ...[price.promoteMinSpendDiscount, price.promoteMinQuantityDiscount],
  ].reduce((sum, amount) => sum + amount, 0)
  return {
    productList: unitPrices.map((unitPrice) => ({ unitPrice: inDollars(unitPrice) })),
    subtotal: inDollars(price.subTotalAmount),
    ...(off > 0 && { additionalDiscountValue: String(inDollars(off)), additionalDiscountType: 'USD' }),
    deliveryFee: inDollars(price.deliveryFee),
    taxCharge: inDollars(price.taxAmount),
  }
}

/** An offer not yet made says nothing. */
export const asQuotation = (order: Order) =>
  Object.keys(order.details).length > 0
    ? {
        ...quotedIn(order.details),
        ...order.details,
        // A delivery that waits for its approval is not appointed yet.
        isPaid: 'AVZ'.includes(order.status) && !isOwed(order) && order.details.payment !== 'asked',
      }
    : {}
