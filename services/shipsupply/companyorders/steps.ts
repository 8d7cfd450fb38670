import { BizType } from '@/chat/ChatConstants'
import type { OrderCost } from '@/shipsupply/companyorders/records'
import { type Deal, since } from '../../market/deals'
import { defineKind, type Step } from '../../market/kinds'
import { isPaidHere, NOT_PAYABLE } from '../../market/payments'
import { DAY, HOUR } from '../../market/times'
import { dollarsOf, isCourse } from './amounts'
import { quoteFor } from './freight'
import type { HandOver, OrderTerms } from './records'

export interface OrderedProduct {
  productId: string
  qty: number
  price?: number
}

/** What was ordered of one company, as it sells it by itself. */
export interface CompanyOrderDetails {
  lines: OrderedProduct[]
  /** The code of a term of payment in orders. */
  paymentMethod: string
  paymentDescription?: string
  freight?: number
  additionals?: OrderCost[]
  sellerRemark?: string
  /** The platform brings it: the quotation for that. */
  logisticsId?: string
  handOver?: HandOver & { wayBillNumber: string }
  /** Vessel, port and consignee, where there are goods. */
  [field: string]: unknown
}

const isAmount = (amount: unknown) => Number(amount) >= 0

function refuseTerms(
  order: Deal<CompanyOrderDetails>,
  { transactionItems, additionals, logisticsId }: OrderTerms,
) {
  const isPriced = order.details.lines.every(({ productId }) =>
    transactionItems?.some(({ id, qty, price }) => id === productId && qty > 0 && price > 0),
  )
  if (!isPriced || !additionals.every(({ amount }) => isAmount(amount)))
    return 'Please enter the price of your offer'
  return logisticsId && !quoteFor(order, logisticsId) ? 'There is no such quotation' : undefined
}

/** Of all that the form sends back, only what a seller may set counts. */
function setTerms(order: Deal<CompanyOrderDetails>, terms: OrderTerms) {
  const { transactionItems, additionals, remark: sellerRemark, logisticsId } = terms
  const lines = order.details.lines.map((line) => {
    const { qty, price } = transactionItems.find(({ id }) => id === line.productId) ?? line
    return { ...line, qty, price }
  })
  const freight = quoteFor(order, logisticsId)?.freight ?? 0
  Object.assign(order.details, { lines, additionals, sellerRemark, logisticsId, freight })
}

function refuseHandOver({ details }: Deal<CompanyOrderDetails>, { pickupDate, deliveryDate }: HandOver) {
  const day = details.logisticsId ? pickupDate : deliveryDate
  return day ? undefined : 'This has not been delivered yet'
}

const isPaidByButton = ({ details }: Deal<CompanyOrderDetails>) =>
  isPaidHere(details.paymentMethod.toLowerCase())

const NEVER = Number.POSITIVE_INFINITY
const soon = (order: Deal) => since(order) + 30_000

/** Either side does it, and the other one hears that it is done. */
const finish = { from: ['PAD'], to: 'FIN', once: 'This order has already been completed' }

/** The statuses are those of the application: "NW" to price, "PD" to confirm, "CMD", "PAING", "PAD", "FIN", "REJ". */
const steps: Record<string, Step<CompanyOrderDetails>> = {
  price: {
    by: 'seller',
    from: ['NW'],
    to: 'PD',
    tells: { buyer: 'Order_Updated' },
    refuse: refuseTerms,
    change: setTerms,
  },
  reject: { by: 'seller', from: ['NW'], to: 'REJ', tells: { buyer: 'Order_Updated' } },
  confirm: {
    by: 'buyer',
    from: ['PD'],
    to: 'CMD',
    answers: ['price'],
    tells: { seller: 'Order_Confirmed' },
  },
  pay: {
    by: 'buyer',
    from: ['CMD'],
    to: 'PAING',
    once: NOT_PAYABLE,
    tells: { seller: 'Order_Updated' },
    refuse: (order) => (isPaidByButton(order) ? undefined : NOT_PAYABLE),
  },
  /** By all other terms the two see to it outside, and the operator's people hear of it. */
  payOutside: {
    by: 'desk',
    from: ['CMD'],
    to: 'PAING',
    tells: { seller: 'Order_Updated' },
    due: (order) => (isPaidByButton(order) ? NEVER : soon(order)),
  },
  deliver: {
    by: 'seller',
    from: ['PAING'],
    to: 'PAD',
    tells: { buyer: 'Order_Updated' },
    refuse(order, form: HandOver) {
      return isCourse(order) ? 'It is too late for this' : refuseHandOver(order, form)
    },
    change({ details }, handOver: HandOver) {
      const wayBillNumber = details.logisticsId
        ? `HL${details.logisticsId.slice(-8)}`
        : (handOver.wayBillNumber ?? '')
      details.handOver = { ...handOver, wayBillNumber }
    },
  },
  /** Nobody brings a course. */
  enrol: {
    by: 'desk',
    from: ['PAING'],
    to: 'PAD',
    tells: { buyer: 'Order_Updated', seller: 'Order_Updated' },
    refuse: (order) => (isCourse(order) ? undefined : 'This has not been delivered yet'),
    due: (order) => (isCourse(order) ? soon(order) : NEVER),
  },
  finish: { ...finish, by: 'buyer', tells: { seller: 'Order_Updated' } },
  finishSale: { ...finish, by: 'seller', tells: { buyer: 'Order_Updated' } },
}

const STAGES: Record<string, string | undefined> = {
  NW: 'O',
  PD: 'Q',
  PAD: 'V',
  DEL: 'V',
  FIN: 'Z',
  REJ: 'X',
  CXD: 'C',
}

const exampleTerms = (order: Deal<CompanyOrderDetails>): OrderTerms => ({
  transactionItems: order.details.lines.map(({ productId, qty, price = 48 }) => ({
    id: productId,
    qty,
    price,
  })),
  ...(isCourse(order)
    ? { additionals: [], remark: 'Please bring the seaman’s book.' }
    : {
        additionals: [{ costType: 'Handling', amount: 25 }],
        remark: 'Packed on pallets, with certificates.',
      }),
})

function exampleHandOver(order: Deal<CompanyOrderDetails>): HandOver {
  const tomorrow = since(order) + DAY
  return order.details.logisticsId
    ? { pickupDate: tomorrow, readyByTime: tomorrow, closeTime: tomorrow + 2 * HOUR }
    : { deliveryDate: tomorrow + 2 * DAY, wayBillNumber: `TA-${order.id.slice(-5)}` }
}

export const companyOrders = defineKind<CompanyOrderDetails>({
  steps,
  calledBy: ({ id }) => id,
  examples: { price: exampleTerms, deliver: exampleHandOver },
  stage: ({ status }) => STAGES[status] ?? 'A',
  meanwhile: { REJ: 'This has already been cancelled' },
  notice: ({ id }) => ({ orderId: id }),
  chat: (order) => ({ bizType: isCourse(order) ? BizType.CREWING : BizType.SUPPLY, isPrivate: true }),
  price: dollarsOf,
  owed: (order) => (order.status === 'CMD' ? dollarsOf(order) : 0),
  payment: ({ status, details }) => ({
    paymentStatus:
      status === 'CMD' ? 'PPM' : ['PAING', 'PAD', 'DEL', 'FIN'].includes(status) ? 'PCP' : undefined,
    paymentType: details.paymentMethod.toLowerCase(),
  }),
})
