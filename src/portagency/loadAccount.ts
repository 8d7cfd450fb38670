import { afterClaim } from '@/core/api/guestRecords'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { isAccepted } from './callStage'
import { findRow } from './findRow'
import { isOwnCall } from './isOwnCall'
import { loadCall } from './loadCall'
import { PortAgencyApi } from './PortAgencyApi'
import type { AccountRecord, CallRecord, CallRow } from './records'
import { standingOf } from './standing'

/** What one agency estimates for a call, or what it has cost there. */
export interface CallAccount {
  call: CallRecord
  account: AccountRecord
}

function together(call: CallRecord, account: AccountRecord, row?: CallRow): CallAccount {
  const standing = standingOf(call, row, account)
  const { supplyId, quotationId } = standing
  const isPayable = isOwnCall(call) && isAccepted(standing)
  return {
    call: { ...call, supplyId, quotationId },
    account: {
      ...account,
      ...standing,
      supplyId: account.supplyId,
      companyId: isPayable ? row?.companyId : undefined,
    },
  }
}

/** A chat knows the account alone: the call is then read after it. */
export const loadAccount = (quotationId: string, rfqId?: string) =>
  afterClaim(async (): Promise<Result<CallAccount>> => {
    const reading = PortAgencyApi.paQuotationDetails(quotationId)
    const callId = rfqId ?? (await reading).data?.rfqId
    const [account, call] = await Promise.all([reading, callId === undefined ? undefined : loadCall(callId)])
    const row = call?.data && (await findRow(call.data))
    // Without the row, another agency might be paid.
    const failed = [account, call, row].find((answer) => answer && !isDone(answer))
    if (failed) return { ...failed, data: undefined }
    if (!account.data || !call?.data) return { ...account, data: undefined }
    return { ...account, data: together(call.data, account.data, row?.data) }
  })
