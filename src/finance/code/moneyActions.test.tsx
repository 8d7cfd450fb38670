import { balance, cashOf } from '@services/money/books'
import { memory } from '@services/onlyOnce'
import { sentTo } from '@services/outbox'
import { resetRecords } from '@services/records/lists'
import { accounts, findUser } from '@services/records/users'
import { clearTrouble, makeTrouble, type Trouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { NavigationService } from '@/core/navigation/NavigationService'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { tellOwners } from '@/core/user/sends'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { paths } from '../endpoints'
import WithdrawalScreen from '../withdraw/WithdrawalScreen'
import FinanceOperationResultScreen from './FinanceOperationResultScreen'
import VerifyOTPCodeScreen from './verifyOTPCodeScreen'

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})

const cash = () => balance(cashOf(findUser(accounts.buyer)?.companyId ?? ''))
const code = () => sentTo(accounts.buyer) ?? ''
const choose = async (text: string) => fireEvent.press(await screen.findByText(text))
const enter = (text: string) => type('Verification code', text)
const WITHDRAWN = 95_50 + 15_00
/** And not what is asked for below this address. */
const applyWithdrawal = paths.applyWithdrawal

let before: number
beforeEach(async () => {
  resetRecords()
  clearTrouble()
  before = cash()
  await signInAs('buyer')
  await renderScreens({
    Home: undefined,
    CreditSystemScreen: undefined,
    login: undefined,
    WithdrawalScreen: WithdrawalScreen as ComponentType<never>,
    verifyOTPCodeScreen: VerifyOTPCodeScreen as ComponentType<never>,
    FinanceOperationResultScreen: FinanceOperationResultScreen as ComponentType<never>,
  })
  await open('CreditSystemScreen')
  await open('WithdrawalScreen')
  await press(/Please select Currency/)
  await choose('USD')
  for (const figure of [/^USD .*,/, 'USD15.00']) await screen.findByText(figure)
  await press(/Please select Bank Account/)
  await choose('Lantern Bank 7781')
  await type('Amount', '95,5')
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
})

test('a withdrawal says what it is about to do, does it once, and leads back to the account', async () => {
  await screen.findByText('USD 95.50 → Lantern Bank 7781')
  await enter('000000' === code() ? '111111' : '000000')
  await press('OK')
  expect([route(), cash()]).toEqual(['verifyOTPCodeScreen', before])
  // The boxes take the next code when they have emptied themselves.
  await waitFor(() => expect(screen.getByLabelText('Verification code').props.value).toBe(''), {
    timeout: 2000,
  })
  await enter(code())
  await waitFor(() => expect(route()).toBe('FinanceOperationResultScreen'))
  expect(cash()).toBe(before - WITHDRAWN)
  await press('OK')
  expect(route()).toBe('CreditSystemScreen')
})

test.each<[string, Trouble, number]>([
  ['before the server acted', { cut: true, times: 1 }, 0],
  ['after the server acted', { lost: true, times: 1 }, WITHDRAWN],
])(
  'the connection is lost %s: the user finds out, and nothing is booked twice',
  async (_, trouble, booked) => {
    makeTrouble(applyWithdrawal, trouble)
    await enter(code())
    await screen.findByText(/we do not know yet/)
    expect([cash(), screen.queryByText('Get New Code')]).toEqual([before - booked, null])
    await press('Check Now')
    await waitFor(() => expect(route()).toBe('FinanceOperationResultScreen'))
    expect(cash()).toBe(before - WITHDRAWN)
  },
)

test('whoever leaves while the outcome is unknown is told, and can still find out', async () => {
  makeTrouble(applyWithdrawal, { lost: true, times: 1 })
  await enter(code())
  await screen.findByText(/we do not know yet/)
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('WithdrawalScreen'))
  await press('Check Now')
  await screen.findByText('Withdrawal Successful')
  expect([route(), cash()]).toEqual(['WithdrawalScreen', before - WITHDRAWN])
})

test('whoever leaves while it is still running, and confirms again, hears of that one, and is asked for no code', async () => {
  makeTrouble(applyWithdrawal, { delay: 1000, times: 1 })
  const first = code()
  await enter(first)
  await act(async () => NavigationService.goBack())
  await press('Confirm')
  await press('OK')
  expect([route(), cash(), code()]).toEqual(['WithdrawalScreen', before - WITHDRAWN, first])
})

test('whoever signs out leaves no question to the next user', async () => {
  makeTrouble(applyWithdrawal, { lost: true, times: 1 })
  await enter(code())
  await screen.findByText(/we do not know yet/)
  await act(() => UserStore.logout())
  await waitFor(() => expect(route()).toBe('Home'))
  expect(screen.queryByText(/we do not know yet/)).toBeNull()
})

