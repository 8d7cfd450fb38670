import { Big } from 'big.js'
import { bidsOf, type Deal, dealsOf, findDeal, idAs, type OtherId, requestOf, timeOf } from '../market/deals'
import { quotationIdOf } from '../market/quotationIds'
import { readTime } from '../market/times'

export interface Grade {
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
  /** Only the shared form asks for it. */
  paymentMethod?: string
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
  /** What the buyer has paid, and what the provider of the payment took besides. */
  paidAmount?: number
  adminCharge?: number
  bdnDate?: string
  invoiceDate?: string
  deliveryDocument?: object
  invoiceDocument?: object
}

export type Enquiry = Deal<EnquiryForm>
/** Its details are empty until the supplier has made an offer. */
export type Offer = Deal<Terms>

/** Of this business alone: others keep from a reader what is told here. */
export function findEnquiry(id: unknown): Enquiry | undefined {
  const deal = findDeal<EnquiryForm>(id)
  return deal?.kind === 'bunkering.enquiry' ? deal : undefined
}

const enquiryBy = (idFor: (enquiry: Enquiry) => string, id: unknown) =>
  dealsOf<EnquiryForm>('bunkering.enquiry').find((enquiry) => idFor(enquiry) === String(id))

/** The same by an id that only some calls take. */
export const findNamed = (name: OtherId, id: unknown) => enquiryBy((enquiry) => idAs(name, enquiry), id)

/** A guest's list has ids of its own. */
export const listedAs = (enquiry: Deal) => (enquiry.buyer?.deviceId ? idAs('visitorId', enquiry) : enquiry.id)
export const findListed = (id: unknown) => enquiryBy(listedAs, id)

export const findOffer = (quotationId: unknown) =>
  dealsOf<Terms>('bunkering.offer').find((bid) => quotationIdOf(bid) === String(quotationId))

/** Of an offer. */
export const enquiryOf = (bid: Deal) => requestOf<EnquiryForm>(bid) as Enquiry

export const isQuoted = (bid: Deal): bid is Offer => 'productList' in bid.details

/** The buyer accepts what stood at this time. */
export const updatedAt = (bid: Deal) => Math.max(timeOf(bid, 'offer') ?? 0, timeOf(bid, 'requote') ?? 0)

export const validityOf = (deal: Deal) => readTime((deal.details as Partial<Terms>).ovDateWithTz)

/** When the last offer for an enquiry runs out: from then on its buyer can change it, and send it anew. */
export const offersEnd = (enquiry: Deal) =>
  Math.max(0, ...bidsOf(enquiry).map((bid) => (bid.status === 'Q' ? validityOf(bid) : 0)))

/** By what was ordered, and after the delivery by what came. Each grade counts as it is shown, in whole cents. */
export function totalOf(bid: Deal) {
  const { productList = [], extraCost = 0 } = bid.details as Partial<Terms>
  return productList
    .reduce(
      (total, { unitPrice = 0, maxQty, actualQty }) =>
        total.plus(new Big(unitPrice || 0).times(Number(actualQty ?? maxQty) || 0).round(2)),
      new Big(extraCost || 0),
    )
    .round(2)
    .toNumber()
}
