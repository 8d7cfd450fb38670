/*
 * Answers where ships are and how far they have come. The list and the latest position read the
 * ship's report and return GeoJSON, while the route status is computed from its voyages at the
 * present time. Ships are looked up by MMSI, except in the list, which filters them all, and in
 * the valuation, which is left to `valuationOf`. Answers differ in their envelope, and so does the
 * way each one says that there is nothing.
 */
import { Hono } from 'hono'
import { paths } from '@/vessels/endpoints'
import { type Vessel, vessels } from '../records/vessels'
import { done, refused, route } from '../reply'
import { valuationOf } from '../tools/valuation'
import { ofMMSI, placeOf, point, reportOf, sectorOnMap } from './features'
import { isWithinAny } from './ranges'

/** Where ships are, come from and go to. */
export const ships = new Hono()

/**
 * Metres in a nautical mile, the unit in which voyages count.
 */
const METRES = 1852

/**
 * Calendar years, whatever the month: built in 2010, a ship is 15 throughout 2025. A year that is
 * no number gives NaN, which no range accepts.
 */
const ageOf = ({ year }: Vessel) => new Date().getFullYear() - Number(year)

/** The map reads no more than this of each ship. */
function onMap(vessel: Vessel) {
  // Can be missing; the heading and the coordinates are then undefined, and the ship still counts
  // towards the limit of the list.
  const report = reportOf(vessel)
  return point(vessel.vessel_id, report, {
    vesselId: vessel.vessel_id,
    vesselName: vessel.name_of_ship,
    vesselType: vessel.vesselType.main_category ?? vessel.sector,
    hdg: report && String(report.hdg),
    mmsi: vessel.mmsi,
    imo: vessel.imo,
    dwt: vessel.deadweight,
    buidYear: vessel.year,
    lat: report?.lat,
    lon: report?.lon,
  })
}

/**
 * A missing or empty list does not filter. The three wishes must all hold, but within each a
 * single match is enough.
 */
interface MapFilter {
  limit?: number
  vesselType?: string[]
  dwtRange?: string[]
  ageRange?: string[]
}

ships.on(...route(paths.vesselList), async (c) => {
  // The limit applies after the filters, so it cuts matches and not candidates.
  const { limit = 1000, vesselType, dwtRange, ageRange } = await c.req.json<MapFilter>()
  const features = vessels
    .filter(
      (vessel) =>
        (!vesselType?.length || vesselType.includes(sectorOnMap(vessel))) &&
        isWithinAny(dwtRange, vessel.deadweight) &&
        isWithinAny(ageRange, ageOf(vessel)),
    )
    .slice(0, limit)
    .map(onMap)
  return c.json({ status: 'S', errorCode: 0, data: { type: 'FeatureCollection', features } })
})

ships.on(...route(paths.latestPosition), (c) => {
  const vessel = ofMMSI(c.req.param('mmsi'))
  // An unknown ship and one without a report end alike, in an empty collection rather than an
  // error.
  const report = vessel && reportOf(vessel)
  const features = report
    ? [point(c.req.param('mmsi') ?? '', report, { cog: report.cog, ts_pos_utc: report.pos_update_time })]
    : []
  return c.json({ type: 'FeatureCollection', features })
})

ships.on(...route(paths.onRouteStatus), async (c) => {
  const voyage = ofMMSI((await c.req.json<{ mmsi: string }>()).mmsi)
    ?.voyages()
    .at(Date.now())
  // Sent as an ordinary answer; callers have to read `status` to notice that no ship was found.
  if (!voyage) return c.json({ status: 'F' })
  // `sailed` and `left` add up to the length of the lane. In port, `left` is 0 and the ship has
  // sailed all of it; 100 miles left become 185200 metres.
  const { from, to, sailed, left } = voyage
  const [start, end] = [placeOf(c, from.port), placeOf(c, to.port)]
  return c.json({
    status: 'S',
    fromPortName: start.port,
    fromPortCountry: from.port.countryCode,
    fromPortCountryName: start.country,
    fromDistanceMeter: Math.round(sailed * METRES),
    latestDepartureTime: from.left,
    toPortName: end.port,
    toPortCountry: to.port.countryCode,
    toPortCountryName: end.country,
    toDistanceMeter: Math.round(left * METRES),
    vesselLatestStatus: { eta: to.arrived },
  })
})

ships.on(...route(paths.vesselValuation), async (c) => {
  // The body goes on as it came; a result that is empty is answered as a ship that does not exist.
  const range = valuationOf(await c.req.json())
  return range ? done(c, range) : refused(c, 'There is no such vessel')
})
