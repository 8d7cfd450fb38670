/*
 * Serves a company's cash account over HTTP: balances, withdrawals, exchanges, transfers and the
 * bank account for top-ups. Reads go through `read`, actions through `actWithCode`; the actions
 * turn the untyped values of the form into a currency and cents, then hand their transfers to
 * `book`. `tell` comes after `book`, so a refused booking announces nothing. No balance is kept
 * here: it is summed from the entries on demand.
 */
import { Hono } from 'hono'
import { paths } from '@/finance/endpoints'
import { deployment } from '../../settings/local'
import { companies } from '../records/companies'
import { route } from '../reply'
import { CURRENCIES, type Currency, centsOf, convert, currencyOf, dollars, rateOf } from './amounts'
import { BANK, balance, book, cashOf, EXCHANGE, FEES, heldOf } from './books'
import { actWithCode, type Form, read } from './codes'
import { nameOf, payoutAccounts } from './payouts'
import { refuse } from './refusal'
import { tell } from './tell'

/** Cents that a withdrawal costs. */
const WITHDRAWAL = { USD: 15_00, SGD: 20_00, CNY: 100_00 }

/** Of what the platform gives for a currency. */
const BANKS_GIVE = 0.985

const written = (cents: number, currency: Currency) => `${currency} ${dollars(cents).toFixed(2)}`

function withdraw(companyId: string, { accountName, currency: code, amount }: Form) {
  const currency = currencyOf(code)
  const cents = centsOf(amount)
  const isOwn = payoutAccounts.some(
    (account) =>
      account.companyId === companyId && account.currency === currency && nameOf(account) === accountName,
  )
  if (!isOwn) refuse('Your company has no such bank account')
  const from = cashOf(companyId)
  // The fee comes on top of the amount, in one call, so that `check` sums both. With USD 100.00 in
  // cash, withdrawing 90.00 takes 9000 + 1500 = 10500 of 10000 cents and is refused; booked one by
  // one, the withdrawal would stand before its fee failed.
  book({ from, to: BANK, cents, currency }, { from, to: FEES, cents: WITHDRAWAL[currency], currency })
  tell(companyId, 'lang_payment_success_Withdrawal_title', `${written(cents, currency)} → ${accountName}`)
}

/** No fee: what arrives is the converted amount, cut to cents. */
function exchange(companyId: string, { fromCurrency, toCurrency, amount, rate }: Form) {
  const [from, to] = [currencyOf(fromCurrency), currencyOf(toCurrency)]
  const cents = centsOf(amount)
  const converted = convert(cents, from, to)
  // `check` throws a plain error for 0 cents, so an amount too small to convert to one cent is
  // refused here first.
  if (from === to || converted === 0) refuse('There is nothing to exchange')
  // The caller has to send back `rate` exactly as it was read, not `referenceRate`. A missing rate
  // becomes NaN, which equals nothing, and is refused too.
  if (Number(rate) !== rateOf(from, to)) refuse('The exchange rate has changed')
  const cash = cashOf(companyId)
  book(
    { from: cash, to: EXCHANGE, cents, currency: from },
    { from: EXCHANGE, to: cash, cents: converted, currency: to },
  )
  tell(companyId, 'finance_exchanged', `${written(cents, from)} → ${written(converted, to)}`)
}

function transfer(companyId: string, { companyName, currency: code, amount }: Form) {
  const receiver = companies.find(({ name }) => name === companyName)
  // Money sent to oneself would net to 0 in `change` and pass `check` at any amount.
  if (!receiver || receiver.id === companyId) refuse('There is no such company')
  const currency = currencyOf(code)
  const cents = centsOf(amount)
  book({ from: cashOf(companyId), to: cashOf(receiver.id), cents, currency })
  tell(companyId, 'finance_transferred', `${written(cents, currency)} → ${receiver.name}`)
  const sender = companies.find(({ id }) => id === companyId)
  tell(receiver.id, 'lang_sidemenu_transfer', `${sender?.name} → ${written(cents, currency)}`)
}

export const cash = new Hono()

const inCurrency = (companyId: string, code: unknown) => {
  const currency = currencyOf(code)
  return { currency, balance: dollars(balance(cashOf(companyId), currency)) }
}

cash.on(
  ...route(paths.getCashBalance),
  read((companyId) => CURRENCIES.map((currency) => inCurrency(companyId, currency))),
)
cash.on(
  ...route(paths.getCashBanlanceByCurrency),
  read((companyId, { currency }) => inCurrency(companyId, currency)),
)
cash.on(
  ...route(paths.getUSDCashBalance),
  read((companyId) => inCurrency(companyId, 'USD')),
)
cash.on(
  ...route(paths.cashCurrenciesV2),
  read((companyId) => ({
    availableBalance: dollars(balance(cashOf(companyId))),
    frozenAmount: dollars(balance(heldOf(companyId))),
  })),
)

const { payee } = deployment

/** The operator's account, for top-ups and bank transfers. */
export const RECEIVING_BANK = {
  accountName: payee.companyName,
  bankName: payee.bankName,
  swift: payee.swift,
  accountNumber: payee.accountNumber,
  bankAddress: payee.bankAddress,
}

cash.on(
  ...route(paths.getTopupBankInfo),
  read(() => RECEIVING_BANK),
)

cash.on(
  ...route(paths.getWithdrawalFee),
  read((_, { currency }) => currency + dollars(WITHDRAWAL[currencyOf(currency)]).toFixed(2)),
)
// The action has to stay synchronous: `confirm` makes the code good again only when `run` throws,
// and a rejected promise would escape its `try`.
cash.on(...route(paths.applyWithdrawal), actWithCode(withdraw))

cash.on(
  ...route(paths.getExchangeRate),
  read((_, { fromCurrency, toCurrency }) => {
    const rate = rateOf(currencyOf(fromCurrency), currencyOf(toCurrency))
    // A rate of 1.3 gives 1.3 × 0.985 = 1.2805. `exchange` converts without this figure.
    return { rate, referenceRate: Number((rate * BANKS_GIVE).toFixed(4)) }
  }),
)
cash.on(...route(paths.applyExchange), actWithCode(exchange))
cash.on(...route(paths.applyTransfer), actWithCode(transfer))
