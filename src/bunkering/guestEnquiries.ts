import { readAs } from '@/core/api/calls'
import { parseReply } from '@/core/request/parseReply'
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

/** The guest's enquiry with this number or one of its ids, else the newest. */
export async function findGuestEnquiry(known?: string) {
  const { data } = await BunkerApi.getVisitorQueryPage({
    category: 'BU',
    pagination: { pageIndex: 1, pageSize: 10 },
    deviceId: getUniqueID(),
  })
  const rows = data?.rfqVisitors ?? []
  const isMeant = ({ rfqNo, id, rfqId, realRfqId }: GuestEnquiryRow) =>
    known !== undefined && [rfqNo, id, rfqId, realRfqId].includes(known)
  const row = rows.find(isMeant) ?? rows[0]
  return row && readGuestEnquiry(row)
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
