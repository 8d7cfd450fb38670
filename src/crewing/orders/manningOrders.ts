import { isDone } from '@/core/request/ErrorCode'
import { StatusLists } from '@/kit/lists/StatusLists'
import { CrewManningApi } from '../manning/CrewManningApi'
import type { ListedEnquiry, StatusCount } from '../manning/records'

type Status = StatusCount['status']

/** In the order of the tabs. */
const STATUSES: Status[] = ['ALL', 'PENDING_QUOTE', 'PENDING_CONFIRM', 'QUOTATION_CONFIRMED', 'EXPIRED']

const PAGE = 10

async function load(status: Status, { loaded }: { loaded: number }) {
  const page = { pageNo: Math.ceil(loaded / PAGE) + 1, pageSize: PAGE }
  const answer = await CrewManningApi.getCrewManningOrderListData({ page, status })
  if (!isDone(answer)) return undefined
  const { countList = [], page: found } = answer.data ?? {}
  // Servers write the statuses as they like.
  const countStatuses = countList.map((entry) => ({
    status: entry.status?.toUpperCase(),
    count: entry.total,
  }))
  const total = countStatuses.find((entry) => entry.status === status)?.count
  return { rows: found?.records ?? [], total, countStatuses }
}

/** The crews that the user has asked for, by what became of them. */
export const manningOrders = () =>
  new StatusLists<ListedEnquiry, Status>(STATUSES, load, { idOf: ({ id }) => id })
