import { Big } from 'big.js'
import { firstMarineOrderStatuses, marineOrderStatuses, marineOrderTypes } from '@/core/settings/codes'
import type { EndorsementInfo, EndorsementPaper } from '@/marineservices/endorsement/records'
import type { CallInfo, ServiceFile, ServicePayment, ServiceRequest } from '@/marineservices/orders/records'
import { bidsOf, type Deal, requestOf } from '../../market/deals'
import { orderOf } from '../../market/orders'
import { isReviewable } from '../../market/reviews'
import { currencyOf, rateOf } from '../../money/amounts'
import { priceFor, totalsFor } from '../catalogue/prices'
import { detailsOf, itemsUnder, serviceWith, usualPrice } from '../catalogue/services'
import { endorsementTerms } from './endorsements'

/** What a buyer wants, as it was sent. Whatever a form says besides is kept for its page. */
export type Wanted = Omit<ServiceRequest['details'], 'orderInfo'> & {
  /** One of `marineOrderTypes`. */
  type: number
  /** What the request was when it was cancelled. */
  cancelledAs?: string
  orderInfo: CallInfo & Partial<EndorsementInfo>
  endorsementRequirements?: EndorsementPaper[]
  [more: string]: unknown
}

/** What one supplier asks, and what became of it. */
export interface Terms
  extends Pick<
    ServicePayment,
    'subTotal' | 'serviceFee' | 'onlineProcessingFee' | 'discount' | 'totalAmount'
  > {
  /** US dollars without one. */
  currency?: string
  promotionType?: number
  /** For each service, in the order of the request. */
  prices?: number[]
  /** And for each of its items, where it has some. */
  itemPrices?: number[][]
  comments?: string
  files?: ServiceFile[]
  /** "due" until the buyer pays, and again when the work has cost more. */
  payment?: 'due' | 'paid' | 'balance' | 'settled'
  paymentMethod?: string
  downPaymentMethod?: string
  adminCharge?: number
  downCharge?: number
  /** What the supplier has had to add. */
  extra?: { serviceName: string; actualCost: number }
  /** With the report. */
  report?: { comments: string; files: ServiceFile[] }
}

export type Request = Deal<Wanted>
export type Quotation = Deal<Terms>

/** Its supplier has named a price, whatever became of it. */
export const isPriced = ({ details }: Quotation) => details.totalAmount !== undefined

export const wantedIn = (deal: Deal) => (requestOf<Wanted>(deal) ?? (deal as Request)).details

/** What is done in another way than services of the catalogue. */
const KINDS: Record<string, 'helicopter' | 'tanks' | undefined> = { '2-HSS': 'helicopter', '2-D': 'tanks' }

export function kindOfRequest({ type, serviceInfos: [first] }: Wanted) {
  if (type === marineOrderTypes.cash) return 'cash'
  return type === marineOrderTypes.endorsement ? 'endorsement' : KINDS[first?.serviceCode ?? '']
}

const isReadOnly = ({ type }: Wanted) => type === marineOrderTypes.firstReadOnly
export const isFirstGeneration = (wanted: Wanted) =>
  wanted.type === marineOrderTypes.first || isReadOnly(wanted)

/** Their page takes the review. Of those that can only be read, it is written as that of current ones. */
export const takesRemark = (wanted: Wanted) => isFirstGeneration(wanted) && !isReadOnly(wanted)

/** What the work has cost besides, until that is paid. */
export const balanceOf = ({ details: { extra, payment } }: Quotation) =>
  payment === 'balance' ? (extra?.actualCost ?? 0) : 0

/** What is to be paid now. Orders of the first generation are paid elsewhere. */
export function owedFor(order: Quotation) {
  const { payment, totalAmount = 0 } = order.details
  if (isFirstGeneration(wantedIn(order))) return 0
  if (order.status === 'A' && payment === 'due') return totalAmount
  return order.status === 'V' ? balanceOf(order) : 0
}

export const currencyIn = ({ currency = 'USD' }: Terms = {}) => currency

/** What is paid in another currency is booked in US dollars. */
export const inDollars = (amount: number, terms: Terms) =>
  new Big(amount)
    .times(rateOf(currencyOf(currencyIn(terms)), 'USD'))
    .round(2)
    .toNumber()

