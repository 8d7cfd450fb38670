import { type Context, Hono } from 'hono'
import { paths } from '@/shipsupply/endpoints'
import type { MatchTab, PurchaseOrder } from '@/shipsupply/match/records'
import type { EnquiryAnswer, RequestDocument } from '@/shipsupply/requests/records'
import { fileAddress } from '../../files'
import { findDeal, open } from '../../market/deals'
import { take } from '../../market/steps'
import { done, doneUnless, refused, route } from '../../reply'
import { userOf } from '../../session'
import { type Enquiry, type Order, orderBehind, statusOf } from '../orders/records'
import { accept, enquiriesOf, enquiryFor, isUnder } from '../requests'
import { enquiryRecord, offerFor } from '../requests/told'

const UNKNOWN = 'There is no such request'

/** Requests whose supplies the platform finds, up to their delivery. */
export const matching = new Hono()

const TABS: MatchTab[] = ['OPEN', 'IN_PROGRESS', 'COMPLETED', 'ALL']

matching.on(...route(paths.matchListCount), (c) => {
  userOf(c)
  const own = enquiriesOf(c)
  return done(
    c,
    Object.fromEntries(TABS.map((tab) => [tab, own.filter((request) => isUnder(tab, request)).length])),
  )
})

/** By its own id or that of its order. Guests sign in first. */
function matchFor(c: Context, id: string) {
  userOf(c)
  return enquiryFor(c, findDeal(id)?.requestId ?? id)
}

/** The invoice comes with the delivery, and not before the money. */
const isInvoiced = (order: Order) => ['DELIVERING', 'COMPLETED'].includes(statusOf(order))

const isPhoto = ({ type = '' }: Partial<RequestDocument>) => /^(png|jpe?g)$/i.test(type)

/** Other than requests, matches name their papers and notes by whose they are. */
function matchRecord(c: Context, request: Enquiry, order: Order): EnquiryAnswer {
  const { remarks: enquiryRemarks, deliveryFeeTotalAmount: deliveryFee, ...match } = enquiryRecord(c, request)
  return {
    ...match,
    // From here on it goes by the id of the offer.
    id: order.id,
    enquiryId: request.no,
    enquiryRemarks,
    productSource: match.documents?.every(isPhoto) ? 'PIC' : undefined,
    deliveryFee,
    updateTime: order.history.at(-1)?.time,
    generateStatus: isInvoiced(order) ? 3 : undefined,
  }
}

interface MatchCall extends PurchaseOrder {
  id: string
}

/** Nobody can read an offer here that was not accepted. */
matching.on(...route(paths.matchOfferDetail), async (c) => {
  const request = matchFor(c, (await c.req.json<MatchCall>()).id)
  const order = request && orderBehind(request)
  if (!order) return refused(c, UNKNOWN)
  open(request, 'buyer')
  return done(c, matchRecord(c, request, order))
})

matching.on(...route(paths.rejectOffer), async (c) => {
  const request = matchFor(c, (await c.req.json<MatchCall>()).id)
  return doneUnless(c, take(userOf(c), request && offerFor(request), 'reject'))
})

matching.on(...route(paths.acceptMatchOffer), async (c) => {
  return accept(c, matchFor(c, (await c.req.json<MatchCall>()).id))
})

matching.on(...route(paths.invoice), async (c) => {
  const request = matchFor(c, (await c.req.json<MatchCall>()).id)
  const order = request && orderBehind(request)
  return order && isInvoiced(order)
    ? done(c, fileAddress(`supplies/Invoice ${order.no}.pdf`))
    : refused(c, 'There is no invoice yet')
})

matching.on(...route(paths.confirmMatchOffer), async (c) => {
  const { id, po, remarks } = await c.req.json<MatchCall>()
  const request = matchFor(c, id)
  const order = request && orderBehind(request)
  return order ? doneUnless(c, take(userOf(c), order, 'purchase', { po, remarks })) : refused(c, UNKNOWN)
})
