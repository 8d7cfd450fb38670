import { type Said, saysTheSame, valuesOf } from './said'

test.each<[title: string, isSame: boolean, one: Said, other: Said]>([
  ['what is missing and what is empty', true, ['A', undefined, [null, '']], ['A', '', []]],
  [
    'a row more, even an unnamed one',
    false,
    [['1', 500]],
    [
      ['1', 500],
      [undefined, 0],
    ],
  ],
  ['no and nothing', false, [false], [undefined]],
  ['the same in another order', false, ['12', '500'], ['500', '12']],
])('%s: said the same is %s', (_, isSame, one, other) => {
  expect(saysTheSame(one, other)).toBe(isSame)
})

test('a counter that nobody reads says nothing', () => {
  const order = { status: 'Q', lines: [{ id: '1', price: 548, views: 3 }], readCount: 1 }
  const now = { ...order, lines: [{ id: '1', price: 548, views: 4 }], readCount: 2 }
  const said = ({ status, lines }: typeof order) => [status, valuesOf(lines, ['id', 'price'])]
  expect(saysTheSame(said(order), said(now))).toBe(true)
  expect(saysTheSame(said(order), said({ ...now, lines: [{ id: '1', price: 560, views: 4 }] }))).toBe(false)
})
