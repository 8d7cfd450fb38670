import type { EnquiryTab } from '../requests/records'

/** What the buyer says when confirming the order. */
export interface PurchaseOrder {
  /** The buyer's own reference. */
  po?: string
  remarks?: string
}

export type MatchTab = Exclude<EnquiryTab, 'RFQ'>

export type MatchCount = Record<MatchTab, number>
