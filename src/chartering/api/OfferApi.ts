import { type Page, pathOf, silent, unseen } from '@/core/api/calls'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { sendingNow, withSending } from '@/core/request/sendKey'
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
import { CargoApi, type DealFilter, type TabCounts } from './CargoApi'
import { chartering, getOwn, type PageQuery, withDevice } from './calls'
import { readAs, readOfferRecord, type WrittenOffer } from './readRecords'

/** The tabs of the offers that an owner has made, in the order of their counts. */
export const QUOTATION_TABS = ['offered', 'onsub', 'fixed', 'delivered', 'all'] as const
export type QuotationTab = (typeof QUOTATION_TABS)[number]

interface Offers<Offer> {
  offerList?: Offer[]
}

const readOffers = <More extends Offers<WrittenOffer>>({ offerList, ...more }: More) => ({
  ...more,
  offerList: offerList?.map(readOfferRecord),
})

/** Who asks, and for what, some servers tell with the enquiry alone. */
async function withEnquiry(call: Promise<Result<CharterOffer>>): Promise<Result<CharterOffer>> {
  const sending = sendingNow()
  const answer = await call
  const { data: offer } = answer
  if (!isDone(answer) || !offer || offer.enquiryUserId !== undefined) return answer
  const enquiry = await withSending(sending, () => CargoApi.getEnquiryById(offer.enquiryId))
  if (!isDone(enquiry) || !enquiry.data) return { ...enquiry, data: undefined }
  // Its owner answers these in an offer.
  const { loadRate, loadRateUnit, dischargeRate, dischargeRateUnit, ...asked } = enquiry.data
  return { ...answer, data: { ...asked, ...offer } }
}

/** Offers for a cargo, and the deal that one of them becomes. */
export const OfferApi = {
  /** Opening it clears its news. */
  getOfferById: (offerId: string) =>
    withEnquiry(readAs(getOwn<WrittenOffer>(pathOf(paths.charteringOfferDetail, offerId)), readOfferRecord)),
  /** All that owners have made for a cargo. */
  getMyCargoOffers: (enquiryId: string) =>
    readAs(getOwn<Offers<WrittenOffer>>(pathOf(paths.offerListByEnquiryId, enquiryId)), readOffers),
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
    readAs(
      chartering.post<TabCounts & Offers<WrittenOffer>>(
        paths.charteringGetMyOrderList,
        withDevice(query),
        unseen,
      ),
      readOffers,
    ),
  getCandidatePortForMyOrder: () =>
    chartering.post<PlaceOfCall[]>(paths.getCandidatePortForMyOrder, {}, silent),
  /** The offers that the owner has made. */
  queryOfferedList: (query: { tab: QuotationTab; keyword?: string; page: PageQuery }) =>
    readAs(
      chartering.post<Partial<Page<WrittenOffer>>>(paths.queryOfferedList, query, unseen),
      ({ content = [], ...page }): Page<CharterOffer> => ({ ...page, content: content.map(readOfferRecord) }),
    ),
  soCountOffered: () =>
    chartering.post<Partial<Record<QuotationTab, number>>>(paths.soCountOffered, {}, silent),
}
