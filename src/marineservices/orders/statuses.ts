import { firstMarineOrderStatuses, marineOrderStatuses } from '@/core/settings/codes'

/** As the servers write them. */
export const NewMSStatus = {
  Open: 'Open',
  Quoted: 'Quoted',
  Unpaid: 'Unpaid',
  IN_PROGRESS: 'In Progress',
  Completed: 'Completed',
  Pending_Payment: 'Pending Payment',
  Closed: 'Closed',
  Reviewed: 'Reviewed',
  Expired: 'Expired',
  Cancelled: marineOrderStatuses.cancelled,
  Appointed: marineOrderStatuses.appointed,
} as const
export type NewMSStatus = (typeof NewMSStatus)[keyof typeof NewMSStatus]

/** Of orders of the first generation. */
export const MarineServiceStatus = {
  New: 'New',
  Quoted: 'Quoted',
  Confirmed: firstMarineOrderStatuses.confirmed,
  Paid: firstMarineOrderStatuses.paid,
  Job_Completed: firstMarineOrderStatuses.jobCompleted,
  Closed: firstMarineOrderStatuses.closed,
  Reviewed: firstMarineOrderStatuses.reviewed,
} as const

/** Nobody has quoted it yet. */
export const isOpen = (status: string) => status === NewMSStatus.Open || status === MarineServiceStatus.New

/** A cancelled order looks as it did before that. */
export const shownStatus = ({ status, cancelStatus }: { status: string; cancelStatus?: string }) =>
  status === NewMSStatus.Cancelled ? (cancelStatus ?? status) : status

/** Under which a user finds the orders, as the servers name them. */
export const ORDER_TABS = ['All', 'Open', 'Unpaid', 'In Progress', 'Completed', 'Closed'] as const
export type OrderTab = (typeof ORDER_TABS)[number]

const UNDER: Record<Exclude<OrderTab, 'All'>, readonly string[]> = {
  Open: [NewMSStatus.Open, NewMSStatus.Quoted, MarineServiceStatus.New],
  Unpaid: [NewMSStatus.Unpaid],
  'In Progress': [NewMSStatus.IN_PROGRESS, MarineServiceStatus.Confirmed, MarineServiceStatus.Paid],
  Completed: [NewMSStatus.Completed, NewMSStatus.Pending_Payment, MarineServiceStatus.Job_Completed],
  Closed: [NewMSStatus.Closed, NewMSStatus.Reviewed, NewMSStatus.Expired, NewMSStatus.Cancelled],
}

/** Where an order is found besides "All". */
export const tabOf = (status: string) =>
  ORDER_TABS.find((tab) => tab !== 'All' && UNDER[tab].includes(status))
