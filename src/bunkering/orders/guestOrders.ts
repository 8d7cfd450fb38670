/*
 * Loads a guest's enquiries by device id and shapes them like a buyer's page of orders, so that
 * OrdersStore can treat both alike.
 */
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { getUniqueID } from '@/core/settings/deviceId'
import { BunkerApi, type OrderPage, type OrderQuery } from '../BunkerApi'
import { readGuestEnquiry } from '../guestEnquiries'
import type { EnquiryRecord } from '../records'

/** What this phone has sent without a user: all of it stands under the first tab. */
export async function getGuestOrders({
  bunkerCountStatus,
  ...query
}: OrderQuery): Promise<Result<OrderPage<EnquiryRecord>>> {
  // Other tabs succeed without a request and come out empty. A search has no tab code and goes on
  // to the query.
  if (bunkerCountStatus && bunkerCountStatus !== 'O') return { errorCode: ErrorCode.SUCCESS }
  const { data, ...answer } = await BunkerApi.getVisitorQueryPage({ ...query, deviceId: getUniqueID() })
  if (!data) return answer
  const list = (data.rfqVisitors ?? []).map(readGuestEnquiry)
  // The total may exceed the page: 12 records with 10 rows count as 12. Without a recordCount the
  // rows themselves are counted.
  const count = data.pagination?.recordCount ?? list.length
  const countStatuses = [{ status: 'O', count, remind: 0 }]
  return { ...answer, data: { list, countStatuses, pagination: data.pagination } }
}
