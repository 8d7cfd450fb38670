import { BizType } from '@/chat/ChatConstants'
import { DeliveryStatus } from '@/core/api/rfqCodes'
import type { PurchaseOrder } from '@/shipsupply/match/records'
import { bidsOf, type Deal, requestOf, timeOf } from '../../market/deals'
import { defineKind, type ListedRow, type Step } from '../../market/kinds'
import { tell } from '../../market/notices'
import { orderOf } from '../../market/orders'
import { NOT_PAYABLE } from '../../market/payments'
import { cardOf } from '../../market/request/card'
import { taskOf } from '../../market/request/tasks'
import { DAY, readTime, writeTime } from '../../market/times'
import { giveBack, PAID_AT_PROVIDER, paidAtProvider } from '../../money/paying'
import { exampleOffer } from '../requests/examples'
import { tellInChat } from '../requests/tellInChat'
import {
  additionOf,
  agreedFor,
  asQuotation,
  asRequest,
  dollarsOf,
  isOwed,
  type Order,
  type Terms,
  type Wanted,
} from './records'
import { noticeOf } from './words'

/** Until when an offer holds. */
const endOf = ({ details: { ovDateWithTz } }: Order) => readTime(ovDateWithTz) || Number.POSITIVE_INFINITY

const requestSteps: Record<string, Step<Wanted>> = {
  withdraw: { by: 'buyer', from: ['O'], to: 'C', bids: 'withdrawn' },
  /** Not before the last offer has run out. Who has none yet goes on waiting. */
  expire: {
    from: ['O'],
    to: 'E',
    bids: 'expire',
    due(request) {
      const offers = bidsOf<Terms>(request).filter(({ status }) => status === 'Q')
      return offers.length ? Math.max(...offers.map(endOf)) : Number.POSITIVE_INFINITY
    },
  },
}

const quote: Pick<Step<Terms>, 'by' | 'refuse' | 'change'> = {
  by: 'seller',
  refuse(_, { totalQuotationAmount = 0, ovDateWithTz }: Terms) {
    if (!(Number(totalQuotationAmount) > 0)) return 'Please enter the price of your offer'
    const isOver = ovDateWithTz && readTime(ovDateWithTz) < Date.now()
    return isOver ? 'The offer must be valid until a later time' : undefined
  },
  // What became of the payment is not for the seller to say.
  change(bid, { payment, paymentMethod, paymentProofs, price, isPaid, delivery, purchase, ...terms }: Terms) {
    bid.details = terms
    tellInChat(bid)
  },
}

const NOT_ON_DELIVERY = 'Cash on delivery is no longer available for this order'

const isWaiting = ({ details: { payment = 'due' } }: Order) => ['asked', 'checking'].includes(payment)

/** An offer, and once it is accepted the order: "A" until it is shipped, "V" until it is received. */
const orderSteps: Record<string, Step<Terms>> = {
  /** Of all who were asked, the first one to answer has the deal. */
  offer: {
    ...quote,
    from: ['O'],
    to: 'Q',
    bids: 'lose',
    tells: { buyer: 'Ship_Supply_Quotation_Verified' },
  },
  requote: { ...quote, from: ['Q'], tells: { buyer: 'Ship_Supply_Quotation_Verified' } },
  accept: {
    by: 'buyer',
    from: ['Q'],
    to: 'A',
    request: 'A',
    bids: 'lose',
    answers: ['requote'],
    tells: { seller: 'Quotation_Appointed', buyer: 'Ship_Supply_Accept_Quotation_Verified' },
    refuse: (bid) => (endOf(bid) < Date.now() ? 'This has already expired' : undefined),
    change: ({ details }) => void Object.assign(details, { payment: 'due' }),
  },
  reject: {
    by: 'buyer',
    from: ['Q'],
    to: 'X',
    request: 'X',
    bids: 'lose',
    answers: ['requote'],
    tells: { seller: 'Quotation_Closed' },
  },
  lose: { from: ['O', 'Q'], to: 'X', tells: { seller: 'Quotation_Closed' } },
  withdrawn: { from: ['O', 'Q'], to: 'C', tells: { seller: 'Quotation_Closed' } },
  expire: { from: ['O', 'Q'], to: 'E' },
  /** In a match, with the buyer's own reference. */
  purchase: {
    by: 'buyer',
    from: ['A', 'V'],
    refuse: (order) => (isOwed(order) ? undefined : NOT_PAYABLE),
    change: ({ details }, { po, remarks }: PurchaseOrder) =>
      void Object.assign(details, { purchase: { po, remarks } }),
  },
  pay: {
    by: 'buyer',
    from: ['A', 'V'],
    tells: { seller: 'Timeline_New_Comment' },
    refuse: (order) => (isOwed(order) ? undefined : NOT_PAYABLE),
    change: ({ details }, { paymentMethod, paymentProofs, adminCharge }: Terms) =>
      void Object.assign(details, { paymentMethod, paymentProofs, adminCharge, payment: 'checking' }),
  },
  /** The buyer asks for it, and pays after the goods are there. */
  payOnDelivery: {
    by: 'buyer',
    from: ['A'],
    refuse(order) {
      if (!isOwed(order)) return NOT_PAYABLE
      if (paidAtProvider.has(order.id)) return PAID_AT_PROVIDER
      return order.details.payment === 'refused' ? NOT_ON_DELIVERY : undefined
    },
    change: ({ details }) => void Object.assign(details, { paymentMethod: 'COD', payment: 'asked' }),
  },
  check: {
    by: 'desk',
    from: ['A', 'V'],
    tells: { buyer: 'Ship_Supply_start_order' },
    refuse: (order) => (isWaiting(order) ? undefined : 'There is nothing to check'),
    due(order) {
      const asked = Math.max(timeOf(order, 'pay') ?? 0, timeOf(order, 'payOnDelivery') ?? 0)
      return isWaiting(order) ? asked + 30_000 : Number.POSITIVE_INFINITY
    },
    change(order) {
      const isOnDelivery = order.details.payment === 'asked'
      order.details.payment = isOnDelivery ? 'allowed' : 'paid'
      // Of any other payment the seller has known since it was made.
      if (isOnDelivery) tell(order, 'seller', 'Timeline_New_Comment')
    },
  },
  /** The operator refuses a payment, or paying on delivery. */
  refusePayment: {
    by: 'desk',
    from: ['A', 'V'],
    tells: { buyer: 'Ship_Supply_start_order' },
    refuse: (order) => (isWaiting(order) ? undefined : 'There is nothing to check'),
    change(order) {
      giveBack(order)
      order.details.payment = 'refused'
    },
  },
  deliver: {
    by: 'seller',
    from: ['A'],
    to: 'V',
    request: 'V',
    corrects: true,
    tells: { buyer: 'Ship_Supply_start_order' },
    refuse(order) {
      if (order.details.payment === 'asked') return 'Cash on delivery has not been approved yet'
      return isOwed(order) ? 'The buyer has not paid yet' : undefined
    },
    change({ details, status }, delivery) {
      // Who ships before the desk has seen the money takes it as paid.
      if (status === 'A' && details.payment === 'checking') details.payment = 'paid'
      Object.assign(details, { delivery })
    },
  },
  confirm: {
    by: 'buyer',
    from: ['V'],
    to: 'Z',
    request: 'Z',
    tells: { seller: 'Timeline_New_Comment' },
    refuse(order) {
      if (order.details.payment === 'paid') return undefined
      return isWaiting(order) ? 'Your payment is being checked' : 'Please pay first'
    },
  },
}

