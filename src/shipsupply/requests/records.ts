import type { DeliveryRecord } from '../common/DeliveryDetails'
import type { SupplyLine } from '../common/SupplyLines'
import type { EnquiryStatus } from '../common/supplyStatus'
import type { AskedLine, Delivery, OrderChannel, OrderForm, SupplyOrderStatus } from '../order/records'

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

/** What one supplier asks, where several have answered. */
export interface OfferSummary {
  quotationId: string
  storeName: string
  grandTotalAmount: number
  expiredTime?: number
}

/** A request for prices and, once a supplier has answered, the offer for it. */
export interface SupplyEnquiry
  extends DeliveryRecord,
    Partial<Omit<GuestInfo, 'deviceId'>>,
    Partial<PriceOfOffer> {
  id: string
  rfqNo: string
  status: EnquiryStatus
  channel?: OrderChannel
  createTime?: number
  productList?: SupplyLine[]
  /** Of the guest who has sent it: an account of his takes it over. */
  guestContactId?: string
  /** What the buyer has written, and sent along. */
  remarks?: string
  documents?: RequestDocument[]
  /** Of whom it was asked, or whose offer this is. */
  storeName?: string
  storeId?: string
  isByHRB?: number
  chatUserId?: string
  quotationId?: string
  quotationCreateTime?: number
  expiredTime?: number
  /** What the supplier has written, and sent along. */
  sellerRemarks?: string
  quotationDocuments?: RequestDocument[]
  /** The offer on paper. */
  pdfUrl?: string
  /** All that can be accepted. */
  offers?: OfferSummary[]
  /** In a list: its buyer has not opened it since the supplier has answered. */
  isNew?: boolean
  /** What has become of it. */
  orderId?: string
  orderStatus?: SupplyOrderStatus
}

/** As servers tell it: requests and matches have names of their own for the same. */
export interface EnquiryAnswer extends Omit<SupplyEnquiry, 'rfqNo' | 'productList' | 'documents'> {
  rfqNo?: string
  matchId?: string
  enquiryRemarks?: string
  documents?: Partial<RequestDocument>[]
  attachment?: { documentName?: string; documentUrl?: string }
  ossQuotationUrl?: string
  deliveryFee?: number
  productList?: (SupplyLine & { storePrice?: number })[]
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
