/*
 * Finds ships and ports by name or number and returns them in the shapes that different callers
 * read: as points on the map, as plain records, or as the properties of a single ship. The lookups
 * in the records do the matching; the handlers here narrow, cut and reshape what comes back.
 * `foundOnMap` serves all ship answers and `portRecord` all port answers, so a change to either
 * reaches several operations.
 */
import { Hono } from 'hono'
import { paths } from '@/vessels/endpoints'
import { findPorts, type Port } from '../records/ports'
import { findVessels, type Vessel } from '../records/vessels'
import { done, refused, route } from '../reply'
import { isSilent, ofMMSI, point, sectorOnMap } from './features'

/** Ships and ports by what a user types. */
export const searches = new Hono()

/**
 * Every field may be missing or null, which means no wish.
 */
interface VesselQuery {
  name?: string | null
  mmsi?: string | null
  imo?: string | null
  sector?: string | null
  flag?: string | null
  minYear?: number | null
  maxYear?: number | null
  minDwt?: number | null
  maxDwt?: number | null
  pageSize?: number
}

/**
 * Both ends are included. 0 counts as no limit, like null: `most` 0 lets any size through. A value
 * that is NaN fails even without limits.
 */
const isBetween = (value: number, least?: number | null, most?: number | null) =>
  value >= (least || 0) && value <= (most || Number.POSITIVE_INFINITY)

/** A ship as a place on the map, under the names that the searches of the map give its fields. */
function foundOnMap(vessel: Vessel) {
  // `ais` and `vesselType` are taken out so that `rest` does not carry them along: the position of
  // a silent ship must not slip through, and the type is replaced by the name that the map uses.
  const { ais, vesselType, ...rest } = vessel
  const report = isSilent(vessel) ? undefined : ais
  return point(vessel.vessel_id, report, {
    ...rest,
    name: vessel.name_of_ship,
    countryCode: vessel.country_code,
    vesselId: vessel.vessel_id,
    vesselType: sectorOnMap(vessel),
    hdg: report?.hdg,
    lon: report?.lon,
    lat: report?.lat,
  })
}

searches.on(...route(paths.mapVesselFind), async (c) => {
  const query = await c.req.json<VesselQuery>()
  // Only the first of these that is not empty is searched for; a name makes the IMO and MMSI
  // numbers irrelevant.
  const found = findVessels(query.name || query.imo || query.mmsi || '').filter(
    (vessel) =>
      (!query.sector || vessel.sector === query.sector) &&
      (!query.flag || [vessel.country_code, vessel.flag].includes(query.flag)) &&
      isBetween(Number(vessel.year), query.minYear, query.maxYear) &&
      isBetween(vessel.deadweight, query.minDwt, query.maxDwt),
  )
  // Filtered first and cut afterwards, so the page holds up to that many matches, 10 by default.
  return c.json(found.slice(0, query.pageSize ?? 10).map(foundOnMap))
})

interface KeywordQuery {
  keyword: string
  limit: number
}

searches.on(...route(paths.mapVesselSearch), async (c) => {
  const { keyword, limit } = await c.req.json<KeywordQuery>()
  return done(c, findVessels(keyword).slice(0, limit).map(foundOnMap))
})

/** A port as a place on the map. */
const portRecord = (port: Port) => ({
  ...port,
  unctad: port.portCode,
  country_code: port.countryCode,
  others: { timezone: port.timezone },
})

/**
 * The same record as in the plain list, wrapped as a point; the port itself supplies the
 * coordinates.
 */
const portOnMap = (port: Port) => point(port.id, port, portRecord(port))

searches.on(...route(paths.portSearch), async (c) => {
  const { keyword, limit } = await c.req.json<KeywordQuery>()
  return done(c, findPorts(keyword).slice(0, limit).map(portOnMap))
})

searches.on(...route(paths.mapPortFind), async (c) => {
  const { condition, pageSize, start } = await c.req.json<{
    condition: { name: string }
    pageSize: number
    start: number
  }>()
  // `start` counts ports, not pages: 20 with a `pageSize` of 10 gives the 21st to the 30th.
  const found = findPorts(condition.name)
  return c.json({ data: found.slice(start, start + pageSize).map(portRecord) })
})

searches.on(...route(paths.vesselDetail), async (c) => {
  const vessel = ofMMSI((await c.req.json<{ mmsi: string }>()).mmsi)
  // The bare properties, without the geometry around them.
  return vessel ? done(c, foundOnMap(vessel).properties) : refused(c, 'There is no such vessel')
})
