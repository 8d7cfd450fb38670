/*
 * Keeps the buyer's order lists, one per tab, and switches between them. StatusLists calls load
 * for a tab and page.
 */
import { makeAutoObservable } from 'mobx'
import { isDone } from '@/core/request/ErrorCode'
import { StatusLists } from '@/kit/lists/StatusLists'
import { OrderApi } from '../api/OrderApi'
import { type OrderTab, SupplyOrderTab } from './orderStatus'
import type { OrderRecord } from './records'

const TABS = SupplyOrderTab.map(({ tab }) => tab)

/**
 * A failed answer gives undefined, unlike a successful one without orders, which gives empty rows.
 */
async function load(tab: OrderTab, { page }: { page: number }) {
  const answer = await OrderApi.getMyOrderList(tab, page)
  if (!isDone(answer)) return undefined
  const { list: rows = [], total, orderCount } = answer.data ?? {}
  const countOf = ({ tab: status, counter }: (typeof SupplyOrderTab)[number]) => ({
    status,
    count: orderCount?.[counter]?.count ?? 0,
  })
  return { rows, total, countStatuses: orderCount && SupplyOrderTab.map(countOf) }
}

/** The buyer's orders under their tabs. */
export class SupplyOrders {
  readonly lists = new StatusLists<OrderRecord, OrderTab>(TABS, load, { idOf: ({ id }) => id })

  constructor(currentTab?: string) {
    makeAutoObservable(this, {}, { autoBind: true })
    this.showTab({ currentTab })
  }

  /**
   * Tabs are shown by position: DELIVERING is 2. A missing or unknown name becomes -1.
   */
  showTab({ currentTab }: { currentTab?: string }) {
    this.lists.show(TABS.indexOf(currentTab as OrderTab))
  }
}
