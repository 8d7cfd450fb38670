import { MarineServiceApi } from '../../MarineServiceApi'
import type { OrderRoute } from '../records'
import type { OrderCalls } from './CategoryOrderStore'

/** An order says of which type it is only in the lists. These pages are for one type each. */
const TYPES: { [Route in OrderRoute]?: number } = { CTMDetails: 5, CEAOrderDetailScreen: 7 }

/** For the page of a current order, by its route. */
export const callsFor = (route = ''): OrderCalls => ({
  read: (rfqId, supplierId) =>
    MarineServiceApi.getOrderDetailNew(rfqId, supplierId, TYPES[route as OrderRoute]),
  accept: MarineServiceApi.acceptV3,
})
