import { Role } from '@/core/roles/roles'
import { inCents, product, sum } from '@/kit/prices/money'
import type { Deal } from '../../market/deals'
import type { CompanyOrder } from './steps'

/** The number of an order begins with its line of business. */
export const isCourse = ({ no }: Deal) => no.startsWith(Role.Crewing)

/** What its lines come to, in US dollars, and with them all else. */
export function totalsOf({ lines, freight = 0, additionals = [] }: CompanyOrder) {
  const productTotal = inCents(sum(lines.map(({ qty, price }) => product(qty, price))))
  const amount = inCents(sum([productTotal, freight, ...additionals.map((cost) => cost.amount)]))
  return { productTotal, amount }
}

export const dollarsOf = ({ details }: Deal<CompanyOrder>) => totalsOf(details).amount
