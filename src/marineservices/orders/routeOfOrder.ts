import { marineOrderTypes } from '@/core/settings/codes'
import { isNewOrder, kindOf, kindOfOrder, type OrderKind } from './kinds'
import { ORDER_PAGES, type OrderRoute } from './orderPages'
import type { MSOrderRecord, ServiceOrder } from './records'
import { NewMSStatus } from './statuses'

const pageFor = (kind: OrderKind) => ORDER_PAGES.find((page) => page.kind === kind)?.route

/** For the way back to an order whose page has gone. */
export const pageOf = (order: ServiceOrder) => pageFor(kindOfOrder(order))

const QUOTED: readonly (string | undefined)[] = [NewMSStatus.Open, NewMSStatus.Quoted]

/** The page of an order. Some have none. */
export function routeOfOrder(order: MSOrderRecord): OrderRoute | undefined {
  const { status, cancelStatus } = order
  const type = Number(order.type)
  if (type === marineOrderTypes.unshownEndorsement) return undefined
  if (!isNewOrder(type)) return ORDER_PAGES.find((page) => page.type === type)?.route ?? 'OrderDetails'
  // Of services without a page of their own, it depends on whether they are quoted still.
  const isQuoted = QUOTED.includes(status) || cancelStatus === NewMSStatus.Quoted
  return pageFor(kindOf(order)) ?? (isQuoted ? 'OrderSupply' : 'NewCategoryDetails')
}
