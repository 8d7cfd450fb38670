const orders = (name: string) => `ME_mybusiness_OrderManagement_${name}_title`
const step = (name: string) => `ME_mybusiness_OrderManagementListPage_${name}_title`

/** What a deal and its steps are called; keys of texts. */
const COMMON = {
  /** The lists of both sides. */
  bought: orders('MyOrders'),
  sold: orders('MyOrders'),
  /** The pages of a deal. */
  request: 'lang_RFQ',
  quotation: 'lang_Quotation',
  requestNo: 'ME_mybusiness_QuotationListScreen_RFQID_title',
  /** "RFQ closes on …", and what is said behind that. */
  closing: 'RFQ',
  closingNote: '',
  /** Goods are delivered, everything else is a service. */
  follow: step('ServiceProgress'),
  confirm: step('ConfirmService'),
}

export type TradeWords = typeof COMMON

export const wordsOf = ({ words }: { words?: Partial<TradeWords> }): TradeWords => ({ ...COMMON, ...words })
