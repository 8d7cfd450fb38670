import { readAs } from '@/core/api/calls'
import { parseReply } from '@/core/request/parseReply'
import { carryingOn } from '@/core/request/quietly'
import { getUniqueID } from '@/core/settings/deviceId'
import { BunkerApi, type GuestEnquiryRow } from './BunkerApi'
import { BunkerEnquiryApi } from './BunkerEnquiryApi'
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
  isGuests: true,
  status,
  details: formIn(rfqContent),
})

const PAGE = 10

/** Newest first. */
async function readPage(pageIndex: number) {
  const { data } = await BunkerApi.getVisitorQueryPage({
    category: 'BU',
    pagination: { pageIndex, pageSize: PAGE },
    deviceId: getUniqueID(),
  })
  const { rfqVisitors: rows = [], pagination } = data ?? {}
  return { rows, hasMore: rows.length > 0 && pageIndex * PAGE < (pagination?.recordCount ?? 0) }
}

/** What a guest has just sent: the enquiry with this number, else the newest. */
export async function findSentByGuest(sent?: string) {
  const { rows } = await readPage(1)
  const row = rows.find(({ rfqNo }) => rfqNo === sent) ?? rows[0]
  return row && readGuestEnquiry(row)
}

/** The guest's enquiry that has this among its ids, however old it is. */
export async function findGuestEnquiry(
  known: string,
  pageIndex = 1,
): Promise<GuestEnquiryRecord | undefined> {
  const carryOn = carryingOn()
  const { rows, hasMore } = await readPage(pageIndex)
  const row = rows.find(({ id, rfqId, realRfqId }) => [id, rfqId, realRfqId].includes(known))
  if (row) return readGuestEnquiry(row)
  return hasMore ? carryOn(() => findGuestEnquiry(known, pageIndex + 1)) : undefined
}

/** The enquiry as a user's is read: the contact of a guest stands beside the form. */
export const getGuestEnquiry = (enquiryId: string) =>
  readAs(BunkerEnquiryApi.getGuestOrderDetails(enquiryId), ({ details, ...enquiry }) => ({
    ...enquiry,
    details: details && {
      companyName: enquiry.visitorContactCompanyName,
      contactName: enquiry.visitorContactName,
      contactEmail: enquiry.visitorContactEmail,
      contactNo: enquiry.visitorContactNo,
      contactNoCountry: enquiry.visitorContactNoCountry,
      contactNoCode2d: enquiry.visitorContactCountryCode2d,
      ...details,
    },
  }))
