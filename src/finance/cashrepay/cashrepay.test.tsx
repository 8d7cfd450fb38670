import { balance, cashOf } from '@services/money/books'
import { sentTo } from '@services/outbox'
import { accounts, findUser } from '@services/records/users'
import { makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { quiet } from '../../../tests/otherSide/network'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import VerifyOTPCodeScreen from '../code/verifyOTPCodeScreen'
import { paths } from '../endpoints'
import CreditRepaymentConfirmScreen from './CreditRepaymentConfirmScreen'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})

const tick = async (name: string) => fireEvent.press(await screen.findByRole('checkbox', { name }))

async function start(account: 'buyer' | 'cargoOwner') {
  await signInAs(account)
  await renderScreens({
    Home: undefined,
    CreditRepaymentConfirmScreen: CreditRepaymentConfirmScreen as ComponentType<never>,
    verifyOTPCodeScreen: VerifyOTPCodeScreen as ComponentType<never>,
  })
  await open('CreditRepaymentConfirmScreen')
}

test('ticked bills are repaid once, also when the answer is lost', async () => {
  await start('buyer')
  const cash = cashOf(findUser(accounts.buyer)?.companyId ?? '')
  const before = balance(cash)
  for (const bill of ['SS0003010', 'SS0003011', 'SS0003010']) await tick(bill)
  await press('Confirm')
  await screen.findByText('USD 4,267.35')
  makeTrouble(paths.applyCreditRepayment, { lost: true, times: 1 })
  await type('Verification code', sentTo(accounts.buyer) ?? '')
  await press('Check Now')
  await screen.findByText('Repayment Submitted')
  expect([route(), balance(cash)]).toEqual(['CreditRepaymentConfirmScreen', before - 4_267_35])
  await waitFor(() => expect(screen.queryByText('SS0003011')).toBeNull())
  expect(screen.queryByText(/we do not know yet/)).toBeNull()
  await press('OK')
  await screen.findByText('0.00')
  // What still comes would meet the next user's session.
  await quiet()
})

test('without a bill, or with too little cash, no code is sent', async () => {
  await start('cargoOwner')
  await screen.findByText('350.00')
  await press('Confirm')
  await screen.findByText('Please select the bills to repay')
  await press('OK')
  await tick('SS0004001')
  await press('Confirm')
  await screen.findByText('The cash balance is not enough to repay the selected bills')
  expect(route()).toBe('CreditRepaymentConfirmScreen')
})
