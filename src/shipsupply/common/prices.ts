import { formatCurrency, kindOfPrice, MyParseFloat, writtenNumber } from '@/common/numbers'
import { getCountryCurrencyMap, getCurrency } from '@/core/currency/currency'
import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import type { PriceType, Promotion } from '../records'

export interface Priced {
  /** Lists and older records write it in either case, or say "Ask for Quote" as their price. */
  priceType?: PriceType | string
  price?: number | string
  maxPrice?: number | string
  currency?: string
  uom?: string
}

/** Its price has to be asked for. */
export const isQutationType = (priced: Priced) => kindOfPrice(priced) === 'asked'

/** It cannot be ordered at its price: the operator wants to be asked, or there is none. */
export const needsQuotation = ({ needQuotation, ...priced }: Priced & { needQuotation?: number }) =>
  needQuotation === 1 || isQutationType(priced)

/** "USD 4.80 / TRAY", a range, or that it has to be asked for. */
export function priceText(priced: Priced) {
  const { price, maxPrice, currency, uom } = priced
  const kind = kindOfPrice(priced)
  if (!kind) return ''
  if (kind === 'asked') return translate('lang_details_askforquote')
  const range = kind === 'lowest' && MyParseFloat(maxPrice) ? ` ~ ${formatCurrency(maxPrice)}` : ''
  return `${money(price, currency)}${range}${uom ? ` / ${uom}` : ''}`
}

interface Reduced extends Pick<Priced, 'priceType'> {
  price?: number
  /** With the promotion taken off. */
  promotePrice?: number
  msrp?: number
}

/** What it cost before, where that was more. */
export function priceBefore({ priceType = '', price = 0, promotePrice, msrp = 0 }: Reduced) {
  const now = MyParseFloat(price)
  if (promotePrice !== undefined && MyParseFloat(promotePrice) < now) return price
  return priceType.toUpperCase() === 'FIXED' && MyParseFloat(msrp) > now ? msrp : undefined
}

/** Of one piece, where a promotion holds for whoever buys a single one: others ask for more pieces, or for a sum. */
export const reducedPrice = ({ promotionType, discountPrice }: Promotion = { promotionType: '' }) =>
  ['0', '1'].includes(String(promotionType)) ? discountPrice : undefined

const symbolOf = (currency = getCurrency()) => getCountryCurrencyMap()[currency]?.symbol ?? currency

/** What is left to pay of ten: so Chinese shops say it. */
const leftOfTen = (rate: number) => String(Number(((100 - rate) / 10).toFixed(2)))

const filled = (key: string, first: string, second = '') =>
  translate(key).replace('{0}', first).replace('{1}', second)

/** What a promotion takes off, in one line. */
export function getPromotionStr(promotion: Promotion | undefined, currency?: string) {
  const { discount, instantDiscount, minSpendDiscount, minQuantityDiscount } = promotion ?? {}
  const amount = (value = 0) => `${symbolOf(currency)}${writtenNumber(String(value))}`
  const rateText = (rate = 0) => (isChinese() ? leftOfTen(rate) : String(rate))
  switch (String(promotion?.promotionType)) {
    case '0':
      return `${rateText(discount?.discountRate)}${translate('SS_product_details_discount_off')}`
    case '1':
      return filled('SS_product_details_discount_instant_new', amount(instantDiscount?.instantDiscountAmount))
    case '2': {
      const [off, from] = [amount(minSpendDiscount?.discountAmount), amount(minSpendDiscount?.minSpend)]
      return isChinese()
        ? filled('SS_product_details_discount_minSpend_new', from, off)
        : filled('SS_product_details_discount_minSpend_new', off, from)
    }
    case '3': {
      const rate = rateText(minQuantityDiscount?.discountRate)
      const pieces = String(minQuantityDiscount?.minQuantity ?? 0)
      const [first, second] = isChinese() ? [pieces, rate] : [rate, pieces]
      const part = (name: string) => translate(`SS_product_details_discount_minQuantity_${name}`)
      return `${part('first')}${first}${part('second')}${second}${part('third')}`
    }
    default:
      return ''
  }
}
