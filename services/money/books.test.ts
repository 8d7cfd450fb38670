import type { Operation } from '@/core/settings/operations'
import { addressOf } from '@/core/settings/operations'
import { paths } from '@/finance/endpoints'
import type { Deal } from '../market/deals'
import { userNamed } from '../market/parties'
import { companies } from '../records/companies'
import { resetRecords } from '../records/lists'
import type { User } from '../records/users'
import { withoutDelay } from '../trouble'
import { CURRENCIES, type Currency } from './amounts'
import { bills, owedOn } from './bills'
import { balance, cashOf, heldOf } from './books'
import { call, codeFor, operate, type Reply, read, sell, unpaidBills } from './testing'

// Thousands of calls follow each other.
withoutDelay()

const STEPS = 700

/** The same numbers in every run. */
function numbersFrom(seed: number) {
  let state = seed
  return (below: number) => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0
    return Math.floor((state / 2 ** 32) * below)
  }
}

interface Attempt {
  user: User
  address: string | Operation
  form: object
  /** It must never succeed. */
  isWrong?: boolean
  /** Cents that a company has or owes more than before. */
  changes: [companyId: string, what: Currency | 'owed', cents: number][]
  /** Once the desk has seen the remittance. */
  isLater?: boolean
}

interface BillRow {
  id: string
  totalDueAmt: number
}

const FEES = { USD: 1500, SGD: 2000, CNY: 10_000 }

