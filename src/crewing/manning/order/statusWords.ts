import { CrewingStatus } from '@/chat'

/** The keys of what a status is called. */
export const STATUS_WORDS: Record<CrewingStatus, string> = {
  PENDING_QUOTE: 'Crew_Manning_Order_List_Status_Pending_for_Quote',
  PENDING_CONFIRM: 'Crew_Manning_Order_List_Status_Pending_for_Confirm',
  QUOTATION_CONFIRMED: 'Crew_Manning_Order_List_Status_Quotation_Confirmed',
  EXPIRED: 'Crew_Manning_Order_List_Status_Expired',
}

export const stateOf = (status: CrewingStatus) =>
  status === CrewingStatus.QUOTATION_CONFIRMED
    ? 'done'
    : status === CrewingStatus.EXPIRED
      ? 'over'
      : 'underWay'
