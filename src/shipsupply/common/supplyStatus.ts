import type { StatusTagProps } from '@/kit/record/StatusTag'

export type EnquiryStatus =
  | 'Pending_Quotation'
  | 'Received_Quotation'
  | 'Quotation_Accepted'
  | 'Pending_Payment'
  | 'Paid'
  | 'Completed'
  | 'Cancelled'
  | 'Rejected'
  | 'Expired'

interface StatusWords extends Pick<StatusTagProps, 'state' | 'isUrgent'> {
  status: EnquiryStatus
  /** The key of what it is called. */
  name: string
  /** How many of the steps request, offer and payment it has come to. Left out: they say nothing any more. */
  step?: 1 | 2 | 3
}

/** How far requests for supplies come. Urgent is what waits for the buyer. */
const STATUSES: readonly StatusWords[] = [
  { status: 'Pending_Quotation', name: 'SS_pendingQuotation', step: 1 },
  { status: 'Received_Quotation', name: 'SS_receivedQuotation', isUrgent: true, step: 2 },
  { status: 'Quotation_Accepted', name: 'SS_acceptedQuotation', isUrgent: true, step: 3 },
  { status: 'Pending_Payment', name: 'SS_pendingPayment', isUrgent: true, step: 3 },
  { status: 'Paid', name: 'lang_status_paid' },
  { status: 'Completed', name: 'SS_filter_status_completed', state: 'done' },
  { status: 'Cancelled', name: 'SS_filter_status_closed', state: 'over' },
  { status: 'Rejected', name: 'SS_financing_application_rejected', state: 'over' },
  { status: 'Expired', name: 'SS_expired', state: 'over' },
]

const ACCEPTED: readonly (string | undefined)[] = [
  ...['Quotation_Accepted', 'Pending_Payment', 'Paid', 'Completed'],
]

/** Its buyer has taken an offer. */
export const isAccepted = (status?: string) => ACCEPTED.includes(status)

/** It came to nothing. */
export const isOver = (status?: string) => getStatuData(status)?.state === 'over'

export const getStatuData = (status?: string) => STATUSES.find((one) => one.status === status)
