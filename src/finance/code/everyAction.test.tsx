import { userNamed } from '@services/market/parties'
import { balance, cashOf } from '@services/money/books'
import { financings } from '@services/money/financings'
import { payoutAccounts } from '@services/money/payouts'
import { operate, read, sell } from '@services/money/testing'
import { memory } from '@services/onlyOnce'
import { sentTo } from '@services/outbox'
import { resetRecords } from '@services/records/lists'
import { accounts } from '@services/records/users'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import type { Operation } from '@/core/settings/operations'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import TransactionRFQDetailScreen from '../accountpayment/TransactionRFQDetailScreen'
import CreditApplicationScreen from '../application/CreditApplicationScreen'
import TemporaryCreditIncreaseScreen from '../application/TemporaryCreditIncreaseScreen'
import PaymentBankDetailScreen from '../bankaccounts/PaymentBankDetailScreen'
import CreditLimitResultScreen from '../credit/CreditLimitResultScreen'
import { paths } from '../endpoints'
import CashExchangeScreen from '../exchange/CashExchangeScreen'
import type { CreditAccount } from '../FinanceApi'
import FinanceRepaymentScreen from '../financings/FinanceRepaymentScreen'
import TransferScreen from '../transfer/TransferScreen'
import FinanceOperationResultScreen from './FinanceOperationResultScreen'
import VerifyOTPCodeScreen from './verifyOTPCodeScreen'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const screens = {
  CashExchangeScreen,
  CreditApplicationScreen,
  CreditLimitResultScreen,
  FinanceOperationResultScreen,
  FinanceRepaymentScreen,
  PaymentBankDetailScreen,
  TemporaryCreditIncreaseScreen,
  TransactionRFQDetailScreen,
  TransferScreen,
  verifyOTPCodeScreen: VerifyOTPCodeScreen,
} as Record<string, ComponentType<never>>

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})

beforeEach(async () => {
  resetRecords()
  clearTrouble()
  await signInAs('buyer')
  await renderScreens({ Home: undefined, CreditSystemScreen: undefined, ...screens })
})

const buyer = () => userNamed('buyer')
const cash = (currency?: 'CNY') => balance(cashOf(buyer().companyId ?? ''), currency)
const choose = async (name: string) => fireEvent.press(await screen.findByRole('radio', { name }))
const limits = async () => {
  await operate()
  const { creditLimit, tempCreditLimit } = await read<CreditAccount>(buyer(), paths.getMyCredit)
  return [creditLimit, tempCreditLimit]
}

interface Action {
  operation: Operation
  /** Up to the code. */
  ask(): Promise<unknown>
  /** What the server holds. */
  state(): unknown
  before: unknown
  after: unknown
  says: string
  /** A record shows that it was carried out. */
  isListed?: boolean
}

