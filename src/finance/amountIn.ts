import { formatCurrency } from '@/common/numbers'

/** Before a currency is chosen the amount stands alone. */
export const amountIn = (currency: string, amount: number | string) =>
  `${currency} ${formatCurrency(amount)}`.trim()

/** Of an amount as typed: more than that, no account holds. */
export const MOST_DIGITS = 13
