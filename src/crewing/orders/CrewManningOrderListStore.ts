/*
 * Keeps a paged list of manning enquiries for each status, along with a count per status taken
 * from the same answers. The lists call load with the number of rows they already hold, and load
 * fetches the next page, refreshes the counts and hands back the rows with the total of that
 * status.
 */
import { makeAutoObservable, runInAction } from 'mobx'
import { isDone } from '@/core/request/ErrorCode'
import { StatusLists } from '@/kit/lists/StatusLists'
import { CrewManningApi } from '../manning/CrewManningApi'
import type { ListedEnquiry, StatusCount } from '../manning/records'

/** In the order of the tabs. */
const STATUSES: StatusCount['status'][] = [
  'ALL',
  'PENDING_QUOTE',
  'PENDING_CONFIRM',
  'QUOTATION_CONFIRMED',
  'EXPIRED',
]

const PAGE = 10

/** The crews that the user has asked for, by what became of them. */
export class CrewManningOrderListStore {
  tabCountArray: number[] = []
  readonly lists = new StatusLists<ListedEnquiry, StatusCount['status']>(
    STATUSES,
    (status, { loaded }) => this.load(status, loaded),
    { idOf: ({ id }) => id },
  )

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Servers write the statuses as they like. */
  private count(countList: readonly StatusCount[] = []) {
    this.tabCountArray = STATUSES.map(
      (status) => countList.find((entry) => entry.status?.toUpperCase() === status)?.total ?? 0,
    )
  }

  private async load(status: StatusCount['status'], loaded: number) {
    // With 0 rows this asks for page 1 and with 10 for page 2. A part page rounds up, so 13 rows
    // ask for page 3.
    const page = { pageNo: Math.ceil(loaded / PAGE) + 1, pageSize: PAGE }
    const answer = await CrewManningApi.getCrewManningOrderListData({ page, status })
    if (!isDone(answer)) return undefined
    const { countList, page: found } = answer.data ?? {}
    runInAction(() => this.count(countList))
    // The total comes from the counts set just above, so that step has to run first.
    return { rows: found?.records ?? [], total: this.tabCountArray[STATUSES.indexOf(status)] }
  }
}
