import { services } from '@services/app'
import { deals } from '@services/market/deals'
import { kinds } from '@services/market/kinds'
import { objectionTo } from '@services/market/steps'
import { owed, supplierCreditOf } from '@services/money/books'
import { serviceFee } from '@services/money/fee'
import { memory } from '@services/onlyOnce'
import { sentTo } from '@services/outbox'
import { resetRecords } from '@services/records/lists'
import { accounts, findUser, type User } from '@services/records/users'
import { makeTrouble, type Trouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { getDocumentAsync } from 'expo-document-picker'
import { File, Paths } from 'expo-file-system'
import { openAuthSessionAsync } from 'expo-web-browser'
import type { ComponentType } from 'react'
import { formatCurrency } from '@/common/numbers'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { ErrorCode } from '@/core/request/ErrorCode'
import { readingOnly } from '@/core/request/quietly'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { askForLast, forgetSend, tellOwners } from '@/core/user/sends'
import type { PaymentSource } from '@/rfq'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import VerifyOTPCodeScreen from '../code/verifyOTPCodeScreen'
import { paths } from '../endpoints'
import '../routes'
import BunkerPaymentSelectScreen from './BunkerPaymentSelectScreen'
import type { OfferedMethod } from './offeredMethods'
import { Paying } from './Paying'
import { PaymentApi } from './PaymentApi'
import { PaymentSelectStore } from './PaymentSelectStore'
import { paymentOf } from './requests'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)
jest.mock('expo-document-picker')

jest.mock('expo-web-browser')

/** What the user does on the provider's page. */
let atProvider: 'pay' | 'leave'

const payAtProvider = (page: string) =>
  services.request(page, {
    method: 'POST',
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    body: `choice=${atProvider}`,
  })

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  jest.mocked(openAuthSessionAsync).mockImplementation(async (page) => {
    await payAtProvider(page)
    return { type: 'success', url: '' }
  })
  const file = new File(Paths.cache, 'slip.pdf')
  file.write('Paid')
  const slip = { uri: file.uri, name: 'slip.pdf', mimeType: 'application/pdf', size: 900 }
  jest.mocked(getDocumentAsync).mockResolvedValue({
    canceled: false,
    assets: [{ ...slip, lastModified: 0 }],
  })
})

beforeEach(async () => {
  resetRecords()
  atProvider = 'pay'
  await signInAs('buyer')
  await renderScreens({
    Home: undefined,
    Order: undefined,
    login: undefined,
    BunkerPaymentSelectScreen: BunkerPaymentSelectScreen as ComponentType<never>,
    verifyOTPCodeScreen: VerifyOTPCodeScreen as ComponentType<never>,
    SendingEnquirySuccessScreen: SendingEnquirySuccessScreen as ComponentType<never>,
  })
})

const buyer = () => findUser(accounts.buyer) as User
const owedOn = (deal: (typeof deals)[number]) => kinds[deal.kind]?.owed?.(deal) ?? 0

/** A sample that the buyer has accepted and not paid. */
function unpaid(source: PaymentSource) {
  const deal = deals.find((each) => each.no.startsWith(source) && !objectionTo(buyer(), each, 'pay'))
  if (!deal) throw new Error(`Nothing to pay in ${source}`)
  return deal
}

const paymentFor = (source: PaymentSource, deal = unpaid(source)) => ({
  source,
  quotationId: deal.id,
  feeAmount: owedOn(deal),
  ownerId: deal.seller?.companyId,
  orderNo: deal.no,
  afterPayment: () => {},
})

const openPayment = (source: PaymentSource, deal = unpaid(source), more: object = {}) =>
  open('BunkerPaymentSelectScreen', { ...paymentFor(source, deal), ...more })

async function choose(method: string) {
  await fireEvent.press(await screen.findByRole('radio', { name: method }))
  await fireEvent.press(screen.getByRole('checkbox'))
}

const CREDIT = 'Ledra'
const TRANSFER = 'Bank Remittance (T/T)'

