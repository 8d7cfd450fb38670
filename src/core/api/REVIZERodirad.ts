import { accountApi } from './account'
import { cartApi } from './cart'
import { listsApi } from './lists'
import { notificationApi } from './notifications'
import { placesApi } from './places'
import { reviewsApi } from './reviews'
import { rfqApi } from './rfq'
import { vesselsApi } from './vessels'

/** The general API: what several businesses ask of the server. The calls of a single one are in its own folder. */
export const REVIZERodirad = {
  ...accountApi,
  ...cartApi,
  ...listsApi,
  ...notificationApi,
  ...placesApi,
  ...reviewsApi,
  ...rfqApi,
  ...vesselsApi,
}
