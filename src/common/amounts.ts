import { EMPTY_PLACEHOLDER, isEmpty } from './emptiness'

export const PRODUCT_PRICE_TYPE = { FIXED: 'FIXED', RANGE: 'RANGE', QUOTE: 'QUOTE' } as const

type Amount = number | string | null | undefined

/** The number of an amount as shown or typed; 0 when it is none. */
function read(value: Amount) {
  const number = Number(typeof value === 'string' ? value.replace(/[,\s]/g, '') : value)
  return Number.isFinite(number) ? number : 0
}

export function formatCurrency(
  value: Amount = 0,
  decimals = 2,
  groupSize = 3,
  groupSeparator = ',',
  decimalSeparator = '.',
  wholeWithoutDecimals = false,
) {
  const number = read(value)
  const digits = wholeWithoutDecimals && Number.isInteger(number) ? 0 : Math.max(0, decimals)
  const [whole = '', fraction] = number.toFixed(digits).split('.')
  const grouped = whole.replace(
    new RegExp(`\\d(?=(\\d{${groupSize}})+$)`, 'g'),
    (digit) => digit + groupSeparator,
  )
  return fraction ? grouped + decimalSeparator + fraction : grouped
}

export const formatCurrencyOrPlaceholder = (value: Amount) =>
  isEmpty(value) ? EMPTY_PLACEHOLDER : formatCurrency(value)

/** Down to one decimal. The detour over text keeps 4.1 from turning into 40.99… on the way. */
export const financingCurrency = (value: Amount) => Math.floor(Number((read(value) * 10).toFixed(6))) / 10

export const roundToTwo = (value: number) => Math.round(value * 100 * (1 + Number.EPSILON)) / 100
export const keepTwoDecimal = roundToTwo

interface PricedProduct {
  priceType?: string | null
  price?: Amount
  maxPrice?: Amount
}

const ASK_FOR_QUOTE = 'Ask for Quote'

export function getProductPrice(product?: PricedProduct | null) {
  const { priceType, price, maxPrice } = product ?? {}
  if (priceType) {
    const type = priceType.toUpperCase()
    if (type === PRODUCT_PRICE_TYPE.QUOTE) return ASK_FOR_QUOTE
    const lowest = `USD ${formatCurrency(price)}`
    return type === PRODUCT_PRICE_TYPE.RANGE && maxPrice ? `${lowest} ~ ${formatCurrency(maxPrice)}` : lowest
  }
  if (!price) return ''
  return /Quote|询价/.test(String(price)) ? ASK_FOR_QUOTE : `USD ${price}`
}

/** What stays of an amount while it is typed: digits, one point, and at most so many decimals. */
export function checkNumberAndDot(text: string, cut = true, decimals = 2) {
  if (text.startsWith('.')) return ''
  const [whole = '', ...fractions] = text
    .replace(/^0+\d+/, '0')
    .replace(/[^\d.]/g, '')
    .split('.')
  if (!fractions.length || (cut && decimals === 0)) return whole
  const fraction = fractions.join('')
  return `${whole}.${cut ? fraction.slice(0, decimals) : fraction}`
}

export const isNumber = (value: unknown) =>
  typeof value === 'number'
    ? Number.isFinite(value)
    : /^\s*[-+]?(\d+\.?\d*|\.\d+)\s*$/.test(String(value ?? ''))

export const onlyNumberAndPoint = (text: unknown) => /^[\d.]+$/.test(String(text ?? ''))

export const parseNumerOrNull = (value: unknown) => (isNumber(value) ? Number(value) : null)
