import { makeAutoObservable, observable } from 'mobx'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { StatusLists } from '@/kit/lists/StatusLists'
import { CargoApi, type DealFilter, type DealQuery, type TabCounts } from '../api/CargoApi'
import { pageAt, pageOf } from '../api/calls'
import { OfferApi } from '../api/OfferApi'
import { type CargoEnquiry, type CharterOffer, DEAL_TABS, type DealTab, type PlaceOfCall } from '../records'
import { DealFilterStore } from './DealFilterStore'

/** Where the deals of one side come from. */
export interface DealSource<Row> {
  load(query: DealQuery): Promise<Result<Partial<TabCounts> & { rows: readonly Row[] }>>
  loadPorts(): Promise<Result<PlaceOfCall[]>>
  idOf(row: Row): string
}

export const myCargoes: DealSource<CargoEnquiry> = {
  async load(query) {
    const { data, ...answer } = await CargoApi.getMyCargoList(query)
    return { ...answer, data: { ...data, rows: data?.enquiryList ?? [] } }
  },
  loadPorts: CargoApi.getCandidatePortForMycargo,
  idOf: ({ enquiryId }) => enquiryId,
}

export const myOrders: DealSource<CharterOffer> = {
  async load(query) {
    const { data, ...answer } = await OfferApi.getMyOrderList(query)
    return { ...answer, data: { ...data, rows: data?.offerList ?? [] } }
  },
  loadPorts: OfferApi.getCandidatePortForMyOrder,
  idOf: ({ offerId }) => offerId,
}

/** In the order of the tabs; nothing where the server has not counted. */
const countsIn = ({ open, onSub, fixed, all, redPoints }: Partial<TabCounts>) =>
  all === undefined
    ? undefined
    : [open, onSub, fixed, all].map((count = 0, index) => ({
        status: DEAL_TABS[index] ?? '',
        count,
        remind: redPoints?.[index],
      }))

/** The deals of one side under their tabs, with how many there are and how much of them is new. */
export class DealLists<Row> {
  /** Holds for the tab on which it was confirmed, until another one is chosen. */
  filter?: DealFilter = undefined
  readonly choice: DealFilterStore
  readonly lists: StatusLists<Row, DealTab>

  constructor(private source: DealSource<Row>) {
    this.choice = new DealFilterStore(source.loadPorts)
    this.lists = new StatusLists<Row, DealTab>(DEAL_TABS, (tab, { loaded }) => this.load(tab, loaded), {
      idOf: source.idOf,
    })
    makeAutoObservable<this, 'source'>(this, { source: false, filter: observable.ref }, { autoBind: true })
  }

  select(index: number) {
    const { lists } = this
    if (index === lists.selected) return
    if (this.filter) {
      this.filter = undefined
      this.choice.clear()
      lists.restart(lists.selected)
    }
    lists.outdate(index)
    lists.show(index)
  }

  showTab(tab: DealTab) {
    this.select(DEAL_TABS.indexOf(tab))
  }

  confirmFilter() {
    this.choice.close()
    this.filter = this.choice.filter
    this.lists.restart(this.lists.selected)
  }

  private async load(tag: DealTab, loaded: number) {
    const { pages, selected } = this.lists
    const index = DEAL_TABS.indexOf(tag)
    const page = pageAt(loaded, pages[index]?.list.length)
    const filter = index === selected ? this.filter : undefined
    const { data, ...answer } = await this.source.load({ ...filter, tag, page })
    if (!isDone(answer) || !data) return undefined
    return { ...pageOf(data.rows, loaded), countStatuses: countsIn(data) }
  }
}
