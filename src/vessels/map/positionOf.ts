import type { Point } from 'geojson'
import type { Position } from '@/platform/mapParts'

interface Place {
  geometry?: Point
  properties?: object
}

/** Nothing for a feature without a place, as of a ship that reports none: it is not at 0° 0°. */
export function positionOf({ geometry, properties = {} }: Place): Position | undefined {
  const { lon, lat }: { lon?: unknown; lat?: unknown } = properties
  return [geometry?.coordinates, [lon, lat]].find(
    (place): place is Position => Number.isFinite(place?.[0]) && Number.isFinite(place?.[1]),
  )
}
