import type { Context } from 'hono'
import type { Port } from '../records/ports'
import { type Vessel, vessels } from '../records/vessels'
import { languageOf } from '../session'

export const ofMMSI = (mmsi?: string) => vessels.find((vessel) => vessel.mmsi === mmsi)
/** Ships of other sectors have one sign together. */
export const sectorOnMap = ({ vesselType }: Vessel) => vesselType.main_category ?? 'OTHER'

/** Some ships have switched their transmitter off: nobody knows where they are. */
const silent = new Set(vessels.filter((_, index) => index % 50 === 11))
export const isSilent = (vessel: Vessel) => silent.has(vessel)
export const reportOf = (vessel: Vessel) => (isSilent(vessel) ? undefined : vessel.ais)

export const point = (id: string, at: { lon: number; lat: number } | undefined, properties: object) => ({
  type: 'Feature',
  id,
  geometry: at && { type: 'Point', coordinates: [at.lon, at.lat] },
  properties,
})

/** Ports and countries in the language of the caller, where they have a name in it. */
export function placeOf(c: Context, { name, nameZh, countryName, countryNameZh }: Port) {
  const isChinese = languageOf(c) === 'zh'
  return { port: (isChinese && nameZh) || name, country: isChinese ? countryNameZh : countryName }
}
