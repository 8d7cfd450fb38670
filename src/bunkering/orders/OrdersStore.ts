import { makeAutoObservable } from 'mobx'
import { afterClaim } from '@/core/api/guestRecords'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { StatusLists } from '@/kit/lists/StatusLists'
import { BunkerApi, type OrderPage, type OrderQuery } from '../BunkerApi'
import { statusIn } from '../deal/statusIn'
import type { EnquiryRecord, InvitationRecord } from '../records'
import { getGuestOrders } from './guestOrders'

/** The codes of the tabs, which are the same for buyers and suppliers. */
export const tabKeyList = ['O', 'U', 'A', 'V', 'X'] as const
export type OrderTab = (typeof tabKeyList)[number]

/** Under which tab a record stands. */
export const tabOf = (status: string): OrderTab =>
  status === 'Q' ? 'O' : (tabKeyList.find((tab) => tab === status) ?? 'X')

const rowsIn = <Row extends { status: string }>(list: readonly Row[] = []) =>
  list.map((row) => ({ ...row, status: statusIn(row.status) }))

type Load<Row> = (query: OrderQuery) => Promise<Result<OrderPage<Row>>>

/**
 * The orders of one side under their tabs, with how many there are and how many of them are new. The screens that end a
 * step choose the tab in which it goes on.
 */
export class OrdersStore<Row extends { rfqNo: string; status: string }> {
  readonly lists = new StatusLists<Row>(tabKeyList, (tab, { page }) => this.getOrders(tab, page), {
    idOf: ({ rfqNo }) => rfqNo,
  })

  constructor(private load: Load<Row>) {
    makeAutoObservable<this, 'load'>(this, { load: false }, { autoBind: true })
    forgetAtSignOut(this.lists.forget)
  }

  show(tab: OrderTab) {
    this.lists.show(tabKeyList.indexOf(tab))
  }

  /** In all tabs. It leaves their numbers as they are. */
  async searchOrders(keyword: string) {
    const pagination = { pageIndex: 1, pageSize: 100 }
    const answer = await this.load({ category: 'BU', pagination, keyword, deviceId: getUniqueID() })
    return isDone(answer) ? { rows: rowsIn(answer.data?.list) } : undefined
  }

  /** Its row, for pages that were opened without it: only there stands how far an order is for its reader. */
  async find(rfqNo: string) {
    return (await this.searchOrders(rfqNo))?.rows.find((row) => row.rfqNo === rfqNo)
  }

  private async getOrders(bunkerCountStatus: string, pageIndex: number) {
    const { userId } = currentUser.userInformation
    const pagination = { pageIndex, pageSize: 10 }
    const answer = await this.load({ category: 'BU', bunkerCountStatus, pagination })
    const { data } = answer
    const isOthers = userId !== currentUser.userInformation.userId
    if (!isDone(answer) || isOthers) return undefined
    return {
      rows: rowsIn(data?.list),
      countStatuses: data?.countStatuses,
      total: data?.pagination?.recordCount,
    }
  }
}

export const buyOrders = new OrdersStore<EnquiryRecord>(async (query) => {
  if (!currentUser.isLogin) return getGuestOrders(query)
  return afterClaim(() => BunkerApi.getBuyOrders(query))
})

export const sellOrders = new OrdersStore<InvitationRecord>(BunkerApi.getSellOrders)
