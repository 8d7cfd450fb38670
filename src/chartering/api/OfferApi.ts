import { type Page, pathOf, silent, unseen } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import * as paths from '../endpoints'
import type {
  CharterOffer,
  DealTab,
  DeliveryForm,
  LiftForm,
  OfferForm,
  PlaceOfCall,
  RecapForm,
} from '../records'
import type { DealFilter, TabCounts } from './CargoApi'
import { chartering, type PageQuery, withDevice } from './calls'

/** The tabs of the offers that an owner has made, in the order of their counts. */
export const QUOTATION_TABS = ['offered', 'onsub', 'fixed', 'delivered', 'all'] as const
export type QuotationTab = (typeof QUOTATION_TABS)[number]

/** Offers for a cargo, and the deal that one of them becomes. */
export const OfferApi = {
  /** Opening it clears its news. */
  getOfferById: (offerId: string) =>
    afterClaim(() =>
      chartering.post<CharterOffer>(pathOf(paths.charteringOfferDetail, offerId), withDevice({}), unseen),
    ),
  /** All that owners have made for a cargo. */
  getMyCargoOffers: (enquiryId: string) =>
    afterClaim(() =>
      chartering.post<{ offerList?: CharterOffer[] }>(
        pathOf(paths.offerListByEnquiryId, enquiryId),
        withDevice({}),
        unseen,
      ),
    ),
  makeOrUpdateOffer: (offer: OfferForm) =>
    chartering.post<{ offerId: string }>(paths.makeOrUpdateOffer, offer, unseen),
  acceptOffer: (offerId: string) =>
    chartering.post(paths.charteringAcceptOffer, withDevice({ offerId }), unseen),
  rejectOfferAction: (offerId: string) =>
    chartering.post(paths.rejectOfferAction, withDevice({ offerId }), unseen),
  soWithdrawOffer: (offerId: string) => chartering.post(paths.soWithdrawOffer, { offerId }, unseen),
  readNewOffer: (offerIds: string[]) => chartering.post(paths.readNewOffer, withDevice({ offerIds }), silent),

  uploadRecap: (recap: RecapForm) =>
    chartering.post(paths.offerRecapSendAction, { type: 'ON_SUB', ...recap }, unseen),
  liftSubAction: (lift: LiftForm) =>
    chartering.post(paths.liftSubAction, withDevice({ type: 'FIX', ...lift }), unseen),
  soDelivery: (delivery: DeliveryForm) =>
    chartering.post(paths.soDelivery, { type: 'DELIVE', ...delivery }, unseen),

  /** The owner's side of all deals, invitations too. */
  getMyOrderList: (query: DealFilter & { tag: DealTab; keyword?: string; page: PageQuery }) =>
    chartering.post<TabCounts & { offerList?: CharterOffer[] }>(
      paths.charteringGetMyOrderList,
      query,
      unseen,
    ),
  getCandidatePortForMyOrder: () =>
    chartering.post<PlaceOfCall[]>(paths.getCandidatePortForMyOrder, {}, silent),
  /** The offers that the owner has made. */
  queryOfferedList: (query: { tab: QuotationTab; keyword?: string; page: PageQuery }) =>
    chartering.post<Page<CharterOffer>>(paths.queryOfferedList, query, unseen),
  soCountOffered: () =>
    chartering.post<Partial<Record<QuotationTab, number>>>(paths.soCountOffered, {}, silent),
}
