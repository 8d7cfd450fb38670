import { fleet } from '../fleet'
import { sectorOf } from '../matching'
import type { Offer } from '../records'

/** Which vessel an owner names: the one for which it was asked, else its first of the sector. */
export function vesselFor({ seller, details }: Pick<Offer, 'seller' | 'details'>, vesselType?: string) {
  const { vesselId, vesselName } = details
  if (vesselId) return { vesselId, vesselName }
  const fleetOfOwner = fleet.filter(({ owner }) => owner.companyId === seller?.companyId)
  const own = fleetOfOwner.find(({ vessel }) => sectorOf(vessel) === vesselType) ?? fleetOfOwner[0]
  return { vesselId: own?.vessel.vessel_id, vesselName: own?.vessel.name_of_ship }
}
