import { MarineServiceApi } from '../../MarineServiceApi'
import type { OrderKind } from '../kinds'
import type { OrderRoute } from '../records'
import type { OrderCalls } from './CategoryOrderStore'

/** An order says of which type it is only in the lists. These pages are for one type each. */
const TYPES: { [Route in OrderRoute]?: number } = { CTMDetails: 5, CEAOrderDetailScreen: 7 }
/** And these for one kind of service, whose code not every order has. */
const KINDS: { [Route in OrderRoute]?: OrderKind } = {
  EmergencyOrderDetails: 'emergency',
  MsCustomServiceDetailsInScreen: 'custom',
}

/** For the page of a current order, by its route. */
export function callsFor(name = ''): OrderCalls {
  const route = name as OrderRoute
  return {
    async read(rfqId, supplierId) {
      const answer = await MarineServiceApi.getOrderDetailNew(rfqId, supplierId, TYPES[route])
      return { ...answer, data: answer.data && { ...answer.data, kind: KINDS[route] } }
    },
    accept: MarineServiceApi.acceptV3,
  }
}
