import { type Context, Hono } from 'hono'
import { OrderStatus } from '@/core/api/rfqCodes'
import { RoleType } from '@/core/roles/roles'
import { paths } from '@/core/settings/ApiEndpoints'
import { RFQEditType } from '@/core/settings/codes'
import type { User } from '../../records/users'
import { done, doneUnless, refused, route, status } from '../../reply'
import { isGuest, userOf } from '../../session'
import { dealInChat } from '../chats'
import { bidsOf, type Deal, findDeal, open, requestOf } from '../deals'
import { companiesIn, invite, sendRequest } from '../enquiries'
import { formOf, kinds } from '../kinds'
import { hasTerms, priceOf } from '../orders'
import { belongTo, isSide, sellerOf, sideOf } from '../parties'
import { objectionTo, take } from '../steps'
import { textsIn } from '../texts'
import { describeRequest } from './groups'
import { lineOf } from './lines'
import { orders } from './orders'
import { describeQuotation, formParameters } from './quotations'
import * as rows from './rows'
import { offerStep } from './steps'
import { type Quotation, type Request, termsOf } from './terms'

const NOT_SIGNED_IN = 401
const UNKNOWN = 'There is no such request'

const textsFor = (c: Context) => textsIn(c.req.header('language'))

/** What all businesses share: the pages behind notices take the same steps here on the records of each. */
export const requests = new Hono()
requests.route('/', orders)

requests.on(...route(paths.createRFQ), async (c) => {
  if (isGuest(c)) return refused(c, 'Please sign in', NOT_SIGNED_IN)
  const { details } = await c.req.json<{ details: Request }>()
  const { id: userId, companyId } = userOf(c)
  const others = lineOf(details.category).alsoAsks?.(details, companyId) ?? []
  const sent = sendRequest({
    line: details.category,
    kind: 'request',
    bidKind: 'request.bid',
    buyer: { userId },
    companyIds: [...companiesIn(details), ...others],
    details,
  })
  return done(c, { id: sent.id, rfqNo: sent.no })
})

requests.on(...route(paths.modifyRFQ), async (c) => {
  const { details, id } = await c.req.json<{ details: Request; id: string }>()
  const request = findDeal(id)
  const refusal = take(userOf(c), request, 'edit', details)
  const bidKind = request && bidsOf(request)[0]?.kind
  if (bidKind && !refusal) invite(request, bidKind, companiesIn(details))
  return doneUnless(c, refusal, { id, rfqNo: request?.no })
})

function editTypeOf(request: Deal, user: User): RFQEditType {
  if (!kinds[request.kind]?.steps.edit) return RFQEditType.normal
  if (request.status === OrderStatus.Expired.status) return RFQEditType.edit
  if (request.status !== OrderStatus.Open.status)
    return objectionTo(user, request, 'edit') ? RFQEditType.normal : RFQEditType.edit
  return bidsOf(request).some(hasTerms) ? RFQEditType.edit_validity : RFQEditType.edit
}

/** Sellers name the request alone. */
const ownBid = (c: Context, rfqId: unknown) => {
  const request = findDeal(rfqId)
  return request && bidsOf(request).find((bid) => isSide(bid, 'seller', userOf(c)))
}

requests.on(...route(paths.RFQ), (c) => {
  const request = findDeal(c.req.query('rfqId'))
  if (!request) return status(c, 404, UNKNOWN)
  const isBuyer = isSide(request, 'buyer', userOf(c))
  const bid = ownBid(c, request.id)
  if (!isBuyer && !bid) return status(c, 404, UNKNOWN)
  const side = isBuyer ? 'buyer' : 'seller'
  if (bid) open(bid, side)
  return done(c, {
    info: rows.requestHeader(request, bid, side),
    details: describeRequest(rows.requestFor(bid ?? request, side), textsFor(c)),
    rfqEditType: editTypeOf(request, userOf(c)),
    ...rows.standingOf(bid ?? request, side),
  })
})

requests.on(...route(paths.showInterest), (c) => {
  const bid = ownBid(c, c.req.query('id'))
  return doneUnless(c, take(userOf(c), bid, 'interest'), { id: bid?.requestId })
})

requests.on(...route(paths.rfqQuotations), (c) => {
  const request = findDeal(c.req.query('rfqId'))
  if (!request || !isSide(request, 'buyer', userOf(c))) return refused(c, UNKNOWN)
  const found = rows.quotationRows(request, textsFor(c))
  open(request, 'buyer')
  return done(c, found)
})

requests.on(...route(paths.quotation), (c) => {
  const bid = findDeal(c.req.query('quotationId'))
  const side = bid?.requestId ? sideOf(bid, userOf(c)) : undefined
  if (!bid || !side) return refused(c, 'There is no such quotation')
  open(bid, side)
  const isOffered = side === 'buyer' && bid.status === 'Q'
  return done(c, {
    info: rows.quotationHeader(bid, side),
    details: describeQuotation(rows.requestFor(bid, side), quotationOf(bid), textsFor(c)),
    acceptable: isOffered && !objectionTo(userOf(c), bid, 'accept'),
    ...rows.standingOf(bid, side),
  })
})

const quotationOf = (bid: Deal): Quotation => ({ ...formOf(bid), totalQuotationAmount: priceOf(bid) })

requests.on(...route(paths.quotationEditInfo), (c) => {
  const bid = ownBid(c, c.req.query('rfqId')) ?? findDeal(c.req.query('quotationId'))
  if (!bid || !isSide(bid, 'seller', userOf(c))) return refused(c, UNKNOWN)
  const form = rows.requestFor(bid, 'seller')
  return done(c, {
    info: rows.quotationHeader(bid, 'seller'),
    details: describeQuotation(form, quotationOf(bid), textsFor(c), true),
    acceptable: false,
    paramsObj: formParameters(form, termsOf(bid)),
  })
})

requests.on(...route(paths.createQuotation), async (c) => {
  const bid = ownBid(c, c.req.query('rfqId'))
  return doneUnless(c, take(userOf(c), bid, offerStep(bid), await c.req.json<Quotation>()), { id: bid?.id })
})

requests.on(...route(paths.acceptOffer), (c) =>
  doneUnless(c, take(userOf(c), findDeal(c.req.query('quotationId')), 'accept')),
)

requests.on(...route(paths.orderList), (c) => {
  const user = userOf(c)
  const {
    role = '',
    roleType,
    status: tab = OrderStatus.All.status,
    hasQtn,
    offset = 0,
    limit = 10,
  } = c.req.query()
  const side = roleType === RoleType.Seller ? 'seller' : 'buyer'
  const found = rows
    .orderRows((deal) => isSide(deal, side, user), side, role, tab, textsFor(c))
    .filter(({ quotationCount }) => !hasQtn || quotationCount > 0)
  return done(c, found.slice(Number(offset), Number(offset) + Number(limit)))
})

requests.on(...route(paths.supplyInfo), (c) => {
  const bid = dealInChat('supplyId', c.req.query('supplyId') ?? '')
  const isOurs = bid && (sideOf(bid, userOf(c)) || sideOf(requestOf(bid) ?? bid, userOf(c)))
  return isOurs ? done(c, { quotationCompanyName: sellerOf(bid)?.name }) : refused(c, UNKNOWN)
})

requests.on(...route(paths.belongTo), async (c) => {
  const { deviceId } = await c.req.json<{ deviceId: string }>()
  belongTo(userOf(c), deviceId, ({ kind }) => !kinds[kind]?.hasOwnClaim)
  return done(c)
})
