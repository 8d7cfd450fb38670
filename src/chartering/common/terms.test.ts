import { Toast } from '@/core/feedback/Toast'
import * as calls from '@/core/request/serverApi'
import { CharteringCargoStore } from './CharteringCargoStore'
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

test('the store of cargoes goes by the current one, and a page that has failed is empty', async () => {
  CharteringCargoStore.setCargo({ dayilyHire: 500, dayilyHireUnit: 'USD_DAY' })
  expect(CharteringCargoStore.getDailyHire()).toBe('500.00 USD/Day')
  const ask = jest.spyOn(calls, 'serverApi').mockResolvedValue({ errorCode: 1, errorMessage: 'Not today' })
  expect(await CharteringCargoStore.getMyCagoList(15, 'OPEN')).toEqual({})
  expect(ask.mock.calls[0]?.[1]).toMatchObject({ page: { pageNo: 3, pageSize: 10 }, tag: 'OPEN' })
  expect(await CharteringCargoStore.cargoListCount('5')).toBeUndefined()
  expect(Toast.text).toBe('Not today')
})
