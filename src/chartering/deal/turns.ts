import type { RouteLink } from '@/core/navigation/AppRoutes'
import { countOf } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { getType, isCancelledType } from '../common/terms'
import { type CargoEnquiry, CargoStatus, type CharterOffer } from '../records'

/** What one side can do next. */
export type NextStep = 'offer' | 'revise' | 'accept' | 'recap' | 'lift' | 'finish'

/** Whom a deal waits for, as the keys of what cards say. */
export const WAITS = {
  reader: 'CH_turn_yours',
  charterer: 'CH_turn_charterer',
  owner: 'CH_turn_owner',
  offers: 'CH_turn_offers',
} as const

/** A deal in a list: where a press leads, and what its button says. */
export interface CardTurn {
  link: RouteLink
  button: string
  /** Nobody, once it is fixed or has come to nothing. */
  waitsFor?: keyof typeof WAITS
  until?: number
}

/** Where a deal stands, for one of its sides. */
export interface Turn extends CardTurn {
  /** Of its page. */
  title: string
  /** Who has to do what. */
  says: string
  /** The reader can do it. */
  step?: NextStep
}

type Deal = Partial<CharterOffer> & Pick<CharterOffer, 'offerId' | 'enquiryId'> & { mayOffer?: boolean }
type Page = (deal: Deal, isOrder: boolean) => RouteLink

// Pages begin with what a list knows of the deal.
const idsOf = ({ enquiryId, offerId }: Deal) => ({ enquiryId, offerId })
const form: Page = (deal) => ['MakeOfferScreen', idsOf(deal)]
const terms: Page = (deal) => ['CharteringShipownerOfferTermsScreen', { ...idsOf(deal), row: deal }]
const recap: Page = (deal) => ['CharteringUploadRecapScreen', { ...idsOf(deal), row: deal }]
const onSubjects: Page = (deal) => ['CharteringOnSubScreen', { ...idsOf(deal), row: deal }]
const lift: Page = (deal) => ['LiftSubScreen', { ...idsOf(deal), row: deal }]
const fixed: Page = (deal, isOrder) => ['MyOrderFixedScreen', { ...idsOf(deal), isOrder, row: deal }]

/** All texts are keys. */
interface Entry extends Pick<Turn, 'title' | 'says' | 'step' | 'waitsFor'> {
  page: Page
  /** Without one, it leads to the details. */
  button?: string
  /** What says until when. */
  until?: 'expiredTime' | 'expireTime'
}
type Table = Partial<Record<string, Entry>>

const { STATUS_OPEN, STATUS_INVITED, STATUS_NEW_OFFER, STATUS_ACCEPTED, STATUS_ON_SUB, ...later } =
  CargoStatus
const { STATUS_FIXED, STATUS_DELIVERED, STATUS_EXPIRED, STATUS_INVALID } = later

const TERMS = 'CH_shipowner_offersr_terms'
const FIXED = 'CH_my_order_fixed'
const DELIVERED: Entry = { title: FIXED, says: 'CH_turn_over', page: fixed }

const CHARTERERS: Table = {
  [STATUS_INVITED]: { title: TERMS, says: 'CH_turn_offer_awaited', waitsFor: 'owner', page: terms },
  [STATUS_NEW_OFFER]: {
    title: TERMS,
    says: 'CH_turn_accept',
    waitsFor: 'reader',
    step: 'accept',
    page: terms,
    until: 'expiredTime',
  },
  [STATUS_ACCEPTED]: { title: TERMS, says: 'CH_turn_recap_awaited', waitsFor: 'owner', page: terms },
  [STATUS_ON_SUB]: {
    title: TERMS,
    says: 'CH_order_list_tips_onsub',
    waitsFor: 'reader',
    step: 'lift',
    page: lift,
    button: 'CH_co_liftSub',
    until: 'expireTime',
  },
  [STATUS_FIXED]: { title: FIXED, says: 'CH_turn_final_awaited', page: fixed },
  [STATUS_DELIVERED]: DELIVERED,
}

