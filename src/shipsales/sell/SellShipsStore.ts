import { makeAutoObservable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { isDone } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { StatusLists } from '@/kit/lists/StatusLists'
import type { PostingState } from '../records'
import { SNPApi } from '../SNPApi'
import type { PostingPage, PostingRow } from './records'

export const STATES = ['pending', 'onsale', 'sold', 'withdrawn'] as const satisfies PostingState[]

const countsOf = (page: Partial<PostingPage>) => [
  { status: 'pending', count: page.totalPending ?? 0 },
  { status: 'onsale', count: page.totalOnSale ?? 0 },
  { status: 'sold', count: page.totalSold ?? 0 },
  { status: 'withdrawn', count: page.totalWithdrawn ?? 0 },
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
    const carryOn = carryingOn()
    const answer = await SNPApi.getVesselList(type, { current, size: 10 })
    if (!isDone(answer)) return undefined
    const found: Partial<PostingPage> = answer.data ?? {}
    const countStatuses = countsOf(found)
    const total = countStatuses.find(({ status }) => status === type)?.count
    if (!countStatuses.some(({ count }) => count > 0)) {
      void carryOn(this.sales.load)
      void carryOn(this.market.load)
    }
    return { rows: found.content ?? [], total, countStatuses }
  }
}
