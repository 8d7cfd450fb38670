import type { AccountDetails, ExpenseLine } from '@/portagency/records'

// What a port call comes to. Amounts count in whole cents, as they are paid.

const inCents = (amount: number) => Math.round(Number((amount * 100).toFixed(6)))
const rounded = (amount: number) => inCents(amount) / 100

export const toDollars = (local: number, rate: number) => rounded(local / rate)
export const toLocal = (dollars: number, rate: number) => rounded(dollars * rate)

const JOBS = ['cargoOperationsJobInfo', 'bunkeringOperationsJobInfo', 'husbandryJobInfo'] as const

export const linesOf = (account: Partial<AccountDetails>) =>
  JOBS.flatMap((job) => account[job]?.services ?? [])

/** The same account, with each of its lines as `change` leaves it. */
export const withLines = <Account extends Partial<AccountDetails>>(
  account: Account,
  change: (line: ExpenseLine) => ExpenseLine,
): Account => ({
  ...account,
  ...Object.fromEntries(
    JOBS.flatMap((name) => {
      const job = account[name]
      return job ? [[name, { ...job, services: (job.services ?? []).map(change) }]] : []
    }),
  ),
})

export const totalOf = (account: Partial<AccountDetails>, amount: 'pdaUsd' | 'actUsd') =>
  linesOf(account).reduce((cents, line) => cents + inCents(line[amount] ?? 0), 0) / 100

/** "60%" of it is paid before the call. Without a share, all of it is. */
export const prefundOf = (total: number, share = '') =>
  rounded((total * (share ? Number.parseFloat(share) : 100)) / 100)

/** Whoever has paid more gets nothing back here. */
export const balanceOf = (total: number, paid = 0) => Math.max(0, inCents(total) - inCents(paid)) / 100