const more: Record<string, (() => Promise<void>) | undefined> = {
  async [TRANSFER]() {
    await press('Proceed to Pay')
    await screen.findByText('Bank Slip cannot be empty')
    await press('Bank Slip')
    await press('Files')
    await screen.findByText(/Uploaded/)
  },
}

test.each<[PaymentSource, string, string]>([
  ['BU', CREDIT, 'CREDIT'],
  ['BU', 'Credit from Supplier', 'SUPPLIER_CREDIT'],
  ['BU', 'PayPal', 'PAYPAL'],
  ['BU', TRANSFER, 'T_T'],
  ['SS', CREDIT, 'CREDIT'],
  ['SS', 'PayPal', 'PAYPAL'],
  ['SS', 'Cash on Delivery', 'COD'],
])('%s is paid by %s', async (source, method) => {
  const deal = unpaid(source)
  await openPayment(source, deal)
  await choose(method)
  await more[method]?.()
  await press('Proceed to Pay')
  if (method === CREDIT) {
    await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
    await type('Verification code', String(sentTo(accounts.buyer)))
  }
  // Nobody has seen the money of the others yet.
  const isPaid = ![TRANSFER, 'Cash on Delivery'].includes(method)
  await screen.findByText(isPaid ? 'Payment Successful' : 'Sent Successfully')
  expect([route(), owedOn(deal)]).toEqual(['SendingEnquirySuccessScreen', 0])
})

test.each([
  ['remembers it', true],
  ['knows nothing of it', false],
])('a lost answer neither shows success nor lets anybody pay twice: the server %s', async (_, isThere) => {
  memory.isThere = isThere
  const deal = unpaid('BU')
  await openPayment('BU', deal)
  await choose('Credit from Supplier')
  makeTrouble(paths.payQuotaion, { lost: true, times: 1 })
  await press('Proceed to Pay')
  await screen.findByText(/The connection was lost/)
  expect([route(), owedOn(deal)]).toEqual(['BunkerPaymentSelectScreen', 0])
  await press('Check Now')
  await screen.findByText('This order has been paid. Nothing more is due.')
})

test('an order that turns out to be paid while its user pays it in another way is paid once', async () => {
  memory.isThere = false
  const deal = unpaid('BU')
  const pay = jest.spyOn(PaymentApi, 'pay')
  const unknown = jest.spyOn(PaymentApi, 'record').mockResolvedValue({ errorCode: 500 })
  await openPayment('BU', deal)
  await choose('Credit from Supplier')
  makeTrouble(paths.payQuotaion, { lost: true, times: 1 })
  await press('Proceed to Pay')
  await screen.findByText(/The connection was lost/)
  await fireEvent.press(await screen.findByRole('radio', { name: CREDIT }))
  await press('Check Now')
  await press('Send Again')
  await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
  unknown.mockRestore()
  await type('Verification code', String(sentTo(accounts.buyer)))
  await screen.findByText('This order has been paid. Nothing more is due.')
  // The second one was stopped before it left.
  expect(await Promise.all(pay.mock.results.map(({ value }) => value))).toMatchObject([{}, { errorCode: 0 }])
  pay.mockRestore()
})

test.each<[PaymentSource, string]>([
  ['BU', 'Credit from Supplier'],
  ['MS', TRANSFER],
])('a call of %s that the network repeats pays once, and is no failure', async (source, method) => {
  await openPayment(source)
  await choose(method)
  await more[method]?.()
  const repeated = jest.spyOn(PaymentApi, 'pay').mockImplementationOnce(async (request) => {
    await PaymentApi.pay(request)
    return readingOnly(() => PaymentApi.pay(request))
  })
  await press('Proceed to Pay')
  await screen.findByText('This order has been paid. Nothing more is due.')
  repeated.mockRestore()
})

