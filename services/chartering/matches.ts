import type { MatchedCompany } from '@/chartering/records'
import { dealsOf } from '../market/deals'
import { buyerOf } from '../market/parties'
import { companies } from '../records/companies'
import { ports } from '../records/ports'
import { type FleetVessel, fleet, hasPosition } from './fleet'
import { distanceTo, isOfSector, nearest, type Opening, sectorOf, type Wanted } from './matching'
import { isOwn, type Reader } from './reader'
import type { Cargo, CargoDetails } from './records'
import { matchedVessel } from './vesselRecords'

const portOf = ({ loadingPort, deliveryPort }: Wanted) =>
  ports.find(({ id }) => id === (loadingPort ?? deliveryPort)?.portId)

/** As its owner says; a vessel off the market of which nothing is said any more, by where it sails. */
export function openingOf(entry: FleetVessel): Opening {
  const { vessel, charteringType, openPort, openDate } = entry
  if (hasPosition(entry))
    return { vessel, charteringType, port: openPort, free: Math.max(openDate, Date.now()) }
  const { to } = vessel.voyages().leg(Date.now())
  return { vessel, charteringType, port: to.port, free: to.left }
}

/** Of guests' vessels, there is no owner yet who could be invited. */
const isActive = (companyId?: string) =>
  companies.some(({ id, status }) => id === companyId && status === 'A')

/** The vessels that could carry a cargo, but for the reader's own, and other owners who have such ships. */
export async function vesselsFor(cargo: Wanted, reader: Reader) {
  const others = fleet.filter(({ owner }) => isActive(owner.companyId) && !isOwn(owner, reader))
  const found = await nearest(others, (entry) => distanceTo(cargo, portOf(cargo), openingOf(entry)))
  const named = found.map(({ owner }) => owner.companyId)
  const owners = new Set(
    others
      .filter((entry) => isOfSector(sectorOf(entry.vessel), cargo.vesselType) && !entry.isAnonymous)
      .map(({ owner }) => owner.companyId),
  )
  return {
    vesselList: found.map(matchedVessel),
    shipCompanyList: companies
      .filter(({ id }) => owners.has(id) && !named.includes(id))
      .map(
        ({ id, name, logoUrl }): MatchedCompany => ({
          shipOwnerId: id,
          shipOwnerName: name,
          iconUrl: logoUrl,
          source: 'Open',
          // Where no vessel fits, an owner may know of another one.
          tag: found.length ? undefined : 'DEFAULT',
        }),
      ),
  }
}

export const openCargoes = () =>
  dealsOf<CargoDetails>('chartering.cargo').filter(({ status }) => status === 'O')

const isFromCompany = (cargo: Cargo, { user }: Reader) =>
  Boolean(user?.companyId) && buyerOf(cargo)?.companyId === user?.companyId

/** The cargoes that a vessel could carry, but for those of its owner. Private ones too: for them there is no other way. */
export const cargoesFor = (opening: Opening, reader: Reader) =>
  nearest(
    openCargoes().filter((cargo) => !isOwn(cargo.buyer, reader) && !isFromCompany(cargo, reader)),
    (cargo) => distanceTo(cargo.details, portOf(cargo.details), opening),
  )
