import { isEmpty } from '@/common/emptiness'
import { MyParseFloat } from '@/common/numbers'
import { ENGLISH, getLanguage, isChinese } from '@/core/language/language'
import { type Amount, inCents, product, sum } from '@/kit/prices/money'
import type { GradeLine } from '../records'

/** The quantity that counts, whatever else stands there. */
export const quantityText = (quantity: Amount) => (isEmpty(quantity) ? '' : String(MyParseFloat(quantity)))

/** What was asked for, as "100-200". */
export const rangeOf = ({ minQty, maxQty }: Pick<GradeLine, 'minQty' | 'maxQty'>) =>
  [minQty, maxQty].map(quantityText).filter(Boolean).join('-')

/** What counts for the price: after the delivery what came, before it the most that was asked for. */
export const quantityOf = ({ actualQty, maxQty }: GradeLine) => (isEmpty(actualQty) ? maxQty : actualQty)

export const subtotalOf = (line: GradeLine) => inCents(product(line.unitPrice, quantityOf(line)))

/** What the buyer pays, without the charge of the payment. */
export const totalOf = (lines: readonly GradeLine[], extraCost: Amount) =>
  inCents(sum([...lines.map(subtotalOf), extraCost]))

/** "Unit price of VLSFO" */
export function ofGrade(text: string, { grade }: Pick<GradeLine, 'grade'>) {
  if (isChinese()) return `${grade} 的${text}`
  return getLanguage() === ENGLISH ? `${text} of ${grade}` : `${text} (${grade})`
}
