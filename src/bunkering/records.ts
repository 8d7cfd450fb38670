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
  /** `enquiryIdOf` tells which of the three counts. */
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
  /** Before one is accepted: when the last of its quotations runs out. */
  quotationValidityDttm?: number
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

/** One offer with the enquiry that it answers. Before the first offer, its details are those of the enquiry. */
export interface OfferRecord extends ChatFields {
  id: string
  rfqId: string
  rfqNo: string
  /** The user who sent the enquiry. */
  rfqCreatedBy?: string
  /** Missing until an offer was sent. */
  quotationId?: string
  supplyId?: string
  status: string
  companyId?: string
  companyName?: string
  companyLogoUrl?: string
  reviewRating?: number
  rfqValidityDttm?: number
  quotationValidityDttm?: number
  /** An acceptance says which terms it means by this time. */
  quotationLastUpdateDttm?: number
  quotedDttm?: number
  paymentMethod?: string
  /** What the buyer has paid for what was ordered. */
  paidAmount?: number
  /** What the provider of the payment took besides. */
  adminCharge?: number
  allowableReview?: boolean
  /** The buyer's. */
  userContact?: Partial<ContactRecord>
  /** The enquiry as it was sent. */
  rfqDetails?: EnquiryForm
  details: OfferTerms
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
  countryCode?: string
  lastUpdateTime?: number
  gradeprices?: GradePrice[]
}
