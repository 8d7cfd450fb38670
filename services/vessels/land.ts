import { feature } from 'topojson-client'
import type { GeometryCollection, Topology } from 'topojson-specification'
import atlas from 'world-atlas/countries-50m.json'
import { countryOf } from '../records/countries'
import type { Position } from '../records/positions'
import { unbroken } from '../records/seaLanes'

type Ring = Position[]

export interface Land {
  name: string
  nameZh: string
  /** Each with its outline first, and then its lakes. */
  polygons: Ring[][]
}

/** Outlines that cross 180° leap to the other end of the world, and the one of Antarctica never closes. */
function mend(rings: Ring[]): Ring[] {
  const mended = rings.map(unbroken)
  const aroundPole = mended.findLast((ring) => Math.abs((ring.at(-1)?.[0] ?? 0) - (ring[0]?.[0] ?? 0)) > 300)
  if (!aroundPole) return mended
  const [start, end] = [aroundPole[0], aroundPole.at(-1)] as [Position, Position]
  return [[...aroundPole, [end[0], -89], [start[0], -89], start]]
}

function read(): Land[] {
  const topology = atlas as unknown as Topology<{ countries: GeometryCollection<{ name: string }> }>
  return feature(topology, topology.objects.countries).features.map(({ id, properties, geometry }) => {
    const rings = (
      geometry.type === 'Polygon'
        ? [geometry.coordinates]
        : 'coordinates' in geometry
          ? geometry.coordinates
          : []
    ) as Ring[][]
    // Both write countries by the same numbers, one of them by letters too.
    const country = countryOf((id && new Intl.Locale(`und-${id}`).region) || '')
    const { name } = country ?? properties
    return { name, nameZh: country?.nameZh ?? name, polygons: rings.map(mend) }
  })
}

let lands: Land[] | undefined

/** The countries of the world, as the map draws them. */
export function countriesOnMap() {
  lands ??= read()
  return lands
}

interface Island {
  outline: Ring
  west: number
  east: number
  south: number
  north: number
}

let islands: Island[] | undefined

const islandOf = ([outline = []]: Ring[]): Island => {
  const [lons, lats] = [outline.map(([lon]) => lon), outline.map(([, lat]) => lat)]
  return {
    outline,
    west: Math.min(...lons),
    east: Math.max(...lons),
    south: Math.min(...lats),
    north: Math.max(...lats),
  }
}

/** Whether a line from the place to the east leaves the outline an odd number of times. */
function isWithin(ring: Ring, lon: number, lat: number) {
  let within = false
  let [fromLon, fromLat] = ring.at(-1) as Position
  for (const [toLon, toLat] of ring) {
    if (
      fromLat > lat !== toLat > lat &&
      lon < ((toLon - fromLon) * (lat - fromLat)) / (toLat - fromLat) + fromLon
    )
      within = !within
    fromLon = toLon
    fromLat = toLat
  }
  return within
}

/** Lakes count as land. */
export function isLand([place, lat]: Position) {
  islands ??= countriesOnMap().flatMap(({ polygons }) => polygons.map(islandOf))
  return islands.some(
    ({ outline, west, east, south, north }) =>
      lat >= south &&
      lat <= north &&
      [place - 360, place, place + 360].some(
        (lon) => lon >= west && lon <= east && isWithin(outline, lon, lat),
      ),
  )
}
