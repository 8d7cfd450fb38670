import type { Invited } from '@/chartering/records'
import { addDeal, bidsOf } from '../market/deals'
import { tell } from '../market/notices'
import { buyerOf } from '../market/parties'
import { companies } from '../records/companies'
import { isOffered } from './deals/enquiries'
import { type FleetVessel, fleet } from './fleet'
import type { Cargo, Offer, OfferDetails } from './records'

/** Whose offer has run out may send another one in its place. */
const isLiving = ({ status }: Offer) => !'XC'.includes(status)

/** An owner's invitation to a cargo or offer for it, unless it came to nothing. */
export const livingOffer = (cargo: Cargo, companyId?: string): Offer | undefined =>
  bidsOf<OfferDetails>(cargo).find((offer) => isLiving(offer) && offer.seller?.companyId === companyId)

/** The record in which an owner answers a cargo: there is one at a time. */
export function offerOf(cargo: Cargo, companyId: string, details: OfferDetails = {}, time?: number): Offer {
  const living = livingOffer(cargo, companyId)
  if (living) return living
  const { id: requestId, no, buyer, isSample } = cargo
  const entry = { kind: 'chartering.offer', status: 'O', no, requestId, buyer, isSample }
  return addDeal('CH', { ...entry, seller: { companyId }, details }, time)
}

const namesIn = ({ details, seller }: Offer) => details.askedAs ?? [seller?.companyId ?? '']

/** Whether a charterer knows that this owner was asked: of one without a name, by this listing alone. */
export function isAsked(cargo: Cargo, { id, owner: { companyId = '' } }: FleetVessel, isHidden: boolean) {
  const living = livingOffer(cargo, companyId)
  if (!living) return false
  const names = namesIn(living)
  return isHidden ? names.includes(id) : isOffered(living) || names.includes(companyId)
}

/** An owner without a name goes by the listing, as its vessel does. */
function companyIn({ shipOwnerId, vesselId }: Pick<Invited, 'shipOwnerId' | 'vesselId'>) {
  const entry = fleet.find(({ id }) => id === shipOwnerId || id === vesselId)
  const companyId = entry?.owner.companyId ?? shipOwnerId
  const company = companies.find(({ id, bizType }) => id === companyId && bizType === 'shipowner')
  const ship =
    entry ?? fleet.find(({ vessel, owner }) => vessel.vessel_id === vesselId && owner.companyId === companyId)
  return { company, vessel: ship?.vessel, name: entry?.isAnonymous ? entry.id : companyId }
}

/** Asks an owner for an offer. Answers why not. */
export function invite(cargo: Cargo, invited: Pick<Invited, 'shipOwnerId' | 'vesselId'>, time?: number) {
  const { company, vessel, name } = companyIn(invited)
  if (!company) return 'There is no such record'
  if (buyerOf(cargo)?.companyId === company.id) return 'This is your own cargo'
  const living = livingOffer(cargo, company.id)
  const ship = vessel && { vesselId: vessel.vessel_id, vesselName: vessel.name_of_ship }
  const offer = offerOf(cargo, company.id, ship, time)
  offer.details.askedAs = [...(living ? namesIn(living) : []), name]
  if (!living || living.status === 'E') tell(offer, 'seller', 'Chartering_Updated', 'invite')
}