test('a total that the server writes with separators is the one on the page', async () => {
  const deal = unpaid('BU')
  const { record } = PaymentApi
  const written = jest.spyOn(PaymentApi, 'record').mockImplementation(async (...asked) => {
    const { data, ...answer } = await record(...asked)
    const details = data?.details?.map((row) => ({ ...row, amount: formatCurrency(row.amount) as never }))
    return { ...answer, data: { ...data, details } }
  })
  await openPayment('BU', deal)
  await choose('Credit from Supplier')
  await press('Proceed to Pay')
  await screen.findByText('Payment Successful')
  expect(owedOn(deal)).toBe(0)
  written.mockRestore()
})

test('a call that never arrived can be sent again', async () => {
  const deal = unpaid('BU')
  await openPayment('BU', deal)
  await choose('Credit from Supplier')
  makeTrouble(paths.payQuotaion, { cut: true, times: 1 })
  await press('Proceed to Pay')
  await press('Check Now')
  await press('Proceed to Pay')
  await screen.findByText('Payment Successful')
})

test.each<[string, Trouble]>([
  ['before the server acted', { cut: true, times: 1 }],
  ['after the server acted', { lost: true, times: 1 }],
])('a part whose answer was lost %s is paid once', async (_, trouble) => {
  const deal = unpaid('BU')
  await openPayment('BU', deal, { paymentDesc: 'Balance' })
  await choose('Credit from Supplier')
  makeTrouble(paths.payQuotaion, trouble)
  await press('Proceed to Pay')
  await press('Check Now')
  await screen.findByText('Payment Successful')
  expect(owedOn(deal)).toBe(0)
})

test('whoever leaves the page of the provider can still pay, also by another method', async () => {
  atProvider = 'leave'
  const deal = unpaid('BU')
  await openPayment('BU', deal)
  await choose('PayPal')
  await press('Proceed to Pay')
  await screen.findByText('This order has not been paid yet. You can pay it now.')
  expect(owedOn(deal)).toBeGreaterThan(0)
  atProvider = 'pay'
  makeTrouble(paths.paypalConfirm, { cut: true, times: 1 })
  await press('Proceed to Pay')
  await press('Check Now')
  await screen.findByText('Payment Successful')
  // With what the provider has charged.
  screen.getByText(/USD 401,553.72/)
})

test('a press whose page was left while the order was read pays nothing', async () => {
  const deal = unpaid('BU')
  const choice = new PaymentSelectStore(paymentFor('BU', deal))
  await choice.loadPayMethods()
  choice.setPaymentMethodSelect({ alias: 'SUPPLIER_CREDIT' } as OfferedMethod)
  choice.toggleTermsHasChecked()
  const navigation = { isFocused: () => false } as ScreenNavigation
  expect([choice.getIsValid, await new Paying(choice).pay(navigation)]).toEqual([true, 'open'])
  expect(owedOn(deal)).toBeGreaterThan(0)
})

test('whoever has asked before anything was paid at the provider still hears of it', async () => {
  const deal = unpaid('BU')
  await openPayment('BU', deal)
  await choose('PayPal')
  jest.mocked(openAuthSessionAsync).mockImplementationOnce(async (page) => {
    await askForLast({ thing: paymentOf(deal.id) }, false)
    await payAtProvider(page)
    return { type: 'success', url: '' }
  })
  await press('Proceed to Pay')
  await screen.findByText('Payment Successful')
  expect(owedOn(deal)).toBe(0)
})

test('a service fee that has begun since the page was opened is read before a part is paid', async () => {
  const deal = unpaid('BU')
  const ask = PaymentApi.record
  let arrive = () => {}
  jest.spyOn(PaymentApi, 'record').mockImplementationOnce(async (...asked) => {
    const answer = await ask(...asked)
    await new Promise<void>((resolve) => {
      arrive = resolve
    })
    return answer
  })
  await openPayment('BU', deal, { paymentDesc: 'Balance' })
  await choose('Credit from Supplier')
  serviceFee.share = 0.015
  await press('Proceed to Pay')
  await screen.findByText('* 1.5% service charge applies to this payment. USD 5,769.45')
  // What was asked for when the page opened comes last.
  await act(async () => arrive())
  expect(owedOn(deal)).toBeGreaterThan(0)
  await press('Proceed to Pay')
  await screen.findByText('Payment Successful')
  await screen.findByText(/USD 390,399.45/)
})

