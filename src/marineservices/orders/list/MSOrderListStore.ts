import { makeAutoObservable } from 'mobx'
import { isDone } from '@/core/request/ErrorCode'
import { StatusLists } from '@/kit/lists/StatusLists'
import { MarineServiceApi } from '../../MarineServiceApi'
import type { MSOrderRecord } from '../records'
import { ORDER_TABS, type OrderTab } from '../statuses'
import { NewOrders } from './NewOrders'

export { newNumbers } from '@/core/api/newNumbers'

const pageSize = 10

export const idOf = ({ rfqId }: MSOrderRecord) => rfqId

/** The user's orders under their tabs. Each answer brings the numbers of all of them. */
export class MSOrderListStore {
  /** "CTM": cash to master alone. */
  serviceCategory?: string = undefined
  readonly lists = new StatusLists<MSOrderRecord, OrderTab>(
    ORDER_TABS,
    (tab, { page }) => this.load(tab, page),
    { idOf },
  )

  constructor(currentTab: OrderTab = 'All') {
    makeAutoObservable(this, {}, { autoBind: true })
    this.show(currentTab)
  }

  show(tab: OrderTab) {
    this.lists.show(ORDER_TABS.indexOf(tab))
  }

  showOnly(serviceCategory?: string) {
    if (serviceCategory === this.serviceCategory) return
    this.serviceCategory = serviceCategory
    this.lists.restart()
  }

  /** All orders are under "All", wherever one has moved to. */
  follow(tab: OrderTab) {
    if (ORDER_TABS[this.lists.selected] !== 'All') this.show(tab)
  }

  private async load(status: OrderTab, pageIndex: number) {
    const { serviceCategory } = this
    const pagination = { pageIndex, pageSize }
    const answer = await MarineServiceApi.getOrderList({ status, serviceCategory, pagination })
    if (!isDone(answer)) return undefined
    const { list = [], total, counts } = answer.data ?? {}
    if (!serviceCategory) NewOrders.take(counts)
    const countStatuses = ORDER_TABS.map((tab) => ({ status: tab, count: 0, ...counts?.[tab] }))
    // Those of another kind may come late.
    const isCounted = counts && serviceCategory === this.serviceCategory
    return { rows: list, total, countStatuses: isCounted ? countStatuses : undefined }
  }
}
