import { hurryDesk } from '@services/market/waiting'
import { openBills } from '@services/money/bills'
import { balance, cashOf, heldOf } from '@services/money/books'
import { memory } from '@services/onlyOnce'
import { sentTo } from '@services/outbox'
import { resetRecords } from '@services/records/lists'
import { accounts, findUser } from '@services/records/users'
import { clearTrouble, makeTrouble, type Trouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { getDocumentAsync } from 'expo-document-picker'
import { File, Paths } from 'expo-file-system'
import type { ComponentType } from 'react'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { NavigationService } from '@/core/navigation/NavigationService'
import * as deployment from '@/core/settings/deployment'
import { forgetSend } from '@/core/user/sends'
import { quiet } from '../../../tests/otherSide/network'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import CreditRepaymentConfirmScreen from '../cashrepay/CreditRepaymentConfirmScreen'
import { paths } from '../endpoints'
import { LedraApi, type UnpaidBill } from '../LedraApi'
import TransactionsScreen from '../transactions/TransactionsScreen'
import { REPAYMENT } from './BillChoice'
import { Repayment } from './Repayment'
import RepaymentConfirmationPreparationScreen from './RepaymentConfirmationPreparationScreen'
import RepaymentDetailsScreen from './RepaymentDetailsScreen'
import RepaymentListScreen from './RepaymentListScreen'
import { UnpaidBills } from './UnpaidBills'

jest.mock('expo-document-picker')
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  const file = new File(Paths.cache, 'slip.pdf')
  file.write('Paid')
  const slip = { uri: file.uri, name: 'slip.pdf', mimeType: 'application/pdf', size: 900, lastModified: 0 }
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [slip] })
})

afterEach(clearTrouble)

type Account = 'buyer' | 'cargoOwner'
const companyOf = (account: Account) => findUser(accounts[account])?.companyId ?? ''
const cash = (account: Account) => balance(cashOf(companyOf(account)))
const tick = async (name: string) => fireEvent.press(await screen.findByRole('checkbox', { name }))

async function start(account: Account, ...bills: string[]) {
  resetRecords()
  await signInAs(account)
  await forgetSend(REPAYMENT)
  await renderScreens({
    Home: undefined,
    login: undefined,
    RepaymentListScreen: RepaymentListScreen as ComponentType<never>,
    RepaymentConfirmationPreparationScreen: RepaymentConfirmationPreparationScreen as ComponentType<never>,
    RepaymentDetailsScreen: RepaymentDetailsScreen as ComponentType<never>,
    SendingEnquirySuccessScreen: SendingEnquirySuccessScreen as ComponentType<never>,
    TransactionsScreen: TransactionsScreen as ComponentType<never>,
    CreditRepaymentConfirmScreen: CreditRepaymentConfirmScreen as ComponentType<never>,
    verifyOTPCodeScreen: undefined,
  })
  await open('RepaymentListScreen')
  for (const bill of bills) await tick(bill)
  await press('Next')
  await screen.findByText('Repayment Method')
}

async function toDetails() {
  await press('Next')
  await waitFor(() => expect(route()).toBe('RepaymentDetailsScreen'))
}

async function enterCode(account: Account) {
  await press('Send')
  await screen.findByText(accounts[account])
  await type('Verification code', sentTo(accounts[account]) ?? '')
}

async function tellOfTransfer() {
  await type('Bank / Institution Name', 'Lantern Bank')
  await type('Transaction Reference ID', 'LB-88213')
  await press(/Remittance Date/)
  await press('OK')
  await press('Bank Slip')
  await press('Files')
  await screen.findByText(/Uploaded/)
}

const sent = () => waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))

test('“All” are the bills of all pages, and not only of those that have come', async () => {
  resetRecords()
  await signInAs('buyer')
  const { pages, choice } = new UnpaidBills()
  await pages.refresh()
  const owed = openBills(companyOf('buyer'))
  expect(pages.list.length).toBeLessThan(owed.length)
  await choice.toggleAll()
  expect([choice.isAll, choice.bills.length]).toEqual([true, owed.length])
  await choice.toggleAll()
  expect(choice.total).toBe(0)
})

