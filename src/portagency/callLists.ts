import { isDone, type Result } from '@/core/request/ErrorCode'
import { ListSearch } from '@/kit/lists/ListSearch'
import { SearchHistory } from '@/kit/lists/SearchHistory'
import { StatusLists } from '@/kit/lists/StatusLists'
import type { CallPage, CallQuery } from './PortAgencyApi'
import type { CallRow } from './records'

/** The tabs of both sides: the last one has all. */
export const CALL_TABS = ['O', 'A', 'V', 'Z', 'ALL'] as const
export const CALL_TAB_TITLES = [
  'PA_Open',
  'lang_In_Progress',
  'PA_Delivered_Orders',
  'lang_Completed',
  'lang_All',
]

const PAGE_SIZE = 10

type LoadCalls = (query: CallQuery) => Promise<Result<CallPage>>

const byCall = { idOf: ({ rfqId }: CallRow) => rfqId }

async function readPage(load: LoadCalls, pageIndex: number, query: Pick<CallQuery, 'status' | 'keyword'>) {
  const answer = await load({ ...query, pagination: { pageIndex, pageSize: PAGE_SIZE } })
  const { list: rows = [], countStatuses, pagination } = answer.data ?? {}
  return isDone(answer) ? { rows, countStatuses, total: pagination?.recordCount } : undefined
}

/** The port calls of one side. */
export const callLists = (load: LoadCalls) =>
  new StatusLists<CallRow>(CALL_TABS, (status, { page }) => readPage(load, page, { status }), byCall)

/** The same by their number, vessel, port or other side. `history` is where the phone keeps what was searched for. */
export const callSearch = (load: LoadCalls, history: string) =>
  new ListSearch<CallRow>(
    (keyword, { page }) => readPage(load, page, { status: 'ALL', keyword }),
    new SearchHistory(history),
    byCall,
  )
