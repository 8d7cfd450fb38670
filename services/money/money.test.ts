import { PAYPAL_URL } from '@/core/settings/ApiEndpoints'
import { addressOf, type Operation, withIds } from '@/core/settings/operations'
import { paths } from '@/finance/endpoints'
import { services } from '../app'
import { openConversation, send } from '../chat/conversations'
import { userNamed } from '../market/parties'
import { NOT_PAYABLE } from '../market/payments'
import { DAY } from '../market/times'
import { sentTo } from '../outbox'
import { resetRecords } from '../records/lists'
import type { User } from '../records/users'
import { call, codeFor, operate, read, sell, unpaidBills } from './testing'

let now = Date.now()
beforeEach(() => {
  now = Date.now()
  jest.spyOn(Date, 'now').mockImplementation(() => now)
  resetRecords()
})
afterEach(() => jest.restoreAllMocks())

interface Credit {
  status: string
  creditRecordQueryId?: string
  creditLimit: number
  tempCreditLimit: number
  availableBalance: number
  totalUsedCredit: number
  overDueFee: number
  cashAccount: number
}

const buyer = userNamed('buyer')
const supplier = userNamed('supplier')
const both = userNamed('both')

const creditOf = (user = both) => read<Credit>(user, paths.getMyCredit)
const billsOf = (user = both) => read<{ id: string; totalDueAmt: number }[]>(user, unpaidBills)

/** Confirms an action with a code of its own. */
const act = async (user: User, address: string | Operation, form: object) =>
  call(user, address, { ...form, ...(await codeFor(user)) })

async function openLine() {
  await call(both, paths.companyCreditLimit, {})
  await call(both, paths.companyEmailSend, {})
  await services.request(`/${sentTo(both.email)}`)
}

test('writing to the credit desk opens the account that was asked for', async () => {
  await call(both, paths.companyCreditLimit, {})
  const names = [`im${both.id}`, 'desk-credit'] as const
  const members = names.map((imUserName) => ({ imUserName }))
  const chat = { groupChat: false, bizType: 'CREDIT', bizId: '', groupOwner: names[0], members }
  send(openConversation(chat).conversation, names[0], { body: { type: 1, text: 'Please open it' } })
  await operate()
  expect(await creditOf()).toMatchObject({ status: 'Active', creditLimit: 20_000 })
})

const buyByCredit = (amount: number) =>
  act(both, paths.applyRFQPay, { quotationId: sell(both, supplier, amount, 'credit').id })

test('an application leads to a credit line, and never back except by starting anew', async () => {
  const { data } = await call<Record<string, unknown>>(both, paths.companyCreditLimit, {})
  expect(data).toMatchObject({ creditLimit: 20_000, mainStatus: 'B1' })
  await call(both, withIds(paths.resetCredit, (await creditOf()).creditRecordQueryId ?? ''), {})
  expect(await creditOf()).toMatchObject({ status: 'NotOpen', creditLimit: 0 })

  await call(both, paths.companyCreditLimit, {})
  const figures = { currentAsset: '900000', currentLiability: '650000.5', pendingLitigation: 0 }
  await call(both, paths.creditSupplementInfo, figures)
  await call(both, paths.creditCompanyDocument, {})
  expect((await call(both, paths.companyCreditLimit, {})).data).toMatchObject({ mainStatus: 'B8' })
  expect((await creditOf()).availableBalance).toBe(0)
  now += 31_000
  expect(await creditOf()).toMatchObject({ status: 'Active', availableBalance: 24_999.95 })

  await act(both, paths.applyTempCredit, { creditLimit: '1000' })
  await operate()
  expect((await creditOf()).availableBalance).toBe(25_999.95)
  now += 31 * DAY
  expect(await creditOf()).toMatchObject({ tempCreditLimit: 0, availableBalance: 24_999.95 })
})

test('a bill costs one per cent, once, when it is late, and is repaid once', async () => {
  await openLine()
  await buyByCredit(100.5)
  await buyByCredit(200)
  expect((await buyByCredit(19_699.51)).errorCode).not.toBe(0)
  now += 29 * DAY
  const [second] = await billsOf()
  const remit = () => call(both, paths.repaymentRemittance, { paymentIds: [second?.id], repayAmount: 250 })
  expect((await remit()).errorCode).toBe(0)
  expect((await remit()).errMsg).toBe('These bills are repaid or under check')
  now += 2 * DAY
  // The desk has taken the remittance by now; what was too much is cash.
  expect(await creditOf()).toMatchObject({ overDueFee: 1.01, totalUsedCredit: 101.51, cashAccount: 3050 })
  expect(await billsOf()).toMatchObject([{ totalDueAmt: 101.51 }])
  const [late] = await billsOf()
  const repay = (amount: number) =>
    act(both, paths.applyCreditRepayment, { repaymentIds: [late?.id], amount })
  expect((await repay(100.5)).errorMessage).toBe('The amount due has changed')
  expect((await repay(101.51)).errorCode).toBe(0)
  expect(await creditOf()).toMatchObject({ totalUsedCredit: 0, cashAccount: 2948.49 })
})

