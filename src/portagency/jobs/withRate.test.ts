import { MarketDataApi } from '@/core/api/MarketDataApi'
import { withRate } from './withRate'

test.each([
  ['what a port usually costs is reckoned at the rate of today', false, 1.3],
  ['an account that names no rate was reckoned at that of its lines', true, 1.35],
])('%s', async (_, isAccount, rate) => {
  jest.spyOn(MarketDataApi, 'currenciesSGP').mockResolvedValueOnce({ errorCode: 0, data: 1.3 })
  const services = [{ expenseItem: 'Port dues', pdaLocal: 2732, pdaUsd: 2023.7 }]
  const costs = await withRate({ cargoOperationsJobInfo: { services } }, isAccount)
  expect(costs.exchangeRate).toBe(rate)
})
