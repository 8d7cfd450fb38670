import type { Banner } from '@/core/api/banners'
import { type Page, send, silent, unasked } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import type { FoundRow } from '@/kit/found/FoundRow'
import { paths } from './endpoints'

const withoutErrors = { errors: false }

/** Something the operator wants users to know: a banner, and how often it comes up. */
export interface Activity extends Banner {
  id: string
  remindMode: number
}

/** A ship-supply product that the operator recommends. */
export interface RecommendedProduct {
  id: string
  /** Some lists name a product and its picture in other words. */
  title?: string
  name?: string
  nameZh?: string
  url?: string
  defaultImage?: string
  /** The choice that is priced here. */
  priceId?: string
  priceType?: string
  price?: number
  /** The user's own, as in the shop. */
  currency?: string
  uom?: string
  companyName?: string
  storeId?: string
  /** All that sell it. */
  storeIdList?: string[]
}

/** Which of the operator's lists of recommendations the home screen shows. */
const RECOMMEND_LEVEL = 8

export interface SearchForm {
  deviceId: string
  keyword: string
  /** Empty asks for every kind of result. */
  module?: string | null
  sortModule?: string | null
  page: { pageNo: number; pageSize: number }
  channel: string
}

export interface SearchSuggestion {
  type: string
  data: string
}

/** Opens the in-app link, or else the web page. */
export interface PopularKeyword {
  keywordEn: string
  keywordZh: string
  appUrl: string
  webUrl: string
}

export interface NewsRecord {
  id: string
  featurePic: string
  subject: string
  content: string
  createdDate: string
  updateDate?: string
  channel?: string
}

/** What waits for the user in one line of business. */
export interface TaskGroup<Task = Record<string, unknown>> {
  type: string
  arr: Task[]
}

const NEWS_PAGE = 10

export const HomeApi = {
  /** The first call after each sign-in: what was sent as a guest is the user's from then on. */
  getHomeMyTasksInfo: () => afterClaim(() => send<TaskGroup[]>(paths.getHomeMyTasksInfo, unasked), 'all'),
  getMarineActivitys: (form: object) => send<{ records: Activity[] }>(paths.activityPage, form, unasked),
  /** Its one element is the page. */
  mallProductCustomRecommend: (pageNum: number) => {
    const recommends = [{ recommendLevel: RECOMMEND_LEVEL, pageNum, pageSize: 10 }]
    return send<Page<RecommendedProduct>[]>(shared.mallProductCustomRecommend, { recommends }, unasked)
  },

  homeSearch: (form: SearchForm) => send<Page<FoundRow>>(paths.homeSearch, form, silent),
  /** Hits by kind. */
  searchCount: (form: SearchForm) => send<Record<string, number>>(paths.searchCount, form, silent),
  searchSuggest: (form: { channel: string; keyword: string; deviceId: string }) =>
    send<SearchSuggestion[]>(paths.searchSuggest, form, silent),
  accurateMatch: (form: SearchForm) => send<Page<FoundRow>>(paths.accurateMatch, form, withoutErrors),
  searchHot: (form: { platform: string; status: number; type: string }) =>
    send<Page<PopularKeyword>>(paths.searchHot, form, silent),

  /** The next rows of a channel after those already loaded. */
  news: (loaded: number, channel: string) => {
    const parameters = { channel, offset: loaded, limit: NEWS_PAGE }
    return send<NewsRecord[]>(paths.news, { parameters, ...silent })
  },
  getNewsJava: (form: object) => send<Page<NewsRecord>>(paths.newsSearch2, form, silent),
  markNewsViewed: (form: object) => send(paths.newsHistory, form, unasked),
}
