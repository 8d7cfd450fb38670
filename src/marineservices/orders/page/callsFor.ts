import { MarineServiceApi } from '../../MarineServiceApi'
import { findOrder } from '../findOrder'
import { acceptFirst } from '../first/calls'
import { isNewOrder } from '../kinds'
import { pageNamed } from '../orderPages'
import type { OrderParams } from '../records'
import type { OrderCalls } from './CategoryOrderStore'

/** For the page of an order: each generation has operations of its own. */
export function callsFor(route?: string, params?: Pick<OrderParams, 'type'>): OrderCalls {
  const { kind, ...page } = pageNamed(route)
  let type = params?.type ?? page.type
  return {
    async read(rfqId, supplierId) {
      const { data: order, ...answer } = await findOrder({ rfqId, type }, supplierId)
      // From now on, only its own generation is asked.
      type = order?.type ?? type
      return { ...answer, data: order && { ...order, kind } }
    },
    accept: (acceptance, order) =>
      isNewOrder(order.type) ? MarineServiceApi.acceptV3(acceptance) : acceptFirst(acceptance, order),
  }
}
