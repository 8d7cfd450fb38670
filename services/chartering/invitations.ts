import type { Invited } from '@/chartering/records'
import { addDeal, bidsOf } from '../market/deals'
import { tell } from '../market/notices'
import { buyerOf } from '../market/parties'
import { companies } from '../records/companies'
import { vessels } from '../records/vessels'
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

/** Asks an owner for an offer. Answers why not. */
export function invite(
  cargo: Cargo,
  { shipOwnerId, vesselId }: Pick<Invited, 'shipOwnerId' | 'vesselId'>,
  time?: number,
) {
  const company = companies.find(({ id, bizType }) => id === shipOwnerId && bizType === 'shipowner')
  if (!company) return 'There is no such record'
  if (buyerOf(cargo)?.companyId === company.id) return 'This is your own cargo'
  const living = livingOffer(cargo, company.id)
  const ship = vessels.find(({ vessel_id }) => vessel_id === vesselId)
  const offer = offerOf(
    cargo,
    company.id,
    ship && { vesselId: ship.vessel_id, vesselName: ship.name_of_ship },
    time,
  )
  if (!living || living.status === 'E') tell(offer, 'seller', 'Chartering_Updated', 'invite')
}
