import type { FieldConfig } from '@/components/forms/FieldConfig'
import type { GroupReply } from '@/core/api/rfq'
import type { Company } from '../../records/companies'
import type { Deal } from '../deals'
import type { DealChat } from '../kinds'
import type { Say } from '../texts'
import type { Quoting } from './quotations/says'
import type { Request } from './terms'

/** What a line of business decides about the general requests in its name. What it leaves out is as in most. */
export interface RequestLine {
  /** What its form asks for, in each of its parts: the page of a request says the same. */
  form?(part?: string): readonly FieldConfig[]
  /** What is wanted in so many lines, as groups of that page. */
  groups?(request: Request, say: Say): GroupReply[]
  /** The same, where it stands among the details of the enquiry. */
  inDetails?(request: Request, say: Say): object
  /** A buyer may ask before the vessel is known, and the page says so. */
  vesselMayFollow?: boolean
  /** Which kind of company answers. In most lines, suppliers do. */
  seller?: Company['bizType']
  /** Companies that are asked besides those whom the buyer chose. */
  alsoAsks?(request: Request, buyerCompany?: string): string[]
  chat?: DealChat
  quotation?: Quoting
  /** The field of a quotation that its buyer pays. In most lines, it is `totalQuotationAmount`. */
  total?: 'usdTotal' | 'totalYearlyCost'
  /** What an offer says when nobody types it, but for its validity. */
  offer?: object
  /** The sides agree on a rate in words. */
  hasNoPrice?: boolean
  /** Its sellers report what they have sent; in other lines there is nothing to ship. */
  ships?: boolean
  /** Its lists have no tab for completed orders: those are with the closed ones. */
  closesCompleted?: boolean
  /** What the home screen says of a request with offers or an order; nothing where that does its buyer no good. */
  task?(request: Request, bid: Deal, order?: Deal): object | undefined
}

/** By the code of the line. */
export const requestLines: Record<string, RequestLine | undefined> = {}

export const lineOf = (category: string): RequestLine => requestLines[category] ?? {}
