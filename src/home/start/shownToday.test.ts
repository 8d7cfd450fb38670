import { serverTime } from '@/core/session/serverTime'
import { isDue } from './shownToday'

/** The longest of the year. */
const DAY = 90_000_000

test.each([
  ['at every start', 1, 0, true],
  ['once a day, and it was today', 3, 0, false],
  ['once a day, and it was yesterday', 3, DAY, true],
  ['once, and it was long ago', 2, 9 * DAY, false],
])('%s', (_, remindMode, ago, due) => {
  const reminder = { id: '1', remindMode }
  expect(isDue(reminder, { ...reminder, latestShowTime: serverTime() - ago })).toBe(due)
  expect(isDue(reminder)).toBe(true)
})
