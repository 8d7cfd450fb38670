import { format, getYear } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'

const isHidden = (text?: string) => Boolean(text?.includes('*'))

/** A date, unless the server hides it, or its owner has written something else. */
export function dateOrText(written?: string) {
  if (isHidden(written)) return written
  return Number.isNaN(getYear(written)) ? written || EMPTY_PLACEHOLDER : format(written)
}

const YEAR = 365.25 * 86_400_000

/** In whole years, the nearest ones; of nobody less than 1. Without a date that can be read there is none. */
export function ageOf(dateOfBirth?: string) {
  const born = isHidden(dateOfBirth) ? Number.NaN : Date.parse(dateOfBirth ?? '')
  if (Number.isNaN(born)) return EMPTY_PLACEHOLDER
  return String(Math.max(1, Math.round((serverTime() - born) / YEAR)))
}

/** "Master on Container", or the rank alone. */
export const rankOnVessel = (rank?: string, vesselType?: string) =>
  rank && vesselType ? rank + translate('CW_on_vessel') + vesselType : (rank ?? '')

/** With its dialling code, where that is known. */
export const phoneOf = (diallingCode?: string, number?: string) =>
  number && diallingCode ? `+${diallingCode} ${number}` : number

/** US dollars. */
export const monthly = (salary = 0) => `$ ${formatCurrency(salary, 0)}${translate('CW_per_month')}`
