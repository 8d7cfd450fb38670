/*
 * Answers the calls by which a buyer sends, changes, cancels, lists, reads, accepts and confirms a
 * request for marine services. A request is one deal and each quotation for it is a deal of its
 * own, which points back by requestId. Most handlers find the request with requestFor, which
 * checks that the caller may read it, and hand the change to take, whose result decides the reply.
 * Order type 3 needs no quoting, so placeOrder writes the request and its accepted quotation
 * together.
 */
import { type Context, Hono } from 'hono'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { marineOrderTypes } from '@/core/settings/codes'
import { paths } from '@/marineservices/endpoints'
import type { Acceptance, SentCall, ServiceRequest } from '@/marineservices/orders/records'
import { sellersIn } from '../../home/offered'
import {
  addDeal,
  bidsOf,
  dealBy,
  dealsOf,
  findDeal,
  idAs,
  isNew,
  open,
  type Party,
  requestOf,
  since,
  timeOf,
} from '../../market/deals'
import { sendRequest } from '../../market/enquiries'
import { tell } from '../../market/notices'
import { belongTo, isAsked, platform, readsAsBuyer } from '../../market/parties'
import { reviewOf } from '../../market/reviews'
import { take } from '../../market/steps'
import { textsIn } from '../../market/texts'
import { done, doneUnless, pageOf, refused, route } from '../../reply'
import { signedIn, userOf } from '../../session'
import {
  acceptedFor,
  catalogueTotals,
  isFirstGeneration,
  isForPlatform,
  type Request,
  statusOf,
  TABS,
  type Terms,
  type Wanted,
} from './records'
import { listRecord, orderRecord } from './told'

/**
 * Besides ids that do not exist, this answers for a request its caller was never asked about and
 * for one of the first generation, so the reply does not tell these cases apart.
 */
export const UNKNOWN = 'There is no such order'
/** Of requests, and of the quotations for them. */
export const KIND = { line: 'MS', kind: 'marineservices.request', bidKind: 'marineservices.quotation' }

/** Requests, quotations and orders of marine services, of users and of guests. */
export const ordering = new Hono()

/** Nobody is asked who sells nothing here: without a choice, it is everybody. */
function companiesFor(wanted: Wanted, ownCompany?: string) {
  // A choice made by the buyer is taken as it stands, even if it names the buyer's own company.
  // Only without one do the rules below apply.
  const chosen = wanted.supplierInfos.map(({ supplierId }) => supplierId)
  if (chosen.length) return chosen
  const [own] = [platform()?.id ?? '']
  if (isForPlatform(wanted)) return [own]
  const others = sellersIn('MS').flatMap(({ id }) => (id === ownCompany ? [] : id))
  // The platform goes last, and the set drops it if sellersIn has named it too: sellers a and p
  // with platform p give a, p. It is added even when it is the company of the buyer, which was
  // left out above.
  return [...new Set([...others, own])]
}

/** An arrival may come as a date. */
export const kept = ({ eta, ...call }: SentCall = {}) =>
  eta ? { ...call, eta: new Date(eta).getTime() } : call

/** At the prices of the catalogue: the order is there at once, and waits for the payment. */
export function placeOrder(
  buyer: Party,
  wanted: Wanted,
  terms: Terms,
  sample?: { time: number; place?: number },
) {
  // The presence of sample marks both deals, not its contents: a time without a place is still a
  // sample.
  const isSample = sample !== undefined
  const shared = { status: 'A', buyer, isSample }
  // The request has to be there first, since the order below takes over its number and points to
  // its id. Only the request is given the place.
  const request = addDeal<Wanted>(
    'MS',
    { ...shared, kind: KIND.kind, details: wanted, place: sample?.place },
    sample?.time,
  )
  // Only the first chosen supplier gets the order. Without a choice it falls to the platform.
  const [companyId] = wanted.supplierInfos.map(({ supplierId }) => supplierId)
  const order = addDeal<Terms>(
    'MS',
    {
      ...shared,
      kind: KIND.bidKind,
      no: request.no,
      requestId: request.id,
      seller: { companyId: companyId ?? platform()?.id },
      details: { ...terms, payment: 'due' },
    },
    sample?.time,
  )
  tell(order, 'seller', 'Order_Checkout')
  return request
}

