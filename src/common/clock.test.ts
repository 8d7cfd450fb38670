import { clock } from './clock'

test('setting the clock back takes no time away, and a sleeping phone loses none', () => {
  const HOUR = 3_600_000
  const now = Date.now()
  const [time, counter] = [jest.spyOn(Date, 'now'), jest.spyOn(performance, 'now')]
  const at = (sinceStart: number, wall: number) => {
    counter.mockReturnValue(1000 + sinceStart)
    time.mockReturnValue(now + wall)
    return clock()
  }
  const start = at(0, 0)
  expect(at(500, 500 - HOUR) - start).toBe(500)
  expect(at(600, 600 - HOUR) - start).toBe(600)
  expect(at(700, 700) - start).toBe(700 + HOUR)
  jest.restoreAllMocks()
})
