import { sampleList } from '../records/lists'
import type { Currency } from './amounts'
import { refuse } from './refusal'

export interface Transfer {
  from: string
  to: string
  cents: number
  /** US dollars without one. */
  currency?: Currency
}

/** Never changed. No balance is stored beside them, so the books always agree with themselves. */
const entries = sampleList<Transfer>(() => [])

export const cashOf = (companyId: string) => `cash ${companyId}`
/** What a company has promised to a repayment under check. */
export const heldOf = (companyId: string) => `held ${companyId}`
export const creditOf = (billId: string) => `credit ${billId}`
export const financeOf = (financeId: string) => `finance ${financeId}`
export const supplierCreditOf = (buyerId: string, sellerId: string) =>
  `supplier credit ${buyerId} ${sellerId}`
export const BANK = 'bank'
export const FEES = 'fees'
export const EXCHANGE = 'exchange'

const hasToHaveMoney = (account: string) => /^(cash|held) /.test(account)

function change(transfers: Transfer[], account: string, wanted: Currency) {
  let cents = 0
  for (const { from, to, cents: moved, currency = 'USD' } of transfers) {
    if (currency !== wanted) continue
    if (to === account) cents += moved
    if (from === account) cents -= moved
  }
  return cents
}

/** What came in less what went out, in cents. */
export const balance = (account: string, currency: Currency = 'USD') => change(entries, account, currency)

export const owed = (account: string) => -balance(account)

/** Refuses transfers that would leave a company with less than nothing. */
export function check(transfers: Transfer[]) {
  for (const { from, cents, currency = 'USD' } of transfers) {
    if (!Number.isSafeInteger(cents) || cents <= 0) throw new Error(`Not an amount: ${cents}`)
    if (hasToHaveMoney(from) && balance(from, currency) + change(transfers, from, currency) < 0)
      refuse('payment_withdrawal_less_balnace')
  }
}

/** Books all of the transfers or none. */
export function book(...transfers: Transfer[]) {
  check(transfers)
  entries.push(...transfers)
}
