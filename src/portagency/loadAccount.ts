import { afterClaim } from '@/core/api/guestRecords'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { PortAgencyApi } from './PortAgencyApi'
import type { AccountRecord, CallRecord } from './records'

/** What one agency estimates for a call, or what it has cost there. */
export interface CallAccount {
  call: CallRecord
  account: AccountRecord
}

/** A chat knows the account alone: the call is then read after it. */
export const loadAccount = (quotationId: string, rfqId?: string) =>
  afterClaim(async (): Promise<Result<CallAccount>> => {
    const reading = PortAgencyApi.paQuotationDetails(quotationId)
    const callId = rfqId ?? (await reading).data?.rfqId
    const [account, call] = await Promise.all([
      reading,
      callId === undefined ? undefined : PortAgencyApi.paReqDetails(callId),
    ])
    const failed = [account, call].find((answer) => answer && !isDone(answer))
    if (failed) return { ...failed, data: undefined }
    return { ...account, data: account.data && call?.data && { account: account.data, call: call.data } }
  })
