import { isNewOrder, isReadOnly, kindOf, kindOfOrder, type OrderKind } from './kinds'
import type { MSOrderRecord, OrderRoute, ServiceOrder } from './records'
import { NewMSStatus } from './statuses'

/** Of all others it depends on whether they are quoted still. */
const PAGES: { [Kind in OrderKind]?: OrderRoute } = {
  helicopter: 'NewOrderDetails',
  tanks: 'NewOrderDetails',
  emergency: 'EmergencyOrderDetails',
  custom: 'MsCustomServiceDetailsInScreen',
  cash: 'CTMDetails',
  endorsement: 'CEAOrderDetailScreen',
}

/** For the way back to an order whose page has gone. */
export const pageOf = (order: ServiceOrder) => PAGES[kindOfOrder(order)]

const QUOTED: readonly (string | undefined)[] = [NewMSStatus.Open, NewMSStatus.Quoted]

/** The page of an order. Those of type 6 have none. */
export function routeOfOrder(order: MSOrderRecord): OrderRoute | undefined {
  const { status, cancelStatus } = order
  const type = Number(order.type)
  if (type === 6) return undefined
  if (!isNewOrder(type)) return isReadOnly(type) ? 'MarineOrderDetailScreen' : 'OrderDetails'
  const isQuoted = QUOTED.includes(status) || cancelStatus === NewMSStatus.Quoted
  return PAGES[kindOf(order)] ?? (isQuoted ? 'OrderSupply' : 'NewCategoryDetails')
}
