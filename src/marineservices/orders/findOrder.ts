import { afterClaim } from '@/core/api/guestRecords'
import { isSaid, type Result } from '@/core/request/ErrorCode'
import { after } from '@/core/request/quietly'
import { MarineServiceApi } from '../MarineServiceApi'
import { readFirst } from './first/calls'
import { isNewOrder } from './kinds'
import type { OrderParams, ServiceOrder } from './records'

/** The record of an order. Where nobody knows its type, what is no current one may be of the first generation. */
export async function findOrder(
  { rfqId, type }: OrderParams,
  supplierId?: string,
): Promise<Result<ServiceOrder>> {
  if (type && !isNewOrder(type)) return readFirst(rfqId)
  const read = () => MarineServiceApi.getOrderDetailNew(rfqId, supplierId, type)
  return after(
    () => afterClaim(read, 'marineServices'),
    (current) => (!type && !current.data && isSaid(current) ? readFirst(rfqId) : current),
  )
}
