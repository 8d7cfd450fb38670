/*
 * Keeps one list of enquiries for each match tab, together with the counts that belong to the
 * tabs. Whenever StatusLists asks for rows of a tab, the same call also loads the counts again, so
 * rows and numbers are refreshed together. The tab on show is chosen by its place in MATCH_TABS.
 */
import { makeAutoObservable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { StatusLists } from '@/kit/lists/StatusLists'
import { MatchApi } from '../api/MatchApi'
import { enquiryId, findEnquiries } from '../requests/findEnquiries'
import type { SupplyEnquiry } from '../requests/records'
import type { MatchTab } from './records'

export interface MatchListParams {
  /** The place of the tab to begin with. */
  tab?: number
}

export const MATCH_TABS: readonly { tab: MatchTab; title: string }[] = [
  { tab: 'OPEN', title: 'lang_status_open' },
  { tab: 'IN_PROGRESS', title: 'lang_In_Progress' },
  { tab: 'COMPLETED', title: 'SS_filter_status_completed' },
  { tab: 'ALL', title: 'SS_order_list_all' },
]

export const IN_PROGRESS = MATCH_TABS.findIndex(({ tab }) => tab === 'IN_PROGRESS')

/** The buyer's matches under their tabs, with how many there are in each. */
export class MatchLists {
  private readonly listCount = new Loaded(MatchApi.matchListCount)
  readonly lists = new StatusLists<SupplyEnquiry, MatchTab>(
    MATCH_TABS.map(({ tab }) => tab),
    (tab, at) => {
      void this.listCount.load()
      return findEnquiries('', at, tab)
    },
    { idOf: enquiryId },
  )

  constructor(params?: MatchListParams) {
    makeAutoObservable(this, {}, { autoBind: true })
    this.showTab(params)
  }

  /** Links have its place as a text. */
  showTab({ tab = this.lists.selected }: MatchListParams = {}) {
    // A link's "1" becomes the number 1 here, which is the place of IN_PROGRESS.
    this.lists.show(Number(tab))
  }

  get counts() {
    const { data } = this.listCount
    // Until the counts are loaded an entry is undefined, not 0. After that, a tab absent from the
    // answer counts as 0.
    return MATCH_TABS.map(({ tab }) => data && (data[tab] ?? 0))
  }
}
