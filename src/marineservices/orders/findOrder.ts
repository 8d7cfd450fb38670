import { afterClaim } from '@/core/api/guestRecords'
import { isSaid, type Result } from '@/core/request/ErrorCode'
import { MarineServiceApi } from '../MarineServiceApi'
import { firstCalls } from './first/calls'
import type { ServiceOrder } from './records'

/** An order of which only the id is known: what is no current one may be of the first generation. */
export async function findOrder(rfqId: string): Promise<Result<ServiceOrder>> {
  const current = await afterClaim(() => MarineServiceApi.getOrderDetailNew(rfqId), 'marineServices')
  const isOther = !current.data && isSaid(current)
  return isOther ? firstCalls().read(rfqId) : current
}
