import { inDays, inHours } from './portStay'

test.each([
  ['hours that are no whole tenth of a day stay as they came', inDays(30), 30, 30],
  ['other days count', '3', 30, 72],
  ['nothing was said before', '1.5', undefined, 36],
])('%s', (_, days, known, hours) => {
  expect(inHours(days, known)).toBe(hours)
})
