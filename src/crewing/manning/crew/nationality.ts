import { ENGLISH, getLanguage, isChinese } from '@/core/language/language'
import type { ManningCrewRow, Nationality } from '../records'

/** Records name a nationality in English and in Chinese. */
export const nameField = () => (isChinese() ? 'nameZh' : 'name')

export const nameOf = (nationality: Nationality) => nationality[nameField()]

/** In the rows of a crew, every language but English has the Chinese names, as on the operator's other pages. */
export const nationalityOf = ({ country_name, country_name_ch }: ManningCrewRow) =>
  (getLanguage() === ENGLISH ? country_name : country_name_ch) ?? ''
