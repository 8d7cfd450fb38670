import type { Context } from 'hono'
import type { Port } from '../records/ports'
import { type Vessel, vessels } from '../records/vessels'
import { languageOf } from '../session'

export const ofMMSI = (mmsi?: string) => vessels.find((vessel) => vessel.mmsi === mmsi)
/** Ships of other sectors have one sign together. */
export const sectorOnMap = ({ vesselType }: Vessel) => vesselType.main_category ?? 'OTHER'

export const point = (id: string, { lon, lat }: { lon: number; lat: number }, properties: object) => ({
  type: 'Feature',
  id,
  geometry: { type: 'Point', coordinates: [lon, lat] },
  properties,
})

/** Ports and countries in the language of the caller, where they have a name in it. */
export function placeOf(c: Context, { name, nameZh, countryName, countryNameZh }: Port) {
  const isChinese = languageOf(c) === 'zh'
  return { port: (isChinese && nameZh) || name, country: isChinese ? countryNameZh : countryName }
}
