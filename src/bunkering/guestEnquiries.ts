import { parseReply } from '@/core/request/parseReply'
import { getUniqueID } from '@/core/settings/deviceId'
import { BunkerApi, type GuestEnquiryRow } from './BunkerApi'
import type { EnquiryForm, GuestEnquiryRecord } from './records'

/** The text is a server's too, with nulls for what is missing. */
const formIn = (content = ''): EnquiryForm => ({
  productList: [],
  ...(parseReply(content) as { details?: EnquiryForm } | null)?.details,
})

/**
 * A guest's row has its form as a text. One that cannot be read leaves the others alone. Guests have nothing but open
 * enquiries, and not every row says so.
 */
export const readGuestEnquiry = ({
  rfqContent,
  status = 'O',
  ...row
}: GuestEnquiryRow): GuestEnquiryRecord => ({
  ...row,
  status,
  details: formIn(rfqContent),
})

/** The guest's enquiry with this number, else the newest. */
export async function findGuestEnquiry(rfqNo?: string) {
  const { data } = await BunkerApi.getVisitorQueryPage({
    category: 'BU',
    pagination: { pageIndex: 1, pageSize: 10 },
    deviceId: getUniqueID(),
  })
  const rows = data?.rfqVisitors ?? []
  const row = rows.find((one) => one.rfqNo === rfqNo) ?? rows[0]
  return row && readGuestEnquiry(row)
}
