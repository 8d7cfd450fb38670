/** How far a crew-manning request on a card has come. */
export const CrewingStatus = {
  PENDING_QUOTE: 'PENDING_QUOTE',
  PENDING_CONFIRM: 'PENDING_CONFIRM',
  QUOTATION_CONFIRMED: 'QUOTATION_CONFIRMED',
  EXPIRED: 'EXPIRED',
} as const
export type CrewingStatus = (typeof CrewingStatus)[keyof typeof CrewingStatus]
