import { type Deal, timeOf } from '../market/deals'
import { readTime } from '../market/times'

interface Grade {
  grade: string
  /** In tonnes, as typed. */
  minQty: number | string
  maxQty: number | string
  /** US dollars for a tonne. */
  unitPrice?: number
  actualQty?: number
}

interface Contact {
  companyName?: string
  contactName?: string
  contactEmail?: string
  contactNo?: string
  contactNoCountry?: string
  contactNoCode2d?: string
}

/** What the buyer's form sends. */
export interface EnquiryForm extends Contact {
  productList: Grade[]
  optPort?: string
  optPortName?: string
  vesselId?: string
  vesselName?: string
  imo?: string
  mmsi?: string
  eta?: string
  etd?: string
  remarks?: string
  anonymous?: boolean
  ovDateWithTz: string
  matchedSuppliers?: { id: string }[]
  invitedSuppliers?: { id: string }[]
}

/** What a supplier adds to it: first the price, then the delivery. */
export interface Terms extends Contact {
  productList: Grade[]
  extraCost?: number
  remarks?: string
  attachment?: object[]
  ovDateWithTz: string
  paymentMethod?: string
  bdnDate?: string
  invoiceDate?: string
  deliveryDocument?: object
  invoiceDocument?: object
}

export type Enquiry = Deal<EnquiryForm>
/** Its details are empty until the supplier has made an offer. */
export type Offer = Deal<Terms>

export const isQuoted = (bid: Deal): bid is Offer => 'productList' in bid.details

/** The buyer accepts what stood at this time. */
export const updatedAt = (bid: Deal) => Math.max(timeOf(bid, 'offer') ?? 0, timeOf(bid, 'requote') ?? 0)

export const validityOf = (deal: Deal) => readTime((deal.details as Partial<Terms>).ovDateWithTz)

/** By what was ordered, and after the delivery by what came. */
export function totalOf(bid: Deal) {
  const { productList = [], extraCost = 0 } = bid.details as Partial<Terms>
  const sum = productList.reduce(
    (total, { unitPrice = 0, maxQty, actualQty }) => total + unitPrice * Number(actualQty ?? maxQty),
    extraCost,
  )
  return Math.round(sum * 100) / 100
}
