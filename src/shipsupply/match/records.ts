import type { OrderRecord } from '../orders/records'
import type { EnquiryAnswer, EnquiryTab, SupplyEnquiry } from '../requests/records'

/** What the buyer says when confirming the order. */
export interface PurchaseOrder {
  /** The buyer's own reference. */
  po?: string
  remarks?: string
}

/** Supplies that the platform finds: what is wanted, what is offered, and what has become of it. */
export interface MatchRecord extends SupplyEnquiry {
  /** Since an offer was accepted. */
  order?: OrderRecord
  /** The server itself has named the order, so that any page can pay it. */
  isOrderNamed?: boolean
  /** Once the buyer has confirmed it. */
  purchase?: PurchaseOrder
  /** 3: the supplies are paid and on their way, and the invoice is there. */
  generateStatus?: number
}

/** As servers tell it. */
export type MatchAnswer = EnquiryAnswer & Omit<MatchRecord, keyof SupplyEnquiry> & { enquiryId?: string }

export type MatchTab = Exclude<EnquiryTab, 'RFQ'>

export type MatchCount = Record<MatchTab, number>
