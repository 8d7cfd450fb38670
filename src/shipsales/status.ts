import { translate } from '@/i18n/translate'

/** How far an enquiry has come, or what a user has written of a vessel himself: by the code of the server. */
export const STATUSES = [
  { name: 'SP_enquriy_new', look: 'underWay' },
  { name: 'SP_enquriy_processing', look: 'underWay' },
  { name: 'SP_enquriy_negotiation', look: 'underWay' },
  { name: 'SP_enquriy_completed', look: 'done' },
  { name: 'SP_sell_status_Withdraw', look: 'over' },
] as const

/** What a vessel or an enquiry is called at a status; -2 takes the mark of a favourite away. */
export function getStatusText(status: number) {
  if (status === -2) return translate('SP_cancel_favourite')
  return translate(STATUSES[status]?.name ?? 'SP_favorites')
}

const GONE = [undefined, 'SP_sell_status_sold', 'SP_sell_status_Withdraw']

/** Why buyers can no longer have a vessel, as the key of a text. Some servers say nothing of those on sale. */
export const goneAs = ({ sellStatus = 0 }: { sellStatus?: number }) => GONE[sellStatus]

/** Her seller has taken her back: nobody can follow her any more. Some servers write the code as text. */
export const isWithdrawn = ({ sellStatus }: { sellStatus?: number }) => Number(sellStatus) === 2
