import { inNumbers } from '@/common/numbers'
import {
  type Nested,
  type Page,
  readAs,
  send,
  silent,
  unasked,
  unseen,
  unwrapped,
  withIds,
} from '@/core/api/calls'
import { afterClaim, claimGuestRecords } from '@/core/api/guestRecords'
import { vesselsApi } from '@/core/api/vessels'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import type { Operation } from '@/core/settings/operations'
import { paths } from './endpoints'
import type { EnquiryDetail, EnquiryRow, EnquiryStatus } from './enquiries/records'
import { listedRows } from './listedRows'
import { guest, heedListings, keptListings, listings, readVessel, thisPhone } from './listings'
import type { ContactPerson, PurchaseRecord, SaleRecord, SaleVesselType } from './own/records'
import type { Listing, PastSale, PostingForm, PostingState, SentEnquiry } from './records'
import { readPosting, type WrittenPosting } from './sell/readPosting'
import type { PhotoLabel, PostingPage } from './sell/records'
import type { SaleDetail, SimilarSales } from './vessel/records'

interface PageQuery {
  pageNo: number
  pageSize: number
}

/** Codes of `market/filters.ts`; an empty list asks for all. */
export interface ListingQuery {
  page: PageQuery
  vesselTypes: string[]
  dwts: string[]
  ages: string[]
  builtCountrys: string[]
  vesselLabels: string[]
  keywords: string
  orderByField: string
  orderByAsc: string
}

export interface PastSaleQuery {
  page: PageQuery
  vesselTypes: string[]
  dwts?: string[]
  ages?: string[]
  /** "1": three months, "2": six, "3": a year; without one, all time. */
  transactionTimeOption: string
}

interface PriceText {
  priceDisplay: string
}

export interface PastSalePage extends Page<PastSale> {
  /** What ships like these have been sold for. */
  minPriceShipSale?: PriceText
  maxPriceShipSale?: PriceText
}

/** A name and a way to it: what the first page tells. */
export interface ShipSalesBanner {
  bannerUrl?: string
  /** A list of lines, as text. */
  bannerName?: string
  bannerNameZh?: string
}

const enquiries = listedRows<EnquiryRow>()

interface OwnPage {
  pageSize: number
  /** From 1. */
  startPage: number
  q: string
}

async function own<Data extends PurchaseRecord | SaleRecord>(from: Operation<'GET'>, id: string) {
  const { data, ...answer } = await unwrapped(send<Nested<Data>>(withIds(from, id), silent))
  const { orderStatus, sellStatus }: Partial<SaleRecord> = data ?? {}
  return { ...answer, data: data && { ...data, ...inNumbers({ orderStatus, sellStatus }) } }
}
const ownList = <Data>(from: Operation<'POST'>, page: OwnPage) =>
  unwrapped(send<Nested<Data[]>>(from, page, unseen))

