import type { DeliveryRecord } from '../common/DeliveryDetails'
import type { ListedSupply } from '../common/SupplyLines'
import type { EnquiryStatus } from '../common/supplyStatus'
import type { AskedLine, Delivery, OrderForm } from '../order/records'

/** An uploaded file. */
export interface RequestDocument {
  name: string
  ossUrl: string
  /** "PDF", "XLSX" and the like. */
  type: string
}

/** Who asks without an account. */
export interface GuestInfo {
  guestEmail?: string
  guestPhone?: string
  guestContactNoCountry?: string
  guestContactCountryCode2d?: string
  guestContactCountryCode3d?: string
  guestName?: string
  guestCountryId?: string
  deviceId: string
}

export interface RequestForm extends Omit<OrderForm, 'productList' | 'need2Pay'> {
  productList: AskedLine[]
  documents: RequestDocument[]
  guestInfo?: GuestInfo
  /** Where it is not known yet how it is brought. */
  tba?: Delivery
}

/** What a supplier has reported of the delivery. */
export interface DeliveryReport {
  remarks?: string
  createTime?: number
  updateTime?: number
  documentName?: string
  documentUrl?: string
}

/** What lists say of a request, and its page is not told again. */
export interface ListedEnquiry extends Pick<DeliveryRecord, 'deliveryTo' | 'eta'> {
  id: string
  /** The number that people read. */
  matchId?: string
  status?: EnquiryStatus
  lastUpdated?: number
  expiredTime?: number
  /** With whom its buyer can talk about it. */
  chatUserId?: string
  timelines?: DeliveryReport[]
}

/** A request for prices and, once a supplier has answered, the offer for it. */
export interface SupplyEnquiry
  extends DeliveryRecord,
    Omit<ListedEnquiry, 'matchId'>,
    Partial<Omit<GuestInfo, 'deviceId'>>,
    Partial<PriceOfOffer> {
  /** The number that people read. Only lists tell it. */
  rfqNo?: string
  /** That of the purchase order, once an offer is accepted. */
  enquiryId?: string
  productList?: ListedSupply[]
  /** Of the guest who has sent it: an account of his takes it over. */
  guestContactId?: string
  /** What the buyer has written, and sent along. */
  remarks?: string
  documents?: RequestDocument[]
  quotationCreateTime?: number
  /** What the supplier has written to the offer, and sent along. */
  sellerRemark?: string
  sellerDocuments?: RequestDocument[]
  /** The offer on paper. */
  pdfUrl?: string
  /** Of a match, 3: the supplies are paid and on their way, and the invoice is there. */
  generateStatus?: number
  /** Of a match: "other" for a bank transfer. */
  paymentTerm?: string
  /** Of a match, "PIC": its documents are photos of what is wanted. */
  productSource?: string
  /** Per cent, against the prices of the shop. */
  averageDiscount?: number
}

/** As servers tell it: requests and matches have names of their own for the same. */
export interface EnquiryAnswer
  extends Omit<SupplyEnquiry, 'rfqNo' | 'productList' | 'documents' | 'sellerDocuments'> {
  matchId?: string
  updateTime?: number
  enquiryRemarks?: string
  documents?: Partial<RequestDocument>[]
  sellerDocuments?: Partial<RequestDocument>[]
  attachment?: { documentName?: string; documentUrl?: string }
  ossQuotationUrl?: string
  deliveryFee?: number
  productList?: (ListedSupply & { storePrice?: number })[]
}

export interface PriceOfOffer {
  currency: string
  grandTotalAmount: number
  subTotalAmount: number
  deliveryFeeTotalAmount: number
  /** "Amount": a fixed one, otherwise per cent. */
  taxType: string
  taxTypeValue: number
  taxAmount: number
  otherFeeAmount: number
  /** What the other fee is for. */
  otherFeeType: string
  totalDiscountAmount: number
  /** Per cent, and what it comes to: for paying here. */
  onlineDiscountRate?: number
  onlineDiscountTotal?: number
}

export type EnquiryTab = 'RFQ' | 'OPEN' | 'IN_PROGRESS' | 'COMPLETED' | 'ALL'
