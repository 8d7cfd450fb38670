import { Loaded } from '@/components/page/Loaded'
import type { Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import type { SupplyEnquiry } from '../requests/records'
import { isNews, withRow } from './listed'
import { RequestApi } from './RequestApi'

const newest = { status: 'RFQ', page: { pageNo: 1, pageSize: 10 } } as const

/** A request or a match on its page. Whoever comes from a notice has seen no list, and its number stands there alone. */
export function enquiryOnPage(
  read: (id: string) => Promise<Result<SupplyEnquiry>>,
  onData?: (enquiry: SupplyEnquiry) => void,
) {
  const readWhole = async (id: string) => {
    const carryOn = carryingOn()
    const answer = await read(id)
    const { data } = answer
    if (!data || !isNews(data)) return answer
    // One that is not among the newest is found by its ship.
    for (const keyword of ['', data.vesselName])
      if (keyword !== undefined && isNews(data))
        await carryOn(() => RequestApi.matchEnquiryList({ ...newest, keyword }))
    return { ...answer, data: withRow(data) }
  }
  return new Loaded(readWhole, onData)
}
