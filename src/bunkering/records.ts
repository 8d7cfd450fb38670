import type { GradePrice } from '@/core/api/MarketDataApi'
import type { ContactRecord } from '@/kit/form/Contact'

// What servers answer. All times are epoch milliseconds, unless said otherwise.

/** A grade that is asked for. An offer adds its price, a delivery what came. */
export interface GradeLine {
  grade: string
  /** In tonnes. */
  minQty?: number | string
  maxQty?: number | string
  /** US dollars for a tonne. */
  unitPrice?: number | string
  actualQty?: number | string
}

/** Who sits on the other side of the deal chat: a buyer's record names the seller, a seller's the buyer. */
export interface ChatFields {
  sellerChatId?: string
  buyerChatId?: string
  isVisiterBuyer?: boolean
  isAnonymousBuyer?: boolean
  platFormServicerChatIds?: string[]
  /** The business id of the conversation. */
  chatBizId?: string
}

export interface MatchedSupplier extends ChatFields {
  id: string
  name: string
  logoUrl?: string
  rating?: number
}

/** What a buyer asks for. */
export interface EnquiryForm extends Partial<ContactRecord> {
  productList: GradeLine[]
  optPort?: string
  optPortName?: string
  /** The same, in some of the records for suppliers. */
  portName?: string
  vesselId?: string
  vesselName?: string
  mmsi?: string
  imo?: string
  /** With their time zone. */
  eta?: string
  etd?: string
  /** When the enquiry ends, as `dateToSend` writes it. */
  ovDateWithTz?: string
  remarks?: string
  /** Only the shared form for requests asks for the terms of payment, and takes files. */
  paymentMethod?: string
  paymentMethodLabel?: string
  paymentMethodDesc?: string
  creditLineDays?: number | string
  attachment?: readonly object[]
  anonymous?: boolean
  matchedSuppliers?: MatchedSupplier[]
}

/** A buyer's enquiry, and the order that it becomes. */
export interface EnquiryRecord extends ChatFields {
  id: string
  /** `idsOf` tells which of the three each call wants. */
  rfqId?: string
  realRfqId?: string
  /** The number that users see. */
  rfqNo: string
  /** "O", "Q", "U", "A", "V", "Z", "E" or "X". */
  status: string
  /** Of an unpaid order, the end of its quotation. */
  rfqValidityDttm?: number
  details?: EnquiryForm
  quotationCount?: number
  hasNewOffer?: boolean
  hasNewChat?: boolean
  /** When its last offer runs out, reckoned from these; unknown where nobody has read them. */
  offersEnd?: number
  /** The accepted quotation, before that the latest. */
  quotationId?: string
  /** Its total, in US dollars. */
  quotation?: number
  quotationCompanyId?: string
  quotationCompanyName?: string
  quotationCompanyLogoUrl?: string
  acceptedDttm?: number
  /** Can be paid while it is null or "PPM", but not when it is missing. */
  paymentStatus?: string | null
  paymentType?: string
  allowableReview?: boolean
}

/** A guest's enquiry names the contact apart. */
export interface GuestEnquiryRecord extends EnquiryRecord {
  /** The row of a guest's list, whose `id` is its own. */
  isGuests?: boolean
  visitorRfqId?: string
  visitorContactCompanyName?: string
  visitorContactName?: string
  visitorContactEmail?: string
  visitorContactNo?: string
  visitorContactNoCountry?: string
  visitorContactCountryCode2d?: string
}

/** What a supplier offers, and after the delivery what was delivered. */
export interface OfferTerms extends EnquiryForm {
  extraCost?: number | string
  totalQuotationAmount?: number
  currency?: string
  /** As `DISPLAY_DATE` writes them. */
  bdnDate?: string
  invoiceDate?: string
  deliveryDocument?: StoredFile
  invoiceDocument?: StoredFile
}

export interface StoredFile {
  fileName: string
  /** MIME type. */
  fileType: string
  filePath: string
  fileSize?: number
}

/** A supplier's row: the enquiry with the own offer, in one. */
export interface InvitationRecord extends OfferTerms, ChatFields {
  rfqId: string
  rfqNo: string
  supplyId?: string
  status: string
  rfqValidityDttm?: number
  quotationValidityDttm?: number
  /** Missing until an offer was sent. */
  quotationId?: string
  acceptedDttm?: number
  quotation?: number
  adminCharge?: number
  paymentStatus?: string | null
  paymentType?: string
  hasNewChat?: boolean
}

/** One supplier in the list of offers for an enquiry. */
export interface OfferEntry extends ChatFields {
  companyId: string
  companyName?: string
  companyLogoUrl?: string
  reviewRating?: number
  /** Empty until the supplier has quoted. */
  quotationId: string
  /** "O" invited, "Q" quoted, "E" run out or not taken, "U" accepted. */
  quotationStatus: string
  quotationValidityDttm?: number
  /** The total, in US dollars. */
  quotation?: number
  isNewOffer?: boolean
  isPending?: boolean
  hasNewChat?: boolean
  chatable?: boolean
}

/** What each reading of an offer tells. */
interface ReadOffer {
  rfqId?: string
  rfqNo: string
  status: string
  /** Its supplier. */
  companyId?: string
  companyName?: string
  companyLogoUrl?: string
  reviewRating?: number
  paymentMethod?: string
  /** What the provider of the payment took besides. */
  adminCharge?: number
  /** The buyer's. */
  userContact?: Partial<ContactRecord>
  details: OfferTerms
}

/** An offer as its buyer reads it to accept it: what `getSupplierOfferDetails` answers. */
export interface OfferToAccept extends ReadOffer, ChatFields {
  /** The user who sent the enquiry. */
  rfqCreatedBy?: string
  quotationValidityDttm?: number
  /** An acceptance says which terms it means by this time. */
  quotationLastUpdateDttm?: number
  allowableReview?: boolean
}

/** An offer as both sides work on it, from the first price to the delivery: what `getOfferDetail` answers. */
export interface OfferAtWork extends ReadOffer {
  /** By which its chat is found. */
  supplyId?: string
  rfqValidityDttm?: number
  quotedDttm?: number
  /** What the buyer has paid for what was ordered. */
  paidAmount?: number
  /** Of the enquiry, what the buyer wrote besides. */
  rfqDetails?: Partial<EnquiryForm>
}

/** All that is known of a deal, as `joinDeal` puts it together. Before the first offer, its details are those of the enquiry. */
export interface OfferRecord extends OfferToAccept, OfferAtWork {
  /** Of the quotation. */
  id: string
  /** Missing until an offer was sent. */
  quotationId?: string
  rfqId: string
  /** Its buyer has accepted it, whatever the status says. Only the supplier's row tells. */
  acceptedDttm?: number
}

/** When a deal came how far. */
export interface OrderInfo {
  rfqNo: string
  createdDttm?: number
  quotedDttm?: number
  acceptedDttm?: number
  paidDttm?: number
  deliveredDttm?: number
  closedDttm?: number
}

export interface PortPrices {
  portId: string
  portName: string
  portCode?: string
  lastUpdateTime?: number
  gradeprices?: GradePrice[]
}
