import { formatCurrency } from '@/common/numbers'

/** Before a currency is chosen the amount stands alone. */
export const amountIn = (currency: string, amount: number | string) =>
  `${currency} ${formatCurrency(amount)}`.trim()
