import type { RouteLink } from '@/core/navigation/AppRoutes'
import { isOwed, isToRevise, isUnpaid } from '../callStage'
import type { CallRow, CallStatus } from '../records'

const PAGES = {
  O: 'PDADetailsScreen',
  A: 'PDADetailsScreen',
  V: 'SOConfirmFDAScreen',
  Z: 'FDADetailsScreen',
  E: 'PDADetailsScreen',
  X: 'PDADetailsScreen',
} as const satisfies Record<CallStatus, string>

/** The page of one agency's account. */
export const accountLink = (status: CallStatus, rfqId: string, quotationId: string): RouteLink => [
  PAGES[status],
  { rfqId, quotationId },
]

type Call = Pick<
  CallRow,
  'rfqId' | 'quotationId' | 'quotationCount' | 'status' | 'paymentStatus' | 'operationStatus'
>

/** What an owner does next with a call: the key of its button's text, and where the call is read. */
export function callStep(call: Call): { title: string; link: RouteLink; isToPay?: boolean } {
  const { rfqId, quotationId, status, quotationCount = 0 } = call
  if (!quotationId)
    return { title: quotationCount ? 'PA_view_pda_here' : 'view', link: ['SOOfferListScreen', { rfqId }] }
  const link = accountLink(status, rfqId, quotationId)
  if (isUnpaid(call) || isOwed(call)) return { title: 'PA_Pay_Now', link, isToPay: true }
  return { title: status === 'V' && !isToRevise(call) ? 'PA_check_FDA' : 'view', link }
}
