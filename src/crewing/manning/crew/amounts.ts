import { Big } from 'big.js'
import { EMPTY_PLACEHOLDER, isEmpty } from '@/common/emptiness'
import { money, product, sum } from '@/kit/prices/money'
import type { ManningCrewRow } from '../records'

/** What the people of one row earn in a month. The fraction of a cent is dropped, so that the rows add up as they show. */
export const payOf = ({ num, salary }: Pick<ManningCrewRow, 'num' | 'salary'>) =>
  new Big(product(salary, num)).round(2, Big.roundDown).toNumber()

/** To be read. Nobody may have told it yet. */
export const amountText = (amount?: number | string) => (isEmpty(amount) ? EMPTY_PLACEHOLDER : money(amount))
export const payText = (row: ManningCrewRow) => amountText(row.salary === '' ? '' : payOf(row))

export const totalPay = (crew: readonly ManningCrewRow[]) => sum(crew.map(payOf))

export const headCount = (crew: readonly ManningCrewRow[]) =>
  crew.reduce((count, { num = 0 }) => count + num, 0)