const DELIVERY: Record<string, string | undefined> = {
  A: DeliveryStatus.Open,
  V: DeliveryStatus.PendingAppointed,
  Z: DeliveryStatus.Appointed,
}

/** What the sellers' list of orders says of it. Buyers have lists of their own. */
function rowOf(order: Order): ListedRow {
  const isOrdered = 'AVZ'.includes(order.status)
  // Who pays on delivery confirms it after that.
  const isUnpaid = order.status === 'V' && order.details.payment !== 'paid'
  return {
    deliveryStatus: (isOrdered && (isUnpaid ? DeliveryStatus.Open : DELIVERY[order.status])) || '',
    paymentType: 'cash',
    paymentStatus: isOrdered ? (isOwed(order) ? 'PPM' : 'PCP') : undefined,
  }
}

const stageOf = ({ status }: Deal) => (status === 'Q' ? 'O' : status)

const priceOf = (order: Order) => dollarsOf(agreedFor(order))

/** In the words that all lines share. */
const asShared = (request: Deal<Wanted>) => ({ ...request, details: asRequest(request) })

export const enquiries = defineKind<Wanted>({
  steps: requestSteps,
  hasOwnClaim: true,
  stage: stageOf,
  asForm: asRequest,
  task(request) {
    const task = taskOf(asShared(request))
    // Only general requests have a sub-category: the line's own pages open these.
    return (
      task && { ...task, details: { ...task.details, id: (orderOf(request) ?? request).id, subCategory: '' } }
    )
  },
  card: (request) => cardOf(asShared(request)),
  notice: noticeOf,
})

export const orders = defineKind<Terms>({
  steps: orderSteps,
  hasOwnClaim: true,
  meanwhile: { X: 'Another supplier has already answered' },
  examples: {
    offer: exampleOffer,
    requote: exampleOffer,
    purchase: () => ({ po: 'PO-7711' }),
    deliver: () => ({
      airwayBillNumber: 'TA-20817',
      desc: 'Own van and launch',
      estDeliveryDate: writeTime(Date.now() + DAY),
    }),
  },
  stage: stageOf,
  asForm: asQuotation,
  addition: additionOf,
  row: rowOf,
  chat: () => ({ bizType: BizType.SUPPLY, isPrivate: true }),
  price: priceOf,
  owed: (order) => (isOwed(order) ? priceOf(order) : 0),
  agreed: agreedFor,
  card(order) {
    const request = requestOf<Wanted>(order)
    const { amount, currency } = agreedFor(order)
    const total: [string, string] = [
      'Total',
      `${currency} ${amount.toLocaleString('en', { minimumFractionDigits: 2 })}`,
    ]
    return {
      ...(request && cardOf(asShared(request))),
      title: { text: `Order ${order.no}` },
      content: [total],
    }
  },
  notice: noticeOf,
})
