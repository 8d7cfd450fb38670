import { BizType } from '@/chat/ChatConstants'
import { DeliveryStatus } from '@/core/api/rfqCodes'
import { Role } from '@/core/roles/roles'
import { bidsOf, type Deal, requestOf, since } from '../deals'
import { type DealChat, kinds, type SharedRow, type Step } from '../kinds'
import { hasTerms } from '../orders'
import { isPaidHere, NOT_PAYABLE } from '../payments'
import { DAY, readTime } from '../times'
import { examples } from './examples'
import { taskOf } from './tasks'

/** What the form of a request sends. Each line has fields of its own. */
export interface Request {
  category: string
  subCategory?: string
  ovDateWithTz?: string
  paymentMethod?: string
  anonymous?: boolean
  hideOwner?: boolean
  matchedSuppliers?: { id: string }[]
  invitedSuppliers?: { id: string }[]
  attachment?: object[]
  [field: string]: unknown
}

/** What a seller answers, and once it is taken, what became of it. */
export interface Quotation {
  ovDateWithTz?: string
  totalQuotationAmount?: number
  remarks?: string
  attachment?: object[]
  isPaid?: boolean
  delivery?: {
    airwayBillNumber?: string
    estDeliveryDate?: string
    desc?: string
    confirmationNumber?: string
  }
  [field: string]: unknown
}

const requestFor = (deal: Deal) => (requestOf(deal) ?? deal).details as Request
export const termsOf = (bid: Deal) => bid.details as Quotation

const isOrdered = ({ status }: Deal) => 'AVZ'.includes(status)

/** Each line adds up its quotations by itself. */
const totalOf = ({ totalQuotationAmount, usdTotal, totalYearlyCost }: Quotation) =>
  Number(totalQuotationAmount ?? usdTotal ?? totalYearlyCost ?? 0)

const priceOf = (bid: Deal) => totalOf(termsOf(bid))

export const endOf = (deal: Deal) =>
  readTime(termsOf(deal).ovDateWithTz) || readTime(requestFor(deal).ovDateWithTz) || since(deal) + 7 * DAY

const isPayable = (bid: Deal) => isPaidHere(requestFor(bid).paymentMethod)
export const isOwed = (bid: Deal) => isPayable(bid) && !termsOf(bid).isPaid

const isShipped = (bid: Deal) => requestFor(bid).category === Role.ShipSupply

/** Of an order, whether the buyer has anything to confirm yet. */
export function deliveryOf(bid: Deal) {
  if (!isOrdered(bid)) return undefined
  if (bid.status === 'Z') return DeliveryStatus.Appointed
  const isReady = bid.status === 'V' || !(isShipped(bid) || isOwed(bid))
  return isReady ? DeliveryStatus.PendingAppointed : DeliveryStatus.Open
}

/** They say nothing about what is wanted, or are sent anew each time. */
const FORMAL = [
  'ovDateWithTz',
  'createRfq',
  'id',
  'agree',
  'matchedSuppliers',
  'invitedSuppliers',
  'sendToInvited',
]

const saysMore = (request: Deal, form: object) =>
  Object.entries(form).some(
    ([field, value]) =>
      !FORMAL.includes(field) &&
      JSON.stringify(value ?? '') !== JSON.stringify(requestFor(request)[field] ?? ''),
  )

/** Another offer of the same seller revises the first. */
export const offerStep = (bid?: Deal) => (bid?.status === 'Q' ? 'requote' : 'offer')

const quote: Pick<Step, 'by' | 'refuse' | 'change'> = {
  by: 'seller',
  refuse(bid, form: Quotation) {
    if (requestOf(bid)?.status !== 'O') return 'This has expired meanwhile'
    // Charterers and ship owners agree on a rate in words.
    const hasPrice = totalOf(form) > 0 || requestFor(bid).category === Role.Chartering
    if (!hasPrice) return 'An offer needs a price'
    const isOver = form.ovDateWithTz && readTime(form.ovDateWithTz) < Date.now()
    return isOver ? 'The offer has to hold for some time' : undefined
  },
  // Whether it was paid and delivered is not for the seller to say.
  change(bid, { isPaid, delivery, ...terms }: Quotation) {
    bid.details = terms
  },
}

const requestSteps: Record<string, Step> = {
  edit: {
    by: 'buyer',
    from: ['O', 'E'],
    to: 'O',
    bids: ['renew', 'hear'],
    refuse(request, form: Request) {
      const end = readTime(form.ovDateWithTz ?? requestFor(request).ovDateWithTz)
      if (end && end < Date.now()) return 'The request has to stay open for some time'
      const isLate = request.status === 'O' && bidsOf(request).some(hasTerms) && saysMore(request, form)
      return isLate ? 'An offer has come meanwhile: only the validity can change' : undefined
    },
    change: (request, form) => void Object.assign(request.details, form),
  },
  expire: { from: ['O'], to: 'E', bids: 'expire', tells: { buyer: 'RFQ_Expired' }, due: endOf },
}

