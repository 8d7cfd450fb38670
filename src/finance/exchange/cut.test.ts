import { cut } from './cut'

test.each<[number, number, string]>([
  [2.567, 2, '2.56'],
  [3, 2, '3.00'],
  [2.5, 0, '2'],
  [0.0000001, 2, '0.00'],
  [0.0000001, 8, '0.00000010'],
])('%f cut to %i decimals is %s', (amount, decimals, expected) =>
  expect(cut(amount, decimals)).toBe(expected),
)
