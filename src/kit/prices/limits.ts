import { MyParseFloat } from '@/common/numbers'
import { translate } from '@/i18n/translate'

/** Every price that is typed lies above the first and at most at the second. */
export const PRICE_MIN = 0
export const PRICE_MAX = 999_999_999

/** What is wrong with a typed price. `between` and `and` are the keys of the words around the limits. */
export function priceFault(price: string | undefined, between: string, and: string) {
  const amount = MyParseFloat(price)
  if (amount > PRICE_MIN && amount <= PRICE_MAX) return undefined
  return `${translate(between)}${PRICE_MIN}${translate(and)}${PRICE_MAX}`
}
