import { isPlainRecord } from '@/common/emptiness'
import { parseNumerOrNull } from '@/common/numbers'
import { readWay } from '@/core/api/places'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { failure } from '@/core/request/failure'
import { addressOf } from '@/core/settings/operations'
import type { Position } from '@/platform/mapParts'
import { paths } from '../endpoints'
import { http, persistently } from '../toolsService'

/** By sea, through ports in their order. */
export interface SeaRoute {
  /** In nautical miles. */
  Legs: { Distance: number }[]
  /** Nothing, where the service does not tell the way. */
  Waypoints: Position[]
}

/** Bare, or in the usual envelope. It is no route without the distance from each port to the next. */
function readRoute(reply: unknown, legs: number): SeaRoute | undefined {
  const route = isPlainRecord(reply) && isPlainRecord(reply.data) ? reply.data : reply
  if (!isPlainRecord(route) || !Array.isArray(route.Legs) || route.Legs.length < legs) return undefined
  const distances = route.Legs.map((leg) => parseNumerOrNull(leg?.Distance))
  if (distances.includes(null)) return undefined
  return {
    Legs: distances.map((Distance) => ({ Distance: Distance ?? 0 })),
    Waypoints: readWay(route.Waypoints),
  }
}

/** The whole route in one call. A port goes by its English name, whatever the user reads. */
export async function GetDistance(ports: readonly { name: string }[]): Promise<Result<SeaRoute>> {
  const { data: reply, ...answer } = await persistently(() =>
    http.post<unknown>(addressOf(paths.ds_distance), {
      AntiMeridian: false,
      AntiPiracy: false,
      Ports: ports.map(({ name }) => name),
      RoutingPoints: [],
    }),
  )
  if (!isDone(answer)) return answer
  const data = readRoute(reply, ports.length - 1)
  if (data) return { ...answer, data }
  const said = isPlainRecord(reply) && reply.errorMessage
  return typeof said === 'string' && said ? { ...failure(), errorMessage: said } : failure()
}
