import { isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { isOwnCall } from './isOwnCall'
import { PortAgencyApi } from './PortAgencyApi'
import type { CallRecord, CallRow } from './records'

/** Of a hundred calls each. */
const MOST_PAGES = 20

/** Its row in the reader's list: a call by itself does not say with which account it goes on. */
export async function findRow(call: CallRecord): Promise<Result<CallRow>> {
  const carryOn = carryingOn()
  const { rfqId, rfqNo: keyword, companyId } = call
  const load = isOwnCall({ companyId }) ? PortAgencyApi.getBuyOrders : PortAgencyApi.getSellOrders
  let before: string | undefined
  for (let pageIndex = 1; ; pageIndex++) {
    const pagination = { pageIndex, pageSize: 100 }
    const answer = await carryOn(() => load({ status: 'ALL', keyword, pagination }))
    const { list = [] } = answer.data ?? {}
    const row = list.find((one) => one.rfqId === rfqId)
    const first = list[0]?.rfqId
    // Some look for the keyword elsewhere than in the numbers of calls.
    if (isDone(answer) && !first && pageIndex === 1 && keyword)
      return carryOn(() => findRow({ ...call, rfqNo: '' }))
    // Servers that do not know the keyword list all calls, and some the same page again.
    const isEnd = !first || first === before || pageIndex === MOST_PAGES
    if (!isDone(answer) || row || isEnd) return { ...answer, data: row }
    before = first
  }
}