test('two presses at once are one withdrawal', async () => {
  const input = await screen.findByLabelText('Verification code')
  makeTrouble(applyWithdrawal, { delay: 50, times: 1 })
  await fireEvent.changeText(input, code())
  await fireEvent.changeText(input, code())
  await waitFor(() => expect(route()).toBe('FinanceOperationResultScreen'))
  expect(cash()).toBe(before - WITHDRAWN)
})

async function loseAnswer() {
  makeTrouble(applyWithdrawal, { lost: true, times: 1 })
  await enter(code())
  await screen.findByText(/we do not know yet/)
}

test('whoever closes the question and confirms again is told what became of it, and nothing is booked twice', async () => {
  await loseAnswer()
  await act(async () => NavigationService.goBack())
  await press('Cancel')
  await press('Confirm')
  await screen.findByText('Withdrawal Successful')
  await press('OK')
  expect([route(), cash(), screen.getByLabelText('Amount').props.value]).toEqual([
    'WithdrawalScreen',
    before - WITHDRAWN,
    '',
  ])
})

test('whoever wants another amount by now hears that the first has arrived, before that goes out too', async () => {
  await loseAnswer()
  await act(async () => NavigationService.goBack())
  await press('Cancel')
  await type('Amount', '120')
  const first = code()
  makeTrouble(shared.whatBecameOf, { cut: true, times: 1 })
  await press('Confirm')
  await press(/^Continue/)
  await waitFor(() => expect(code()).not.toBe(first))
  await enter(code())
  await screen.findByText('What you sent before has arrived after all. Send this one as well?')
  await press('Cancel')
  await screen.findByText('Withdrawal Successful')
  await screen.findByText('USD 95.50 → Lantern Bank 7781')
  await press('OK')
  expect([route(), cash()]).toEqual(['WithdrawalScreen', before - WITHDRAWN])
})

test('a question outlives the session, and is put to its owner alone', async () => {
  const stop = tellOwners()
  await loseAnswer()
  for (const path of [shared.whatBecameOf, applyWithdrawal]) makeTrouble(path, { status: 401, times: 1 })
  // The same with the same code goes out by itself.
  await press('Check Now')
  await waitFor(() => expect(route()).toBe('login'))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('Home'))
  await act(() => signInAs('supplier'))
  await act(() => UserStore.logout())
  expect(screen.queryByText(/we do not know yet|Withdrawal/)).toBeNull()
  await act(() => signInAs('buyer'))
  await screen.findByText('USD 95.50 → Lantern Bank 7781')
  expect(cash()).toBe(before - WITHDRAWN)
  stop()
})

test('whoever finds the session over signs in again, and the withdrawal goes on', async () => {
  makeTrouble(applyWithdrawal, { status: 401, times: 1 })
  await enter(code())
  await waitFor(() => expect(route()).toBe('login'))
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('FinanceOperationResultScreen'))
  expect(cash()).toBe(before - WITHDRAWN)
})

describe('where the server knows nothing of a lost answer, and only refuses the used code', () => {
  beforeEach(async () => {
    memory.isThere = false
    await loseAnswer()
  })

  test('the user is told the balance from before, looks, and sends it again with a new code', async () => {
    const first = code()
    await press('Check Now')
    await screen.findByText(/Balance before: USD 225,600.00/)
    await press('Send Again')
    await waitFor(() => expect(code()).not.toBe(first))
    await enter(code())
    await waitFor(() => expect(route()).toBe('FinanceOperationResultScreen'))
    expect(cash()).toBe(before - 2 * WITHDRAWN)
  })

  test('a code that comes late, over the code screen of another withdrawal, confirms what it names', async () => {
    await act(async () => NavigationService.goBack())
    await press('Check Now')
    makeTrouble(paths.sendOTP, { delay: 1000, times: 1 })
    await press('Send Again')
    await type('Amount', '120')
    await press('Confirm')
    await screen.findByText('USD 120.00 → Lantern Bank 7781')
    await screen.findByText('USD 95.50 → Lantern Bank 7781')
    await enter(code())
    await waitFor(() => expect(route()).toBe('FinanceOperationResultScreen'))
    expect(cash()).toBe(before - 2 * WITHDRAWN)
  })

  test('whoever has left the code screen is led to a new code, and may mistype that', async () => {
    await act(async () => NavigationService.goBack())
    await press('Check Now')
    await press('Send Again')
    await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
    await enter(code() === '000000' ? '111111' : '000000')
    await press('OK')
    expect(screen.queryByText(/we do not know yet/)).toBeNull()
    await waitFor(() => expect(screen.getByLabelText('Verification code').props.value).toBe(''))
    await enter(code())
    await waitFor(() => expect(route()).toBe('FinanceOperationResultScreen'))
  })
})
