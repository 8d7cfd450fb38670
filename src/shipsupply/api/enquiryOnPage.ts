import { runInAction } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import type { Result } from '@/core/request/ErrorCode'
import type { SupplyEnquiry } from '../requests/records'
import { isNews, withRow } from './listed'
import { RequestApi } from './RequestApi'

const newest = { keyword: '', status: 'RFQ', page: { pageNo: 1, pageSize: 10 } } as const

/** A request or a match on its page. Whoever comes from a notice has seen no list: what only that tells comes after the rest. */
export function enquiryOnPage(
  read: (id: string) => Promise<Result<SupplyEnquiry>>,
  onData?: (enquiry: SupplyEnquiry) => void,
) {
  const complete = async (enquiry: SupplyEnquiry) => {
    await RequestApi.matchEnquiryList(newest)
    runInAction(() => {
      if (page.data === enquiry) page.data = withRow(enquiry)
    })
  }
  const page = new Loaded(read, (enquiry) => {
    onData?.(enquiry)
    if (isNews(enquiry)) void complete(enquiry)
  })
  return page
}
