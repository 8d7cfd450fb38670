import { business, type Page, silent, unseen } from '@/core/api/calls'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import * as paths from './endpoints'
import type { Listing, PastSale } from './records'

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

const thisPhone = () => ({ deviceId: getUniqueID() })
/** What guests mark and send belongs to their phone. */
const guest = () => (currentUser.isLogin ? {} : thisPhone())

/** Vessels for sale, those who sell them and those who look for one. */
export const SNPApi = {
  getBanner: () => business.get<ShipSalesBanner[]>(paths.getBanner, silent),
  queryDiscountList: () =>
    business.post<{ records?: Listing[] }>(paths.queryDiscountList, thisPhone(), silent),
  getLatestVesselList: () => business.post<Page<Listing>>(paths.getLatestVesselList, thisPhone(), silent),
  recommendVesselList: (page: { current: number; size: number }) =>
    business.post<Page<Listing>>(paths.recommendVesselList, { ...page, ...guest() }, unseen),
  findConditionsVessel: (query: ListingQuery) =>
    business.post<Page<Listing>>(paths.findConditionsVessel, { ...query, ...guest() }, unseen),
  searchHistorySale: (query: PastSaleQuery) =>
    business.post<PastSalePage>(
      paths.searchHistorySale,
      { vesselName: '', ...query, ...thisPhone() },
      unseen,
    ),

  myEnquirylistFavorites: (page: PageQuery) =>
    business.post<Page<Listing>>(paths.myEnquirylistFavorites, { favourite: 1, page, ...guest() }, unseen),
  viewHistoryList: (page: PageQuery) =>
    business.post<Page<Listing>>(paths.viewHistoryList, { page, ...thisPhone() }, unseen),
  addOrCancelFavouriteEnquiryForm: (vesselFormId: string, favourite: 0 | 1) =>
    business.post<{ id?: string }>(
      paths.addOrCancelFavouriteEnquiryForm,
      { vesselFormId, favourite, ...guest() },
      unseen,
    ),
  /** Whether the platform offers to look for a vessel: the id of its offer. */
  askForService: () =>
    business.post<string>(paths.recommendService, guest(), { ...silent, background: true }),
  acceptService: (id: string, email?: string) =>
    business.put(paths.recommendService, { id, ...guest(), ...(email && { email }) }),
}