test('a code holds for one action of its user, ten minutes and five tries', async () => {
  const form = { companyName: 'Tide and Anvil Marine Supplies Pte. Ltd.', currency: 'USD', amount: 10 }
  const send = (more: object, user = both) => call(user, paths.applyTransfer, { ...form, ...more })
  const code = await codeFor(both)
  expect((await send(code, buyer)).errorCode).not.toBe(0)
  expect((await send({ ...code, amount: 99_999 })).errorMessage).toBe(
    'The amount cannot be greater than the available balance',
  )
  expect((await send(code)).errorCode).toBe(0)

  const next = await codeFor(both)
  expect(next.otpRef).not.toBe(code.otpRef)
  for (let wrong = 0; wrong < 5; wrong++) await send({ ...next, otpCode: '' })
  expect((await send(next)).errorMessage).toMatch(/has expired/)

  const last = await codeFor(both)
  expect(last.otpRef).not.toBe(next.otpRef)
  now += 11 * 60_000
  expect((await send(last)).errorMessage).toMatch(/has expired/)
  expect((await creditOf()).cashAccount).toBe(2990)
})

test.each([
  ['no amount', { amount: '' }],
  ['less than nothing', { amount: '-5' }],
  ['less than a cent', { amount: 0.001 }],
  ['no number', { amount: '5 or 6' }],
  ['no end', { amount: 'Infinity' }],
  ['a currency that is none', { currency: 'constructor' }],
  ["another currency's account", { currency: 'SGD' }],
])('a withdrawal is refused: %s', async (_, wrong) => {
  const [accountName] = await read<string[]>(
    buyer,
    `${addressOf(paths.getWithdrawalBankAccount)}?currency=USD`,
  )
  const before = await read(buyer, paths.getCashBalance)
  const form = { accountName, currency: 'USD', amount: 5 }
  expect((await act(buyer, paths.applyWithdrawal, { ...form, ...wrong })).errorCode).toBe(1002)
  expect(await read(buyer, paths.getCashBalance)).toEqual(before)
  expect((await act(buyer, paths.applyWithdrawal, form)).errorCode).toBe(0)
})

test('a record is paid once, by its buyer, and its seller has the money', async () => {
  const deal = sell(buyer, supplier, 80.1)
  const before = (await creditOf(supplier)).cashAccount
  const page = await read<{ details: object[] }>(buyer, withIds(paths.rfqPayment, deal.id))
  expect(page).toMatchObject({ paymentMethod: 'CASH', details: [{ status: 'PPM' }, { amount: 80.1 }] })
  const form = { quotationId: deal.id }
  expect((await act(both, paths.applyRFQPay, form)).errorMessage).toBe(NOT_PAYABLE)
  const once = { ...form, ...(await codeFor(buyer)) }
  const answers = [await call(buyer, paths.applyRFQPay, once), await call(buyer, paths.applyRFQPay, once)]
  expect(answers).toMatchObject([{ errorCode: 0 }, { errorCode: 1002 }])
  expect((await act(buyer, paths.applyRFQPay, form)).errorMessage).toBe(NOT_PAYABLE)
  expect((await creditOf(supplier)).cashAccount).toBeCloseTo(before + 80.1)
  const { plist } = await read<{ plist: object[] }>(
    supplier,
    `${addressOf(paths.getSettlementList)}?pageNum=1&pageSize=10&startDate=0&endDate=${now}`,
  )
  expect(plist[0]).toMatchObject({ orderNo: deal.no, amount: 80.1 })
})

test('a page of the provider that was left open takes nothing for what has been paid meanwhile', async () => {
  const deal = sell(buyer, supplier, 80.1)
  const form = { quotationId: deal.id, paymentType: 'PAYPAL' }
  const { data } = await call<{ thirdPayOrderId: string }>(buyer, paths.paypalCreateOrder, form)
  const page = PAYPAL_URL + data.thirdPayOrderId
  expect(await (await services.request(page)).text()).toContain('USD 83.62')
  await act(buyer, paths.applyRFQPay, { quotationId: deal.id })
  const headers = { 'content-type': 'application/x-www-form-urlencoded' }
  await services.request(page, { method: 'POST', headers, body: 'choice=pay' })
  expect(await (await services.request(page)).text()).toContain('Nothing is due')
})

test('money sent through other currencies and back does not grow', async () => {
  const exchange = async (fromCurrency: string, toCurrency: string, amount: number) => {
    const query = `${addressOf(paths.getExchangeRate)}?fromCurrency=${fromCurrency}&toCurrency=${toCurrency}`
    const { rate } = await read<{ rate: number }>(buyer, query)
    return act(buyer, paths.applyExchange, { fromCurrency, toCurrency, amount, rate })
  }
  const before = (await creditOf(buyer)).cashAccount
  await exchange('USD', 'CNY', 100_000)
  await exchange('CNY', 'SGD', 720_000)
  await exchange('SGD', 'USD', 135_000)
  expect((await creditOf(buyer)).cashAccount).toBeLessThanOrEqual(before)
})

test('without a company there is nothing to see and nothing to do', async () => {
  expect(await creditOf(userNamed('newcomer'))).toMatchObject({ status: 'NotOpen', cashAccount: 0 })
  const { errorMessage } = await act(userNamed('newcomer'), paths.applyTransfer, {})
  expect(errorMessage).toBe('need.verify.company.first')
})
