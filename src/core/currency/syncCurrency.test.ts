import { services } from '@services/app'
import { getCurrency } from './currency'
import { syncCurrency } from './syncCurrency'

let answers: Record<string, () => Response | Promise<Response>>

beforeEach(() => {
  jest.spyOn(services, 'request').mockImplementation((_, init) => {
    const { currency } = JSON.parse(String(init?.body))
    return answers[currency]?.() ?? Response.json({ errorCode: 0, data: { currency } })
  })
})

afterEach(() => jest.restoreAllMocks())

test.each([
  ['the shop names another', { errorCode: 0, data: { currency: 'CNY' } }, 'CNY'],
  ['the shop names none', { errorCode: 0, data: null }, 'USD'],
  ['the shop refuses', { errorCode: 1001 }, 'SGD'],
])('%s', async (_, reply, currency) => {
  answers = { SGD: () => Response.json(reply) }
  await syncCurrency('SGD')
  expect(getCurrency()).toBe(currency)
})

test('a slow answer does not undo a later choice', async () => {
  const late = new Promise<void>((resolve) => setTimeout(resolve, 50))
  answers = { SGD: () => late.then(() => Response.json({ errorCode: 0, data: { currency: 'SGD' } })) }
  await Promise.all([syncCurrency('SGD'), syncCurrency('CNY')])
  expect(getCurrency()).toBe('CNY')
})
