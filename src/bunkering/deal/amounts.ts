import { Big } from 'big.js'
import { isEmpty } from '@/common/emptiness'
import { isChinese } from '@/core/language/language'
import { type Amount, product, sum } from '@/kit/prices/money'
import type { GradeLine } from '../records'

const toCents = (amount: number) => new Big(amount).round(2).toNumber()

/** What counts for the price: after the delivery what came, before it the most that was asked for. */
export const quantityOf = ({ actualQty, maxQty }: GradeLine) => (isEmpty(actualQty) ? maxQty : actualQty)

/** In whole cents, so that what is shown adds up. */
export const subtotalOf = (line: GradeLine) => toCents(product(line.unitPrice, quantityOf(line)))

/** What the buyer pays, without the charge of the payment. */
export const totalOf = (lines: readonly GradeLine[], extraCost: Amount) =>
  toCents(sum([...lines.map(subtotalOf), extraCost]))

/** "Unit price of VLSFO" */
export const ofGrade = (text: string, { grade }: Pick<GradeLine, 'grade'>) =>
  isChinese() ? `${grade} 的${text}` : `${text} of ${grade}`
