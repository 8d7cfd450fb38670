import { BizType } from '@/chat/ChatConstants'
import { DeliveryStatus } from '@/core/api/rfqCodes'
import { bidsOf, type Deal, requestOf } from '../deals'
import { type DealChat, defineKind, kinds, type ListedRow, type Step } from '../kinds'
import { hasTerms } from '../orders'
import { isPaidHere, NOT_PAYABLE } from '../payments'
import { readTime } from '../times'
import { cardOf } from './card'
import { examples } from './examples'
import { lineOf } from './lines'
import { taskOf } from './tasks'
import { askedIn, endOf, type Quotation, type Request, termsOf, totalOf } from './terms'

const isOrdered = ({ status }: Deal) => 'AVZ'.includes(status)

const isPayable = (bid: Deal) => isPaidHere(askedIn(bid).paymentMethod)
export const isOwed = (bid: Deal) => isPayable(bid) && !termsOf(bid).isPaid

const isShipped = (bid: Deal) => lineOf(askedIn(bid).category).ships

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

/** Files are signed anew at each reading, and what is off or empty may be left out. */
const written = (value: unknown) =>
  JSON.stringify(value || '', (name, part) =>
    name === 'url' ? String(part).split('?')[0] : name === 'name' ? undefined : part,
  )

/** Whether a form changes more than how long a request is open. */
export const saysMore = (request: Deal, form: object) =>
  Object.entries(form).some(
    ([field, value]) => !FORMAL.includes(field) && written(value) !== written(askedIn(request)[field]),
  )

/** Another offer of the same seller revises the first. */
export const offerStep = (bid?: Deal) => (bid?.status === 'Q' ? 'requote' : 'offer')

const quote: Pick<Step, 'by' | 'refuse' | 'change'> = {
  by: 'seller',
  refuse(bid, form: Quotation) {
    if (requestOf(bid)?.status !== 'O') return 'This has already expired'
    // Charterers and ship owners agree on a rate in words.
    const hasPrice = totalOf(bid, form) > 0 || lineOf(askedIn(bid).category).hasNoPrice
    if (!hasPrice) return 'Please enter the price of your offer'
    const isOver = form.ovDateWithTz && readTime(form.ovDateWithTz) < Date.now()
    return isOver ? 'The offer must be valid until a later time' : undefined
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
      const end = readTime(form.ovDateWithTz ?? askedIn(request).ovDateWithTz)
      if (end && end < Date.now()) return 'The request must stay open until a later time'
      const isLate = request.status === 'O' && bidsOf(request).some(hasTerms) && saysMore(request, form)
      return isLate ? 'Offers have come in: only the validity can still be changed' : undefined
    },
    change: (request, form) => void Object.assign(request.details, form),
  },
  /** Not before the last offer has run out too: whoever reads "Valid till" can rely on it. */
  expire: {
    from: ['O'],
    to: 'E',
    bids: 'expire',
    tells: { buyer: 'RFQ_Expired' },
    due: (request) =>
      Math.max(...[request, ...bidsOf(request).filter(({ status }) => status === 'Q')].map(endOf)),
  },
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
      return deliveryOf(bid) === DeliveryStatus.Open ? 'This has not been delivered yet' : undefined
    },
  },
}

/** A seller who was too late may offer again while the request is open. */
const isOpen = (deal: Deal) =>
  'ODQ'.includes(deal.status) || (deal.status === 'E' && requestOf(deal)?.status === 'O')

const stageOf = (deal: Deal) => (isOpen(deal) ? 'O' : deal.status)

const rowOf = (deal: Deal): ListedRow => {
  const order = deal.requestId ? deal : bidsOf(deal).find(isOrdered)
  const isPaidHere = order && isOrdered(order) && isPayable(order)
  return {
    deliveryStatus: (order && deliveryOf(order)) ?? '',
    paymentType: askedIn(deal).paymentMethod,
    paymentStatus: isPaidHere ? (isOwed(order) ? 'PPM' : 'PCP') : undefined,
  }
}

const chatOf = (bid: Deal): DealChat => {
  const { category, anonymous, hideOwner } = askedIn(bid)
  return { bizType: BizType.COMMON, ...lineOf(category).chat, isAnonymous: Boolean(anonymous || hideOwner) }
}

kinds.request = defineKind<Request>({
  steps: requestSteps,
  task: taskOf,
  card: cardOf,
  stage: stageOf,
  row: rowOf,
})
kinds['request.bid'] = defineKind<Quotation>({
  steps: bidSteps,
  examples,
  stage: stageOf,
  row: rowOf,
  chat: chatOf,
  price: (bid) => totalOf(bid),
  owed: (bid) => (isOwed(bid) ? totalOf(bid) : 0),
})
