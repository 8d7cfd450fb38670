// What the server calls the stages of a deal.

import { orderStatuses } from '@/core/settings/codes'

export { DeliveryStatus } from '@/core/settings/codes'

const tab = (name: string, status: string) => ({ name, status, statusKey: name })

/** How far a request or an order has come. `name` is the key of the tab's label. */
export const OrderStatus = {
  All: tab('lang_All', orderStatuses.all),
  /** "lang_Open" is said of a vessel. */
  Open: tab('lang_status_open', orderStatuses.open),
  /** An order under way; some lines have a word of their own for it. */
  Confirmed: tab('lang_Confirmed', orderStatuses.accepted),
  Accepted: tab('CH_co_accept_offer', orderStatuses.accepted),
  Appointed: tab('lang_Appointed', orderStatuses.accepted),
  Delivered: tab('lang_Delivered', orderStatuses.delivered),
  Completed: tab('lang_Completed', orderStatuses.completed),
  Cancelled: tab('lang_status_cancelled', orderStatuses.cancelled),
  /** Another seller was taken. In lines without a tab for completed orders, those too. */
  Closed: tab('lang_Closed', orderStatuses.closed),
  Expired: tab('lang_Expired', orderStatuses.expired),
  Draft: tab('lang_status_draft', orderStatuses.draft),
} as const

export const QuotationStatus = {
  /** The seller has shown interest, but named no price. */
  Draft: { status: 'D' },
  Sent: { status: 'Q' },
  Accepted: { status: 'A' },
  Closed: { status: 'X' },
  Expired: { status: 'E' },
} as const

/** Who brings a ship-supply order: the seller, or the platform's own logistics. */
export const ShipSupplyDeliveryMethod = { self: 'self', hrb: 'hrb' } as const

/** What the account payment page pays: by the id of a quotation, or of an order. */
export const PAYMENT_PAGE_TYPE = { RFQ: 0, ORDER: 1 } as const
