import { isSaid, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { currentUser } from '@/core/user/currentUser'
import { findRow } from './findRow'
import { isOwnCall } from './isOwnCall'
import { PortAgencyApi } from './PortAgencyApi'
import type { CallRecord, CallRow } from './records'

export interface ReadCall {
  call: CallRecord
  /** Of the reader's list, where it had to be looked up to know whose call it is. */
  row?: CallRow
}

/** What was sent as a guest may name no company, also after the sign-in. The reader's own list tells then whose it is. */
export async function loadCall(rfqId: string): Promise<Result<ReadCall>> {
  const carryOn = carryingOn()
  const { data: call, ...answer } = await PortAgencyApi.paReqDetails(rfqId)
  if (!call) return answer
  if (call.companyId || isOwnCall(call)) return { ...answer, data: { call } }
  const own = { ...call, companyId: currentUser.userInformation.companyId }
  const found = await carryOn(() => findRow(own))
  // An owner must not be taken for an agency because the list has not come.
  if (!isSaid(found)) return { ...found, data: undefined }
  return { ...answer, data: found.data ? { call: own, row: found.data } : { call } }
}
