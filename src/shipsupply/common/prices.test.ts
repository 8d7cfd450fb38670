import { setLanguage } from '@/core/language/language'
import { loadDictionary } from '@/i18n/translate'
import type { Promotion } from '../records'
import { getPromotionStr, priceBefore, priceText, reducedPrice } from './prices'

test.each([
  [{ priceType: 'quote', price: 5 }, 'Ask for Quote'],
  [{ priceType: 'RANGE', price: 12, maxPrice: 160, uom: 'PCS' }, 'USD 12.00 ~ 160.00 / PCS'],
  [{ priceType: 'RANGE', price: 12, maxPrice: 0 }, 'USD 12.00'],
  [{ priceType: 'FIXED', price: 0 }, 'USD 0.00'],
  [{ priceType: 'FIXED', uom: 'PCS' }, 'Ask for Quote'],
  [{ price: 0 }, ''],
  [{ price: '询价' }, 'Ask for Quote'],
  [{ priceType: 'FIXED', price: 1234.5, currency: 'SGD' }, 'SGD 1,234.50'],
])('%j reads %s', (priced, text) => expect(priceText(priced)).toBe(text))

test.each([
  [{ priceType: 'FIXED', price: 10, promotePrice: 8, msrp: 12 }, 10],
  [{ priceType: 'fixed', price: 10, msrp: 12 }, 12],
  [{ priceType: 'FIXED', price: 10, msrp: 10 }, undefined],
  [{ priceType: 'RANGE', price: 10, msrp: 12 }, undefined],
])('%j was %s before', (priced, before) => expect(priceBefore(priced)).toBe(before))

test('a discount from five pieces on is not the price of one', () => {
  expect(reducedPrice({ promotionType: 0, discountPrice: 8 })).toBe(8)
  expect(reducedPrice({ promotionType: '3', discountPrice: 8 })).toBeUndefined()
})

const PROMOTIONS: [Promotion, string, string][] = [
  [{ promotionType: '0', discount: { discountRate: 15 } }, '15% off', '8.5折'],
  [
    { promotionType: '2', minSpendDiscount: { discountAmount: 25, minSpend: 3600 } },
    '$25 off when you spend $3,600',
    '3,600',
  ],
  [
    { promotionType: '3', minQuantityDiscount: { discountRate: 10, minQuantity: 5 } },
    'Enjoy 10% off when you buy 5 or more',
    '9 折',
  ],
  [{ promotionType: '9' }, '', ''],
]
test('promotions say in both languages what they take off', async () => {
  expect(PROMOTIONS.map(([promotion]) => getPromotionStr(promotion))).toEqual(
    PROMOTIONS.map(([, text]) => text),
  )
  setLanguage('zh')
  await loadDictionary('zh')
  for (const [promotion, , text] of PROMOTIONS) expect(getPromotionStr(promotion)).toContain(text)
  setLanguage('en')
})
