import type { DetailHeader, OrderRow, QuotationRow } from '@/core/api/rfq'
import { OrderStatus, QuotationStatus } from '@/core/api/rfqCodes'
import { quotationTags } from '@/core/settings/codes'
import { companyOf } from '../../records/users'
import { idsOf } from '../chats'
import { bidsOf, type Deal, deals, requestOf, type Side } from '../deals'
import { formOf, kinds, listedRow, stageOf } from '../kinds'
import { hasTerms, isOrder, orderOf, priceOf } from '../orders'
import { buyerOf, sellerOf } from '../parties'
import { isReviewable } from '../reviews'
import type { Say } from '../texts'
import { readTime } from '../times'
import { cardFactsOf } from './facts'
import { paymentOf } from './groups'
import { lineOf } from './lines'
import type { Request } from './terms'

/** What was asked, as this side may read it: a buyer can stay unknown until there is an order. */
export function requestFor(deal: Deal, reader: Side): Request {
  const request = requestOf(deal) ?? deal
  const order = reader === 'buyer' || isOrder(deal) ? orderOf(deal) : undefined
  const form = {
    category: request.no.slice(0, 2),
    ...formOf(request),
    ...(order && kinds[order.kind]?.addition?.(order)),
  } as Request
  if (reader === 'buyer' || isOrder(deal) || !(form.anonymous || form.hideOwner)) return form
  const { companyName, contactName, contactPerson, contactEmail, contactNo, ...rest } = form
  const secrets = kinds[request.kind]?.secrets?.map((name) => [name, undefined]) ?? []
  return { ...rest, ...Object.fromEntries(secrets), anonymous: true }
}

function buyerShown(deal: Deal, reader: Side) {
  const buyer = buyerOf(deal)
  if (!buyer || (reader === 'seller' && !isOrder(deal) && requestFor(deal, reader).anonymous))
    return undefined
  const company = companyOf(buyer)
  return {
    name: company?.name ?? buyer.name,
    logoUrl: company?.logoUrl ?? buyer.avatar,
    rating: company?.rating,
  }
}

const dateOf = (text?: string) => (readTime(text) ? new Date(readTime(text)).toISOString() : '')

const headerOf = (deal: Deal, party?: { name: string; logoUrl: string; rating?: number }): DetailHeader => ({
  companyName: party?.name ?? '',
  companyImage: party?.logoUrl ?? '',
  rfqNo: deal.no,
  closeTime: dateOf((formOf(deal) as Request).ovDateWithTz),
  reviewRating: party?.rating ?? 0,
})

/** At the top of a request's page: whoever asks. */
export const requestHeader = (request: Deal, bid: Deal | undefined, reader: Side) =>
  headerOf(request, buyerShown(bid ?? request, reader))

/** At the top of a quotation's page: the other side. */
export const quotationHeader = (bid: Deal, reader: Side) =>
  headerOf(bid, reader === 'buyer' ? sellerOf(bid) : buyerShown(bid, reader))

const isAnswered = (bid: Deal) => bid.status === 'D' || hasTerms(bid)

/** The sellers' answers to a request. */
export const quotationRows = (request: Deal, say: Say): QuotationRow[] =>
  bidsOf(request)
    .filter(isAnswered)
    .map((bid) => {
      const { name = '', logoUrl: image = '' } = sellerOf(bid) ?? {}
      const taken = isOrder(bid) ? QuotationStatus.Accepted.status : undefined
      const terms = { ...formOf(request), ...formOf(bid) } as Request
      // Some lines are always paid in the same way, and their requests do not name it.
      const paymentMethod = terms.paymentMethod ?? kinds[bid.kind]?.row?.(bid).paymentType
      return {
        quotationId: bid.id,
        supplyId: idsOf(bid).supplyId,
        role: bid.no.slice(0, 2),
        name,
        image,
        quotationPrice: priceOf(bid),
        paymentTerm: String(paymentOf({ ...terms, paymentMethod }, say) ?? ''),
        quotationValidity: dateOf(terms.ovDateWithTz),
        quotationTag: taken && quotationTags.awarded,
        quotationStatus: taken ?? bid.status,
      }
    })

/** The accepted quotation; before that, a seller's own. */
function quotationIn(deal: Deal, side: Side) {
  const isOwn = side === 'seller' && hasTerms(deal)
  return orderOf(deal)?.id ?? (isOwn ? deal.id : '')
}

/** Where a seller either quotes or does not, there is no interest left to show. */
const biddingOf = ({ kind, status }: Deal) =>
  status === 'O' && !kinds[kind]?.steps.interest ? QuotationStatus.Draft.status : status

/** How far a request has come for one side. */
export const standingOf = (deal: Deal, side: Side) => ({
  orderStatus: stageOf(deal),
  quotationId: quotationIn(deal, side),
  quotationStatus: side === 'seller' ? biddingOf(deal) : undefined,
})

function rowOf(deal: Deal, side: Side, say: Say): OrderRow {
  const request = requestOf(deal) ?? deal
  const form = requestFor(deal, side)
  const answers = bidsOf(request).filter(isAnswered)
  const order = orderOf(deal)
  const partner = side === 'seller' ? deal : (order ?? (answers.length === 1 ? answers[0] : undefined))
  const party = side === 'seller' ? buyerShown(deal, side) : order && sellerOf(order)
  const {
    vesselName: name,
    vesselType: type,
    imo: IMO,
    mmsi: MMSI,
  } = form as Record<string, string | undefined>
  return {
    ...listedRow(deal),
    rfqId: request.id,
    rfqNo: deal.no,
    subCategory: form.subCategory,
    platform: 'HRB',
    quotationId: quotationIn(deal, side),
    supplyId: partner && idsOf(partner).supplyId,
    chatable: Boolean(partner && kinds[partner.kind]?.chat),
    userName: party?.name ?? '',
    userAvatar: party?.logoUrl ?? '',
    postDate: new Date(request.history[0]?.time ?? 0).toISOString(),
    expiresDate: dateOf(form.ovDateWithTz),
    quotationCount: answers.length,
    allowableReview: Boolean(side === 'buyer' && order && isReviewable(order)),
    info: cardFactsOf(form, say).map(({ title, content, ...shown }) => ({
      ...shown,
      name: title,
      value: content,
    })),
    vesselInfo: name ? { name, type: type ?? '', IMO: IMO ?? '', MMSI: MMSI ?? '', flag: '' } : undefined,
  }
}

/** Lines without a tab for completed orders keep them with those that are closed. */
function isUnder(tab: string, line: string, status: string) {
  if (tab === OrderStatus.All.status || tab === status) return true
  const { Closed, Completed } = OrderStatus
  return tab === Closed.status && status === Completed.status && lineOf(line).closesCompleted === true
}

/** What a side has in a line of business, newest first, whichever business keeps the records. */
export function orderRows(mine: (deal: Deal) => boolean, side: Side, line: string, tab: string, say: Say) {
  const isListed = (deal: Deal) =>
    deal.no.startsWith(line) &&
    Boolean(deal.requestId) === (side === 'seller') &&
    kinds[deal.kind]?.row &&
    mine(deal)
  return deals
    .filter(isListed)
    .reverse()
    .map((deal) => rowOf(deal, side, say))
    .filter(({ orderStatus }) => isUnder(tab, line, orderStatus))
}
