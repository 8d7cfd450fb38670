import { lowestPrice, priceOf, totalsOf } from './prices'
import type { ChosenSpec, PricedService, SpecCategory } from './records'

const category = (id: string, prices: number[], more: Partial<SpecCategory> = {}): SpecCategory => ({
  id,
  serviceType: id,
  includeAdditional: 0,
  isRetail: 1,
  ...more,
  fields: prices.map((price, index) => ({ id: `${id}${index}`, fieldValue: `${id}${index}`, price })),
})

/** "a0", and "c1×4" by the piece. */
const chosen = (...items: string[]): ChosenSpec[] =>
  items.map((item) => {
    const [fieldId = '', quantity = '0'] = item.split('×')
    return { specId: fieldId.charAt(0), quantity: 1, fields: [{ fieldId, quantity: Number(quantity) }] }
  })

const ticks = { includeAdditional: 1, isRetail: 1 }
const pieces = { includeAdditional: 1, isRetail: 0 }

const plain: PricedService = { price: 95.5, priceMode: 'Specification', specifications: [] }
const onlyExtras = { ...plain, specifications: [category('x', [10, 15], ticks)] }
const byItem = { price: 1, specifications: [category('a', [100, 200]), category('b', [20])] }
const withTicks = { ...byItem, specifications: [...byItem.specifications, category('x', [5, 7.5], ticks)] }
const withPieces = { ...byItem, specifications: [...byItem.specifications, category('x', [5, 7.5], pieces)] }
const together: PricedService = {
  price: 50,
  priceMode: 'Multiplication',
  portfolio: [{ combination: ['b0', 'a1'], price: 80 }, { price: 70 }],
  specifications: [category('a', [0, 0]), category('b', [0]), category('x', [10], ticks)],
}
const mixed = {
  ...byItem,
  specifications: [category('a', [100]), category('x', [5], pieces), category('y', [3], ticks)],
}

// Worked out by hand.
test.each([
  ['a plain service, three times', plain, chosen(), 3, 286.5],
  ['a price with separators', { ...plain, price: '1,200.00' as never }, chosen(), 2, 2400],
  ['with extras alone', onlyExtras, chosen('x1'), 2, 221],
  ['each item has its price', byItem, chosen('a0', 'b0'), 3, 360],
  ['a ticked extra belongs to each', withTicks, chosen('a1', 'b0', 'x1'), 2, 455],
  ['extras by the piece, and the service once', withPieces, chosen('a0', 'b0', 'x0×4'), 7, 140],
  ['two kinds of pieces', withPieces, chosen('a0', 'b0', 'x0×1', 'x1×3'), 1, 147.5],
  ['items with a price together, in any order', together, chosen('a1', 'b0', 'x0'), 2, 180],
  ['others have the common price', together, chosen('a0', 'b0'), 2, 100],
  ['the last kind of extras decides', mixed, chosen('a0', 'x0×2'), 2, 210],
])('%s', (_, service, specs, quantity, price) => {
  expect(priceOf(service, specs, quantity)).toBe(price)
})

test('a service whose items alone have prices is to be had from the first of them on', () => {
  expect(lowestPrice({ ...withTicks, price: undefined })).toBe(120)
  expect(lowestPrice(plain)).toBe(95.5)
})

test.each([
  [[1000, 0.1], 1000.1, 0],
  [[400, 300, 300], 980, 20],
  [[0.1, 0.2, 0.03], 0.32, 0.01],
  [[200, 200, 200, 200, 200], 950, 50],
])('%j together cost %d', (prices, totalAmount, discount) => {
  expect(totalsOf(prices)).toMatchObject({ totalAmount, discount })
})
