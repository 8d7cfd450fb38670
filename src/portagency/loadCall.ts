import { isSaid, type Result } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { findRow } from './findRow'
import { isOwnCall } from './isOwnCall'
import { PortAgencyApi } from './PortAgencyApi'
import type { CallRecord } from './records'

/** What was sent as a guest may name no company, also after the sign-in. The reader's own list tells then whose it is. */
export async function loadCall(rfqId: string): Promise<Result<CallRecord>> {
  const answer = await PortAgencyApi.paReqDetails(rfqId)
  const { data: call } = answer
  if (!call || call.companyId || isOwnCall(call)) return answer
  const own = { ...call, companyId: currentUser.userInformation.companyId }
  const row = await findRow(own)
  // An owner must not be taken for an agency because the list has not come.
  if (!isSaid(row)) return { ...row, data: undefined }
  return row.data ? { ...answer, data: own } : answer
}
