import { format, getYear, toUTCMilliseconds } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'

/** A time, or a text: servers write either. */
export type WrittenDate = number | string

const isHidden = (date?: WrittenDate) => String(date).includes('*')

/** A date, unless the server hides it, or its owner has written something else. */
export function dateOrText(written?: WrittenDate) {
  const isDate = !isHidden(written) && !Number.isNaN(getYear(written))
  return isDate ? format(written) : String(written || EMPTY_PLACEHOLDER)
}

const YEAR = 365.25 * 86_400_000

/** In whole years, the nearest ones; of nobody less than 1. Without a date that can be read there is none. */
export function ageOf(dateOfBirth?: WrittenDate) {
  const born = isHidden(dateOfBirth) ? Number.NaN : toUTCMilliseconds(dateOfBirth)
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
