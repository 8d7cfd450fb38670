import { Big } from 'big.js'
import { formatCurrency, MyParseFloat } from '@/common/numbers'
import { translate } from '@/i18n/translate'

export type Amount = number | string | null | undefined

/** 0 for what is missing or no number. */
const read = (amount: Amount) => new Big(MyParseFloat(amount))

/** "USD 1,234.50". Records without a currency are in US dollars. */
export const money = (amount: Amount, currency?: string | null) =>
  `${currency || translate('lang_USD')} ${formatCurrency(read(amount).toFixed(2))}`

/** Of numbers and typed texts, counted in decimals: `sum([120.1, -100.3])` is 19.8. */
export const sum = (amounts: readonly Amount[]) =>
  amounts.reduce<Big>((total, amount) => total.plus(read(amount)), new Big(0)).toNumber()

/** A quantity and its unit price, an amount and a rate. */
export const product = (...factors: Amount[]) =>
  factors.reduce<Big>((total, factor) => total.times(read(factor)), new Big(1)).toNumber()

/** As it is shown and paid. Where amounts are added up, each of them counts like that, so that the sum is what anybody reads. */
export const inCents = (amount: Amount) => read(amount).round(2).toNumber()
