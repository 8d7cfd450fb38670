import type { Feature, FeatureCollection, Point } from 'geojson'
import type { LayerSpecification } from 'maplibre-gl'
import type { ReactElement, Ref } from 'react'
import type { MapService } from './mapStyle'

export type Position = [lon: number, lat: number]

export type MapFeature<Fields extends object = Record<string, unknown>> = Omit<
  Feature<Point>,
  'properties'
> & {
  properties: Fields
}

/** As the style language has it; its source is the one that it is named in. */
export type MapLayer = Pick<LayerSpecification, 'id'> & {
  type: 'symbol' | 'line' | 'circle' | 'fill'
  filter?: unknown[]
  layout?: Record<string, unknown>
  paint?: Record<string, unknown>
}

/** Features and how they are drawn. What changes comes as a new object. */
export interface MapSource {
  id: string
  /** An address is loaded by the map. */
  data: FeatureCollection | string
  layers: readonly MapLayer[]
  /** The feature nearest to the finger, as it is in `data`: its `idKey` tells it apart. */
  onPress?(feature: MapFeature): void
  idKey?: string
}

/** A view that stays at its place on the map. */
export interface MapMark {
  id: string
  at: Position
  view: ReactElement
}

export interface MapHandle {
  flyTo(at: Position, move?: { zoom?: number; duration?: number }): void
  /** Brings a place into sight. What lies over the map begins `room` points below its top. */
  reveal(at: Position, room: number): void
  /** A place that is in sight stays where it is drawn; `room` as above. */
  zoomBy(steps: number, around?: Position, room?: number): void
}

export interface MapProps {
  ref?: Ref<MapHandle>
  styleURL: string
  service: MapService
  /** Where the map opens. */
  center: Position
  zoom: number
  minZoom: number
  maxZoom: number
  sources: readonly MapSource[]
  /** Pictures that layers name, with `DENSITY` dots for each point. */
  images?: Record<string, number>
  marks?: readonly MapMark[]
  /** A press on nothing that can be pressed. */
  onPress?(): void
  /** It can be moved. */
  onReady?(): void
  /** All of it is drawn. */
  onDrawn?(): void
  onFail?(): void
  /** What one of its sources loads by an address did not come. */
  onMissing?(): void
}

export const DENSITY = 3

/** Fingers are so much wider than ships, in points. */
export const TOUCH = 14

/** So close to what lies over the map, a place counts as hidden, in points. */
const COVERED = 50

export const isInSight = (x: number, y: number, width: number, room: number) =>
  x >= 0 && x <= width && y >= 0 && y < room - COVERED

/** The map repeats the world: of all copies of a place, the one nearest to the middle. */
export const nearestCopy = ([lon, lat]: Position, middle: number): Position => [
  lon + 360 * Math.round((middle - lon) / 360),
  lat,
]

/** The short way also over the meridian at which longitudes begin anew. */
export function unbroken(line: readonly Position[]) {
  let before = line[0]?.[0] ?? 0
  return line.map((place) => {
    const [lon, lat] = nearestCopy(place, before)
    before = lon
    return [lon, lat] as Position
  })
}

const WORLD = 512
const RADIAN = 180 / Math.PI

/** How far north a latitude is drawn, and back. */
const heightOf = (lat: number) => Math.log(Math.tan(Math.PI / 4 + lat / RADIAN / 2))
const latitudeAt = (height: number) => (2 * Math.atan(Math.exp(height)) - Math.PI / 2) * RADIAN

/** Where the middle of a map must lie for a place to be drawn so many points above it. */
export const middleFor = ([lon, lat]: Position, points: number, zoom: number): Position => [
  lon,
  latitudeAt(heightOf(lat) - (points / (WORLD * 2 ** zoom)) * 2 * Math.PI),
]

/** Where the middle must lie so many steps nearer, for a place to stay where it is drawn. */
export function middleAround(place: Position, [middle, north]: Position, steps: number): Position {
  const [lon, lat] = nearestCopy(place, middle)
  const share = 2 ** -steps
  return [lon + (middle - lon) * share, latitudeAt(heightOf(lat) + (heightOf(north) - heightOf(lat)) * share)]
}

interface Hit {
  source: MapSource
  feature: MapFeature
}

function distance([lon, lat]: Position, { geometry }: MapFeature) {
  const [toLon = 0, toLat = 0] = geometry.coordinates
  // The same place has several longitudes on a map that repeats the world.
  const east = ((((toLon - lon + 180) % 360) + 360) % 360) - 180
  return Math.hypot(east * Math.cos((lat * Math.PI) / 180), toLat - lat)
}

/** Answers whether something was there. */
export function pressNearest(at: Position, hits: Hit[]) {
  const [nearest] = hits.sort((a, b) => distance(at, a.feature) - distance(at, b.feature))
  if (!nearest) return false
  const { source, feature } = nearest
  const { idKey = 'id', data } = source
  // Drawn features are copies, whose fields may be texts.
  const id = feature.properties[idKey]
  const original =
    id !== undefined &&
    typeof data !== 'string' &&
    data.features.find(({ properties }) => properties?.[idKey] === id)
  source.onPress?.((original || feature) as MapFeature)
  return true
}
