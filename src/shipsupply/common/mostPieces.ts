/** Of one product: the shop takes no more. */
export const MOST = 99_999
