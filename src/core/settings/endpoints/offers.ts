import { get, named } from '@/core/settings/operations'

export const offers = named({
  /** An offer's id follows after a "/". */
  offerDetailByOfferId: get('general', 'offers/offer/{offerId}'),
})
