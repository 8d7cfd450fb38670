import { lengthOf, type Position } from './positions'

interface Place {
  lon: number
  lat: number
}

export interface SeaRoute {
  /** Nautical miles. */
  distance: number
  /** From port to port. */
  line: Position[]
}

async function findRoute(from: Position, to: Position): Promise<SeaRoute> {
  // The network of sea lanes is large, and loads when a route is first asked for.
  const { seaLane, unbroken } = await import('./seaLanes')
  const lane = seaLane(from, to)
  // Neighbours lie at the same point of the network.
  const line = unbroken([from, ...(lane.length > 1 ? lane : []), to])
  return { line, distance: Math.round(lengthOf(line) * 100) / 100 }
}

const known = new Map<string, Promise<SeaRoute>>()

export function seaRoute(from: Place, to: Place) {
  const key = [from.lon, from.lat, to.lon, to.lat].join()
  const route = known.get(key) ?? findRoute([from.lon, from.lat], [to.lon, to.lat])
  known.set(key, route)
  return route
}
