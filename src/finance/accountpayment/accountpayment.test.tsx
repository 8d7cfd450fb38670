import { userNamed } from '@services/market/parties'
import { balance, cashOf } from '@services/money/books'
import { sell } from '@services/money/testing'
import { sentTo } from '@services/outbox'
import { accounts } from '@services/records/users'
import { act, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import VerifyOTPCodeScreen from '../code/verifyOTPCodeScreen'
import { FinanceApi } from '../FinanceApi'
import { AccountPayment } from './AccountPayment'
import TransactionRFQDetailScreen from './TransactionRFQDetailScreen'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const cash = () => balance(cashOf(userNamed('buyer').companyId ?? ''))

/** At the page that pays for a deal, which it answers. */
async function start() {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  await signInAs('buyer')
  await renderScreens({
    Home: undefined,
    TransactionRFQDetailScreen: TransactionRFQDetailScreen as ComponentType<never>,
    verifyOTPCodeScreen: VerifyOTPCodeScreen as ComponentType<never>,
  })
  const deal = sell(userNamed('buyer'), userNamed('supplier'), 99.9)
  // As a link brings it.
  await open('TransactionRFQDetailScreen', { id: deal.id, type: '0' })
  await screen.findByText('USD 225,600.00')
  return deal
}

test('another sum than was read is shown, and not paid', async () => {
  const deal = await start()
  const before = cash()
  Object.assign(deal.details, { amount: 5000 })
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
  await type('Verification code', sentTo(accounts.buyer) ?? '')
  await screen.findByText(/has changed meanwhile/)
  await waitFor(() => expect(screen.getAllByText('5,000.00 USD')).toHaveLength(2))
  expect([route(), cash()]).toEqual(['TransactionRFQDetailScreen', before])
})

test('what was paid here is not offered again while its record lags behind', async () => {
  const { id } = await start()
  const before = cash()
  const unpaid = await FinanceApi.getRFQPaymentInfo(id, 0)
  const read = jest.spyOn(FinanceApi, 'getRFQPaymentInfo').mockImplementation(async () => ({ ...unpaid }))
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
  read.mockClear()
  await type('Verification code', sentTo(accounts.buyer) ?? '')
  await waitFor(() => expect(cash()).toBe(before - 99_90))
  // Once before it is sent, and once for the page.
  await waitFor(() => expect(read).toHaveBeenCalledTimes(2))
  await act(async () => {})
  expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull()
  read.mockRestore()
})

test.each([
  ['1,200.00', 'USD', '12,000.00', true],
  ['12,000.00', 'USD', '1,200.00', false],
  // That of the account is in dollars.
  ['12,000.00', 'CNY', '2,000.00', true],
  ['1,200.00', 'USD', undefined, true],
])('whether %s %s can be paid from a balance of %s', async (amount, currency, balance, isEnough) => {
  const answer = (data: unknown) => ({ errorCode: 0, data }) as never
  const record = { paymentMethod: 'CREDIT', details: [{ amount, currency }] }
  jest.spyOn(FinanceApi, 'getRFQPaymentInfo').mockResolvedValueOnce(answer(record))
  const read = jest.spyOn(FinanceApi, 'getCreditBalance').mockResolvedValueOnce(answer(balance))
  const payment = new AccountPayment('7', 0)
  await payment.record.load()
  await waitFor(() => expect(read).toHaveBeenCalled())
  await act(async () => {})
  expect(payment.balanceEnough).toBe(isEnough)
  read.mockRestore()
})
