/** The order lists load again. */
export const REFRESH_ORDERS = 'refresh_tab_list'
/** A step on the page of a training order has moved it to another tab: `{ pageNum }`. */
export const TRAINING_MOVED = 'PaySuccess'
/** Back from a training order, to its list. */
export const RETURN_TO_TRAINING = 'returnToOrder'
