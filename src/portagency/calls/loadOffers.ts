import { isDone, type Result } from '@/core/request/ErrorCode'
import { findRow } from '../findRow'
import { isOwnCall } from '../isOwnCall'
import { PortAgencyApi } from '../PortAgencyApi'
import type { CallRecord, CallRow, OfferRecord } from '../records'

interface Offers {
  call: CallRecord
  /** How the reader goes on with it. An owner who is still to choose has none. */
  row?: CallRow
  /** Of all agencies that were asked, the cheapest first. */
  offers: OfferRecord[]
}

/** In this list, some servers name an offer by its quotation alone, and leave its status to the call. */
const known = (offer: OfferRecord, call: CallRecord): OfferRecord => ({
  ...offer,
  id: offer.quotationId ?? offer.id ?? offer.supplyId,
  status: offer.status ?? call.status,
})

/** An owner's call with what agencies ask for it. An agency gets the call alone: the card in a chat leads both sides here. */
export async function loadOffers(rfqId: string): Promise<Result<Offers>> {
  const answer = await PortAgencyApi.paReqDetails(rfqId)
  const { data: call } = answer
  if (!isDone(answer) || !call) return { ...answer, data: undefined }
  if (!isOwnCall(call)) {
    const { data: row } = await findRow(call)
    return { ...answer, data: { call, row, offers: [] } }
  }
  const [offers, row] = await Promise.all([
    PortAgencyApi.getOfferList(rfqId),
    call.status === 'O' ? undefined : findRow(call),
  ])
  return {
    ...offers,
    data: offers.data && { call, row: row?.data, offers: offers.data.map((offer) => known(offer, call)) },
  }
}
