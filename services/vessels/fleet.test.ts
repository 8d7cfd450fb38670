import { vessels } from '../records/vessels'
import { isLand } from './land'

const DAY = 86_400_000

test('land is told from water, on both sides of 180° too', () => {
  const land = [
    [2, 47],
    [179.9, 67],
    [-175, 67],
    [178, -17.8],
    [10, -80],
  ] as const
  const water = [
    [0, 0],
    [-150, 0],
    [-30, 45],
    [179.99, 0],
    [150, -40],
  ] as const
  expect(land.filter(([lon, lat]) => !isLand([lon, lat]))).toEqual([])
  expect(water.filter(([lon, lat]) => isLand([lon, lat]))).toEqual([])
})

test('a thousand ships sail on water, from port to port', () => {
  const [now, later] = [Date.UTC(2026, 5, 1), Date.UTC(2026, 5, 2)]
  const places = vessels.map((vessel) => [now, later].map((time) => vessel.voyages().at(time)))
  expect(places).toHaveLength(1000)
  expect(places.flat().filter(({ at }) => isLand(at))).toEqual([])
  const moved = places.filter(([first, second]) => String(first?.at) !== String(second?.at))
  expect(moved.length).toBeGreaterThan(800)
})

test('a ship leaves a port before it reaches the next one', () => {
  const [vessel] = vessels
  const calls = vessel?.voyages().calls(Date.UTC(2026, 0, 1), Date.UTC(2026, 0, 1) + 300 * DAY) ?? []
  expect(calls.length).toBeGreaterThan(3)
  for (const [index, { arrived, left }] of calls.entries()) {
    expect(left).toBeGreaterThan(arrived)
    expect(arrived).toBeGreaterThan(calls[index - 1]?.left ?? 0)
  }
})
