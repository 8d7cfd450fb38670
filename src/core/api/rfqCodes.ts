// What the server calls the stages of a deal.

const tab = (name: string, status: string) => ({ name, status, statusKey: name })

/** How far a request or an order has come. `name` is the key of the tab's label. */
export const OrderStatus = {
  All: tab('lang_All', 'ALL'),
  /** "lang_Open" is said of a vessel. */
  Open: tab('lang_status_open', 'O'),
  /** An order under way; some lines have a word of their own for it. */
  Confirmed: tab('lang_Confirmed', 'A'),
  Accepted: tab('CH_co_accept_offer', 'A'),
  Appointed: tab('lang_Appointed', 'A'),
  Delivered: tab('lang_Delivered', 'V'),
  Completed: tab('lang_Completed', 'Z'),
  Cancelled: tab('lang_status_cancelled', 'C'),
  /** Another seller was taken. In lines without a tab for completed orders, those too. */
  Closed: tab('lang_Closed', 'X'),
  Expired: tab('lang_Expired', 'E'),
  Draft: tab('lang_Draft', 'D'),
} as const

export const QuotationStatus = {
  /** The seller has shown interest, but named no price. */
  Draft: { status: 'D' },
  Sent: { status: 'Q' },
  Accepted: { status: 'A' },
  Closed: { status: 'X' },
  Expired: { status: 'E' },
} as const

export const DeliveryStatus = {
  Open: 'OPEN',
  /** The buyer has to confirm it. */
  PendingAppointed: 'PENDING_APPOINTED',
  Appointed: 'APPOINTED',
} as const

/** Who brings a ship-supply order: the seller, or the platform's own logistics. */
export const ShipSupplyDeliveryMethod = { self: 'self', hrb: 'hrb' } as const

/** What the account payment page pays: by the id of a quotation, or of an order. */
export const PAYMENT_PAGE_TYPE = { RFQ: 0, ORDER: 1 } as const
