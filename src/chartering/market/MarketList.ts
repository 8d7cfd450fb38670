import { makeAutoObservable, observable } from 'mobx'
import { momentOfDay } from '@/common/dates'
import { Pages } from '@/components/lists/Pages'
import type { Port } from '@/components/select/PortPickerModal'
import type { Page } from '@/core/api/calls'
import { isDone, type Result } from '@/core/request/ErrorCode'
import type { Sort, SortOrder } from '@/kit/lists/SortOrder'
import type { PageQuery } from '../api/calls'
import { sector } from '../common/sector'

const PAGE = 10

export interface MarketQuestion {
  vesselType: string
  portId?: string
  from?: number
  to?: number
  sorts: Sort[]
}

const dayOf = (date?: Date) => date && momentOfDay(date).getTime()

/** What is on the market, filtered and sorted. The sector outlives the list: all of chartering shares it. */
export class MarketList<Row> {
  port?: Port = undefined
  from?: Date = undefined
  to?: Date = undefined
  /** How many there are, as far as the server has said. */
  total = 0
  readonly pages: Pages<Row>

  constructor(
    readonly order: SortOrder,
    load: (question: MarketQuestion, page: PageQuery) => Promise<Result<Page<Row>>>,
    idOf: (row: Row) => string,
  ) {
    this.pages = new Pages(
      async ({ page }) => {
        const answer = await load(this.question, { pageNo: page, pageSize: PAGE })
        if (!isDone(answer)) return undefined
        const { content = [], total } = answer.data ?? {}
        this.setTotal(total)
        return { rows: content, total }
      },
      { idOf },
    )
    makeAutoObservable(
      this,
      { port: observable.ref, from: observable.ref, to: observable.ref, order: false },
      { autoBind: true },
    )
  }

  get question(): MarketQuestion {
    return {
      vesselType: sector.selectedVesselType || 'ALL',
      portId: this.port?.id,
      from: dayOf(this.from),
      to: dayOf(this.to),
      sorts: this.order.sorts,
    }
  }

  get isFiltered() {
    return Boolean(sector.selectedVesselType || this.port || this.from || this.to)
  }

  setPort(port?: Port) {
    this.port = port
  }

  setFrom(date?: Date) {
    this.from = date
  }

  setTo(date?: Date) {
    this.to = date
  }

  clearFilter() {
    sector.setSelectedVesselType('')
    this.port = undefined
    this.from = undefined
    this.to = undefined
  }

  private setTotal(total?: number) {
    if (total && total > 0) this.total = total
  }
}