/** Vessels for sale, those who sell them and those who look for one. */
export const SNPApi = {
  getBanner: () => send<ShipSalesBanner[]>(paths.getBanner, silent),
  getMyFleet: vesselsApi.getMyFleet,
  queryDiscountList: () =>
    heedListings(
      send<{ records?: Listing[] }>(paths.queryDiscountList, thisPhone(), silent),
      ({ records }) => records,
    ),
  getLatestVesselList: () => listings(paths.getLatestVesselList, thisPhone(), silent),
  recommendVesselList: (page: { current: number; size: number }) =>
    listings(paths.recommendVesselList, { ...page, ...guest() }, unseen),
  findConditionsVessel: (query: ListingQuery) =>
    listings(paths.findConditionsVessel, { ...query, ...guest() }, unseen),
  searchHistorySale: (query: PastSaleQuery) =>
    send<PastSalePage>(paths.searchHistorySale, { vesselName: '', ...query, ...thisPhone() }, unseen),

  async myEnquirylistFavorites(page: PageQuery) {
    return afterClaim(() => keptListings(paths.myEnquirylistFavorites, { favourite: 1, page, ...guest() }))
  },
  async viewHistoryList(page: PageQuery) {
    return afterClaim(() => keptListings(paths.viewHistoryList, { page, ...thisPhone() }))
  },
  async addOrCancelFavouriteEnquiryForm(vesselFormId: string, favourite: 0 | 1) {
    await claimGuestRecords()
    const mark = { vesselFormId, favourite, ...guest() }
    return send<{ id?: string }>(paths.addOrCancelFavouriteEnquiryForm, mark, unseen)
  },
  /** Whether the platform offers to look for a vessel: the id of its offer. */
  askForService: () => send<string>(paths.recommendService, guest(), unasked),
  acceptService: (id: string, email?: string) =>
    send(paths.acceptRecommendedService, { id, ...guest(), ...(email && { email }) }),

  /** Answers how often she has been looked at. */
  addVesselView: (id: string) => send<{ view: number }>(paths.addVesselView, { id, ...thisPhone() }, unasked),
  /** For her seller before she is on sale, too. */
  async getVesselDetail(id: string) {
    return afterClaim(() => readVessel(id))
  },
  querySimilarSale: (id: string) => send<SimilarSales>(withIds(paths.querySimilarSale, id), silent),
  getDownloadVesselPdf: (id: string) => send<{ pdfUrl?: string }>(withIds(paths.getDownloadVesselPdf, id)),

  /** For a vessel, for one that fits, or for new buildings. */
  addEnquiry: (form: SentEnquiry) => send<{ seqNum: string }>(paths.addEnquiry, { ...form, ...guest() }),
  async getMyEnquiryList(type: EnquiryStatus, page: { current: number; size: number }) {
    const answer = await afterClaim(() =>
      send<Page<Omit<EnquiryRow, 'orderStatus'>>>(
        paths.getMyEnquiryList,
        { type, page, ...thisPhone() },
        unseen,
      ),
    )
    const content = (answer.data?.content ?? []).map((row) => ({ ...row, orderStatus: type }))
    enquiries.note(content)
    return { ...answer, data: answer.data && { ...answer.data, content } }
  },
  async getEnquiryDetail(id: string): Promise<Result<EnquiryDetail>> {
    const answer = await afterClaim(() =>
      send<EnquiryDetail>(paths.getEnquiryDetail, { id, ...guest() }, silent),
    )
    // The list may know more: how to reach the seller, and what the vessel looks like.
    const listed = enquiries.of(id)
    if (!isDone(answer) && listed) return { errorCode: ErrorCode.SUCCESS, data: listed }
    return { ...answer, data: answer.data && { ...listed, ...answer.data } }
  },

  /** The kinds of photos that buyers want to see. Each goes out under its key. */
  getSNPLabels: () =>
    readAs(
      send<Partial<PhotoLabel>[]>(withIds(paths.getSNPLabels, 'VESSEL_IMAGE_LABEL'), silent),
      (labels): PhotoLabel[] =>
        labels.flatMap(({ labelKey, display, ...label }) =>
          labelKey ? { ...label, labelKey, display: display || labelKey } : [],
        ),
    ),
  /** Posts a vessel, or changes a posting that the platform has not checked yet. */
  addVessel: (form: PostingForm) => send<{ id: string }>(paths.addVessel, { ...form, ...guest() }),
  async getVesselList(type: PostingState, page: { current: number; size: number }) {
    return afterClaim(() => send<PostingPage>(paths.getVesselList, { type, page, ...guest() }, unseen))
  },
  async vesselDetailNew(id: string) {
    const answer = await afterClaim(() =>
      send<WrittenPosting>(withIds(paths.vesselDetailNew, id), { ...silent, parameters: guest() }),
    )
    return { ...answer, data: answer.data && readPosting(answer.data) }
  },
  withdrawSellForm: (sellFormId: string) => send(paths.withdrawSellForm, { sellFormId, ...thisPhone() }),
  repostSellForm: (sellFormId: string) => send(paths.repostSellForm, { sellFormId, ...thisPhone() }),
  /** What ships have been sold for lately, each as a line. */
  transactionList: () => send<string[]>(paths.transactionList, silent),
  platformVesselCount: () => send<{ onSale: number; sold: number }>(paths.platformVesselCount, silent),

  /** What the user has written of a vessel to sell, or of one to buy. With an `id`, saving changes the record. */
  getSellList: (page: OwnPage) => ownList<SaleRecord>(paths.getSellList, page),
  getPurchaseList: (page: OwnPage) => ownList<PurchaseRecord>(paths.getPurchaseList, page),
  getSNPSellDetail: (id: string) => own<SaleRecord>(paths.getSNPSellDetail, id),
  getSNPPurchaseDetail: (id: string) => own<PurchaseRecord>(paths.getSNPPurchaseDetail, id),
  addSale: (sale: object) => send(paths.addSale, sale),
  addPurchase: (purchase: object) => send(paths.addPurchase, purchase),
  snpWithDraw: (id: string) => send(paths.snpWithDraw, { id }),
  snpWithDrawPurchase: (id: string) => send(paths.snpWithDrawPurchase, { id }),
  getSNPDetail: (id: string) => unwrapped(send<Nested<SaleDetail>>(withIds(paths.getSNPDetail, id))),
  getSNPDataForType: (type: string) => send(withIds(paths.getSNPDataForType, type), unseen),
  vesselTypeList: () => send<SaleVesselType[]>(paths.vesselTypeList, {}, silent),
  snpContactPerson: () => unwrapped(send<Nested<ContactPerson>>(paths.snpContactPerson, {}, silent)),
}
