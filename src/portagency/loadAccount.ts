import { afterClaim } from '@/core/api/guestRecords'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { isAccepted } from './callStage'
import { findRow } from './findRow'
import { isOwnCall } from './isOwnCall'
import { loadCall } from './loadCall'
import { PortAgencyApi } from './PortAgencyApi'
import type { AccountRecord, CallRecord, CallRow } from './records'
import { needsRow, standingOf } from './standing'

/** What one agency estimates for a call, or what it has cost there. */
export interface CallAccount {
  call: CallRecord
  account: AccountRecord
}

function together(call: CallRecord, account: AccountRecord, row?: CallRow, hasFailed = false): CallAccount {
  // Without the list, this account is taken for the one that was accepted. Whatever is pressed there asks for the list again.
  const said = hasFailed && isOwnCall(call) ? { ...call, quotationId: account.id } : row
  const standing = standingOf(call, said, account)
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
const load = (quotationId: string, rfqId: string | undefined, isToAct: boolean) =>
  afterClaim(async (): Promise<Result<CallAccount>> => {
    const carryOn = carryingOn()
    const reading = PortAgencyApi.paQuotationDetails(quotationId)
    const callId = rfqId ?? (await reading).data?.rfqId
    const read = callId === undefined ? undefined : await carryOn(() => loadCall(callId))
    const account = await reading
    const failed = [account, read].find((answer) => answer && !isDone(answer))
    if (failed) return { ...failed, data: undefined }
    if (!account.data || !read?.data) return { ...account, data: undefined }
    const { call, row } = read.data
    const isEnough = row || !(isToAct || needsRow(call, account.data))
    const found: Result<CallRow> = isEnough ? { ...account, data: row } : await carryOn(() => findRow(call))
    if (isToAct && !isDone(found)) return { ...found, data: undefined }
    return { ...account, data: together(call, account.data, found.data, !isDone(found)) }
  })

/** To read it. Mostly the call and the account are enough, and where the list of calls fails, they have to be. */
export const loadAccount = (quotationId: string, rfqId?: string) => load(quotationId, rfqId, false)

/** For whoever presses something there: without its row in the list of calls, another agency might be paid. */
export const loadAccountToAct = (quotationId: string, rfqId?: string) => load(quotationId, rfqId, true)
