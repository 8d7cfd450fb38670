import { Big } from 'big.js'
import { translate } from '@/i18n/translate'
import { decimalSign } from '@/platform/locale'
import { isIOS } from '@/platform/system'
import { EMPTY_PLACEHOLDER, isEmpty } from './emptiness'
import { plainDigits } from './texts'

export const FORMAT_M_THRESHOLD = 1_000_000

type NumberText = number | string | null | undefined

export interface CheckResult {
  /** The text to show; null when the input is acceptable. */
  errMsg: string | null
  /** The input, cleaned and written with thousands separators. */
  number: string
}

const isText = (value: unknown): value is string | number =>
  typeof value === 'string' || typeof value === 'number'

/** Numbers of the application have a point; a comma only ever separates thousands. */
const numberCharacters = (text: string) => text.replace(/[^-\d.]/g, '')

/** Letters and signs may stand before or after it, and none within. */
const ONE_NUMBER = /^(-?)[^-.\p{Nd}]*(-?(?:\d+(?:\.\d*)?|\.\d+)(?:e[-+]?\d+)?)([^-.\p{Nd}][^-\p{Nd}]*)?$/iu

/** "USD 4,200" and "4200 MT" have "4200". "0x1068" and "5 - 10" have none: whoever reads them has an amount of his own. */
function numberIn(text: NumberText) {
  const written = plainDigits(String(text ?? '')).replace(/[,\s]|['’](?=\d{3})/g, '')
  const [, sign = '', number = ''] = ONE_NUMBER.exec(written) ?? []
  return sign + number
}

/** "6.1E+2" of another party is 610, and not 6.12. */
function withoutExponent(value: NumberText) {
  const number = numberIn(value)
  return /e/i.test(number) ? new Big(MyParseFloat(number)).toFixed() : number
}

/** What is no number yet stays as it is: it may still be being typed. */
const typedCharacters = (value: NumberText) =>
  isText(value) ? withoutExponent(value) || numberCharacters(String(value)) : ''

/** Without leading zeros, and cut. A whole number keeps its point, but nothing behind it: "10.05" is never 1005. */
function withDecimals(digits: string, decimals: number) {
  const [whole = '', ...fractions] = digits.split('.')
  const short = whole.replace(/^0+(?=\d)/, '')
  return fractions.length ? `${short || 0}.${fractions.join('').slice(0, decimals)}` : short
}

/** Of another phone, and clear all the same: "1.234,50" and "1.234.567" where points are for decimals. */
const FROM_ELSEWHERE = {
  '.': /^\d{1,3}(\.\d{3})+(,\d+|\.\d{3})$/,
  ',': /^\d{1,3}(,\d{3})+(\.\d+|,\d{3})$/,
}

/** The phone's own sign is the one for decimals, and the other one separates thousands, unless it cannot: "12,5". */
function signOfDecimals(text: string) {
  const own = decimalSign()
  const other = own === '.' ? ',' : '.'
  const isAlone = !text.includes(own) && text.split(other).length === 2
  const separatesThousands = /^[1-9]\d{0,2}[.,]\d{3}$/.test(text)
  return FROM_ELSEWHERE[own].test(text) || (isAlone && !separatesThousands) ? other : own
}

/** What a user has entered, as "1234.5". */
export function typedNumber(text: string, decimals = 2) {
  const typed = text.replace(/[^\d.,]/g, '')
  const hasPoint = signOfDecimals(typed) === '.'
  const digits = hasPoint ? typed.replaceAll(',', '') : typed.replaceAll('.', '').replaceAll(',', '.')
  return withDecimals(digits, decimals)
}

/** A number of the application, in the signs that the phone's user types. */
export const inPhoneSigns = (number: string) =>
  decimalSign() === '.' ? number : number.replace(/[.,]/g, (sign) => (sign === '.' ? ',' : '.'))

/** "1234.567" as "1,234.56". */
export function writtenNumber(number: string, decimals = 2) {
  const characters = withoutExponent(number)
  const digits = withDecimals(characters.replaceAll('-', ''), decimals).replace(/\.$/, '')
  return MyFormatting(digits && characters.startsWith('-') ? `-${digits}` : digits, decimals, false)
}

/** No amount has more characters. Other people's messages may, and grouping their digits would take seconds. */
const LONGEST = 100

/** Up to three characters stay as they are, and so does whatever is no plain number. */
export function MyFormatting(value: NumberText, decimals?: number, round = true): string {
  const text = String(value ?? '')
  if (text.startsWith('-')) return `-${MyFormatting(text.slice(1), decimals, round)}`
  if (text.length <= 3 || text.length > LONGEST || !/^\d*\.?\d*$/.test(text)) return text
  let [whole = '', fraction = ''] = text.split('.')
  if (round) {
    const rounded = Number(`0.${fraction}`).toFixed(decimals || 2)
    if (rounded.startsWith('1')) whole = String(Number(whole) + 1)
    fraction = decimals ? rounded.slice(2).replace(/0+$/, '') : ''
  }
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',')
  const shown = fraction.slice(0, decimals)
  return shown ? `${grouped}.${shown}` : grouped
}

/** The number of an amount as others write it; 0 when it is none. What shows amounts reads them here too. */
export function MyParseFloat(text: NumberText) {
  const number = Number(numberIn(text))
  return Number.isFinite(number) ? number : 0
}
export const MyParseInt = (text: NumberText) => Math.trunc(MyParseFloat(text)) || 0

/** Something stands there, and no number: as an amount it would be 0. */
export const isNoNumber = (text: NumberText) =>
  !isEmpty(text) && !Number.isFinite(Number.parseFloat(numberIn(text)))

export function CheckLength(value: NumberText, max: number, min = 0): CheckResult {
  const text = isText(value) ? String(value) : ''
  const result = (key?: string) => ({ errMsg: key ? translate(key) : null, number: text })
  if (!text) return result('TL_not_null')
  if (text.length > max) return result('TL_name_is_too_long')
  return result(text.length < min ? 'TL_name_is_too_short' : undefined)
}

const nothingTyped = (optional: boolean): CheckResult => ({
  errMsg: optional ? null : translate('TL_not_null'),
  number: '',
})

export function CheckFloat(
  value: NumberText = '',
  max = Number.POSITIVE_INFINITY,
  min = 0,
  decimals = 2,
  optional = min === 0,
): CheckResult {
  const typed = typedCharacters(value)
  if (!typed) return nothingTyped(optional)
  const text = typed.replace(/^\.(?=.)/, '0.').replace(/^0+(?=\d)/, '')
  const number = Number(text)
  // "5." and "-" are numbers that are still being typed: they stay as they are.
  if (!(number >= min && number <= max) || /[.-]$/.test(text))
    return { errMsg: translate('TL_invalid_value'), number: text }
  const tooLong = isIOS && (text.split('.')[1] ?? '').length > decimals
  return { errMsg: tooLong ? `${decimals} decimal only` : null, number: MyFormatting(text, decimals, false) }
}

export function CheckInt(
  value: NumberText,
  max = Number.POSITIVE_INFINITY,
  min = 0,
  optional = min === 0,
): CheckResult {
  const typed = typedCharacters(value).replace(/\..*/, '')
  const text = min >= 0 ? typed.replace('-', '') : typed
  if (!text) return nothingTyped(optional)
  const number = Number(text)
  const isValid = number >= min && number <= max
  return {
    errMsg: isValid ? null : translate('TL_invalid_value'),
    number: MyFormatting(isValid ? number : text),
  }
}

/** Cut, not rounded, and on the digits, since 1.15 * 100 is below 115. */
function cut(value: number) {
  const [whole, fraction = ''] = String(Math.abs(value) < 0.01 ? 0 : value).split('.')
  return `${whole}.${fraction.slice(0, 2).padEnd(2, '0')}`
}

/** What holds a comma has been formatted already. */
export function FixedFormat(value: NumberText, decimals = 2) {
  const text = String(value ?? '')
  return text.includes(',') ? text : MyFormatting(cut(MyParseFloat(text)), decimals, false)
}

export const FixedFormatNegativeNumber = FixedFormat

export function FixedMillionFormat(value: NumberText, decimals = 2, forceMillions = false) {
  const number = MyParseFloat(value)
  if (number < FORMAT_M_THRESHOLD && !forceMillions) return FixedFormat(number, decimals)
  return `${FixedFormat(number / FORMAT_M_THRESHOLD, decimals)}M`
}

export const PRODUCT_PRICE_TYPE = { FIXED: 'FIXED', RANGE: 'RANGE', QUOTE: 'QUOTE' } as const

export function formatCurrency(
  value: NumberText = 0,
  decimals = 2,
  groupSize = 3,
  groupSeparator = ',',
  decimalSeparator = '.',
  wholeWithoutDecimals = false,
) {
  const number = MyParseFloat(value)
  const digits = wholeWithoutDecimals && Number.isInteger(number) ? 0 : Math.max(0, decimals)
  const [whole = '', fraction] = number.toFixed(digits).split('.')
  const grouped = whole.replace(
    new RegExp(`\\d(?=(\\d{${groupSize}})+$)`, 'g'),
    (digit) => digit + groupSeparator,
  )
  return fraction ? grouped + decimalSeparator + fraction : grouped
}

export const formatCurrencyOrPlaceholder = (value: NumberText) =>
  isEmpty(value) ? EMPTY_PLACEHOLDER : formatCurrency(value)

/** Down to one decimal. The detour over text keeps 4.1 from turning into 40.99… on the way. */
export const financingCurrency = (value: NumberText) =>
  Math.floor(Number((MyParseFloat(value) * 10).toFixed(6))) / 10

export const roundToTwo = (value: number) => Math.round(value * 100 * (1 + Number.EPSILON)) / 100
export const keepTwoDecimal = roundToTwo

interface PricedProduct {
  priceType?: string | null
  price?: NumberText
  maxPrice?: NumberText
}

/**
 * What a record has for a price: one, the lowest of several, or none, which has to be asked for. Nothing where it says
 * neither. Servers write the type in either case, or leave it out.
 */
export function kindOfPrice({ priceType, price }: PricedProduct): 'price' | 'lowest' | 'asked' | undefined {
  const type = priceType?.toUpperCase()
  if (type === PRODUCT_PRICE_TYPE.QUOTE || /Quote|询价/.test(String(price))) return 'asked'
  if (!type) return isEmpty(price) || Number(price) === 0 ? undefined : 'price'
  if (isEmpty(price)) return 'asked'
  return type === PRODUCT_PRICE_TYPE.RANGE ? 'lowest' : 'price'
}

export function getProductPrice(product?: PricedProduct | null) {
  const { priceType, price, maxPrice } = product ?? {}
  const kind = kindOfPrice({ priceType, price })
  if (!kind) return ''
  if (kind === 'asked') return 'Ask for Quote'
  if (!priceType) return `USD ${String(price).replace('USD ', '')}`
  const highest = kind === 'lowest' && maxPrice ? ` ~ ${formatCurrency(maxPrice)}` : ''
  return `USD ${formatCurrency(price)}${highest}`
}

export const checkNumberAndDot = (text: string, cut = true, decimals = 2) =>
  typedNumber(text, cut ? decimals : Number.POSITIVE_INFINITY)

export const isNumber = (value: unknown) =>
  typeof value === 'number'
    ? Number.isFinite(value)
    : /^\s*[-+]?(\d+(\.\d*)?|\.\d+)\s*$/.test(String(value ?? ''))

export const onlyNumberAndPoint = (text: unknown) => /^[\d.]+$/.test(String(text ?? ''))

export const parseNumerOrNull = (value: unknown) => (isNumber(value) ? Number(value) : null)

/** For fields that some servers write as text, also "0" for no and "0.00" for no amount. Other texts stay. */
export const inNumbers = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [name, isNumber(value) ? Number(value) : value]),
  ) as Fields
