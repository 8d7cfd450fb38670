import { ENGLISH, getLanguage } from '@/core/language/language'
import type { ManningCrewRow, Nationality } from '../records'

/** Records have two names for a nationality; whoever does not read English gets the Chinese one. */
export const isNamedInEnglish = () => getLanguage() === ENGLISH
export const nameField = () => (isNamedInEnglish() ? 'name' : 'nameZh')

export const nameOf = (nationality: Nationality) => nationality[nameField()]

export const nationalityOf = ({ country_name, country_name_ch }: ManningCrewRow) =>
  (isNamedInEnglish() ? country_name : country_name_ch) ?? ''
