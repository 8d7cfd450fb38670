import { CrewingStatus } from '@/chat'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { translate } from '@/i18n/translate'

/** The keys of what a status is called. */
export const STATUS_WORDS: Record<CrewingStatus, string> = {
  PENDING_QUOTE: 'Crew_Manning_Order_List_Status_Pending_for_Quote',
  PENDING_CONFIRM: 'Crew_Manning_Order_List_Status_Pending_for_Confirm',
  QUOTATION_CONFIRMED: 'Crew_Manning_Order_List_Status_Quotation_Confirmed',
  EXPIRED: 'Crew_Manning_Order_List_Status_Expired',
}

/** One that only the server knows is shown by its code. */
export function statusWord(status?: string) {
  const key = Object.entries(STATUS_WORDS).find(([code]) => code === status)?.[1]
  return key ? translate(key) : status || EMPTY_PLACEHOLDER
}

export const stateOf = (status?: CrewingStatus) =>
  status === CrewingStatus.QUOTATION_CONFIRMED
    ? 'done'
    : status === CrewingStatus.EXPIRED
      ? 'over'
      : 'underWay'