test.each([
  ['holds it', { share: 0.015 }, '1.5%', '5,769.45', /390,399.45/],
  ['holds it, cut to the cent', { share: 0.0155, isCut: true }, '1.55%', '5,961.77', /390,591.77/],
  ['does not hold it', { share: 0.015, isInTotal: false }, '1.5%', '5,769.45', /390,399.45/],
])(
  'a service fee is named with the total before it is paid, where the total of the record %s',
  async (_, taken, percent, fee, total) => {
    Object.assign(serviceFee, taken)
    const deal = unpaid('BU')
    await openPayment('BU', deal)
    await screen.findByText(`* ${percent} service charge applies to this payment. USD ${fee}`)
    await screen.findByText(total)
    await choose('Credit from Supplier')
    await press('Proceed to Pay')
    await screen.findByText('Payment Successful')
    expect(owedOn(deal)).toBe(0)
  },
)

test('where the server says neither that the provider was paid nor that it was not, nothing else is paid', async () => {
  const deal = unpaid('BU')
  await openPayment('BU', deal)
  await choose('PayPal')
  makeTrouble(paths.paypalConfirm, { status: 404 })
  await press('Proceed to Pay')
  await screen.findByText(/we do not know yet/)
  await fireEvent.press(await screen.findByRole('radio', { name: 'Credit from Supplier' }))
  await press('Check Now')
  await screen.findByText(/Please look there before you send it again/)
  await press('Cancel')
  await screen.findByRole('button', { name: 'Check Now' })
  const credit = supplierCreditOf(buyer().companyId ?? '', deal.seller?.companyId ?? '')
  expect(Math.abs(owed(credit))).toBe(0)
  await forgetSend(paymentOf(deal.id))
})

test('a part that turns out to be paid after its code was left cannot be paid again', async () => {
  const deal = unpaid('BU')
  await openPayment('BU', deal, { paymentDesc: 'Balance' })
  await choose(CREDIT)
  await press('Proceed to Pay')
  await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
  makeTrouble(paths.payQuotaion, { lost: true, times: 1 })
  await type('Verification code', String(sentTo(accounts.buyer)))
  await screen.findByText(/we do not know yet/)
  await act(async () => NavigationService.goBack())
  await press('Check Now')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect([owedOn(deal), NavigationService.isInRouteStack('BunkerPaymentSelectScreen')]).toEqual([0, false])
})

test('a part that has arrived after all is not paid in another way as well', async () => {
  const deal = unpaid('BU')
  const pay = jest.spyOn(PaymentApi, 'pay')
  await openPayment('BU', deal, { paymentDesc: 'Balance' })
  await choose(CREDIT)
  await press('Proceed to Pay')
  await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
  makeTrouble(paths.payQuotaion, { lost: true, times: 1 })
  await type('Verification code', String(sentTo(accounts.buyer)))
  await screen.findByText(/we do not know yet/)
  await act(async () => NavigationService.goBack())
  await press('Cancel')
  await fireEvent.press(await screen.findByRole('radio', { name: 'Credit from Supplier' }))
  makeTrouble(shared.whatBecameOf, { cut: true, times: 1 })
  await press('Check Now')
  await press('Send Again')
  await screen.findByText(/has arrived after all/)
  await press('Cancel')
  await screen.findByText('Payment Successful')
  const answers = await Promise.all(pay.mock.results.map(({ value }) => value))
  expect(answers).toMatchObject([{ from: 'nobody' }, { errorCode: ErrorCode.REPEATED }])
  pay.mockRestore()
})