const FIRST: Record<string, string | undefined> = {
  Q: 'Quoted',
  A: firstMarineOrderStatuses.confirmed,
  V: firstMarineOrderStatuses.jobCompleted,
}

/** The accepted quotation. */
export const acceptedFor = (request: Request) => orderOf(request) as Quotation | undefined

/** Of a request, in the words of the application. */
export function statusOf(request: Request): string {
  const { status, details } = request
  const order = acceptedFor(request)
  if (status === 'C') return marineOrderStatuses.cancelled
  if (status === 'E') return 'Expired'
  if (status === 'Z') return order && !isReviewable(order) ? 'Reviewed' : 'Closed'
  if (isFirstGeneration(details)) return FIRST[status] ?? 'New'
  if (status === 'O') return 'Open'
  if (status === 'Q') return 'Quoted'
  const isOwed = order !== undefined && owedFor(order) > 0
  if (status === 'A') return isOwed ? 'Unpaid' : 'In Progress'
  return isOwed ? 'Pending Payment' : 'Completed'
}

/** As its owner asks for them. */
export const TABS: Record<string, readonly string[] | undefined> = {
  All: undefined,
  Open: ['Open', 'Quoted', 'New'],
  Unpaid: ['Unpaid'],
  'In Progress': ['In Progress', firstMarineOrderStatuses.confirmed, firstMarineOrderStatuses.paid],
  Completed: ['Completed', 'Pending Payment', firstMarineOrderStatuses.jobCompleted],
  Closed: ['Closed', 'Reviewed', 'Expired', marineOrderStatuses.cancelled],
}

/** At the prices of the catalogue, or nothing where one has to be asked for. */
export function catalogueTotals({ serviceInfos, orderInfo: { portId = '' } }: Wanted) {
  const prices = serviceInfos.map(({ serviceId, specs, quantity }) => {
    const service = serviceWith(serviceId)
    const details = service && detailsOf(service, portId)
    return details?.isRfq === 0 ? priceFor(details, specs, quantity) : undefined
  })
  const known = prices.flatMap((price) => price ?? [])
  return known.length === prices.length ? { prices: known, ...totalsFor(known) } : undefined
}

/** Companies differ a little, and the platform is the cheapest. */
const levelOf = (bid: Quotation) => {
  const request = requestOf(bid)
  return 1 + 0.04 * Math.max(0, request ? bidsOf(request).findIndex(({ id }) => id === bid.id) : 0)
}

const sum = (amounts: readonly number[]) =>
  amounts.reduce((total, amount) => total.plus(amount), new Big(0)).toNumber()

/** What a supplier asks when nobody types it. */
export function usualTerms(bid: Quotation): Terms {
  const wanted = wantedIn(bid)
  if (kindOfRequest(wanted) === 'endorsement') return endorsementTerms(wanted)
  const { serviceInfos, orderInfo } = wanted
  const atLevel = (amount: number) => new Big(amount).times(levelOf(bid)).round(2).toNumber()
  const itemPrices = serviceInfos.map(({ serviceCode = '', items = [] }) => {
    const known = itemsUnder(serviceCode)
    return items.map(({ id }) => atLevel(known.find((item) => item.id === id)?.price ?? 450))
  })
  const prices = serviceInfos.map(({ serviceId, specs, quantity = 1 }, index) => {
    const service = serviceWith(serviceId)
    if (!service) return new Big(900).times(levelOf(bid)).round(0).toNumber()
    const details = detailsOf(service, orderInfo.portId ?? '')
    if (details?.isRfq === 0) return atLevel(priceFor(details, specs, quantity))
    const asked = itemPrices[index] ?? []
    return asked.length ? sum(asked) : atLevel(usualPrice(service, orderInfo.portId) * quantity)
  })
  const subTotal = sum(prices)
  return { prices, itemPrices, subTotal, discount: 0, totalAmount: subTotal }
}

/** These take longer than anybody can say before. */
export const costsMore = (wanted: Wanted) => ['helicopter', 'tanks'].includes(kindOfRequest(wanted) ?? '')

/** Emergencies and what is named by a code go to the platform alone. */
export const isForPlatform = ({ serviceInfos: [first], type }: Wanted) =>
  type >= 5 || /^[123]-/.test(first?.serviceCode ?? '')
