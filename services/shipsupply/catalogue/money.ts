import { Big } from 'big.js'
import type { Context } from 'hono'
import type { PriceRow, Promotion } from '@/shipsupply/records'

/** The application drops prices in a currency that it does not show. */
const RATES: Record<string, number> = { USD: 1, SGD: 1.35, CNY: 7.2 }

export const currencyOf = (c: Context) => {
  const currency = c.req.header('currency') ?? 'USD'
  return currency in RATES ? currency : 'USD'
}

/** For one US dollar. */
export const rateOf = (currency: string) => RATES[currency] ?? 1

/** From US dollars, in whole cents. */
export const inCurrency = (currency: string, amount: number) =>
  new Big(amount).times(rateOf(currency)).round(2).toNumber()

/** What one piece costs, where the promotion holds for each. */
export function promoted(price: number, { discount, instantDiscount }: Promotion) {
  if (discount)
    return new Big(price)
      .times(100 - discount.discountRate)
      .div(100)
      .round(2)
      .toNumber()
  if (instantDiscount)
    return Math.max(0, new Big(price).minus(instantDiscount.instantDiscountAmount).toNumber())
  return undefined
}

export function priceIn(currency: string, row: PriceRow, promotion?: Promotion): PriceRow {
  const { price, maxPrice } = row
  const own = price === undefined ? undefined : inCurrency(currency, price)
  return {
    ...row,
    costCurrency: currency,
    price: own,
    maxPrice: maxPrice && inCurrency(currency, maxPrice),
    promotePrice:
      own && promotion && row.priceType === 'FIXED'
        ? promoted(own, promotionIn(currency, promotion))
        : undefined,
  }
}

/** Its amounts are in US dollars too. */
export const promotionIn = (currency: string, promotion: Promotion): Promotion => ({
  ...promotion,
  ...(promotion.instantDiscount && {
    instantDiscount: {
      instantDiscountAmount: inCurrency(currency, promotion.instantDiscount.instantDiscountAmount),
    },
  }),
  ...(promotion.minSpendDiscount && {
    minSpendDiscount: {
      discountAmount: inCurrency(currency, promotion.minSpendDiscount.discountAmount),
      minSpend: inCurrency(currency, promotion.minSpendDiscount.minSpend),
    },
  }),
})
