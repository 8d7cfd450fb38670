import { accountApi } from './account'
import { crewingApi } from './crewing'
import { filterApi } from './filters'
import { homeApi } from './home'
import { minisiteApi } from './minisite'
import { moneyApi } from './money'
import { notificationApi } from './notifications'
import { ordersApi } from './orders'
import { placesApi } from './places'
import { reviewsApi } from './reviews'
import { rfqApi } from './rfq'
import { shipsalesApi } from './shipsales'
import { shopApi } from './shop'
import { toolsApi } from './tools'

/** The general API: every server operation that is not one business's own. */
export const REVIZERodirad = {
  ...accountApi,
  ...crewingApi,
  ...filterApi,
  ...homeApi,
  ...minisiteApi,
  ...moneyApi,
  ...notificationApi,
  ...ordersApi,
  ...placesApi,
  ...reviewsApi,
  ...rfqApi,
  ...shipsalesApi,
  ...shopApi,
  ...toolsApi,
}
