import { makeAutoObservable, observable } from 'mobx'
import { once } from '@/common/once'
import type { Pages } from '@/components/lists/Pages'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { ORDER_PAGE, type OrderRow } from '@/core/api/rfq'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { RoleType } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { StatusLists } from '@/kit/lists/StatusLists'
import { sendStep } from '@/kit/sending/sent'
import type { RFQDetailsRecord } from '../details/DetailsStore'
import type { Trade } from '../trade/Trade'
import { tabsFor } from './orderTabs'

const idOf = ({ rfqId, rfqNo }: OrderRow) => rfqId ?? rfqNo

const isUnread = ({ page, status }: Pages<OrderRow>) => page === 0 && status === 'idle'

/** What one side has in one line of business, by its status. What fails has been told by the request layer. */
export class OrderListStore {
  readonly listTabs
  readonly lists: StatusLists<OrderRow>
  /** The order that was opened last: it may be another one on the way back. */
  private opened?: OrderRow
  private renewals = 0

  constructor(
    readonly trade: Trade,
    readonly line = '',
    readonly side: string | null = '',
    private hasQtn = false,
  ) {
    this.listTabs = tabsFor(trade, side)
    this.lists = new StatusLists(
      this.listTabs.map(({ status }) => status),
      async (status, { loaded }) => {
        const rows = await this.requestOrderList(status, loaded)
        return rows && { rows, total: rows.length < ORDER_PAGE ? loaded + rows.length : undefined }
      },
      { idOf },
    )
    makeAutoObservable(this, { trade: observable.ref, listTabs: observable.ref }, { autoBind: true })
  }

  get isBuyer() {
    return this.side === RoleType.Buyer
  }

  /** How many there are under each tab, as far as they are known: "10+" until the end has been seen. */
  get counts() {
    return this.lists.pages.map(({ list, page, status }) => {
      if (page === 0) return undefined
      return status === 'end' || list.length === 0 ? list.length : `${list.length}+`
    })
  }

  /** Answers the next rows of a status, and nothing when that failed. */
  async requestOrderList(status: string, offset: number) {
    const answer = await REVIZERodirad.getOrderList(
      this.line,
      this.trade.orders?.part,
      this.side ?? '',
      status,
      offset,
      this.hasQtn,
    )
    return isDone(answer) ? (answer.data ?? []) : undefined
  }

  /** The tabs out of sight need their counts: one after the other, since a ship's connection is slow. */
  async count() {
    const carryOn = carryingOn()
    for (const pages of this.lists.pages) {
      if (!isUnread(pages)) continue
      await carryOn(pages.refresh)
      // So would the next. One that loads again meanwhile has not failed.
      if (pages.status === 'failed') return
    }
  }

  /** As the pages of a deal know an order. */
  open(order: OrderRow): RFQDetailsRecord {
    this.opened = order
    const { rfqNo, rfqId, quotationId, orderStatus, subCategory } = order
    const { line, side, trade } = this
    return {
      role: line,
      roleType: side,
      rfqNo,
      rfqId,
      quotationId,
      orderStatus,
      subCategory: subCategory ?? trade.orders?.part,
    }
  }

  /**
   * Reads the order again that was opened, or all where none was. While it stays under its tab, the list keeps its place,
   * however far it was scrolled. Answers it as it is now.
   */
  async renew() {
    const [mine, carryOn] = [++this.renewals, carryingOn()]
    const { opened, lists } = this
    const pages = lists.pages[lists.selected]
    const tab = this.listTabs[lists.selected]
    if (!opened || !pages || !tab) {
      lists.renew()
      return undefined
    }
    this.opened = undefined
    const isSame = (row: OrderRow) => idOf(row) === idOf(opened)
    const rows = await this.requestOrderList(tab.status, Math.max(0, pages.list.findIndex(isSame)))
    if (!rows) return undefined
    // What was asked for since may have come before.
    if (mine !== this.renewals) return carryOn(() => lists.reload())
    const now = rows.find(isSame)
    // The list may have changed while the answer was under way.
    const index = pages.list.findIndex(isSame)
    if (now && index >= 0) pages.replaceAt(index, 1, now)
    if (now?.orderStatus !== opened.orderStatus)
      carryOn(() => lists.reload(...this.others(now ? lists.selected : -1)))
    return now
  }

  private others(index: number) {
    return this.lists.pages.flatMap((_, other) => (other === index ? [] : [other]))
  }

  /** Where the chat with the other side opens: a seller knows its buyer's name, a buyer asks for the seller's. */
  async getOrderChatParams(supplyId: string, titleId: string, name = '') {
    if (!this.isBuyer) return { supplyId, titleId, title: name }
    const answer = await REVIZERodirad.getSupplyInfo(supplyId)
    if (!isDone(answer)) return undefined
    return { supplyId, titleId, title: answer.data?.quotationCompanyName ?? '' }
  }

  /** Answers whether the server took it. */
  confirmDelivery = once(async (order: OrderRow) => {
    const { rfqId = '' } = order
    const answer = await sendStep(() => REVIZERodirad.putConfirmDelivery(rfqId), {
      thing: `confirm ${rfqId}`,
    })
    // Under its old tab it is gone.
    if (answer) Toast.success(translate('lang_Completed'))
    this.opened = order
    const renewed = this.renew()
    // Whoever was told that it was not carried out can press again at once.
    if (answer) await renewed
    return Boolean(answer)
  })
}
