import { isChinese } from '@/core/language/language'
import type { ManningCrewRow, Nationality } from '../records'

/** Records name a nationality in Chinese, and for everybody else in English. */
export const nameField = () => (isChinese() ? 'nameZh' : 'name')

export const nameOf = (nationality: Nationality) => nationality[nameField()]

export const nationalityOf = ({ country_name, country_name_ch }: ManningCrewRow) =>
  (isChinese() ? country_name_ch : country_name) ?? ''

/** What a row says of its nationality, in all the forms in which servers read it. */
export const ofNationality = ({ id, name, nameZh }: Omit<Nationality, 'iso'>) => ({
  countryId: id,
  country_name: name,
  country_name_ch: nameZh,
  countryInfo: { id, countryName: name, countryNameZh: nameZh },
})
