import { get, named } from '@/core/settings/operations'

export const offers = named({
  offerDetailByOfferId: get('chartering', 'offers/offer/{offerId}'),
})
