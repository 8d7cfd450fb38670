import { payoutAccounts } from '@services/money/payouts'
import { resetRecords } from '@services/records/lists'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { NavigationService } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import WithdrawalScreen from './WithdrawalScreen'

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})

async function start(account: 'buyer' | 'both') {
  resetRecords()
  await signInAs(account)
  await renderScreens({
    Home: undefined,
    PaymentBankDetailScreen: undefined,
    WithdrawalScreen: WithdrawalScreen as ComponentType<never>,
  })
  await open('WithdrawalScreen')
}

test('a company without a bank account is led to where it enters one', async () => {
  await start('both')
  await press('Bank Details')
  expect(route()).toBe('PaymentBankDetailScreen')
})

test('a bank account that was changed meanwhile has to be chosen again', async () => {
  await start('buyer')
  await press(/Please select Currency/)
  await fireEvent.press(await screen.findByRole('radio', { name: 'USD' }))
  await press(/Please select Bank Account/)
  await fireEvent.press(await screen.findByRole('radio', { name: 'Lantern Bank 7781' }))
  await open('PaymentBankDetailScreen')
  for (const account of payoutAccounts) account.bankName = 'Lantern Bank Asia'
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(screen.queryByText('Lantern Bank 7781')).toBeNull())
})
