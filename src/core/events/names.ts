export const LANGUAGE_CHANGE = 'languageChange'
export const EVENT_LOGIN_EXPIRED = 'loginExpired'
/** The operator has sent a notice: what is in sight may be old. */
export const EVENT_NOTIFICATION = 'notification'
export const EVENT_ADD_TO_CART = 'addToCart'
export const EVENT_COMPANIES_FOR_REVIEW = 'companiesForReview'
export const EVENT_REFRESH_CHARTERING_FLEET = 'refreshCharteringFleet'
export const EVENT_REFRESH_RFQ_LIST_MESSAGE = 'refreshRfqList'
export const EVENT_CTEATE_QUOTATION = 'createQuotation'
export const EVENT_ACCEPT_QUOTATION = 'acceptQuotation'
export const EVENT_TIMELINE_REFRESH = 'timelineRefresh'
export const EVENT_CHAT_CREATE_MESSAGE = 'chatCreateMessage'
export const EVENT_CHAT_FILL_MESSAGE = 'chatFillMessage'
/** A line of business was opened from its tile; the payload is its route. */
export const NEW_BIZ_ROUTER = 'NEW_BIZ_ROUTER'

/** A sign-in succeeded, and what asked for it goes on by itself: it awaits `signedIn()`, so no other form is sent. */
export const NORMAL_LOGIN = 'normalLogin'
/** A guest has left contact details instead; the payload is their record. */
export const GUEST_CONTACT = 'guestContact'
