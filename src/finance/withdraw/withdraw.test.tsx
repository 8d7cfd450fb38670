import { payoutAccounts } from '@services/money/payouts'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { alerts } from '@/core/feedback/alerts'
import { NavigationService } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { paths } from '../endpoints'
import WithdrawalScreen from './WithdrawalScreen'

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})

async function start() {
  resetRecords()
  await signInAs('buyer')
  await renderScreens({
    Home: undefined,
    PaymentBankDetailScreen: undefined,
    verifyOTPCodeScreen: undefined,
    WithdrawalScreen: WithdrawalScreen as ComponentType<never>,
  })
  await open('WithdrawalScreen')
}

async function chooseCurrency() {
  await press(/Please select Currency/)
  await fireEvent.press(await screen.findByRole('radio', { name: 'USD' }))
}

async function fillIn() {
  await press(/Please select Bank Account/)
  await fireEvent.press(await screen.findByRole('radio', { name: 'Lantern Bank 7781' }))
  await type('Amount', '100')
}

test('where a currency has no bank account, its row leads to where one is entered, or another is chosen', async () => {
  await start()
  const choose = async (from: RegExp, currency: string) => {
    await press(from)
    await fireEvent.press(await screen.findByRole('radio', { name: currency }))
  }
  // Some servers leave out an empty list.
  makeTrouble(paths.getWithdrawalBankAccount, { bare: true })
  await choose(/Please select Currency/, 'CNY')
  await press(/No bank account for this currency/)
  expect(route()).toBe('PaymentBankDetailScreen')
  clearTrouble()
  await act(async () => NavigationService.goBack())
  await choose(/CNY/, 'USD')
  await screen.findByRole('button', { name: /Please select Bank Account/ })
})

test('a bank account that was changed meanwhile has to be chosen again', async () => {
  await start()
  await press(/Please select Currency/)
  await fireEvent.press(await screen.findByRole('radio', { name: 'USD' }))
  await press(/Please select Bank Account/)
  await fireEvent.press(await screen.findByRole('radio', { name: 'Lantern Bank 7781' }))
  await open('PaymentBankDetailScreen')
  for (const account of payoutAccounts) account.bankName = 'Lantern Bank Asia'
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(screen.queryByText('Lantern Bank 7781')).toBeNull())
})

test('a currency whose balance is left out has nothing to withdraw', async () => {
  await start()
  makeTrouble(paths.getCashBanlanceByCurrency, { bare: true })
  await chooseCurrency()
  await fillIn()
  for (const come of ['USD 0.00', 'USD15.00']) await screen.findByText(come)
  await press('Confirm')
  expect(await screen.findByText(/balance must be sufficient/)).toBeTruthy()
})

test.each(['getCashBanlanceByCurrency', 'getWithdrawalFee'] as const)(
  'a press that comes before the answer of %s is told so, and the next one goes on',
  async (figure) => {
    await start()
    makeTrouble(paths[figure], { delay: 1000 })
    await chooseCurrency()
    await press('Confirm')
    await screen.findByText(/still loading/i)
    await press('OK')
    await fillIn()
    for (const come of [/^USD .*,/, 'USD15.00']) await screen.findByText(come)
    await press('Confirm')
    await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
  },
)

test.each([
  ['leaves the page is not asked for one', 'Leave', []],
  ['stays is told to select it first', 'Stay', [/select the currency first/]],
])('who has typed an amount without a currency and %s', async (_, answer, told) => {
  await start()
  await type('Amount', '100')
  const amount = screen.getByLabelText('Amount')
  await press('Back')
  // The question takes the focus.
  await fireEvent(amount, 'blur')
  await press(answer)
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)))
  await waitFor(() =>
    expect(alerts.open.map(({ message }) => message)).toEqual(
      told.map((text) => expect.stringMatching(text)),
    ),
  )
  await act(async () => alerts.closeAll())
})
