import type { RouteLink } from '@/core/navigation/AppRoutes'
import { countOf } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { isCancelledType } from '../common/terms'
import { type CargoEnquiry, CargoStatus, type CharterOffer } from '../records'

/** What comes next with a deal, for the reader of its card. */
export interface DealStep {
  /** Where a press leads. */
  link: RouteLink
  /** Of its button. */
  title: string
  /** What it waits for; nothing, once it is fixed or has come to nothing. */
  turn?: Turn
  until?: number
}

/** Keys of what a card says of it. */
export const TURNS = {
  reader: 'CH_turn_yours',
  charterer: 'CH_turn_charterer',
  owner: 'CH_turn_owner',
  offers: 'CH_turn_offers',
} as const
export type Turn = keyof typeof TURNS

const { STATUS_INVITED, STATUS_NEW_OFFER, STATUS_ACCEPTED, STATUS_ON_SUB, STATUS_FIXED, STATUS_DELIVERED } =
  CargoStatus

const view = () => translate('CH_opencargoes_details_viewdetail')

export const offersOf = (count: number) => countOf(count, 'CH_more_offer')

/** For the charterer. */
export function cargoStep(cargo: CargoEnquiry): DealStep {
  const { enquiryId, offerId, cargoStatus, preStatus, noOfOffer = 0, expireTime: until } = cargo
  const isOver = isCancelledType(cargoStatus)
  if (!offerId)
    return {
      link: ['CharteringShipownerOffersScreen', { enquiryId }],
      title: noOfOffer > 0 ? offersOf(noOfOffer) : view(),
      turn: isOver ? undefined : noOfOffer > 0 ? 'reader' : 'offers',
    }
  const deal = { enquiryId, offerId }
  if (cargoStatus === STATUS_ON_SUB)
    return { link: ['LiftSubScreen', deal], title: translate('CH_co_liftSub'), turn: 'reader', until }
  // The last page that such a deal had.
  const isFixed = cargoStatus === STATUS_FIXED || cargoStatus === STATUS_DELIVERED
  if (isFixed || (isOver && preStatus === STATUS_ON_SUB))
    return { link: ['MyOrderFixedScreen', deal], title: view() }
  return {
    link: ['CharteringShipownerOfferTermsScreen', deal],
    title: view(),
    turn: isOver ? undefined : 'owner',
  }
}

/** The last that an owner sends, once the charter was delivered. */
export const awaitsFinalInfo = ({ offerStatus, finalAmountInfo }: CharterOffer) =>
  offerStatus === STATUS_FIXED && !finalAmountInfo

/** For the owner. */
export function offerStep(offer: CharterOffer): DealStep {
  const { enquiryId, offerId, offerStatus } = offer
  const deal = { enquiryId, offerId }
  switch (offerStatus) {
    case STATUS_INVITED:
      return { link: ['MakeOfferScreen', deal], title: translate('CH_make_offer'), turn: 'reader' }
    case STATUS_NEW_OFFER:
      return {
        link: ['MakeOfferScreen', deal],
        title: translate('CH_Revise_Offer'),
        turn: 'charterer',
        until: offer.expiredTime,
      }
    case STATUS_ACCEPTED:
      return {
        link: ['CharteringUploadRecapScreen', deal],
        title: translate('CH_upload_recap'),
        turn: 'reader',
      }
    case STATUS_ON_SUB:
      return {
        link: ['CharteringOnSubScreen', deal],
        title: view(),
        turn: 'charterer',
        until: offer.expireTime,
      }
    default:
      return {
        link: ['MyOrderFixedScreen', deal],
        title: view(),
        turn: awaitsFinalInfo(offer) ? 'reader' : undefined,
      }
  }
}

/** For the owner, among the offers that were made. */
export const quotationStep = (offer: CharterOffer): DealStep => ({
  ...offerStep(offer),
  link: ['QuotationDetailsScreen', { offerId: offer.offerId, enquiryId: offer.enquiryId }],
  title: awaitsFinalInfo(offer) ? translate('CH_co_deliveryInformation') : view(),
})
