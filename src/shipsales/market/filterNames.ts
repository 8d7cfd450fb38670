import { countryOfCode } from '@/components/select/countries'
import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'
import type { FilterOption } from './filters'

/** In the user's language. */
export function nameOf({ value, title }: FilterOption) {
  if (title) return translate(title)
  const country = countryOfCode(value)
  return (isChinese() ? country?.nameZh : country?.name) ?? value
}

/** Of the option with this code: `nameIn(ages, '6')`. */
export function nameIn(options: readonly FilterOption[], value?: string) {
  const option = options.find((one) => one.value === value)
  return option && nameOf(option)
}

/** For a row that offers them. */
export const optionsOf = (options: readonly FilterOption[]) =>
  options.map((option) => ({ value: option.value, label: nameOf(option) }))
