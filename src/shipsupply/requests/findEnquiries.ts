import type { LoadPage } from '@/components/lists/Pages'
import { isDone } from '@/core/request/ErrorCode'
import { RequestApi } from '../api/RequestApi'
import type { EnquiryTab, SupplyEnquiry } from './records'

const pageSize = 10

/** A page of what the user has asked for: by number, vessel or port. */
export async function findEnquiries(
  keyword: string,
  { page: pageNo }: Parameters<LoadPage<SupplyEnquiry>>[0],
  status: EnquiryTab = 'RFQ',
) {
  const answer = await RequestApi.matchEnquiryList({ keyword, status, page: { pageNo, pageSize } })
  return isDone(answer) ? { rows: answer.data?.content ?? [], total: answer.data?.total } : undefined
}

export const enquiryId = ({ id }: SupplyEnquiry) => id
