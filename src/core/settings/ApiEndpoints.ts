import { account } from './endpoints/account'
import { cart } from './endpoints/cart'
import { homeLists } from './endpoints/homeLists'
import { lists } from './endpoints/lists'
import { market } from './endpoints/market'
import { orders } from './endpoints/orders'
import { places } from './endpoints/places'
import { reviews } from './endpoints/reviews'
import { rfq } from './endpoints/rfq'

export * from './deployment'
export { otherPaths } from './endpoints/others'

/** The operations that several parts of the application use. */
export const paths = {
  ...account,
  ...cart,
  ...homeLists,
  ...lists,
  ...market,
  ...orders,
  ...places,
  ...reviews,
  ...rfq,
}
