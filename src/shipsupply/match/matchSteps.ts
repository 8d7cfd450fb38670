import { orderWords } from '../orders/orderStatus'
import type { SupplyEnquiry } from '../requests/records'
import { orderStatusOf } from './readMatch'

/** What the platform asks of the buyer, and what its button says in a list. */
const TITLES = {
  decide: 'lang_View_Quotation',
  order: 'SS_cartdetails_button_confirmorder',
  pay: 'SS_order_detail_pay',
  receive: 'SS_Comfirm_delivery',
  review: 'SS_order_btn_write_review',
} as const

export type MatchStep = keyof typeof TITLES

export const titleOf = (step: MatchStep) => TITLES[step]

/** Left out: it is somebody else's turn, or it is over. */
export function stepOf(match: SupplyEnquiry): MatchStep | undefined {
  const { status, orderStatus = orderStatusOf(match) } = match
  if (status === 'Received_Quotation') return 'decide'
  const next = orderWords(orderStatus)?.next
  return next === 'pay' && status === 'Quotation_Accepted' ? 'order' : next
}
