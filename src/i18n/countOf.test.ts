/*
 * Checks which of three Russian forms goes with whole, fractional and textual counts.
 */
import { formFor } from './countOf'

test.each([
  ['год', [1, '1', 21, 101]],
  ['года', [2, '4', 22, 1.5]],
  ['лет', [0, 5, 11, '12', 14, 20, 111]],
])('"%s" goes with %j', (form, counts) => {
  expect(counts.map((count) => formFor(count, 'год|года|лет'))).toEqual(counts.map(() => form))
})
