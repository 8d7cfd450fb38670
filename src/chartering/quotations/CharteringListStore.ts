/*
 * Loads an owner's offers page by page for each tab and keeps the numbers that stand beside the
 * tabs. StatusLists calls queryOfferedList for a tab, which also asks for fresh numbers but
 * doesn't wait for them. A new keyword restarts the lists, while a change of tab outdates that tab
 * before it is shown.
 */
import { makeAutoObservable, observable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { isDone } from '@/core/request/ErrorCode'
import { StatusLists } from '@/kit/lists/StatusLists'
import { pageAt, pageOf } from '../api/calls'
import { OfferApi, QUOTATION_TABS, type QuotationTab } from '../api/OfferApi'
import type { CharterOffer } from '../records'

/** The offers that an owner has made, by what became of them. */
export class CharteringListStore {
  /** In the order of the tabs. */
  listCount: readonly number[] = []
  keyword = ''
  readonly lists = new StatusLists<CharterOffer, QuotationTab>(
    QUOTATION_TABS,
    (tab, { loaded }) => this.queryOfferedList(tab, loaded),
    { idOf: ({ offerId }) => offerId },
  )
  private readCounts = latest(OfferApi.soCountOffered)

  constructor() {
    makeAutoObservable<this, 'readCounts'>(
      this,
      { listCount: observable.ref, readCounts: false },
      { autoBind: true },
    )
  }

  setKeyword(keyword: string) {
    this.keyword = keyword.trim()
    this.lists.restart()
  }

  changeTagForIndex(index: number) {
    this.lists.outdate(index)
    this.lists.show(index)
  }

  /** Without an answer the former numbers stay. */
  private async soCountOffered() {
    // The keyword isn't passed on, so the numbers count all offers and not just those found.
    const answer = await this.readCounts()
    const { data } = answer ?? {}
    if (!answer || !isDone(answer) || !data) return
    runInAction(() => {
      this.listCount = QUOTATION_TABS.map((tab) => data[tab] ?? 0)
    })
  }

  private async queryOfferedList(tab: QuotationTab, loaded: number) {
    void this.soCountOffered()
    // A blank search is trimmed to '' and then left out of the request.
    const keyword = this.keyword || undefined
    const held = this.lists.pages[QUOTATION_TABS.indexOf(tab)]?.list.length
    const answer = await OfferApi.queryOfferedList({ tab, keyword, page: pageAt(loaded, held) })
    // A failed answer gives undefined, a successful one without content an empty page, so the two
    // can be told apart.
    return isDone(answer) ? pageOf(answer.data?.content ?? [], loaded) : undefined
  }
}
