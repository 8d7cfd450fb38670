/*
 * Holds the state of a search and the requests behind it. A text passes through two stages:
 * setKeyword stores it and asks for suggestions, searchData marks it as sent, resets the tabs and
 * starts both the results and the hit counts. The counts then decide which modules get a tab, and
 * the results are loaded per module through Answers. Since the text can change while a request
 * runs, late answers must not overwrite what belongs to the newer text.
 */
import { makeAutoObservable, observable, runInAction } from 'mobx'
import { KEY_HOME_SEARCH_LIST } from '@/common/AppStorage'
import { isEmptyNew } from '@/common/emptiness'
import { latest } from '@/common/latest'
import type { LoadPage } from '@/components/lists/Pages'
import { type Banner, MiscServiceApi } from '@/core/api/banners'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { getUniqueID } from '@/core/settings/deviceId'
import { translate } from '@/i18n/translate'
import type { FoundRow } from '@/kit/found/FoundRow'
import { SearchHistory } from '@/kit/lists/SearchHistory'
import { announce } from '@/platform/announce'
import { Answers } from '../Answers'
import { HomeApi, type PopularKeyword, type SearchSuggestion } from '../HomeApi'
import { markRuns } from './markRuns'

/** The tab of all modules. */
export const ALL = ''

const CHANNEL = 'APP'
const PAGE_SIZE = 10
const FIRST_PAGE = { pageNo: 1, pageSize: PAGE_SIZE }

/** One keyword, sought in every line of business. */
export class HomeSearchStore {
  searchText = ''
  /** While a keyword is being typed, it only has suggestions. */
  isSent = false
  hotDatas: PopularKeyword[] = []
  suggestData: SearchSuggestion[] = []
  bannerData: Banner = {}
  /** Modules that hold hits, after that of all. */
  tabs = [ALL]
  tabSelectedIndex = 0

  readonly history = new SearchHistory(KEY_HOME_SEARCH_LIST)
  /**
   * Answers gets the keyword through a function, so it reads the current one when needed. The
   * module is part of a row's id, because two modules may use the same dataId: 7 becomes 'news 7'
   * in one and 'ports 7' in another. A row without a dataId gets no id.
   */
  readonly results = new Answers<string, FoundRow>(
    () => this.searchText,
    (module, at) => this.homeSearch(module, at),
    { idOf: ({ module, dataId }) => dataId && `${module} ${dataId}` },
  )

  constructor() {
    // The lists are replaced whole and never changed in place, so observing the reference is
    // enough. The two latest wrappers are left as they are, because suggest.cancel is needed too.
    // With autoBind, views can take methods off the store and pass them on.
    makeAutoObservable<this, 'suggest' | 'count'>(
      this,
      {
        hotDatas: observable.ref,
        suggestData: observable.ref,
        bannerData: observable.ref,
        tabs: observable.ref,
        suggest: false,
        count: false,
      },
      { autoBind: true },
    )
  }

  /** What shows before anything is typed, and the banner. */
  async open() {
    void this.history.load()
    const [hot, banners] = await Promise.all([
      HomeApi.searchHot({ platform: 'HRB_APP', status: 1, type: 'PORPULAR' }),
      MiscServiceApi.getBannersCarousel('APP_HOME_SEARCH'),
    ])
    // After an await the code no longer runs inside the action, so the changes need one of their
    // own. A failed hot list is reported by a toast, a missing banner goes unmentioned.
    runInAction(() => {
      if (isDone(hot)) this.hotDatas = hot.data?.content ?? []
      else if (hot.errorMessage) Toast.show(hot.errorMessage)
      if (Array.isArray(banners.data)) this.bannerData = banners.data[0] ?? {}
    })
  }

  /** For a text that is still being typed. */
  setKeyword(text: string) {
    // The field reports once more what was sent off meanwhile.
    if (text === this.searchText) return
    this.searchText = text
    this.isSent = false
    this.suggestData = []
    // Needed for an emptied text above all: no new request follows then that could take the place
    // of the pending one.
    this.suggest.cancel()
    if (text) void this.association()
  }

  /** For a text that was sent off. */
  searchData(text = this.searchText) {
    if (!text) return
    // Has to come before results.show, as Answers takes the keyword from searchText. The tabs go
    // back to ALL because the others were counted for the former keyword.
    this.searchText = text
    this.isSent = true
    this.tabs = [ALL]
    this.tabSelectedIndex = 0
    this.results.show(ALL)
    void this.history.add(text)
    void this.getSearchCount()
  }

  selectTab(index: number) {
    this.tabSelectedIndex = index
    this.results.show(this.tabs[index] ?? ALL)
  }

  private suggest = latest(HomeApi.searchSuggest)
  private count = latest(HomeApi.searchCount)

  private async association() {
    const keyword = this.searchText
    const answer = await this.suggest({ channel: CHANNEL, keyword, deviceId: getUniqueID() })
    if (!answer || !isDone(answer)) return
    const found = answer.data?.filter(({ data }) => data) ?? []
    runInAction(() => {
      // With nothing found, the typed text itself becomes the only suggestion, so 'cape' can still
      // be picked from the list.
      this.suggestData = found.length ? found : [{ type: 'suggest', data: keyword }]
    })
  }

  private async getSearchCount() {
    const keyword = this.searchText
    const answer = await this.count({ ...this.formOf(keyword), module: null, page: FIRST_PAGE })
    // A count for a keyword that has been replaced meanwhile would bring tabs that do not fit the
    // results.
    if (!answer || isEmptyNew(answer.data) || keyword !== this.searchText) return
    // Modules without hits are dropped: { ports: 3, news: 0 } leaves ['ports'], which makes the
    // tabs ALL and 'ports'.
    const modules = Object.entries(answer.data ?? {}).flatMap(([module, hits]) => (hits > 0 ? [module] : []))
    runInAction(() => {
      this.tabs = [ALL, ...modules]
    })
  }

  /**
   * Loads one page of one module. A failed request returns nothing instead of an empty page.
   */
  private async homeSearch(module: string, { page }: Parameters<LoadPage<FoundRow>>[0]) {
    const form = { ...this.formOf(this.searchText), module, page: { pageNo: page, pageSize: PAGE_SIZE } }
    const answer = await HomeApi.homeSearch(form)
    if (!isDone(answer)) return
    const { content = [], total } = answer.data ?? {}
    // Only the first page is announced, so scrolling further does not repeat the number. Without a
    // total, the rows at hand are counted.
    if (page === 1)
      announce(translate('lang_number_of_results').replace('{}', String(total ?? content.length)))
    return { rows: module === ALL && page === 1 ? markRuns(content) : content, total }
  }

  private formOf = (keyword: string) => ({
    deviceId: getUniqueID(),
    keyword,
    sortModule: null,
    channel: CHANNEL,
  })
}