const ACTIONS: Record<string, Action> = {
  'an exchange': {
    operation: paths.applyExchange,
    async ask() {
      await open('CashExchangeScreen')
      await press(/From Currency/)
      await choose('USD')
      await press(/To Currency/)
      await choose('CNY')
      await screen.findByText('1 USD = 7.2 CNY')
      await type('Amount to Convert', '100,55')
      await press(/^Exchange/)
    },
    state: () => [cash(), cash('CNY')],
    before: [225_600_00, 300_000_00],
    after: [225_499_45, 300_723_96],
    says: 'USD 100.55 → CNY 723.96',
  },
  'a transfer': {
    operation: paths.applyTransfer,
    async ask() {
      await open('TransferScreen')
      await press(/Please select Currency/)
      await choose('USD')
      await type('Beneficiary', 'Saltgrass Commodities Ltd.')
      await type('Amount', '0.10')
      await press('Confirm')
    },
    state: () => cash(),
    before: 225_600_00,
    after: 225_599_90,
    says: 'USD 0.10 → Saltgrass Commodities Ltd.',
  },
  'the repayment of a financing': {
    operation: paths.applyFinanceApplication,
    async ask() {
      const { id } = financings.find(({ cents }) => cents === 120_000_00) ?? {}
      await open('FinanceRepaymentScreen')
      await choose(id ?? '')
      // What was lent, and what is still due.
      await waitFor(() => expect(screen.getAllByText('USD 120,000.00')).toHaveLength(2))
      await press('Confirm')
    },
    state: () => cash(),
    before: 225_600_00,
    after: 105_600_00,
    isListed: true,
    says: 'USD 120,000.00 → CH0000088',
  },
  'a payment from the cash account': {
    operation: paths.applyRFQPay,
    async ask() {
      const { id } = sell(buyer(), userNamed('supplier'), 99.9)
      await open('TransactionRFQDetailScreen', { id, type: 0 })
      await screen.findByText('USD 225,600.00')
      await press('Confirm')
    },
    state: () => cash(),
    before: 225_600_00,
    after: 225_500_10,
    isListed: true,
    says: 'Payment Successful',
  },
  'another payout account': {
    operation: paths.applyBankAccountModify,
    async ask() {
      await open('PaymentBankDetailScreen')
      const [bank] = await screen.findAllByLabelText('Bank Name')
      if (bank) await fireEvent.changeText(bank, 'Lantern Bank Asia')
      const [save] = screen.getAllByRole('button', { name: 'Confirm' })
      if (save) await fireEvent.press(save)
    },
    state: () =>
      payoutAccounts
        .filter(({ companyId }) => companyId === buyer().companyId)
        .map(({ bankName }) => bankName),
    before: ['Lantern Bank', 'Lantern Bank'],
    after: ['Lantern Bank', 'Lantern Bank Asia'],
    isListed: true,
    says: 'Your Bank Account Update successfully',
  },
  'a higher limit': {
    operation: paths.applyCreditApplication,
    async ask() {
      await open('CreditApplicationScreen')
      await type('Requested Credit Limit (USD)', '2500000')
      await press('Apply')
    },
    state: limits,
    before: [2_000_000, 0],
    after: [2_500_000, 0],
    says: 'Credit Application',
  },
  'a limit for a while': {
    operation: paths.applyTempCredit,
    async ask() {
      await open('TemporaryCreditIncreaseScreen')
      await type('Temporary Credit (USD)', '5000.5')
      await press('Apply')
    },
    state: limits,
    before: [2_000_000, 0],
    after: [2_000_000, 5000.5],
    says: 'Temporary Credit Increase',
  },
}

const loseAnswer = async ({ operation, ask, state, before }: Action) => {
  expect(await state()).toEqual(before)
  await ask()
  await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
  makeTrouble(operation, { lost: true, times: 1 })
  await type('Verification code', sentTo(accounts.buyer) ?? '')
  await screen.findByText(/we do not know yet/)
  expect(screen.queryByText(/Something went wrong/)).toBeNull()
  await press('Check Now')
}

test.each(Object.entries(ACTIONS))(
  '%s is carried out once and told, also when its answer gets lost',
  async (_, action) => {
    const { state, after, says } = action
    await loseAnswer(action)
    await waitFor(() => expect(route()).not.toBe('verifyOTPCodeScreen'))
    expect((await screen.findAllByText(says)).length).toBeGreaterThan(0)
    expect(await state()).toEqual(after)
  },
)

test.each(Object.entries(ACTIONS))(
  '%s is not called undone by a server that only refuses the used code: a record tells, or the user looks',
  async (_, action) => {
    memory.isThere = false
    const { state, after, says, isListed } = action
    await loseAnswer(action)
    if (isListed) {
      await waitFor(() => expect(route()).not.toBe('verifyOTPCodeScreen'))
      expect((await screen.findAllByText(says)).length).toBeGreaterThan(0)
    } else {
      await screen.findByText(/Please look there before you send it again/)
      await press('Look There')
      await waitFor(() => expect(route()).toBe('CreditSystemScreen'))
    }
    expect(screen.queryByText(/not carried out|Nothing was/)).toBeNull()
    expect(await state()).toEqual(after)
  },
)
