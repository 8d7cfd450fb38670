import { isChinese } from '@/core/language/language'
import { countryOfName } from './countries'

/** What a record calls it, in the user's language. */
export const countryInWords = (name?: string) =>
  (isChinese() ? countryOfName(name)?.nameZh : undefined) ?? name
