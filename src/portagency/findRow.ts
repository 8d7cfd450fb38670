import type { Result } from '@/core/request/ErrorCode'
import { isOwnCall } from './isOwnCall'
import { PortAgencyApi } from './PortAgencyApi'
import type { CallRecord, CallRow } from './records'

/** Its row in the reader's list: a call by itself does not say with which account it goes on. */
export async function findRow(call: CallRecord): Promise<Result<CallRow>> {
  const load = isOwnCall(call) ? PortAgencyApi.getBuyOrders : PortAgencyApi.getSellOrders
  const pagination = { pageIndex: 1, pageSize: 100 }
  const answer = await load({ status: 'ALL', keyword: call.rfqNo, pagination })
  return { ...answer, data: answer.data?.list?.find(({ rfqId }) => rfqId === call.rfqId) }
}
