import { translate } from '@/i18n/translate'
import type { StatusTagProps } from '@/kit/record/StatusTag'
import { MarineServiceStatus, NewMSStatus } from './statuses'

interface StatusWords extends Pick<StatusTagProps, 'state' | 'isUrgent'> {
  label: string
}

const over = { state: 'over' } as const
const done = { state: 'done' } as const

const WORDS: Record<string, StatusWords | undefined> = {
  [NewMSStatus.Open]: { label: 'MS_open' },
  [NewMSStatus.Quoted]: { label: 'service_quoted', isUrgent: true },
  [NewMSStatus.Unpaid]: { label: 'MS_unpaid', isUrgent: true },
  [NewMSStatus.IN_PROGRESS]: { label: 'MS_in_progress' },
  [NewMSStatus.Completed]: { label: 'MS_completed', isUrgent: true },
  [NewMSStatus.Pending_Payment]: { label: 'MS_pending_payment', isUrgent: true },
  [NewMSStatus.Closed]: { label: 'MS_closed', ...done },
  [NewMSStatus.Reviewed]: { label: 'service_reviewed', ...done },
  [NewMSStatus.Expired]: { label: 'lang_RFQ_Status_EXPIRED', ...over },
  [NewMSStatus.Cancelled]: { label: 'MS_cancelled', ...over },
  // Only orders of the first generation have these.
  [MarineServiceStatus.New]: { label: 'MS_tranlate_new' },
  [MarineServiceStatus.Confirmed]: { label: 'MS_tranlate_confirmed' },
  [MarineServiceStatus.Paid]: { label: 'MS_tranlate_payment' },
  [MarineServiceStatus.Job_Completed]: { label: 'MS_tranlate_Job_Completed' },
}

/** What a status is called; one that is not known speaks for itself. */
export const changeNewStatus = (status = '') => {
  const { label } = WORDS[status] ?? {}
  return label ? translate(label) : status
}

/** For the `StatusTag` of an order. */
export const statusTag = (status = ''): StatusTagProps => ({
  ...WORDS[status],
  text: changeNewStatus(status),
})
