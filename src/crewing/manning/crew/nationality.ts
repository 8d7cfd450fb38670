import { isChinese } from '@/core/language/language'
import type { ManningCrewRow, Nationality } from '../records'

/** Records name a nationality in English and in Chinese. */
export const nameField = () => (isChinese() ? 'nameZh' : 'name')

export const nameOf = (nationality: Nationality) => nationality[nameField()]

export const nationalityOf = ({ country_name, country_name_ch }: ManningCrewRow) =>
  (isChinese() ? country_name_ch : country_name) ?? ''
