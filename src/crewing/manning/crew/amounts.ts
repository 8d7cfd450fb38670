import { Big } from 'big.js'
import { product, sum } from '@/kit/prices/money'
import type { ManningCrewRow } from '../records'

/** What the people of one row earn in a month. The fraction of a cent is dropped, so that the rows add up as they show. */
export const payOf = ({ num, salary }: Pick<ManningCrewRow, 'num' | 'salary'>) =>
  new Big(product(salary, num)).round(2, Big.roundDown).toNumber()

export const totalPay = (crew: readonly ManningCrewRow[]) => sum(crew.map(payOf))

export const headCount = (crew: readonly ManningCrewRow[]) =>
  crew.reduce((count, { num = 0 }) => count + num, 0)