ordering.on(...route(paths.creacteRfq), async (c) => {
  const { orderType, deviceId, details } = await c.req.json<ServiceRequest>()
  const user = signedIn(c)
  // The type stands after the spread, so whatever type the call brought is overwritten.
  const wanted: Wanted = { ...details, orderInfo: kept(details.orderInfo), type: marineOrderTypes.service }
  if (!details.serviceInfos.length)
    return refused(c, 'A service is no longer offered at this price. Please choose it again')
  // An order at fixed prices goes through userOf, because it needs an account. The other types are
  // open to guests, which is why user above may be missing.
  if (orderType === 3) {
    const { id: userId } = userOf(c)
    const totals = catalogueTotals(wanted)
    if (!totals) return refused(c, 'A service is no longer offered at this price. Please choose it again')
    // The total of the call is only compared, and the order keeps the terms reckoned here. A
    // missing total becomes NaN, which equals nothing and is refused.
    if (totals.totalAmount !== Number(details.paymentInfo?.totalAmount))
      return refused(c, 'Prices have changed. Please check the new total')
    return done(c, { realRfqId: placeOrder({ userId }, wanted, totals).id })
  }
  // A user is kept by account alone. A guest is known by the phone, and the address is stored
  // beside it.
  const buyer = user ? { userId: user.id } : { deviceId, email: details.contactInfo.email }
  const companyIds = companiesFor(wanted, user?.companyId)
  return done(c, { realRfqId: sendRequest<Wanted>({ ...KIND, buyer, companyIds, details: wanted }).id })
})

/**
 * A guest's phone reads what was sent from it; its id is the key. Suppliers know that from the chat, and read it nowhere. An
 * acceptance has given it another one.
 */
export function requestFor(c: Context, id: unknown) {
  // Both the first id and the one given at acceptance lead to the same request, so links from
  // before an acceptance go on working. The id of a quotation finds a deal too, but fails on its
  // kind.
  const request = findDeal<Wanted>(id) ?? dealBy<Wanted>('realRfqId', id)
  if (request?.kind !== KIND.kind) return undefined
  return readsAsBuyer(request, signedIn(c)) ? request : undefined
}

/** A guest may find it after signing in. Whoever may not read it, though a card of it stands in a chat, is told why. */
export function notShown(c: Context, id: unknown) {
  const request = findDeal(id)
  const isKnown = request && isAsked(request, userOf(c))
  return refused(c, isKnown ? textsIn(c.req.header('language'))('MS_Order_details_Only_rfq_owner') : UNKNOWN)
}

ordering.on(...route(paths.updateRfq), async (c) => {
  const { rfqId, details } = await c.req.json<ServiceRequest>()
  const wanted = { ...details, orderInfo: kept(details.orderInfo) }
  // Whether the request can still be changed is decided in take, not here: once it is quoted, an
  // edit is refused.
  return doneUnless(c, take(signedIn(c), requestFor(c, rfqId), 'edit', wanted))
})

ordering.on(...route(paths.getMSCancalOrder), async (c) => {
  const { rfqId } = await c.req.json<{ rfqId: string }>()
  return doneUnless(c, take(signedIn(c), requestFor(c, rfqId), 'cancel'))
})

/**
 * A tab that TABS does not list gives undefined and then true, so it holds every request and
 * filters nothing.
 */
const isUnder = (tab: string) => (request: Request) => TABS[tab]?.includes(statusOf(request)) ?? true

interface ListCall {
  status?: string
  keyword?: string
  deviceId?: string
  serviceCategory?: string
  pagination?: { pageIndex: number; pageSize: number }
}

