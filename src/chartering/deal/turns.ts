import { isOwnCargo } from '../market/posting'
import { CargoStatus, type CharterOffer } from '../records'

/** What one side can do next. */
export type NextStep = 'offer' | 'revise' | 'accept' | 'recap' | 'lift' | 'finish'

/** Where a deal stands, for one of its sides. All texts are keys. */
export interface Turn {
  /** Of the page. */
  title: string
  /** Who has to do what. */
  says: string
  /** The reader has to do it. */
  step?: NextStep
  until?: number
}

const { STATUS_CANCELLED, STATUS_EXPIRED, STATUS_INVALID, ...open } = CargoStatus

const TERMS = 'CH_shipowner_offersr_terms'
const FIXED = 'CH_my_order_fixed'
const DELIVERED: Turn = { title: FIXED, says: 'CH_turn_over' }

const CHARTERERS: Partial<Record<string, Turn>> = {
  [open.STATUS_INVITED]: { title: TERMS, says: 'CH_turn_offer_awaited' },
  [open.STATUS_NEW_OFFER]: { title: TERMS, says: 'CH_turn_accept', step: 'accept' },
  [open.STATUS_ACCEPTED]: { title: TERMS, says: 'CH_turn_recap_awaited' },
  [open.STATUS_ON_SUB]: { title: TERMS, says: 'CH_order_list_tips_onsub', step: 'lift' },
  [open.STATUS_FIXED]: { title: FIXED, says: 'CH_turn_final_awaited' },
  [open.STATUS_DELIVERED]: DELIVERED,
}

const OWNERS: Partial<Record<string, Turn>> = {
  [open.STATUS_INVITED]: { title: TERMS, says: 'CH_turn_offer', step: 'offer' },
  [open.STATUS_NEW_OFFER]: { title: TERMS, says: 'CH_turn_answer_awaited', step: 'revise' },
  [open.STATUS_ACCEPTED]: { title: 'CH_upload_recap', says: 'CH_upload_recap_tip', step: 'recap' },
  [open.STATUS_ON_SUB]: { title: 'CH_onSub', says: 'CH_lift_sub_tip' },
  [open.STATUS_FIXED]: { title: FIXED, says: 'CH_turn_final', step: 'finish' },
  [open.STATUS_DELIVERED]: DELIVERED,
}

/** Of a cargo that is still open, an owner whose offer has run out or was taken back may make another one. */
const mayOfferAnew = ({ offerStatus, cargoStatus }: CharterOffer) =>
  cargoStatus === open.STATUS_OPEN && (offerStatus === STATUS_EXPIRED || offerStatus === STATUS_CANCELLED)

const OVER: Partial<Record<string, string>> = {
  [STATUS_EXPIRED]: 'CH_turn_expired',
  [STATUS_INVALID]: 'CH_turn_lost',
}

export function turnOf(offer: CharterOffer): Turn {
  const { offerStatus, expiredTime, expireTime, finalAmountInfo } = offer
  const isCharterer = isOwnCargo(offer)
  const turn = (isCharterer ? CHARTERERS : OWNERS)[offerStatus]
  if (!turn)
    return {
      title: isCharterer ? 'CH_MyCargoDetail_title' : 'mybusiness_biz_MyOrderDetail_title',
      says: OVER[offerStatus] ?? 'CH_turn_cancelled',
      step: !isCharterer && mayOfferAnew(offer) ? 'offer' : undefined,
    }
  if (finalAmountInfo) return DELIVERED
  const ends: Partial<Record<string, number>> = {
    [open.STATUS_NEW_OFFER]: expiredTime,
    [open.STATUS_ON_SUB]: expireTime,
  }
  return { ...turn, until: ends[offerStatus] }
}
