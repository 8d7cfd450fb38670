import type { SupplyEnquiry } from '../requests/records'

/** What the platform asks of the buyer, and what its button says in a list. */
const TITLES = {
  decide: 'lang_View_Quotation',
  order: 'SS_cartdetails_button_confirmorder',
  pay: 'SS_order_detail_pay',
  receive: 'SS_Comfirm_delivery',
} as const

export type MatchStep = keyof typeof TITLES

export const titleOf = (step: MatchStep) => TITLES[step]

const STEPS: { [Status in NonNullable<SupplyEnquiry['status']>]?: MatchStep } = {
  Received_Quotation: 'decide',
  Quotation_Accepted: 'order',
  Pending_Payment: 'pay',
}

/** Left out: it is somebody else's turn, or it is over. What was paid can be received once its invoice is there. */
export function stepOf({ status, generateStatus }: SupplyEnquiry): MatchStep | undefined {
  if (status === 'Paid') return generateStatus === 3 ? 'receive' : undefined
  return status && STEPS[status]
}
