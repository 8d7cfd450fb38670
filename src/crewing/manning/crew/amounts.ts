import { Big } from 'big.js'
import { isNumber } from '@/common/numbers'
import type { ManningCrewRow } from '../records'

const read = (amount: number | string) => new Big(isNumber(amount) ? amount : 0)

/** What the people of one row earn in a month. The fraction of a cent is dropped, so that the rows add up as they show. */
export const payOf = ({ num, salary }: Pick<ManningCrewRow, 'num' | 'salary'>) =>
  read(salary).times(num).round(2, Big.roundDown).toNumber()

export const totalPay = (crew: readonly ManningCrewRow[]) =>
  crew.reduce((total, row) => total.plus(payOf(row)), new Big(0)).toNumber()

export const headCount = (crew: readonly ManningCrewRow[]) => crew.reduce((count, { num }) => count + num, 0)
