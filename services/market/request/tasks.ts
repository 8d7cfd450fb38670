import { bidsOf, type Deal, since } from '../deals'
import { orderOf } from '../orders'
import { readTime } from '../times'
import { lineOf } from './lines'
import { type Request, termsOf } from './terms'

const endOf = (bid: Deal) => readTime(termsOf(bid).ovDateWithTz) || undefined
const holds = (bid: Deal) => bid.status === 'Q' && (endOf(bid) ?? Number.POSITIVE_INFINITY) > Date.now()

/** A request is on the home screen while its buyer has offers to choose from, or something to pay or to confirm. */
export function taskOf(deal: Deal<Request>) {
  const { details: request } = deal
  const type = deal.no.slice(0, 2)
  const offers = bidsOf(deal).filter(holds)
  const order = orderOf(deal)
  const bid = order ?? offers.sort((a, b) => since(b) - since(a))[0]
  const card = bid && lineOf(type).task?.(request, bid, order)
  if (!card) return
  const { vesselName, optPortName: portName, eta, subCategory } = request
  const details = {
    vesselName,
    portName,
    eta,
    expireTime: endOf(bid),
    ...card,
    subCategory: subCategory ?? type,
  }
  return {
    type,
    details: { ...details, id: bid.id, rfqId: deal.id, rfqNo: deal.no, quotationCount: offers.length },
  }
}
