import { Big } from 'big.js'
import { MyParseFloat } from '@/common/numbers'
import { inCents, product } from '@/kit/prices/money'
import type { PaymentInfo } from '../FinanceApi'

const PAID = ['PTG', 'PAID']

/** A transfer whose slip is still being checked is not among them: what does not show yet may still come. */
export const isPaid = (record?: PaymentInfo) => PAID.includes(record?.details?.[0]?.status ?? '')

/** The last row, unless one says of itself that it is the total. */
export const totalIn = ({ details = [] }: PaymentInfo) =>
  details.findLast(({ type }) => type === 'total') ?? details.at(-1)

/** What the operator takes for the payment, as a share of the price. */
export const markupIn = (record?: PaymentInfo) => MyParseFloat(record?.details?.[0]?.markupRate)

/** 0.07 is 7, and not 7.000000000000001. */
export const percentOf = (share: number) => new Big(share).times(100).toString()

/** To the cent. */
export const feeOn = (price: number, share: number) => inCents(product(price, share))

const isSame = (one: number, other: number) => Math.abs(one - other) < 0.01

/** Whether a total is that of this price. Some totals hold the fee, rounded up or down, and others do not. */
export const isTotalOf = (total: number, price: number, share: number) =>
  [price, price * (1 + share)].some((sum) => isSame(total, sum))
