import { isAccepted, isOpen, stageOf } from './callStage'
import { isOwnCall } from './isOwnCall'
import type { AccountRecord, CallRecord, CallStatus, Standing } from './records'

const PATH: (CallStatus | undefined)[] = ['O', 'A', 'V', 'Z', 'E', 'X']

type Records = readonly (Standing | undefined)[]

/** The first of them that says it. */
const told = <Field extends keyof Standing>(records: Records, field: Field) =>
  records.map((record) => record?.[field] ?? undefined).find((said) => said !== undefined)

const farthest = (records: Records) =>
  records
    .flatMap((record) => record?.status ?? [])
    .reduce((one, other) => (PATH.indexOf(other) > PATH.indexOf(one) ? other : one), 'O')

/**
 * How far a call, or one agency's account for it, is with the reader. Three records tell, and one may lag behind another:
 * - the row in the reader's list. An owner's names the account that is accepted, and how far that one is. An agency's is
 *   about its own account, and alone knows that another final one is wanted.
 * - the call: how far it is and what is to be paid, but not for which account.
 * - the account: for sure only that the final one is there.
 */
export function standingOf(call: CallRecord, row?: Standing, account?: AccountRecord): Standing {
  const own = account && { ...account, quotationId: account.id }
  const isOwner = isOwnCall(call)
  const records = isOwner ? [row, call, own] : [row, own, call]
  const isTaken = isAccepted(row) || isAccepted(call)
  // Of an open call all estimates count, also where its row names one of them.
  const accepted = isTaken ? row?.quotationId : undefined
  const standing = {
    supplyId: told([own, row, call], 'supplyId'),
    quotationId: isOwner ? (own?.quotationId ?? accepted) : told([own, row, call], 'quotationId'),
  }
  const isOther = own && isTaken && (accepted ? accepted !== own.quotationId : !isAccepted(own))
  if (isOwner && isOther) return { ...standing, status: 'X' }
  // An agency's account waits among the open ones until it is paid.
  const status = isOwner ? farthest(records) : (told(records, 'status') ?? 'O')
  // Of a call that is open to an agency, it may be another one that is to be paid.
  const isOpenJob = !isOwner && status === 'O'
  return {
    ...standing,
    status,
    paymentStatus: told(isOpenJob ? [row, own] : records, 'paymentStatus'),
    operationStatus: told(records, 'operationStatus'),
    acceptedDttm: told(records, 'acceptedDttm'),
    isOutdated: told(records, 'isOutdated'),
  }
}

/**
 * Whether call and account do not say how far it is: one account is accepted, and this one does not know of it; or an agency
 * may have to wait for the payment, or to send another final account.
 */
export function needsRow(call: CallRecord, account: AccountRecord) {
  if (isAccepted(call) && isOpen(account)) return true
  const stage = stageOf(standingOf(call, undefined, account))
  return !isOwnCall(call) && (stage === 'unpaidUnderWay' || stage === 'final')
}