test('bills are repaid from the cash account, and going back leads to those that are left', async () => {
  await start('buyer', 'SS0003010', 'SS0003011')
  const before = cash('buyer')
  await toDetails()
  await enterCode('buyer')
  await type('Verification code', sentTo(accounts.buyer) === '000000' ? '111111' : '000000')
  await press('Submit')
  await screen.findByText(/incorrect/i)
  expect([route(), cash('buyer')]).toEqual(['RepaymentDetailsScreen', before])

  await type('Verification code', sentTo(accounts.buyer) ?? '')
  await press('Submit')
  await sent()
  expect(cash('buyer')).toBe(before - 1_850_00 - 4_267_35)
  await press('View Transactions')
  await screen.findByText('USD 6,117.35')
  expect(NavigationService.getRouteKeys()).toHaveLength(3)
  await waitFor(() => NavigationService.goBack())
  await waitFor(() => expect(screen.queryByText('SS0003010')).toBeNull())
  await screen.findByText('SS0003012')
})

test.each<[string, Trouble, boolean]>([
  ['before the server acted', { cut: true, times: 1 }, true],
  ['after the server acted', { lost: true, times: 1 }, true],
  ['before it acted, and it keeps no memory', { cut: true, times: 1 }, false],
  ['after it acted, and it keeps no memory', { lost: true, times: 1 }, false],
])('the connection is lost %s: both a debit and a transfer happen once', async (_, trouble, isThere) => {
  await start('cargoOwner', 'SS0004001')
  memory.isThere = isThere
  await toDetails()
  await enterCode('cargoOwner')
  await tellOfTransfer()
  makeTrouble(paths.repaymentBalanceAndRemittance, trouble)
  await press('Submit')
  await screen.findByText(/we do not know yet/)
  await press('Check Now')
  await sent()
  expect([cash('cargoOwner'), balance(heldOf(companyOf('cargoOwner')))]).toEqual([0, 350_00])
  hurryDesk()
  expect([cash('cargoOwner'), balance(heldOf(companyOf('cargoOwner')))]).toEqual([0, 0])
})

test('a transfer alone needs no code, is kept over a look at the bills, and is not reported twice', async () => {
  await start('cargoOwner', 'SS0004001')
  await tick('Debit Account Balance')
  await toDetails()
  await tellOfTransfer()
  await act(async () => NavigationService.navigate('RepaymentListScreen'))
  await press('Next')
  await screen.findByText('Repayment Method')
  await toDetails()
  await type('Remittance Amount USD', '4948,99')
  await screen.findByText('Minimum amount: 4,949.00')
  await type('Remittance Amount USD', '5000,5')
  makeTrouble(paths.repaymentRemittance, { lost: true, times: 1 })
  await press('Submit')
  await screen.findByText(/we do not know yet/)
  await press('Check Now')
  await sent()
  hurryDesk()
  expect(cash('cargoOwner')).toBe(350_00 + 51_50)
})

test.each<[string, Trouble]>([
  ['cannot be read', { status: 500 }],
  ['is left out', { bare: true }],
])('a bill is repaid by a bank transfer while the cash balance %s', async (_, trouble) => {
  makeTrouble(paths.cashCurrenciesV2, trouble)
  await start('cargoOwner', 'SS0004001')
  if (trouble.status) await tick('Bank Remittance')
  await toDetails()
  await tellOfTransfer()
  await press('Submit')
  await sent()
})

test('servers that want no code are sent none, and of a transfer only its slips', async () => {
  const bill = { paymentId: '7', totalAmount: 5 }
  const repayment = new Repayment([bill], '88', () => {})
  const answer = async () => ({ errorCode: 0 })
  const byTransfer = jest.spyOn(LedraApi, 'repayByRemittance').mockImplementationOnce(answer)
  const byCash = jest.spyOn(LedraApi, 'repayByBalance').mockImplementationOnce(answer)
  repayment.toggleBankRemittanceIsChecked()
  await repayment.submitRepayment()
  repayment.toggleBankRemittanceIsChecked()
  repayment.toggleDebitAccountIsChecked()
  await repayment.submitRepayment()
  const common = ['paymentIds', 'payer', 'companyId', 'accountNumber', 'repayAmount']
  expect([byTransfer, byCash].map(({ mock }) => Object.keys(mock.lastCall?.[0] ?? {}))).toEqual([
    [...common, 'attachments'],
    common,
  ])
})

test('whoever finds the session over on "Submit" signs in again, and it goes out as it was written', async () => {
  await start('cargoOwner', 'SS0004001')
  await tick('Debit Account Balance')
  await toDetails()
  await tellOfTransfer()
  makeTrouble(paths.repaymentRemittance, { status: 401, times: 1 })
  await press('Submit')
  await waitFor(() => expect(route()).toBe('login'))
  await act(() => signInAs('cargoOwner'))
  await act(async () => NavigationService.goBack())
  await sent()
  expect(NavigationService.getRouteKeys()).toHaveLength(2)
})

