import type { Side } from '../../market/deals'
import type { Cargo, Offer } from '../records'
import { cargoOf } from '../steps'
import { offersFor } from './enquiries'
import { offerRecord } from './offerRecord'

/** The record of the deal, with what the home screen reads besides. */
function taskOf(offer: Offer, side: Side, subType: string, orderStatus?: string) {
  const record = offerRecord(offer, side)
  const { enquiryNo: quotationId, expiredTime: expireTime } = record
  return { type: 'CH', details: { ...record, subType, orderStatus, quotationId, expireTime } }
}

const typeOf = ({ details }: Cargo) => details.charteringType

/** An offer that was not read yet. */
export function charterersTask(cargo: Cargo) {
  const fresh = offersFor(cargo).find(({ status, unseen }) => status === 'Q' && unseen.buyer)
  return fresh && taskOf(fresh, 'buyer', typeOf(cargo))
}

/** A cargo for which the company was asked: once more, when its charterer has changed it. */
export const ownersTask = (offer: Offer) =>
  offer.status === 'O' ? taskOf(offer, 'seller', `${typeOf(cargoOf(offer))} Offered`, 'Pending') : undefined