test('a server without a memory is asked for a part that its user then looks up, and leads to one new code', async () => {
  memory.isThere = false
  const deal = unpaid('BU')
  await openPayment('BU', deal, { paymentDesc: 'Balance' })
  await choose(CREDIT)
  await press('Proceed to Pay')
  await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
  makeTrouble(paths.payQuotaion, { lost: true, times: 1 })
  await type('Verification code', String(sentTo(accounts.buyer)))
  await press('Check Now')
  await press('Cancel')
  expect([owedOn(deal), screen.queryByText(/not carried out/)]).toEqual([0, null])
  await act(async () => NavigationService.goBack())
  await press('Check Now')
  await press('Send Again')
  await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
  expect(screen.queryByText(/Please look there/)).toBeNull()
})

test.each([
  ['USD', { feeAmount: 1500 }],
  ['SGD', { feeAmount: 2010, currency: 'SGD', grandTotalAmountUsd: 1500 }],
])('the page says so when an order in %s has another total by now', async (_, amounts) => {
  const deal = unpaid('SS')
  await openPayment('SS', deal, amounts)
  await choose(CREDIT)
  await press('Proceed to Pay')
  await screen.findByText(/The new total is USD 1,800.00/)
})

test('another payment starts anew, also where one is open', async () => {
  await openPayment('BU')
  await choose('PayPal')
  await openPayment('SS')
  await screen.findByText('Cash on Delivery')
  expect(screen.getByRole('radio', { name: 'PayPal' })).not.toBeChecked()
  expect(screen.getByRole('checkbox')).not.toBeChecked()
})

test.each<[string, Trouble | undefined]>([
  ['the confirmation is lost', { cut: true, times: 1 }],
  ['the confirmation is refused', { status: 401, times: 1 }],
  ['the user never comes back to the page', undefined],
])('what was paid at the provider is not paid again when %s', async (_, trouble) => {
  const deal = unpaid('BU')
  await openPayment('BU', deal)
  await choose('PayPal')
  const isPaid = jest.fn()
  if (trouble) makeTrouble(paths.paypalConfirm, trouble)
  else
    jest.mocked(openAuthSessionAsync).mockImplementationOnce(async (page) => {
      isPaid(await payAtProvider(page))
      return new Promise(() => {})
    })
  await press('Proceed to Pay')
  if (trouble) await screen.findByText(/we do not know yet/)
  else await waitFor(() => expect(isPaid).toHaveBeenCalled())
  await act(async () => NavigationService.popToTop())

  await openPayment('BU', deal)
  await choose('Credit from Supplier')
  await press(/Proceed to Pay|Check Now/)
  await screen.findByText('Payment Successful')
  const credit = supplierCreditOf(buyer().companyId ?? '', deal.seller?.companyId ?? '')
  expect([owedOn(deal), Math.abs(owed(credit))]).toEqual([0, 0])
})

test('what is paid at the provider after the application has started anew is not paid again', async () => {
  const deal = unpaid('BU')
  await openPayment('BU', deal)
  await choose('PayPal')
  let page = ''
  jest.mocked(openAuthSessionAsync).mockImplementationOnce((address) => {
    page = address
    return new Promise(() => {})
  })
  await press('Proceed to Pay')
  await waitFor(() => expect(page).not.toBe(''))
  await act(async () => NavigationService.popToTop())
  const stop = tellOwners()
  await openPayment('BU', deal)
  await screen.findByText(/we do not know yet/)
  await payAtProvider(page)
  await choose('Credit from Supplier')
  await press('Check Now')
  await screen.findByText('Payment Successful')
  stop()
  const credit = supplierCreditOf(buyer().companyId ?? '', deal.seller?.companyId ?? '')
  expect([owedOn(deal), Math.abs(owed(credit))]).toEqual([0, 0])
})

test('a slip and the choice wait over an expired session', async () => {
  const deal = unpaid('BU')
  await openPayment('BU', deal)
  await choose(TRANSFER)
  await more[TRANSFER]?.()
  makeTrouble(paths.payQuotaion, { status: 401, times: 1 })
  await press('Proceed to Pay')
  await waitFor(() => expect(route()).toBe('login'))
  await act(async () => NavigationService.goBack())
  await act(() => signInAs('buyer'))
  await openPayment('BU', deal)
  await press('Proceed to Pay')
  await screen.findByText('Sent Successfully')
})
