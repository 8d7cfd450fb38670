import { type Page, readAs, send, silent, unseen, withIds } from '@/core/api/calls'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { sendingNow, withSending } from '@/core/request/sendKey'
import { paths } from '../endpoints'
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
import { getOwn, type PageQuery, withDevice } from './calls'
import { readOfferRecord, type WrittenOffer } from './readRecords'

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
    withEnquiry(readAs(getOwn<WrittenOffer>(withIds(paths.charteringOfferDetail, offerId)), readOfferRecord)),
  /** All that owners have made for a cargo. */
  getMyCargoOffers: (enquiryId: string) =>
    readAs(getOwn<Offers<WrittenOffer>>(withIds(paths.offerListByEnquiryId, enquiryId)), readOffers),
  makeOrUpdateOffer: (offer: OfferForm) => send<{ offerId: string }>(paths.makeOrUpdateOffer, offer, unseen),
  acceptOffer: (offerId: string) => send(paths.charteringAcceptOffer, withDevice({ offerId }), unseen),
  rejectOfferAction: (offerId: string) => send(paths.rejectOfferAction, withDevice({ offerId }), unseen),
  soWithdrawOffer: (offerId: string) => send(paths.soWithdrawOffer, { offerId }, unseen),
  readNewOffer: (offerIds: string[]) => send(paths.readNewOffer, withDevice({ offerIds }), silent),

  uploadRecap: (recap: RecapForm) => send(paths.offerRecapSendAction, { type: 'ON_SUB', ...recap }, unseen),
  liftSubAction: (lift: LiftForm) => send(paths.liftSubAction, withDevice({ type: 'FIX', ...lift }), unseen),
  soDelivery: (delivery: DeliveryForm) => send(paths.soDelivery, { type: 'DELIVE', ...delivery }, unseen),

  /** The owner's side of all deals, invitations too. */
  getMyOrderList: (query: DealFilter & { tag: DealTab; keyword?: string; page: PageQuery }) =>
    readAs(
      send<TabCounts & Offers<WrittenOffer>>(paths.charteringGetMyOrderList, withDevice(query), unseen),
      readOffers,
    ),
  getCandidatePortForMyOrder: () => send<PlaceOfCall[]>(paths.getCandidatePortForMyOrder, {}, silent),
  /** The offers that the owner has made. */
  queryOfferedList: (query: { tab: QuotationTab; keyword?: string; page: PageQuery }) =>
    readAs(
      send<Partial<Page<WrittenOffer>>>(paths.queryOfferedList, query, unseen),
      ({ content = [], ...page }): Page<CharterOffer> => ({ ...page, content: content.map(readOfferRecord) }),
    ),
  soCountOffered: () => send<Partial<Record<QuotationTab, number>>>(paths.soCountOffered, {}, silent),
}
