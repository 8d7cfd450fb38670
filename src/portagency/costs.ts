import { Big } from 'big.js'
import { MyParseFloat } from '@/common/numbers'
import { sum } from '@/kit/prices/money'
import { listOf } from './listOf'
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
    job && { ...job, services: listOf(job.services ?? []).map(change) }
  return {
    ...costs,
    cargoOperationsJobInfo: inJob(costs.cargoOperationsJobInfo),
    bunkeringOperationsJobInfo: inJob(costs.bunkeringOperationsJobInfo),
    husbandryJobInfo: inJob(costs.husbandryJobInfo),
  }
}

export const sumOf = (lines: readonly ExpenseLine[], amount: Amount) =>
  lines.reduce((sum, line) => sum.plus(line[amount] ?? 0), new Big(0)).toNumber()

/** Whether the two estimated amounts of a line are the same at this rate. Either of them was rounded to cents. */
export const isAt = (rate: number, { pdaLocal = 0, pdaUsd = 0 }: ExpenseLine) =>
  Math.abs(pdaLocal - pdaUsd * rate) <= 0.005 * (rate + 1)

/** At which rate lines were estimated, which only they tell: `now`, or the shortest that is right for all. */
export function estimatedRate(lines: readonly ExpenseLine[], now: number) {
  const estimated = lines.filter(({ pdaLocal, pdaUsd }) => pdaLocal && pdaUsd)
  if (!estimated.length) return now
  const exact = new Big(sumOf(estimated, 'pdaLocal')).div(sumOf(estimated, 'pdaUsd'))
  const rates = [0, 1, 2, 3, 4, 5, 6].map((decimals) => exact.round(decimals).toNumber())
  return [now, ...rates].find((rate) => estimated.every((line) => isAt(rate, line))) ?? now
}

/** What one has paid of the other; nothing comes back by itself. */
export const left = (total: number, paid: number) => Math.max(0, sum([total, -MyParseFloat(paid)]))

/** How much of the estimate is paid before the call: "60%". All of it, unless the agency asks for less. */
export function prefundPercent(prefund = '') {
  const percent = Number.parseFloat(prefund)
  return Number.isNaN(percent) ? 100 : percent
}

export const prefundOf = (total: number, prefund?: string) =>
  inCents(new Big(total).times(prefundPercent(prefund)).div(100))
