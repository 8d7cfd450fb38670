import { findPorts } from '@services/records/ports'
import { makeTrouble } from '@services/trouble'
import { waitFor } from '@testing-library/react-native'
import { fillPort } from '@/core/api/ports'
import { setLanguage } from '@/core/language/language'
import { DistanceTableStore } from './DistanceTableStore'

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
