import { DeviceEvents } from '@/core/events/Emitter'
import { Role } from '@/core/roles/roles'

/** The order lists load again. */
export const REFRESH_ORDERS = 'refresh_tab_list'
/** An order has moved to another tab: `{ pageNum }`. */
export const ORDER_MOVED = 'PaySuccess'

/** The tabs, in their order. Whoever moves an order names its tab by the place in this list. */
export const ORDER_STATUSES = ['NW', 'PD', 'CMD', 'PAING', 'PAD', 'DEL', 'FIN', 'REJ', 'CXD']

const WORDS: Record<string, string> = {
  NW: 'lang_status_new',
  PD: 'lang_status_pending',
  CMD: 'filter_status_confirmed',
  PAING: 'Crew_Payment_Confirming',
  PAD: 'lang_status_paid',
  DEL: 'On_going_Delivery',
  FIN: 'lang_Completed',
  REJ: 'financing_application_rejected',
  CXD: 'filter_status_cancelled',
}

/** Courses are held, and not delivered. */
const COURSE_WORDS: typeof WORDS = { DEL: 'Crew_training_start', FIN: 'Crew_Training_Completed' }

/** The key of what a status is called in a line of business. */
export const statusWord = (status: string, line?: string) =>
  (line === Role.Crewing && COURSE_WORDS[status]) || WORDS[status] || ''

/** Open lists go to the tab where an order is now. */
export const showMoved = (status: string) =>
  DeviceEvents.publish(ORDER_MOVED, { pageNum: ORDER_STATUSES.indexOf(status) })
