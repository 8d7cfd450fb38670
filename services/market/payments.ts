/** The application has its own words for this code: paid already, nothing due, or not yours to pay. */
export const NOT_PAYABLE = 'business.rfq.err.msg.049'

/** By all other terms buyers pay their suppliers outside. */
export const isPaidHere = (paymentMethod = '') => ['cash', 'credit'].includes(paymentMethod)
