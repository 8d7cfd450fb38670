import { type Side, timeOf } from '../../market/deals'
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

/** A cargo for which the company was asked. */
export function ownersTask(offer: Offer) {
  const cargo = cargoOf(offer)
  const isAsked = offer.status === 'O' && timeOf(offer, 'offer') === undefined
  return isAsked ? taskOf(offer, 'seller', `${typeOf(cargo)} Offered`, 'Pending') : undefined
}
