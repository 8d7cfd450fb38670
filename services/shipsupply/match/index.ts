import { type Context, Hono } from 'hono'
import { paths } from '@/shipsupply/endpoints'
import type { MatchAnswer, MatchTab, PurchaseOrder } from '@/shipsupply/match/records'
import { fileAddress } from '../../files'
import { dealBy, findDeal, open } from '../../market/deals'
import { take } from '../../market/steps'
import { done, doneUnless, refused, route } from '../../reply'
import { userOf } from '../../session'
import { type Enquiry, type Order, orderBehind, statusOf } from '../orders/records'
import { orderRecord } from '../orders/told'
import { accept, enquiriesOf, enquiryFor, isUnder } from '../requests'
import { enquiryRecord } from '../requests/told'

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

/** Other than requests, matches name their papers and notes by whose they are. */
function matchRecord(c: Context, request: Enquiry, offerId?: string): MatchAnswer {
  const order = orderBehind(request)
  const told = enquiryRecord(c, request, offerId)
  const { remarks: enquiryRemarks, pdfUrl: ossQuotationUrl, ...match } = told
  const { deliveryFeeTotalAmount: deliveryFee, ...rest } = match
  return {
    ...rest,
    // Once an offer is accepted, the match goes on under the id of that.
    ...{ id: order?.id ?? request.id, enquiryId: request.id },
    ...{ enquiryRemarks, ossQuotationUrl, deliveryFee },
    order: order && orderRecord(c, order),
    purchase: order?.details.purchase,
    generateStatus: order && isInvoiced(order) ? 3 : undefined,
  }
}

interface MatchCall extends PurchaseOrder {
  id: string
  quotationId?: string
}

matching.on(...route(paths.matchOfferDetail), async (c) => {
  const { id, quotationId } = await c.req.json<MatchCall>()
  const request = matchFor(c, id)
  if (!request) return refused(c, UNKNOWN)
  open(request, 'buyer')
  return done(c, matchRecord(c, request, quotationId))
})

matching.on(...route(paths.rejectOffer), async (c) => {
  const { id, quotationId } = await c.req.json<MatchCall>()
  const offer = dealBy('quotationId', quotationId)
  const isOffered = offer && offer.requestId === matchFor(c, id)?.id
  return isOffered ? doneUnless(c, take(userOf(c), offer, 'reject')) : refused(c, UNKNOWN)
})

matching.on(...route(paths.acceptMatchOffer), async (c) => {
  const { id, quotationId } = await c.req.json<MatchCall>()
  return accept(c, matchFor(c, id), quotationId)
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
