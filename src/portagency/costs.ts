import { Big } from 'big.js'
import type { AccountDetails, ExpenseLine, UsualCosts } from './records'

type Amount = 'pdaLocal' | 'pdaUsd' | 'actLocal' | 'actUsd'

/** Whole cents, so that what is shown for each line adds up to what is paid. */
const inCents = (amount: Big) => amount.round(2).toNumber()

export const toDollars = (local: number, rate: number) => (rate > 0 ? inCents(new Big(local).div(rate)) : 0)
export const toLocal = (dollars: number, rate: number) => inCents(new Big(dollars).times(rate))

export const linesOf = (details: Partial<AccountDetails>): ExpenseLine[] =>
  [details.cargoOperationsJobInfo, details.bunkeringOperationsJobInfo, details.husbandryJobInfo].flatMap(
    (job) => job?.services ?? [],
  )

/** The same costs, with each line as `change` leaves it. */
export function withLines<Costs extends Partial<UsualCosts>>(
  costs: Costs,
  change: (line: ExpenseLine) => ExpenseLine,
): Costs {
  const inJob = <Job extends { services: ExpenseLine[] }>(job?: Job) =>
    // Some servers leave out an empty list.
    job && { ...job, services: (job.services ?? []).map(change) }
  return {
    ...costs,
    cargoOperationsJobInfo: inJob(costs.cargoOperationsJobInfo),
    bunkeringOperationsJobInfo: inJob(costs.bunkeringOperationsJobInfo),
    husbandryJobInfo: inJob(costs.husbandryJobInfo),
  }
}

export const sumOf = (lines: readonly ExpenseLine[], amount: Amount) =>
  lines.reduce((sum, line) => sum.plus(line[amount] ?? 0), new Big(0)).toNumber()

/** What one has paid of the other; nothing comes back by itself. */
export const left = (total: number, paid: number) => Math.max(0, new Big(total).minus(paid).toNumber())

/** How much of the estimate is paid before the call: "60%". All of it, unless the agency asks for less. */
export const prefundPercent = (prefund = '') => Number(prefund.replace('%', '')) || 100

export const prefundOf = (total: number, prefund?: string) =>
  inCents(new Big(total).times(prefundPercent(prefund)).div(100))
