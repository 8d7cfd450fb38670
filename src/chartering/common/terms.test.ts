import { getCommission, getDailyHire, getFreight, getVolume } from './terms'

test.each([
  [{ dailyHire: 12_000, dailyHireUnit: 'USD_DAY' }, '12,000.00 USD/Day'],
  [{ tcDailyHire: 95, tcDailyHireUnit: 'WS', dailyHire: 7 }, '95 Worldscale'],
  [{ dayilyHire: 500, dayilyHireUnit: 'USD_DAY' }, '500.00 USD/Day'],
  [{ dailyHire: 500, dailyHireUnit: 'FORMULA' }, '--'],
  [{ dailyHireUnit: 'USD_DAY' }, '--'],
])('the daily hire of %j', (record, text) => expect(getDailyHire(record)).toBe(text))

test.each([
  [{ commission: '2.5', commissionType: 'PERCENT' }, '2.5 %'],
  [{ commission: '1500', commissionType: 'USD' }, '1,500.00 USD'],
  [{ commission: '1,500', commissionType: 'USD' }, '1,500 USD'],
  [{ commission: '2.5 + 1.25 address', commissionType: 'PERCENT' }, '2.5 + 1.25 address'],
])('the commission of %j', (record, text) => expect(getCommission(record)).toBe(text))

test('freight and volume say what they know', () => {
  expect(getFreight({ freight: 'BCI - 5%', freightType: 'FORMULA' })).toBe('BCI - 5% Formula')
  expect(getVolume({ volumeFrom: 50_000, volumeTo: 55_000, volumeUnit: 'MT' })).toBe('50,000 - 55,000 MT')
  expect(getVolume({})).toBe('--')
})
