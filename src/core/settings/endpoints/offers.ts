/** An offer's id follows after a "/". */
export const offerDetailByOfferId = 'offers/offer'