const OWNERS: Table = {
  [STATUS_INVITED]: {
    title: TERMS,
    says: 'CH_turn_offer',
    waitsFor: 'reader',
    step: 'offer',
    page: form,
    button: 'CH_make_offer',
  },
  [STATUS_NEW_OFFER]: {
    title: TERMS,
    says: 'CH_turn_answer_awaited',
    waitsFor: 'charterer',
    step: 'revise',
    page: form,
    button: 'CH_Revise_Offer',
    until: 'expiredTime',
  },
  [STATUS_ACCEPTED]: {
    title: 'CH_upload_recap',
    says: 'CH_upload_recap_tip',
    waitsFor: 'reader',
    step: 'recap',
    page: recap,
    button: 'CH_upload_recap',
  },
  [STATUS_ON_SUB]: {
    title: 'CH_onSub',
    says: 'CH_lift_sub_tip',
    waitsFor: 'charterer',
    page: onSubjects,
    until: 'expireTime',
  },
  // Lists do not always tell whether that has gone out, and then nobody waits for it.
  [STATUS_FIXED]: { title: FIXED, says: 'CH_turn_final', step: 'finish', page: fixed },
  [STATUS_DELIVERED]: DELIVERED,
}

const OVER: Partial<Record<string, string>> = {
  [STATUS_EXPIRED]: 'CH_turn_expired',
  [STATUS_INVALID]: 'CH_turn_lost',
}

const view = () => translate('CH_opencargoes_details_viewdetail')

/** A deal that has come to nothing, or stands where only the server knows. */
function otherTurn(deal: Deal, isOrder: boolean): Turn {
  const { offerStatus = '', preStatus, mayOffer } = deal
  const isOver = isCancelledType(offerStatus)
  // The last page that such a deal had.
  const page = isOrder || preStatus === STATUS_ON_SUB ? fixed : terms
  return {
    title: translate(isOrder ? 'mybusiness_biz_MyOrderDetail_title' : 'CH_MyCargoDetail_title'),
    says: isOver ? translate(OVER[offerStatus] ?? 'CH_turn_cancelled') : getType(offerStatus),
    step: mayOffer ? 'offer' : undefined,
    link: page(deal, isOrder),
    button: view(),
  }
}

/** `isOrder`: for its owner, and not for the charterer. */
export function turnOf(deal: Deal, isOrder: boolean): Turn {
  const { offerStatus = '', finalAmountInfo } = deal
  const entry = finalAmountInfo ? DELIVERED : (isOrder ? OWNERS : CHARTERERS)[offerStatus]
  if (!entry) return otherTurn(deal, isOrder)
  const { title, says, page, button, until, ...turn } = entry
  return {
    ...turn,
    title: translate(title),
    says: translate(says),
    link: page(deal, isOrder),
    button: button ? translate(button) : view(),
    until: until && deal[until],
  }
}

/** Whether an offer was accepted. While a cargo is open, it waits for others, whatever was offered before. */
export const hasDeal = (cargo: CargoEnquiry): cargo is CargoEnquiry & { offerId: string } =>
  Boolean(cargo.offerId) && cargo.cargoStatus !== STATUS_OPEN

/** Of a charterer's cargo. */
export function turnOfCargo(cargo: CargoEnquiry): CardTurn {
  if (hasDeal(cargo)) return turnOf({ ...cargo, offerStatus: cargo.cargoStatus }, false)
  const { enquiryId, cargoStatus, noOfOffer = 0 } = cargo
  const hasOffers = noOfOffer > 0
  return {
    link: ['CharteringShipownerOffersScreen', { enquiryId }],
    button: hasOffers ? countOf(noOfOffer, 'CH_more_offer') : view(),
    waitsFor: isCancelledType(cargoStatus) ? undefined : hasOffers ? 'reader' : 'offers',
  }
}

/** Of an owner's offer, among those that were made. */
export function turnOfQuotation(offer: CharterOffer): CardTurn {
  const turn = turnOf(offer, true)
  return {
    ...turn,
    link: ['QuotationDetailsScreen', { ...idsOf(offer), row: offer }],
    button: turn.step === 'finish' ? translate('CH_co_deliveryInformation') : view(),
  }
}
