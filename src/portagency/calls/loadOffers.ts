import { isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { findRow } from '../findRow'
import { isOwnCall } from '../isOwnCall'
import { loadCall } from '../loadCall'
import { PortAgencyApi } from '../PortAgencyApi'
import type { CallRecord, CallRow, OfferRecord } from '../records'
import { standingOf } from '../standing'

interface Offers {
  call: CallRecord
  /** How the reader goes on with it. An owner who is still to choose has none. */
  row?: CallRow
  /** Of all agencies that were asked, the cheapest first. */
  offers: OfferRecord[]
}

/** In this list, some servers name an offer by its quotation alone, or by nothing before there is one, and leave its status to the call. */
function complete(given: OfferRecord, call: CallRecord, row?: CallRow): OfferRecord {
  const offer = { ...given, id: given.quotationId ?? given.id ?? given.supplyId ?? given.companyName }
  return { ...offer, status: standingOf(call, row, offer).status }
}

/** An owner's call with what agencies ask for it. An agency gets the call alone: the card in a chat leads both sides here. */
export async function loadOffers(rfqId: string): Promise<Result<Offers>> {
  const carryOn = carryingOn()
  const answer = await loadCall(rfqId)
  if (!isDone(answer) || !answer.data) return { ...answer, data: undefined }
  const { call: read, row: known } = answer.data
  const [offers, { data: found }] = await carryOn(() =>
    Promise.all([
      isOwnCall(read) ? PortAgencyApi.getOfferList(rfqId) : { ...answer, data: [] },
      known ? { data: known } : findRow(read),
    ]),
  )
  const standing = standingOf(read, found)
  const call = { ...read, ...standing }
  const row = found && { ...found, ...standing }
  return {
    ...offers,
    data: offers.data && { call, row, offers: offers.data.map((offer) => complete(offer, read, found)) },
  }
}
