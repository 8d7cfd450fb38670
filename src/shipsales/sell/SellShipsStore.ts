import { makeAutoObservable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { isDone } from '@/core/request/ErrorCode'
import { StatusLists } from '@/kit/lists/StatusLists'
import type { PostingState } from '../records'
import { SNPApi } from '../SNPApi'
import type { PostingPage, PostingRow } from './records'

export const STATES = ['pending', 'onsale', 'sold', 'withdrawn'] as const satisfies PostingState[]

const countsOf = (page: PostingPage) => [
  { status: 'pending', count: page.totalPending },
  { status: 'onsale', count: page.totalOnSale },
  { status: 'sold', count: page.totalSold },
  { status: 'withdrawn', count: page.totalWithdrawn },
]

/** The vessels that the user sells. Who has none sees what the platform does for sellers. */
export class SellShipsStore {
  readonly lists: StatusLists<PostingRow, PostingState>
  readonly sales = new Loaded(SNPApi.transactionList)
  readonly market = new Loaded(SNPApi.platformVesselCount)
  hasNote = true

  constructor() {
    this.lists = new StatusLists(STATES, (type, { page }) => this.loadPage(type, page), {
      idOf: ({ id }) => id,
    })
    makeAutoObservable(this, { lists: false }, { autoBind: true })
  }

  /** Nothing, until the server has counted them. */
  get hasPostings() {
    return this.lists.counts?.some((count) => count > 0)
  }

  closeNote() {
    this.hasNote = false
  }

  private async loadPage(type: PostingState, current: number) {
    const answer = await SNPApi.getVesselList(type, { current, size: 10 })
    if (!isDone(answer) || !answer.data) return undefined
    const { content = [] } = answer.data
    const countStatuses = countsOf(answer.data)
    const total = countStatuses.find(({ status }) => status === type)?.count
    if (countStatuses.every(({ count }) => !count)) {
      void this.sales.load()
      void this.market.load()
    }
    return { rows: content, total, countStatuses }
  }
}