test('without the number of the credit account, nobody can go on', async () => {
  const repayment = new Repayment([{ paymentId: '7', totalAmount: 5 }], undefined, () => {})
  repayment.toggleBankRemittanceIsChecked()
  expect(repayment.repaymentMethodIsReady).toBe(false)
})

test.each([
  ['cash covers it', 500, [], { debit: true, remittance: false, least: 0, isReady: true }],
  ['cash is too little', 200, [], { debit: true, remittance: true, least: 150.25, isReady: true }],
  ['no cash', 0, [], { debit: false, remittance: true, least: 350.25, isReady: true }],
  ['only too little cash', 200, ['remittance'], { debit: true, remittance: false, isReady: false }],
  [
    'a transfer all the same',
    500,
    ['debit', 'remittance'],
    { debit: false, remittance: true, least: 350.25 },
  ],
  ['and back to cash', 500, ['debit', 'remittance', 'debit'], { debit: true, remittance: false, least: 0 }],
])('the ways to repay 350.25: %s', async (_, availableBalance, presses, expected) => {
  const bills = [0.1, 0.2, 349.95].map((totalAmount) => ({ totalAmount }))
  const data = { availableBalance, frozenAmount: 0 }
  const read = jest.spyOn(LedraApi, 'getCashCurrenciesV2').mockResolvedValue({ errorCode: 0, data })
  const repayment = new Repayment(bills as UnpaidBill[], '8801', () => {})
  await repayment.cash.load()
  for (const method of presses)
    if (method === 'debit') repayment.toggleDebitAccountIsChecked()
    else repayment.toggleBankRemittanceIsChecked()
  // The page renews itself, and nothing has changed.
  await repayment.cash.load()
  read.mockRestore()
  expect({
    debit: repayment.debitAccountIsChecked,
    remittance: repayment.bankRemittanceIsChecked,
    least: repayment.remittanceAmount,
    isReady: repayment.repaymentMethodIsReady,
  }).toMatchObject(expected)
})

test('whoever leaves while the outcome is unknown still finds out', async () => {
  await start('buyer', 'SS0003010')
  const before = cash('buyer')
  await toDetails()
  await enterCode('buyer')
  makeTrouble(paths.repaymentBalance, { lost: true, times: 1 })
  await press('Submit')
  await screen.findByText(/we do not know yet/)
  await act(async () => NavigationService.goBack())
  await press('Check Now')
  await sent()
  expect(cash('buyer')).toBe(before - 1_850_00)
})

test('whoever has ticked other bills since a lost answer is told so, and goes on with those', async () => {
  await start('buyer', 'SS0003010')
  memory.isThere = false
  await toDetails()
  await enterCode('buyer')
  makeTrouble(paths.repaymentBalance, { cut: true, times: 1 })
  await press('Submit')
  await screen.findByText(/we do not know yet/)
  await act(async () => NavigationService.goBack())
  await press('Cancel')
  await act(async () => NavigationService.goBack())
  // The bills come anew, without what was ticked.
  await quiet()
  await tick('SS0003011')
  await press('Next')
  await screen.findByText('Repayment Method')
  await toDetails()
  await press('Check Now')
  await press(/^Continue: .*SS0003011/)
  await screen.findByLabelText('Verification code')
})

test('a bill whose repayment may be under way is not repaid on the other page without a question', async () => {
  await start('buyer', 'SS0003010')
  memory.isThere = false
  await toDetails()
  await enterCode('buyer')
  makeTrouble(paths.repaymentBalance, { cut: true, times: 1 })
  await press('Submit')
  await screen.findByText(/we do not know yet/)
  await open('CreditRepaymentConfirmScreen')
  await quiet()
  await tick('SS0003010')
  await press('Confirm')
  await screen.findByText(/Please look there before you send it again/)
  expect(route()).toBe('CreditRepaymentConfirmScreen')
})

test('where the operator names no bank account, no money is sent to one', async () => {
  const settings = jest.replaceProperty(deployment, 'payee', null)
  await start('cargoOwner', 'SS0004001')
  expect(screen.getByText(/Bank remittance is not available/)).toBeTruthy()
  screen.getByRole('button', { name: 'Top-Up' })
  await tick('Bank Remittance')
  expect(screen.queryByText('Wire Transfer')).toBeNull()
  expect(screen.getByRole('button', { name: 'Next' })).toBeDisabled()
  settings.restore()
})
