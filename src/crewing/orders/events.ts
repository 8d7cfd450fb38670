/** Back from a training order, to its list. */
export const RETURN_TO_TRAINING = 'returnToOrder'
