/**
 * Serves lists of choices by type. Each entry of `dictionaries` makes its list for a language when
 * called, and `dictionary` adds the type to every item. A type without an entry gives an empty
 * list, not an error.
 */
const CURRENCIES =
  'USD CNY SGD EUR GBP JPY HKD AUD CAD CHF NZD KRW INR IDR MYR THB PHP VND TWD AED SAR TRY ZAR BRL MXN NOK SEK DKK PLN RUB'.split(
    ' ',
  )

/** Code, own name and country of the languages that the application speaks. */
const LANGUAGES = [
  ['en', 'English', 'GB'],
  ['zh', '简体中文', 'CN'],
  ['fil', 'Pilipino', 'PH'],
  ['ru', 'Русский', 'RU'],
  ['id', 'Indonesia', 'ID'],
  ['hi', 'हिंदी', 'IN'],
  ['uk', 'Українська', 'UA'],
  ['vi', 'Việt nam', 'VN'],
]

/**
 * Formats a zero amount only to pick the currency part out of it. Narrow symbols are not unique:
 * USD, SGD and HKD all give "$", so `dicKey` has to tell them apart.
 */
const symbolOf = (currency: string) =>
  new Intl.NumberFormat('en', { style: 'currency', currency, currencyDisplay: 'narrowSymbol' })
    .formatToParts(0)
    .find(({ type }) => type === 'currency')?.value

export type Dictionaries = Record<string, ((language: string) => object[]) | undefined>

/** A business enters its own. */
export const dictionaries: Dictionaries = {
  CURRENCY(language) {
    const names = new Intl.DisplayNames(language, { type: 'currency' })
    return CURRENCIES.map((dicKey) => ({ dicKey, display: names.of(dicKey) }))
  },
  CURRENCY_SYMBOL: () => CURRENCIES.map((dicKey) => ({ dicKey, display: symbolOf(dicKey) })),
  HRB_LANGUAGE_LIST: () =>
    LANGUAGES.map(([dicKey, display, countryCode]) => ({ dicKey, display, countryCode })),
}

/** Keys with their texts in the language asked for. */
export const dictionary = (dicType = '', language = 'en') =>
  (dictionaries[dicType]?.(language) ?? []).map((entry) => ({ dicType, ...entry }))