ordering.on(...route(paths.getOrderList), async (c) => {
  const { status = '', keyword = '', deviceId, serviceCategory, pagination } = await c.req.json<ListCall>()
  const user = signedIn(c)
  // For a user the phone's id is ignored. For a guest it must be there: without that check, a
  // missing id would equal the missing deviceId of every request sent by a user, and list them
  // all.
  const own = dealsOf<Wanted>(KIND.kind)
    .filter(({ buyer }) =>
      user ? buyer?.userId === user.id : Boolean(deviceId) && buyer?.deviceId === deviceId,
    )
    .sort((one, other) => since(other) - since(one))
  // An empty keyword is contained in any text, so it lets through each request that has at least
  // one of the searched fields.
  const wanted = keyword.trim().toLowerCase()
  // The search runs over the record as this caller would see it in the list, not over the stored
  // details.
  const found = own.filter((request) => {
    const record = listRecord(c, request)
    const said = [record.rfqNo, record.serviceName, record.portName, record.vesselName, record.remarks]
    return (
      (!serviceCategory || record.serviceCategory === serviceCategory) &&
      said.some((text) => text?.toLowerCase().includes(wanted))
    )
  })
  const page = { pageNo: pagination?.pageIndex, pageSize: pagination?.pageSize }
  // The status narrows the page and its total, but not found, from which the counts are made. So
  // the numbers on the other tabs stay the same while the buyer moves between them.
  const { content, total } = pageOf(found.filter(isUnder(status)), page)
  const counts = Object.fromEntries(
    Object.keys(TABS).map((tab) => {
      const under = found.filter(isUnder(tab))
      return [tab, { count: under.length, remind: under.filter((one) => isNew(one, 'buyer')).length }]
    }),
  )
  return done(c, { list: content.map((request) => listRecord(c, request)), total, counts })
})

ordering.on(...route(paths.getOrderDetailNew), async (c) => {
  const { rfqId, supplierId } = await c.req.json<{ rfqId: string; supplierId?: string }>()
  const request = requestFor(c, rfqId)
  if (!request) return notShown(c, rfqId)
  if (isFirstGeneration(request.details)) return refused(c, UNKNOWN)
  // Reading the details is what ends the request's being new to the buyer, and so lowers remind in
  // the list. It comes after both refusals, so a refused call changes nothing.
  open(request, 'buyer')
  // Only the lists say the type.
  const { type: _, ...record } = orderRecord(c, request, supplierId)
  return done(c, record)
})

ordering.on(...route(shared.marineServiceBelongTo), async (c) => {
  const { deviceId } = await c.req.json<{ deviceId: string }>()
  // A quotation carries a buyer of its own, so both kinds have to pass to the account.
  belongTo(userOf(c), deviceId, ({ kind }) => [KIND.kind, KIND.bidKind].includes(kind))
  return done(c)
})

ordering.on(...route(paths.acceptV3), async (c) => {
  const { quotationId, orderInfo, contactInfo } = await c.req.json<Acceptance>()
  const bid = findDeal<Terms>(quotationId)
  const request = bid && requestOf<Wanted>(bid)
  // Arguments are evaluated from left to right: take has run before idAs reads the id, so the
  // reply carries the one that the acceptance has given.
  return doneUnless(c, take(userOf(c), bid, 'accept', { orderInfo: kept(orderInfo), contactInfo }), {
    realRfqId: request && idAs('realRfqId', request),
  })
})

ordering.on(...route(paths.confirmCompleted), async (c) => {
  const { rfqId } = await c.req.json<{ rfqId: string }>()
  const request = requestFor(c, rfqId)
  // The work is confirmed on the accepted quotation, not on the request. Without one, take gets
  // nothing to act on.
  return doneUnless(c, take(userOf(c), request && acceptedFor(request), 'confirm'))
})

ordering.on(...route(paths.getOrderReview), async (c) => {
  const { reviewId } = await c.req.json<{ reviewId: string }>()
  const request = requestFor(c, reviewId)
  // The id in the call is that of the request, though the review hangs on one of its quotations.
  // Without a review the answer is null and not a refusal.
  const order = request && bidsOf(request).find((bid) => reviewOf(bid))
  return done(c, order ? { ...reviewOf(order), completeTime: timeOf(order, 'confirm') } : null)
})
