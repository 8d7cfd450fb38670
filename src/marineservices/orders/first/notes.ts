import type { MSOrderRecord } from '../records'
import { MarineServiceStatus } from '../statuses'

const { New, Quoted, Confirmed, Paid, Job_Completed, Closed, Reviewed } = MarineServiceStatus

/** How an order goes on, as keys: services below 6 are paid before the work, the others after it. */
const NOTES: Record<string, readonly [paidBefore: string, paidAfter: string] | undefined> = {
  [New]: ['MS_status_new', 'MS_status_new'],
  [Quoted]: ['MS_status_quoted', 'MS_status_quoted'],
  [Confirmed]: ['MS_status_payment', 'MS_status_confirmed'],
  [Paid]: ['MS_status_confirmed', 'MS_status_Job_Completed'],
  [Job_Completed]: ['MS_status_Job_Completed', 'MS_status_payment'],
  [Closed]: ['MS_status_closed', 'MS_status_closed'],
  [Reviewed]: ['MS_status_reviewed', 'MS_status_reviewed'],
}

export const firstOrderNote = ({ status, serviceId }: Pick<MSOrderRecord, 'status' | 'serviceId'>) =>
  NOTES[status]?.[Number.parseInt(serviceId ?? '', 10) < 6 ? 0 : 1]
