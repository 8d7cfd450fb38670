import { type Deal, requestOf, since } from '../deals'
import { formOf } from '../kinds'
import { DAY, readTime } from '../times'
import { lineOf } from './lines'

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

/** What was asked for, of a request or of a bid for it. */
export const askedIn = (deal: Deal) => formOf(requestOf(deal) ?? deal) as Request
export const termsOf = (bid: Deal) => formOf(bid) as Quotation

export const totalOf = (bid: Deal, terms = termsOf(bid)) =>
  Number(terms[lineOf(askedIn(bid).category).total ?? 'totalQuotationAmount'] ?? 0)

export const endOf = (deal: Deal) =>
  readTime(termsOf(deal).ovDateWithTz) || readTime(askedIn(deal).ovDateWithTz) || since(deal) + 7 * DAY
