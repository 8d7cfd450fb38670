import { Hono } from 'hono'
import { CHARTERING_URL } from '@/core/settings/ApiEndpoints'
import * as paths from '@/vessels/endpoints'
import type { FleetEntry, FleetShip, OpenPosition } from '@/vessels/fleet/CharteringFleetApi'
import { companies } from '../records/companies'
import { newId, sampleList } from '../records/lists'
import { portAt } from '../records/ports'
import { vessels } from '../records/vessels'
import { at, done, refused } from '../reply'
import { userOf } from '../session'
import { reportOf, sectorOnMap } from './features'

const DAY = 86_400_000
const chartering = (path: string) => at(CHARTERING_URL, path)

interface Kept extends FleetEntry {
  companyId: string
}

/** The ships of each owner: every third is on the market. */
const entries = sampleList(() =>
  companies
    .filter(({ bizType }) => bizType.endsWith('shipowner'))
    .flatMap(({ id: companyId }, owner) =>
      vessels
        .slice(owner * 6, owner * 6 + 6)
        .map(({ vessel_id: vesselId, name_of_ship: vesselName }, index): Kept => {
          const { id: openPortId, name: openPortName } = portAt('SGSIN')
          const openDate = Date.now() + (index + 3) * 4 * DAY
          const availability = index % 3 === 0 ? 1 : 0
          return {
            id: newId(),
            companyId,
            vesselId,
            vesselName,
            availability,
            anonymous: 0,
            openDate,
            openPortId,
            openPortName,
          }
        }),
    ),
)

/** The ships of a company, and where they will be free. */
export const fleets = new Hono()

fleets.get(chartering(paths.fleetDetails), (c) => {
  const { companyId } = userOf(c)
  const entry = entries.find((one) => one.companyId === companyId && one.vesselId === c.req.query('vesselId'))
  return done(c, entry ?? null)
})

fleets.get(chartering(paths.fleetPositions), (c) => {
  const { companyId } = userOf(c)
  const own = entries.filter((one) => one.companyId === companyId)
  const shipOwnerName = companies.find(({ id }) => id === companyId)?.name
  return done(c, {
    fleetItems: own.flatMap(({ vesselId, vesselName }): FleetShip[] => {
      const vessel = vessels.find(({ vessel_id }) => vessel_id === vesselId)
      if (!vessel) return []
      const { lon, lat, hdg, match_end_port: destinationPort } = reportOf(vessel) ?? {}
      const vesselType = sectorOnMap(vessel)
      return [{ vesselId, vesselName, vesselType, hdg, lon, lat, shipOwnerName, destinationPort }]
    }),
  })
})

fleets.post(chartering(paths.fixVessel), async (c) => {
  const { companyId } = userOf(c)
  const { vesselId, availability, anonymous, openDate, openPortId, openPortName } =
    await c.req.json<OpenPosition>()
  const vessel = vessels.find(({ vessel_id }) => vessel_id === vesselId)
  if (!companyId) return refused(c, 'Join a company first')
  if (!vessel) return refused(c, 'There is no such vessel')
  const position = {
    openDate,
    openPortId,
    openPortName,
    availability: Number(availability),
    anonymous: Number(anonymous ?? 0),
  }
  const known = entries.find((one) => one.companyId === companyId && one.vesselId === vesselId)
  const entry = known ?? { id: newId(), companyId, vesselId, vesselName: vessel.name_of_ship, ...position }
  if (!known) entries.push(entry)
  return done(c, Object.assign(entry, position))
})
