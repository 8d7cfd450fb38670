/*
 * Stands in for the map service: it serves a style, sprites, tiles and the country shapes that the
 * style draws. A check of the access token runs ahead of the handlers. The style points to two
 * GeoJSON sources under `MAP_URL`, and the last route here answers them from texts that are built
 * on first use and then kept in `sources`. The area computed for each label travels with it as a
 * property, by which the style decides when a name appears and which one goes first.
 */
import { Hono } from 'hono'
import { MAP_ACCESS_TOKEN, MAP_URL, MAPBOX_HOST } from '@/core/settings/ApiEndpoints'
import { REFUSED, refused } from '../contract'
import type { Position } from '../records/positions'
import { at, status } from '../reply'
import { countriesOnMap, type Land } from './land'

const WATER = '#CFE5F3'
/**
 * Also the halo around the country names, so a change here alters both.
 */
const LAND = '#F7F5EE'
/**
 * Colours the outlines below zoom 4; from 4 on, `COAST` takes over.
 */
const BORDER = '#C9CDC9'
const COAST = '#A9C3D4'
const TEXT = '#6E7C86'

/**
 * The shoelace formula, in square degrees, so land far north counts for more than its true size.
 * The modulo joins the last point to the first, and `Math.abs` makes the direction of the ring
 * irrelevant. The square 0,0 2,0 2,2 0,2 sums to 8 and gives 4.
 */
const areaOf = (ring: Position[]) =>
  Math.abs(
    ring.reduce((sum, [lon, lat], index) => {
      const [nextLon, nextLat] = ring[(index + 1) % ring.length] as Position
      return sum + lon * nextLat - nextLon * lat
    }, 0) / 2,
  )

/**
 * The centre of the bounding box, not of the shape: for a curved country it can lie outside the
 * outline.
 */
const middleOf = (ring: Position[]): Position => {
  const [lons, lats] = [ring.map(([lon]) => lon), ring.map(([, lat]) => lat)]
  return [(Math.min(...lons) + Math.max(...lons)) / 2, (Math.min(...lats) + Math.max(...lats)) / 2]
}

/** Steps of a hundred metres are finer than the outlines. */
const rounded = (ring: Position[]) =>
  ring.map((place) => place.map((value) => Math.round(value * 1000) / 1000))

/**
 * Needs at least one polygon, as `reduce` has no starting value. Pieces are compared by their
 * outlines alone, without taking off lakes.
 */
function featuresOf({ name, nameZh, polygons }: Land) {
  // One label for each country, on its largest piece.
  const largest = polygons.reduce((most, polygon) =>
    areaOf(polygon[0] ?? []) > areaOf(most[0] ?? []) ? polygon : most,
  )
  // The style reads this twice: its filter hides names below the least area for the zoom, and its
  // sort key places larger countries first. A country of 5 square degrees is named from zoom 4,
  // where the limit falls from 12 to 3.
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

/**
 * Returns text rather than an object, so that requests after the first need not serialise the
 * shapes again.
 */
const collection = (features: object[]) => JSON.stringify({ type: 'FeatureCollection', features })

let sources: Record<string, string> | undefined

/** By name: the shapes of the countries, and their labels. */
function mapSource(name: string) {
  // Both texts are made together, from one pass over the countries, and stay until the process
  // ends.
  if (!sources) {
    const features = countriesOnMap().map(featuresOf)
    sources = {
      countries: collection(features.map(({ country }) => country)),
      labels: collection(features.map(({ label }) => label)),
    }
  }
  // Undefined for an unknown name, which makes the route pass the request on.
  return sources[name]
}

/** Small countries are named once the map is large enough for them. */
const LEAST_AREA = ['step', ['zoom'], 60, 3, 12, 4, 3, 5, 0.3, 6, 0]

/** Names its parts as the operator's own does. It has no fonts, and a browser draws the labels with its own. */
const mapStyle = (isChinese: boolean) => ({
  version: 8,
  sprite: 'mapbox://sprites/example/sea',
  glyphs: 'mapbox://fonts/example/{fontstack}/{range}.pbf',
  sources: {
    sea: { type: 'raster', url: 'mapbox://example.sea' },
    ...Object.fromEntries(
      ['countries', 'labels'].map((name) => [name, { type: 'geojson', data: `${MAP_URL}${name}` }]),
    ),
  },
  layers: [
    { id: 'water', type: 'background', paint: { 'background-color': WATER } },
    // Another map than ours may know what this is.
    { id: 'sea', type: 'raster', source: 'sea', paint: { 'raster-glow': 1 } },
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

/** A few dots of water. */
const TILE = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAgAAAAICAIAAABLbSncAAAAEUlEQVR42mM4//QzVsQwtCQASqapwbU3duIAAAAASUVORK5CYII=',
  'base64',
)

/** What a map loads by itself. Only the map service may learn its token. */
export const mapService = new Hono()

// Must stay ahead of the routes below, since Hono runs handlers in the order of registration. As
// this part is mounted at "/" before the other vessel services, their requests pass through here
// too.
mapService.use(async (c, next) => {
  const isService = c.req.path.startsWith(at(MAPBOX_HOST))
  const hasToken = c.req.query('access_token') === MAP_ACCESS_TOKEN
  // Passes when both are true or both are false. A map path without the token and any other path
  // with it get a 401, and the reason is also kept in `refused` and sent, encoded, in a header.
  if (hasToken === isService) return next()
  const refusal = `${c.req.path} ${isService ? 'needs' : 'must not learn'} the token of the map`
  refused.add(refusal)
  c.header(REFUSED, encodeURI(refusal))
  return status(c, 401, refusal)
})

const serve = (path: string) => at(MAPBOX_HOST, path)

mapService.get(serve('styles/v1/example/sea'), (c) => c.json(mapStyle(c.req.query('language') === 'zh')))
for (const density of ['', '@2x']) {
  mapService.get(serve(`styles/v1/example/sea/sprite${density}.json`), (c) => c.json({}))
  mapService.get(serve(`styles/v1/example/sea/sprite${density}.png`), (c) => c.body(TILE))
}
mapService.get(serve('fonts/v1/*'), (c) => c.body(null, 404))
// With `maxzoom` 0 the map loads the single tile 0/0/0 and stretches it at closer zooms.
mapService.get(serve('v4/example.sea.json'), (c) =>
  c.json({ tilejson: '2.2.0', tiles: [`${MAPBOX_HOST}v4/example.sea/{z}/{x}/{y}.png`], maxzoom: 0 }),
)
mapService.get(serve('v4/example.sea/:zoom/:column/:row'), (c) => c.body(TILE))

mapService.get(at(MAP_URL, '', ':source'), (c, next) => {
  const source = mapSource(c.req.param('source') ?? '')
  return source ? Promise.resolve(c.body(source, 200, { 'content-type': 'application/json' })) : next()
})
