import { screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press } from '../../../tests/steps'
import { paths } from '../endpoints'
import CashExchangeScreen from '../exchange/CashExchangeScreen'
import { FinanceApi } from '../FinanceApi'
import TransferScreen from './TransferScreen'

beforeEach(async () => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  await signInAs('buyer')
  await renderScreens({
    Home: undefined,
    TransferScreen: TransferScreen as ComponentType<never>,
    CashExchangeScreen: CashExchangeScreen as ComponentType<never>,
  })
})

test('something else in the place of the balances is a failure, and can be tried again', async () => {
  jest.spyOn(FinanceApi, 'getCashBalance').mockResolvedValueOnce({ errorCode: 0, data: {} as never })
  await open('TransferScreen')
  await press('Refresh')
  await screen.findByRole('button', { name: 'Confirm' })
})

test.each([
  ['TransferScreen', paths.applyTransfer],
  ['CashExchangeScreen', paths.applyExchange],
])('%s says so at once where the settings name no path for it', async (page, operation) => {
  const settings = jest.replaceProperty(operation as { path: string | null }, 'path', null)
  await open(page)
  await screen.findByText('This function is not available in the app yet.')
  expect(screen.queryByRole('button', { name: /Confirm|Exchange/ })).toBeNull()
  settings.restore()
})
