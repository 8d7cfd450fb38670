/*
 * Checks the map's arithmetic without drawing a map: which feature a press picks, and where
 * longitudes and the middle land.
 */
import {
  type MapFeature,
  type MapSource,
  middleAround,
  middleFor,
  type Position,
  pressNearest,
  unbroken,
} from './mapParts'

const ship = (id: string, coordinates: Position): MapFeature => ({
  type: 'Feature',
  geometry: { type: 'Point', coordinates },
  properties: { id },
})

test('a press takes the nearest ship, also from the next copy of the world', () => {
  const onPress = jest.fn()
  // Seen from 180.4, the second lies 0.1 degrees east once the difference is wrapped, the first
  // 2.4 degrees west.
  const ships = [ship('far', [178, 0]), ship('near', [-179.5, 0])]
  const data = { type: 'FeatureCollection' as const, features: ships }
  const source: MapSource = { id: 'ships', data, layers: [], onPress }
  const hits = ships.map((feature) => ({ source, feature: { ...feature } }))
  expect(pressNearest([180.4, 0], hits)).toBe(true)
  expect(onPress).toHaveBeenCalledWith(ships[1])
  expect(pressNearest([0, 0], [])).toBe(false)
})

test('of ships without an id, the one that was pressed is meant', () => {
  const onPress = jest.fn()
  const features = [
    { ...ship('', [1, 1]), properties: { owner: 'Gull Rock' } },
    { ...ship('', [5, 5]), properties: { owner: 'Amber Quay' } },
  ]
  // No `idKey` is given and no feature has an `id`, so `data` is not searched: undefined would
  // match Gull Rock first.
  const source = { id: 'ships', data: { type: 'FeatureCollection' as const, features }, layers: [], onPress }
  pressNearest([5, 5], [{ source, feature: { ...features[1] } as MapFeature }])
  expect(onPress).toHaveBeenCalledWith(features[1])
})

test('a place moves up as far as the map moves down', () => {
  // A whole world is 512 points high at zoom 0.
  const [lon, lat] = middleFor([10, 0], 128, 0)
  expect(lon).toBe(10)
  // 128 of 512 points are a quarter of the world, π/2 in projected height, which is latitude
  // -66.51.
  expect(lat).toBeCloseTo(-66.51, 1)
})

test('a route over 180° goes the short way', () => {
  const route: Position[] = [
    [139, 35],
    [179, 45],
    [-175, 46],
    [-122, 37],
    [-179, 46],
    [178, 45],
  ]
  // Each longitude is placed by the one before it: -122 becomes 238, and from there -179 becomes
  // 181.
  expect(unbroken(route).map(([lon]) => lon)).toEqual([139, 179, 185, 238, 181, 178])
})

// -175 counts as 185 here; half its distance to 175 puts the new middle at 180.
test('a place stays where it is drawn while the map comes nearer', () => {
  // Ten degrees east of the middle are twice as far away one step nearer.
  expect(middleAround([-175, 0], [175, 0], 1)).toEqual([180, expect.closeTo(0)])
})