const bidSteps: Record<string, Step> = {
  interest: {
    by: 'seller',
    from: ['O'],
    to: 'D',
    answers: ['hear', 'renew'],
    tells: { buyer: 'RFQ_Interested' },
  },
  offer: {
    ...quote,
    // Whose quotation has run out may send another one.
    from: ['O', 'D', 'E'],
    to: 'Q',
    answers: ['hear', 'renew'],
    tells: { buyer: 'Quotation_Sent' },
  },
  requote: { ...quote, from: ['Q'], answers: ['hear'], tells: { buyer: 'Quotation_Updated' } },
  accept: {
    by: 'buyer',
    from: ['Q'],
    to: 'A',
    request: 'A',
    bids: 'lose',
    answers: ['requote'],
    // The buyer's own notice opens the list in which an order is paid and confirmed.
    tells: { seller: 'Quotation_Appointed', buyer: 'Quotation_Countered' },
  },
  lose: { from: ['O', 'D', 'Q'], to: 'X', tells: { seller: 'Quotation_Closed' } },
  /** The request has changed. */
  hear: { from: ['O', 'D', 'Q'], tells: { seller: 'RFQ_New_Private' } },
  renew: {
    from: ['E'],
    to: 'O',
    tells: { seller: 'RFQ_New_Private' },
    // What was offered before holds no more.
    change(bid) {
      bid.details = {}
    },
  },
  expire: {
    from: ['O', 'D', 'Q'],
    to: 'E',
    due: (bid) => (bid.status === 'Q' ? endOf(bid) : Number.POSITIVE_INFINITY),
  },
  pay: {
    by: 'buyer',
    from: ['A'],
    refuse: (bid) => (isOwed(bid) ? undefined : NOT_PAYABLE),
    change: (bid) => void Object.assign(bid.details, { isPaid: true }),
    tells: { seller: 'Timeline_New_Comment' },
  },
  deliver: {
    by: 'seller',
    from: ['A'],
    to: 'V',
    corrects: true,
    request: 'V',
    tells: { buyer: 'Timeline_New_Comment' },
    refuse(bid) {
      if (!isShipped(bid)) return 'There is nothing to ship'
      return isOwed(bid) ? 'The buyer has not paid yet' : undefined
    },
    change: (bid, delivery) => void Object.assign(bid.details, { delivery }),
  },
  confirm: {
    by: 'buyer',
    from: ['A', 'V'],
    to: 'Z',
    request: 'Z',
    tells: { seller: 'Timeline_New_Comment' },
    refuse(bid) {
      if (isOwed(bid)) return 'Please pay first'
      return deliveryOf(bid) === DeliveryStatus.Open ? 'It has not been delivered yet' : undefined
    },
  },
}

/** A seller who was too late may offer again while the request is open. */
const isOpen = (deal: Deal) =>
  'ODQ'.includes(deal.status) || (deal.status === 'E' && requestOf(deal)?.status === 'O')

const rowOf = (deal: Deal): SharedRow => {
  const order = deal.requestId ? deal : bidsOf(deal).find(isOrdered)
  const isPaidHere = order && isOrdered(order) && isPayable(order)
  return {
    orderStatus: isOpen(deal) ? 'O' : deal.status,
    deliveryStatus: (order && deliveryOf(order)) ?? '',
    paymentType: requestFor(deal).paymentMethod,
    paymentStatus: isPaidHere ? (isOwed(order) ? 'PPM' : 'PCP') : undefined,
  }
}

const CHATS: Record<string, DealChat | undefined> = {
  SS: { bizType: BizType.SUPPLY },
  CW: { bizType: BizType.CREWING },
  PA: { bizType: BizType.PORT_AGENCY, withDesk: true },
  MS: { bizType: BizType.MARINE_SERVICE, withDesk: true },
}

const chatOf = (bid: Deal): DealChat => {
  const { category, anonymous, hideOwner } = requestFor(bid)
  return { ...(CHATS[category] ?? { bizType: BizType.COMMON }), isAnonymous: Boolean(anonymous || hideOwner) }
}

kinds.request = { steps: requestSteps, task: taskOf, row: rowOf }
kinds['request.bid'] = {
  steps: bidSteps,
  examples,
  row: rowOf,
  chat: chatOf,
  price: priceOf,
  owed: (bid) => (isOwed(bid) ? priceOf(bid) : 0),
}
