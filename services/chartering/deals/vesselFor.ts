import { fleet } from '../fleet'
import { sectorOf } from '../matching'
import type { CargoDetails, Offer } from '../records'

/** Which vessel an owner names: the one for which it was asked, else the smallest that could carry the cargo. */
export function vesselFor(
  { seller, details }: Pick<Offer, 'seller' | 'details'>,
  { vesselType, volume = '0' }: Partial<Pick<CargoDetails, 'vesselType' | 'volume'>> = {},
) {
  const { vesselId, vesselName } = details
  if (vesselId) return { vesselId, vesselName }
  const own = fleet.flatMap(({ owner, vessel }) => (owner.companyId === seller?.companyId ? vessel : []))
  const able = own
    .filter((vessel) => sectorOf(vessel) === vesselType && vessel.deadweight >= Number(volume))
    .sort((a, b) => a.deadweight - b.deadweight)
  const [vessel] = [...able, ...own]
  return { vesselId: vessel?.vessel_id, vesselName: vessel?.name_of_ship }
}
