import { afterClaim } from '@/core/api/guestRecords'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { PortAgencyApi } from './PortAgencyApi'
import type { AccountRecord, CallRecord } from './records'

/** What one agency estimates for a call, or what it has cost there. */
export interface CallAccount {
  call: CallRecord
  account: AccountRecord
}

/** Whether it is paid, servers say of the call alone, and which account that is about, of the account. */
function together(account: AccountRecord, call: CallRecord): CallAccount {
  const { paymentStatus, operationStatus } = call
  const { supplyId, id: quotationId } = account
  return {
    account: { paymentStatus, operationStatus, ...account, quotationId },
    call: { ...call, supplyId, quotationId },
  }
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
    if (!account.data || !call?.data) return { ...account, data: undefined }
    return { ...account, data: together(account.data, call.data) }
  })
