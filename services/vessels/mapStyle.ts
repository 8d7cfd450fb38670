import type { Position } from '../records/positions'
import { countriesOnMap, type Land } from './land'

const WATER = '#CFE5F3'
const LAND = '#F7F5EE'
const BORDER = '#C9CDC9'
const COAST = '#A9C3D4'
const TEXT = '#6E7C86'

const areaOf = (ring: Position[]) =>
  Math.abs(
    ring.reduce((sum, [lon, lat], index) => {
      const [nextLon, nextLat] = ring[(index + 1) % ring.length] as Position
      return sum + lon * nextLat - nextLon * lat
    }, 0) / 2,
  )

const middleOf = (ring: Position[]): Position => {
  const [lons, lats] = [ring.map(([lon]) => lon), ring.map(([, lat]) => lat)]
  return [(Math.min(...lons) + Math.max(...lons)) / 2, (Math.min(...lats) + Math.max(...lats)) / 2]
}

/** Steps of a hundred metres are finer than the outlines. */
const rounded = (ring: Position[]) =>
  ring.map((place) => place.map((value) => Math.round(value * 1000) / 1000))

function featuresOf({ name, nameZh, polygons }: Land) {
  // One label for each country, on its largest piece.
  const largest = polygons.reduce((most, polygon) =>
    areaOf(polygon[0] ?? []) > areaOf(most[0] ?? []) ? polygon : most,
  )
  const area = areaOf(largest[0] ?? [])
  const shape = { type: 'MultiPolygon', coordinates: polygons.map((polygon) => polygon.map(rounded)) }
  return {
    country: { type: 'Feature', properties: {}, geometry: shape },
    label: {
      type: 'Feature',
      properties: { name, nameZh, area },
      geometry: { type: 'Point', coordinates: middleOf(largest[0] ?? []) },
    },
  }
}

const collection = (features: object[]) => JSON.stringify({ type: 'FeatureCollection', features })

let sources: Record<string, string> | undefined

/** By name: the shapes of the countries, and their labels. */
export function mapSource(name: string) {
  if (!sources) {
    const features = countriesOnMap().map(featuresOf)
    sources = {
      countries: collection(features.map(({ country }) => country)),
      labels: collection(features.map(({ label }) => label)),
    }
  }
  return sources[name]
}

/** Small countries are named once the map is large enough for them. */
const LEAST_AREA = ['step', ['zoom'], 60, 3, 12, 4, 3, 5, 0.3, 6, 0]

/** Without fonts of its own: the device draws the labels with its own. */
export const mapStyle = (address: string, isChinese: boolean) => ({
  version: 8,
  sources: Object.fromEntries(
    ['countries', 'labels'].map((name) => [name, { type: 'geojson', data: new URL(name, address).href }]),
  ),
  layers: [
    { id: 'water', type: 'background', paint: { 'background-color': WATER } },
    { id: 'land', type: 'fill', source: 'countries', paint: { 'fill-color': LAND } },
    {
      id: 'borders',
      type: 'line',
      source: 'countries',
      paint: { 'line-color': ['step', ['zoom'], BORDER, 4, COAST], 'line-width': 0.7 },
    },
    {
      id: 'names',
      type: 'symbol',
      source: 'labels',
      filter: ['>=', ['get', 'area'], LEAST_AREA],
      layout: {
        'text-field': ['get', isChinese ? 'nameZh' : 'name'],
        'text-font': ['sans-serif'],
        'text-size': ['interpolate', ['linear'], ['zoom'], 2, 10, 6, 14],
        'text-max-width': 7,
        'symbol-sort-key': ['-', ['get', 'area']],
      },
      paint: { 'text-color': TEXT, 'text-halo-color': LAND, 'text-halo-width': 1.2 },
    },
  ],
})
