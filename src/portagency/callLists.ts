import { isDone, type Result } from '@/core/request/ErrorCode'
import { StatusLists } from '@/kit/lists/StatusLists'
import type { CallPage, CallQuery } from './PortAgencyApi'
import type { CallRow } from './records'

/** The tabs of both sides: the last one has all. */
export const CALL_TABS = ['O', 'A', 'V', 'Z', 'ALL'] as const
export const CALL_TAB_TITLES = [
  'lang_status_open',
  'lang_In_Progress',
  'PA_Delivered_Orders',
  'lang_Completed',
  'lang_All',
]

const PAGE_SIZE = 10

/** The port calls of one side. */
export const callLists = (load: (query: CallQuery) => Promise<Result<CallPage>>) =>
  new StatusLists<CallRow>(
    CALL_TABS,
    async (status, { page: pageIndex }) => {
      const answer = await load({ status, pagination: { pageIndex, pageSize: PAGE_SIZE } })
      const { list: rows = [], countStatuses, pagination } = answer.data ?? {}
      return isDone(answer) ? { rows, countStatuses, total: pagination?.recordCount } : undefined
    },
    { idOf: ({ rfqId }) => rfqId },
  )
