import { afterClaim } from '@/core/api/guestRecords'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { PortAgencyApi } from './PortAgencyApi'
import type { AccountRecord, CallRecord } from './records'

/** What one agency estimates for a call, or what it has cost there. */
export interface CallAccount {
  call: CallRecord
  account: AccountRecord
}

/** Whether it is paid, some servers say of the call alone. */
const withStage = (account: AccountRecord, call: CallRecord): AccountRecord => ({
  ...account,
  paymentStatus: account.paymentStatus ?? call.paymentStatus,
  operationStatus: account.operationStatus ?? call.operationStatus,
})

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
    if (!account.data || !call?.data) return { ...account, data: undefined }
    return { ...account, data: { account: withStage(account.data, call.data), call: call.data } }
  })
