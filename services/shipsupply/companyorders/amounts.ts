import { Big } from 'big.js'
import { Role } from '@/core/roles/roles'
import type { Deal } from '../../market/deals'
import type { CompanyOrderDetails } from './steps'

/** The number of an order begins with its line of business. */
export const isCourse = ({ no }: Deal) => no.startsWith(Role.Crewing)

const inCents = (amounts: (number | Big)[]) =>
  amounts
    .reduce<Big>((total, amount) => total.plus(amount), new Big(0))
    .round(2)
    .toNumber()

export const subtotalOf = ({ qty, price = 0 }: CompanyOrderDetails['lines'][number]) =>
  new Big(price).times(qty).toNumber()

/** What its lines come to, in US dollars, and with them all else. */
export function totalsOf({ lines, freight = 0, additionals = [] }: CompanyOrderDetails) {
  const productTotal = inCents(lines.map(subtotalOf))
  const amount = inCents([productTotal, freight, ...additionals.map((cost) => cost.amount)])
  return { productTotal, amount }
}

export const dollarsOf = ({ details }: Deal<CompanyOrderDetails>) => totalsOf(details).amount
