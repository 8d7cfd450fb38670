/** The application has its own words for this code: paid already, nothing due, or not yours to pay. */
export const NOT_PAYABLE = 'business.rfq.err.msg.049'
