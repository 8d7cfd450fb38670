import { bidsOf, type Deal, since } from '../deals'
import { orderOf } from '../orders'
import { readTime } from '../times'
import { lineOf } from './lines'
import { type Request, termsOf } from './terms'

/** A request is on the home screen while its buyer has offers to choose from, or something to pay or to confirm. */
export function taskOf(deal: Deal<Request>) {
  const { details: request } = deal
  const type = deal.no.slice(0, 2)
  const offers = bidsOf(deal).filter(({ status }) => status === 'Q')
  const order = orderOf(deal)
  const bid = order ?? offers.sort((a, b) => since(b) - since(a))[0]
  const card = bid && lineOf(type).task?.(request, bid, order)
  if (!card) return
  const { vesselName, optPortName: portName, eta, subCategory } = request
  const expireTime = readTime(termsOf(bid).ovDateWithTz) || undefined
  const details = { vesselName, portName, eta, expireTime, ...card, subCategory }
  return {
    type,
    details: { ...details, id: bid.id, rfqId: deal.id, rfqNo: deal.no, quotationCount: offers.length },
  }
}
