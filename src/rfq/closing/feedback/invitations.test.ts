/*
 * Checks at which rows of a list `positionOf` places an invitation, and which one it is.
 */
import { type Place, positionOf } from './invitations'

/**
 * Goes through all rows, counted from 1, and keeps a pair of row and position where there is one.
 * With 10 records to a screen and 2 screens, that is every 20th row.
 */
const at = (count: number, place: Partial<Place> = {}) =>
  Array.from({ length: count }, (_, index) =>
    positionOf({ index: index + 1, total: count, screenNum: 10, double: false, ...place }, 2),
  ).flatMap((position, index) => (position === undefined ? [] : [[index + 1, position]]))

test.each<[string, number, Partial<Place>, number[][]]>([
  [
    'a long list after every two screens',
    60,
    {},
    [
      [20, 0],
      [40, 1],
      [60, 2],
    ],
  ],
  ['a list that begins at once after the first screen', 10, { showImmediately: true }, [[10, 0]]],
  ['a short list at its end', 6, {}, [[6, 0]]],
  ['two columns before the last row', 6, { double: true }, [[4, 0]]],
  ['two columns before a last row of one', 7, { double: true }, [[6, 0]]],
  ['a single row of two nowhere', 2, { double: true }, []],
])('%s', (_, count, place, expected) => expect(at(count, place)).toEqual(expected))
