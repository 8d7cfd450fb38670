import { makeAutoObservable, runInAction } from 'mobx'
import { isDone } from '@/core/request/ErrorCode'
import { StatusLists } from '@/kit/lists/StatusLists'
import { OrderApi } from '../api/OrderApi'
import { type OrderTab, SupplyOrderTab } from './orderStatus'
import type { OrderCount, OrderRecord } from './records'

const TABS = SupplyOrderTab.map(({ tab }) => tab)

/** The buyer's orders under their tabs. Each answer brings the numbers of all of them. */
export class SupplyOrders {
  private orderCount?: OrderCount = undefined
  readonly lists = new StatusLists<OrderRecord, OrderTab>(TABS, (tab, { page }) => this.load(tab, page), {
    idOf: ({ id }) => id,
  })

  constructor(currentTab?: string) {
    makeAutoObservable(this, {}, { autoBind: true })
    this.showTab({ currentTab })
  }

  showTab({ currentTab }: { currentTab?: string }) {
    this.lists.show(SupplyOrderTab.findIndex(({ tab }) => tab === currentTab))
  }

  /** Nothing until they are known. */
  get counts() {
    const { orderCount } = this
    return orderCount && SupplyOrderTab.map(({ counter }) => orderCount[counter]?.count ?? 0)
  }

  private async load(tab: OrderTab, page: number) {
    const answer = await OrderApi.getMyOrderList(tab, page)
    if (!isDone(answer)) return undefined
    const { list: rows = [], total, orderCount } = answer.data ?? {}
    runInAction(() => this.count(orderCount, tab))
    return { rows, total }
  }

  /** Where another number has changed, its orders have too. What moves from tab to tab changes under "All" as well. */
  private count(counts: OrderCount | undefined, loaded: OrderTab) {
    const known = this.orderCount
    if (!counts) return
    this.orderCount = counts
    const changed = SupplyOrderTab.filter(
      ({ counter }) => known && known[counter]?.count !== counts[counter]?.count,
    ).map(({ tab }) => tab)
    if (changed.length === 0) return
    const others = SupplyOrderTab.flatMap(({ tab }, index) =>
      tab !== loaded && (changed.includes(tab) || tab === 'APP_ALL') ? [index] : [],
    )
    this.lists.outdate(...others)
  }
}