test('the books agree with what was done, whatever is tried, repeated, or done twice at once', async () => {
  resetRecords()
  const next = numbersFrom(7)
  const pick = <Item>(items: readonly Item[]) => items[next(items.length)] as Item
  const people = (['buyer', 'supplier', 'both', 'cargoOwner'] as const).map(userNamed)
  const idOf = ({ companyId = '' }: User) => companyId
  const amounts = [1, 99, 12_345, 250_000, 9_000_000]

  const found = (companyId: string, what: Currency | 'owed') => {
    if (what !== 'owed')
      return balance(cashOf(companyId), what) + (what === 'USD' ? balance(heldOf(companyId)) : 0)
    return bills.filter((bill) => bill.companyId === companyId).reduce((sum, bill) => sum + owedOn(bill), 0)
  }
  const all = people.flatMap((user) =>
    [...CURRENCIES, 'owed' as const].map((what) => [idOf(user), what] as const),
  )
  const snapshot = () => Object.fromEntries(all.map(([id, what]) => [`${id} ${what}`, found(id, what)]))

  const unpaidOf = (user: User) => read<BillRow[]>(user, unpaidBills)
  // Nothing falls due while this runs.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now())
  for (const user of people) {
    await call(user, paths.companyCreditLimit, {})
    await call(user, paths.creditCompanyDocument, {})
  }
  await operate()
  // Whoever reads overdue bills first adds their charge.
  for (const user of people) await unpaidOf(user)

  const sales: { deal: Deal; cents: number; account: 'cash' | 'credit' }[] = []
  const withdraw = async (user: User): Promise<Attempt> => {
    const [currency, cents, owner] = [pick(CURRENCIES), pick(amounts), pick([user, user, pick(people)])]
    const names = await read<string[]>(
      owner,
      `${addressOf(paths.getWithdrawalBankAccount)}?currency=${currency}`,
    )
    return {
      user,
      address: paths.applyWithdrawal,
      form: { accountName: names[0], amount: String(cents / 100), currency },
      isWrong: owner !== user || !names[0],
      changes: [[idOf(user), currency, -cents - FEES[currency]]],
    }
  }
  const exchange = async (user: User): Promise<Attempt> => {
    const [from, to, cents] = [pick(CURRENCIES), pick(CURRENCIES), pick(amounts)]
    const query = `${addressOf(paths.getExchangeRate)}?fromCurrency=${from}&toCurrency=${to}`
    const { rate } = await read<{ rate: number }>(user, query)
    const converted = Math.floor(Number((cents * rate).toFixed(4)))
    return {
      user,
      address: paths.applyExchange,
      form: { fromCurrency: from, toCurrency: to, amount: cents / 100, rate },
      isWrong: from === to,
      changes: [
        [idOf(user), from, -cents],
        [idOf(user), to, converted],
      ],
    }
  }
  const transfer = async (user: User): Promise<Attempt> => {
    const [other, currency, cents] = [pick(people), pick(CURRENCIES), pick(amounts)]
    const companyName = companies.find(({ id }) => id === other.companyId)?.name
    return {
      user,
      address: paths.applyTransfer,
      form: { companyName, currency, amount: cents / 100 },
      isWrong: other === user,
      changes: [
        [idOf(user), currency, -cents],
        [idOf(other), currency, cents],
      ],
    }
  }
  const pay = async (user: User): Promise<Attempt> => {
    const [seller, cents, account] = [pick(people), pick(amounts), pick(['cash', 'credit'] as const)]
    const old = pick([undefined, undefined, ...sales])
    const buyer = pick([user, user, pick(people)])
    const sale = next(3) && old ? old : { deal: sell(buyer, seller, cents / 100, account), cents, account }
    if (sale !== old) sales.push(sale)
    const { deal } = sale
    return {
      user,
      address: pick([paths.applyRFQPay, paths.applyOrderPay]),
      form: { quotationId: deal.id, orderId: deal.id },
      isWrong: deal.status !== 'U' || deal.buyer?.userId !== user.id,
      changes: [
        sale.account === 'cash' ? [idOf(user), 'USD', -sale.cents] : [idOf(user), 'owed', sale.cents],
        [deal.seller?.companyId ?? '', 'USD', sale.cents],
      ],
    }
  }
  const repay = async (user: User): Promise<Attempt> => {
    const owner = pick([user, user, user, user, user, pick(people)])
    const chosen = (await unpaidOf(owner)).filter(() => next(3) === 0)
    const total = chosen.reduce((sum, { totalDueAmt }) => sum + Math.round(totalDueAmt * 100), 0)
    const asked = total + pick([0, 0, 0, 0, 0, 0, 1, -1])
    const remitted = total + pick([0, -5000, 70])
    const ids = next(8) === 0 ? chosen.flatMap(({ id }) => [id, id]) : chosen.map(({ id }) => id)
    const isLater = next(3) === 0
    return {
      user,
      address: isLater
        ? paths.repaymentBalanceAndRemittance
        : pick([paths.applyCreditRepayment, paths.repaymentBalance]),
      form: {
        paymentIds: ids,
        repaymentIds: ids,
        amount: asked / 100,
        repayAmount: asked / 100,
        remittanceAmount: remitted / 100,
      },
      isWrong: owner !== user || !total || ids.length > chosen.length || asked !== total,
      changes: [
        [idOf(user), 'USD', (isLater ? remitted : 0) - total],
        [idOf(user), 'owed', -total],
      ],
      isLater,
    }
  }

  const expected = snapshot()
  const later: Attempt[] = []
  const succeeded: Record<string, number> = {}
  let old = await codeFor(people[0] as User)
  const change = ({ changes }: Attempt) => {
    for (const [id, what, cents] of changes)
      expected[`${id} ${what}`] = (expected[`${id} ${what}`] ?? 0) + cents
  }
  const note = (attempt: Attempt, { errorCode }: Reply<unknown>) => {
    if (errorCode !== 0) return
    expect(attempt.isWrong).toBeFalsy()
    const what = JSON.stringify(attempt.address)
    succeeded[what] = (succeeded[what] ?? 0) + 1
    if (attempt.isLater) later.push(attempt)
    else change(attempt)
  }

  for (let step = 0; step < STEPS; step++) {
    const user = pick(people)
    const make = pick([withdraw, exchange, transfer, pay, pay, repay, repay, repay])
    const [attempt, other] = [await make(user), await pick([withdraw, transfer, exchange])(user)]
    const code = await codeFor(user)
    const send = ({ address, form }: Attempt, more: object = code) =>
      call(user, address, { ...form, ...more })
    const way = pick(['plainly', 'plainly', 'again', 'twice', 'crossed', 'wrong code', 'old code', 'desk'])

    if (way === 'wrong code' || way === 'old code') {
      const { errorCode } = await send(attempt, way === 'old code' ? old : { ...code, otpCode: 'guess' })
      expect(errorCode).not.toBe(0)
    } else if (way === 'crossed') {
      const replies = await Promise.all([send(attempt), send(other, { ...code, step })])
      expect(replies.filter(({ errorCode }) => errorCode === 0).length).toBeLessThan(2)
      replies.forEach((reply, index) => {
        note(index ? other : attempt, reply)
      })
    } else {
      const [first, second] = await Promise.all([send(attempt), way === 'twice' ? send(attempt) : undefined])
      // Either of the two may come first.
      note(attempt, second?.errorCode === 0 ? second : first)
      if (second) expect(first.errorCode === 0 && second.errorCode === 0).toBe(false)
      // The phone never saw the answer.
      if (way === 'again') expect((await send(attempt)).errorCode).not.toBe(0)
      if (first.errorCode === 0) old = code
    }
    if (way === 'desk') {
      await operate()
      for (const arrived of later.splice(0)) change(arrived)
      const currency = pick(CURRENCIES)
      await operate(idOf(user), { step: 'top-up', currency, amount: '25000.50' })
      change({ ...attempt, changes: [[idOf(user), currency, 2_500_050]] })
    }
    expect(snapshot()).toEqual(expected)
    for (const { companyId = '' } of people)
      for (const currency of CURRENCIES)
        expect(balance(cashOf(companyId), currency)).toBeGreaterThanOrEqual(0)
  }
  expect(Object.keys(succeeded)).toHaveLength(8)
  expect(Math.min(...Object.values(succeeded))).toBeGreaterThan(3)
}, 120_000)
