/*
 * Lists the past calls of one ship and the ships that a port expects. Neither is stored: both are
 * computed from the ship's voyages at the moment of the request, so they agree with the position
 * on the map. The first handler walks the calls of one ship over a period, while the second looks
 * at the current leg of every ship that passes the filters. Both cut their result into pages at
 * the end.
 */
import { Hono } from 'hono'
import { paths } from '@/vessels/endpoints'
import type { ExpectedCall } from '@/vessels/records'
import { countryOf } from '../records/countries'
import { type Vessel, vessels } from '../records/vessels'
import { done, pageOf, route } from '../reply'
import { ofMMSI, placeOf, sectorOnMap } from './features'
import { isWithinAny } from './ranges'

/** Where ships have called, and which ones a port expects: both follow from the voyages that the map shows. */
export const calls = new Hono()

const DAY = 86_400_000

interface PageQuery {
  page: { pageNo: number; pageSize: number }
}

interface CallsQuery extends PageQuery {
  /** An MMSI. */
  vesselId: string
  portId?: string
  /**
   * Milliseconds. Without a start, the period begins 365 days ago; an end that is missing or in
   * the future becomes now, so planned calls are not listed.
   */
  startAta?: number
  endAta?: number
}

calls.on(...route(paths.portCalls), async (c) => {
  const { page, vesselId, portId, startAta, endAta } = await c.req.json<CallsQuery>()
  const now = Date.now()
  // Without such a ship the chain gives undefined and the answer is an empty page. `calls` yields
  // the earliest first, hence the `reverse` for the latest on top. A ship still in port gets an
  // `atd` of 0 and its time is counted up to now: arrived 36 hours ago, it shows 1.5 days.
  const found = ofMMSI(vesselId)
    ?.voyages()
    .calls(startAta ?? now - 365 * DAY, Math.min(endAta ?? now, now))
    .filter(({ port }) => !portId || port.id === portId)
    .reverse()
    .map(({ port, arrived, left }) => ({
      portName: placeOf(c, port).port,
      portCountry: placeOf(c, port).country,
      timeInPortDay: Math.round(((Math.min(left, now) - arrived) / DAY) * 10) / 10,
      ata: arrived,
      atd: left > now ? 0 : left,
    }))
  return done(c, pageOf(found ?? [], page))
})

interface ExpectedQuery extends PageQuery {
  portId: string
  startEta: number
  endEta: number
  etaAscending: boolean
  vesselType: string
  /** Three letters. */
  flagCode2d: string
  /**
   * Ranges as `isWithin` reads them; one match is enough, and an empty list means any size.
   */
  dwts: string[]
}

const TYPES = ['DRY BULK', 'TANKER', 'CONTAINER', 'GAS', 'CHEMICAL', 'OFFSHORE']
const FLAGS = ['PAN', 'LBR', 'MHL', 'HKG', 'SGP', 'MLT', 'BHS', 'CHN', 'RUS', 'JPN']
/**
 * With this wish, a flag such as "GRC" matches because `FLAGS` lacks it, while "PAN" does not.
 */
const OTHER = 'OTHER'

/** What is none of the names counts as "OTHER"; without a wish, all are meant. */
const isWanted = (wanted: string, names: string[], name = '') =>
  !wanted || wanted === (names.includes(name) ? name : OTHER)

/**
 * The records and the filter name this sector differently; without the change, such ships would
 * count as "OTHER".
 */
const typeOf = ({ sector }: Vessel) => (sector === 'OSV' ? 'OFFSHORE' : sector)

calls.on(...route(paths.futurePortCalls), async (c) => {
  const query = await c.req.json<ExpectedQuery>()
  const now = Date.now()
  const found = vessels
    .filter(
      (vessel) =>
        isWanted(query.vesselType, TYPES, typeOf(vessel)) &&
        isWanted(query.flagCode2d, FLAGS, countryOf(vessel.country_code)?.iso3) &&
        isWithinAny(query.dwts, vessel.deadweight),
    )
    .flatMap((vessel): ExpectedCall[] => {
      // Only the next port counts: a ship that comes here after another call is not expected yet.
      const { from, to, isInPort } = vessel.voyages().leg(now)
      const { startEta, endEta, portId } = query
      // In port, `to` is the call that has already begun, so the ship is no longer expected
      // anywhere. Both ends of the period are included.
      if (isInPort || to.port.id !== portId || to.arrived < startEta || to.arrived > endEta) return []
      return [
        {
          vesselId: vessel.vessel_id,
          vesselName: vessel.name_of_ship,
          vesselType: sectorOnMap(vessel),
          countryCode: vessel.country_code,
          dwt: vessel.deadweight,
          fromPortName: placeOf(c, from.port).port,
          eta: to.arrived,
        },
      ]
    })
    .sort((one, other) => (one.eta - other.eta) * (query.etaAscending ? 1 : -1))
  return done(c, pageOf(found, query.page))
})
