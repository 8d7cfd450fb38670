/*
 * Shows a company its own ships with the date and port where each is free, and lets its people
 * change them. There is no separate list of positions: `save` writes into the entries of `fleet`,
 * so whoever reads the fleet sees the change. The two flags of the form are kept in `said`, since
 * the entry holds only their combination. The routes reach ships through `fleetOf`, which keeps
 * other companies' ships out.
 */
import { Hono } from 'hono'
import { paths } from '@/mybusiness/endpoints'
import type { CompanyShip, OpenPosition, WrittenPosition } from '@/mybusiness/positions/PositionApi'
import { type FleetVessel, fleet, hasPosition } from '../chartering/fleet'
import { onReset } from '../records/lists'
import { ports } from '../records/ports'
import { companyOf } from '../records/users'
import { done, doneUnless, nameIn, route } from '../reply'
import { userOf } from '../session'

/** What a position says beside what the market knows of the ship, by her entry in the fleet. */
const said = new Map<string, Pick<WrittenPosition, 'status' | 'isSearchable'>>()
onReset(() => said.clear())

/**
 * What was saved wins over what can be worked out. A ship saved with status '1' and isSearchable
 * '0' is off the market, and only `said` still knows both answers.
 */
const stateOf = (entry: FleetVessel) =>
  said.get(entry.id) ?? { status: hasPosition(entry) ? '1' : '0', isSearchable: entry.isOnMarket ? '1' : '0' }

/** Only the company itself learns where its ships will be free. */
const fleetOf = (companyId?: string) =>
  fleet.filter(({ owner }) => companyId && owner.companyId === companyId)

/** The ships of a company and where they are free, one position for each. */
export const positions = new Hono()

// A user without a company gets an empty list, not a refusal.
positions.on(...route(paths.getOpenPositionList), (c) =>
  done(
    c,
    fleetOf(companyOf(userOf(c))?.id).map(
      (entry): OpenPosition => ({
        id: entry.id,
        nameOfShip: entry.vessel.name_of_ship,
        countryCode: entry.vessel.country_code,
        shipType: entry.vessel.ship_type,
        openDate: entry.openDate,
        openPort: nameIn(c, entry.openPort),
        openPortId: entry.openPort.id,
        ...stateOf(entry),
      }),
    ),
  ),
)

function save(entry: FleetVessel | undefined, form: WrittenPosition) {
  const { status, isSearchable, openPortId, openDate } = form
  // `Date.parse` alone accepts many other forms, so the pattern comes first. Naming UTC makes the
  // result independent of the server's time zone, and 10:30 there falls on the same calendar day
  // from ten hours behind to thirteen ahead. A failed match gives NaN, which the check for the
  // date refuses.
  const day = /^\d\d [A-Z][a-z]{2} \d{4}$/.test(openDate) ? Date.parse(`${openDate} 10:30 UTC`) : Number.NaN
  if (!entry) return 'This ship is not in the fleet of your company'
  if (!day) return 'Please enter the open date'
  const isOnMarket = status === '1' && isSearchable === '1'
  // An unknown port id leaves the ship's former port in place.
  const openPort = ports.find(({ id }) => id === openPortId) ?? entry.openPort
  Object.assign(entry, { openPort, openDate: day, isOnMarket, updated: Date.now() })
  said.set(entry.id, { status, isSearchable })
  return undefined
}

positions.on(...route(paths.updateOpenPosition), async (c) => {
  const form = await c.req.json<WrittenPosition>()
  // Sought only among the caller's ships, so an id from another fleet gives undefined, which
  // `save` refuses.
  const entry = fleetOf(companyOf(userOf(c))?.id).find(({ id }) => id === form.id)
  return doneUnless(c, save(entry, form))
})

positions.on(...route(paths.getCompanyFleetList), (c) =>
  done(
    c,
    fleetOf(companyOf(userOf(c))?.id).map(
      ({ vessel }): CompanyShip => ({
        nameOfShip: vessel.name_of_ship,
        shipType: vessel.ship_type,
        imo: vessel.imo,
        mmsi: vessel.mmsi,
        countryCode: vessel.country_code,
      }),
    ),
  ),
)
