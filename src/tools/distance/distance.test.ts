import { findPorts } from '@services/records/ports'
import { makeTrouble } from '@services/trouble'
import { waitFor } from '@testing-library/react-native'
import { fillPort } from '@/core/api/ports'
import { setLanguage } from '@/core/language/language'
import { isDone } from '@/core/request/ErrorCode'
import { MapDataApi } from '@/vessels'
import { http } from '../toolsService'
import { DistanceTableStore } from './DistanceTableStore'
import { GetDistance } from './GetDistance'
import { routeBetween } from './routeBetween'

const portCalled = (name: string) => fillPort(findPorts(name)[0] ?? {})

afterEach(() => setLanguage('en'))

test('the service knows ports by their English names alone', async () => {
  setLanguage('zh')
  expect(portCalled('Singapore').display).toBe('新加坡')
  expect((await routeFrom('Singapore', 'Fujairah')).totalDistance).toBeGreaterThan(3000)
})

async function routeFrom(...names: string[]) {
  const store = new DistanceTableStore()
  for (const name of names) store.addPort(portCalled(name))
  await waitFor(() => expect(store.legs).toHaveLength(names.length - 1))
  return store
}

test('how long a leg takes follows from its distance and its speed', async () => {
  const store = await routeFrom('Singapore', 'Fujairah', 'Rotterdam')
  const [first, second] = store.legs.map(({ distance }) => distance) as [number, number]
  store.speedChange('10', 0)
  store.speedChange('20', 1)
  expect(store.legs[0]).toMatchObject({ spendTime: first / 10, spendTimeDays: first / 240 })
  expect(store.totalDistance).toBe(first + second)
  expect(store.totalHours).toBeCloseTo(first / 10 + second / 20)

  // Typed on the way to another speed: no endless voyage.
  store.speedChange('', 0)
  expect(store.legs[0]?.spendTime).toBeUndefined()
  expect(store.totalHours).toBeCloseTo(second / 20)
  store.formatSpeed(0)
  store.step(0, -0.1)
  expect(store.legs[0]?.speed).toBe('5.0')
})

test('a port less: the distance is that of the ports that are left', async () => {
  const store = await routeFrom('Singapore', 'Fujairah', 'Rotterdam')
  const direct = await routeFrom('Singapore', 'Rotterdam')
  makeTrouble('/tools/distance', { delay: 30 })
  store.removePort(1)
  expect(store.legs).toEqual([])
  await waitFor(() => expect(store.totalDistance).toBe(direct.totalDistance))
})

test('there is no distance to a port where the service took another one of that name', async () => {
  const [from, to] = [portCalled('Singapore'), { ...portCalled('Rotterdam'), lon: -73.97, lat: 42.79 }]
  expect(await routeBetween([from, to])).toMatchObject({
    errorMessage: 'No distance to Rotterdam: the service only knows another port of that name.',
  })
  expect(isDone(await routeBetween([from, portCalled('Rotterdam')]))).toBe(true)
})

const MAINE = { portCode: 'USPWM', countryCode: 'US' }
const hit = (unctad: string, lon: number, lat: number) => ({
  ...{ type: 'Feature' as const, geometry: { type: 'Point' as const, coordinates: [lon, lat] } },
  properties: { id: unctad, name: 'Portland', unctad, countryCode: unctad.slice(0, 2), lon, lat },
})
const OREGON = hit('USPDX', -122.68, 45.52)
const DORSET = hit('GBPTL', -2.45, 50.57)

test.each([
  ['its code tells it', MAINE, undefined, false],
  ['its country does not', { countryCode: 'US' }, undefined, false],
  ['only others are known', { countryCode: 'AU' }, [OREGON, DORSET], false],
  ['its country does', { countryCode: 'US' }, [DORSET, OREGON], true],
  ['the map knows none of that name', MAINE, [], true],
])('the way to a port that does not say where it lies, where %s', async (_, known, hits, isFound) => {
  if (hits) jest.spyOn(MapDataApi, 'portSearchGql').mockResolvedValue({ errorCode: 0, data: hits })
  // The service takes the one in Oregon.
  const portland = fillPort({ id: `${Math.random()}`, name: 'Portland', ...known })
  expect(isDone(await routeBetween([portCalled('New York'), portland]))).toBe(isFound)
  jest.restoreAllMocks()
})

test('a search that failed does not say that there is no such port', async () => {
  const { portSearchGql } = MapDataApi
  jest
    .spyOn(MapDataApi, 'portSearchGql')
    .mockImplementation(async (name) =>
      name === 'Portland' ? { errorCode: 502, errorMessage: 'Out of order' } : portSearchGql(name),
    )
  const portland = fillPort({ id: `${Math.random()}`, name: 'Portland', countryCode: 'US' })
  const route = new DistanceTableStore()
  for (const port of [portCalled('New York'), portland]) route.addPort(port)
  await waitFor(() => expect(route.route.errorMessage).toBe('Out of order'))
  jest.restoreAllMocks()
  await route.route.reload()
  expect(route.route.errorMessage).toMatch(/No distance to Portland/)
})

const Legs = [{ Distance: '120.5' }]
const Waypoints = [
  [103.8, 1.2],
  [104, 2],
]
test.each<[string, unknown, object | undefined]>([
  ['bare', { Legs, Waypoints }, { Legs: [{ Distance: 120.5 }], Waypoints }],
  ['in the envelope', { errorCode: 0, data: { Legs } }, { Legs: [{ Distance: 120.5 }], Waypoints: [] }],
  ['with points in another form', { Legs, Waypoints: [{ Lon: 1, Lat: 2 }] }, { Waypoints: [] }],
  ['with the latitude first', { Legs, Waypoints: [[1.2, 103.8]] }, { Waypoints: [] }],
  ['without legs', { Distance: 120.5 }, undefined],
  ['as a refusal', { errorCode: 1001, errorMessage: 'No such port' }, undefined],
  ['as a page', '<html>', undefined],
])('a route comes %s', async (_, data, expected) => {
  jest.spyOn(http, 'post').mockResolvedValueOnce({ errorCode: 0, data })
  const answer = await GetDistance([{ name: 'Singapore' }, { name: 'Fujairah' }])
  if (expected) expect(answer).toMatchObject({ errorCode: 0, data: expected })
  else expect(isDone(answer)).toBe(false)
})
