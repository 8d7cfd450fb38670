import type { Port } from '@/core/api/ports'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { failure } from '@/core/request/failure'
import { translate } from '@/i18n/translate'
import type { Position } from '@/platform/mapParts'
import { findPlace, placeOf } from '../portPlaces'
import { GetDistance, type SeaRoute } from './GetDistance'

/** As far as a way may begin from the place that is known of a port, in nautical miles. */
const NEAR = 200
/** Of the earth. */
const RADIUS = 3440

const inRadians = (degrees: number) => (degrees * Math.PI) / 180

function milesBetween([lon, lat]: Position, [otherLon, otherLat]: Position) {
  const half = (one: number, other: number) => Math.sin(inRadians(other - one) / 2) ** 2
  const across = Math.cos(inRadians(lat)) * Math.cos(inRadians(otherLat)) * half(lon, otherLon)
  return 2 * RADIUS * Math.asin(Math.sqrt(half(lat, otherLat) + across))
}

/**
 * How far it is from port to port. The service knows ports by name alone, and may mean another one of that name: its way then
 * leads elsewhere, and its figures say nothing.
 */
export async function routeBetween(ports: readonly Port[]): Promise<Result<SeaRoute>> {
  const [answer, ...searches] = await Promise.all([GetDistance(ports), ...ports.map(findPlace)])
  const failed = [answer, ...searches].find((one) => !isDone(one))
  if (failed) return { ...failed, data: undefined }
  const way = answer.data?.Waypoints ?? []
  const missed = ports.find((port, index) => {
    const place = placeOf(port)
    const isElsewhere = place && way.length > 0 && way.every((point) => milesBetween(place, point) > NEAR)
    return searches[index]?.data || isElsewhere
  })
  if (!missed) return answer
  return { ...failure(), errorMessage: translate('tools_no_distance').replace('{}', missed.display) }
}
