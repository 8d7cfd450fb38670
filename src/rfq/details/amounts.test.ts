import { amountIn } from './amounts'
import { quantityOf } from './titles'

test.each([
  ['12 Cubic meter', 12, 12, 'Cubic meter'],
  ['500 metric tons', 500, 500, 'metric tons'],
  ['500 - 600 MT', 500, 600, 'MT'],
  ['500 MT – 600 MT', 500, 600, 'MT'],
  ['1 500 MT', 1500, 1500, 'MT'],
  ['12,000.5 m3', 12_000.5, 12_000.5, 'm3'],
  ['20', 20, 20, ''],
])('%s is an amount', (text, least, most, unit) => {
  expect(amountIn(text)).toEqual({ least, most, unit })
})

test.each([
  '12,5 MT',
  '2 x 500 MT',
  '500 MT x 2',
  '100 MT CST-380',
  '500 MT +/- 5%',
  'as agreed',
  '2026-01-05',
  '',
])('“%s” may mean something else', (text) => expect(amountIn(text)).toBeUndefined())

test.each([
  ['650', 650],
  ['as agreed', undefined],
  ['', 400],
])('of 400 at least and “%s” at most, %s is quoted', (most, wanted) => {
  const items = [
    { title: 'Minimum quantity', content: '400' },
    { title: 'Maximum quantity', content: most },
  ]
  expect(quantityOf({ items })).toBe(wanted)
})
