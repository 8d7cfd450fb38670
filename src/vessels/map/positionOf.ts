import type { Point } from 'geojson'
import type { Position } from '@/platform/mapParts'

/** Nothing for a feature without a place, as of a ship that reports none: it is not at 0° 0°. */
export function positionOf({ geometry }: { geometry?: Point }): Position | undefined {
  const [lon, lat] = geometry?.coordinates ?? []
  return Number.isFinite(lon) && Number.isFinite(lat) ? [lon as number, lat as number] : undefined
}
