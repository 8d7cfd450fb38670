import { ITUtoISO } from '@/common/ITUtoISO'
import { isChinese } from '@/core/language/language'
import type { PlaceFields } from '../records'

/** Ports have a Chinese name too. */
export const placeName = ({ name, nameZh }: PlaceFields) => (isChinese() && nameZh) || name || ''

/** Some sources tell the flag by the first digits of the MMSI. */
export const flagOf = ({ countryCode, country_code, flag_code = '' }: PlaceFields) =>
  countryCode ?? country_code ?? ITUtoISO[flag_code]
