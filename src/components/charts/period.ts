/*
 * Turns a chart period, named or picked by date, into timestamps and into the text that describes
 * it. Both conversions branch on isUnit, which can tell the two apart because a unit is a plain
 * string and a span an object.
 */
import dayjs from 'dayjs'
import { format } from '@/common/dates'
import type { TimeSpan } from '@/core/api/MarketDataApi'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'

export const DateUnit = { WEEK: 'Week', MONTH: 'Month', QUARTER: 'Quarter', YEAR: 'Year' } as const
export type DateUnit = (typeof DateUnit)[keyof typeof DateUnit]
export const DATE_UNITS = Object.values(DateUnit)

/** Up to now, or from one day to another. */
export type Period = DateUnit | TimeSpan

/** No history begins earlier. */
export const DOMAIN_START_TIMESTAMP = new Date(2019, 11, 9).getTime()

export const isUnit = (period: Period): period is DateUnit => typeof period === 'string'

/** Whole days on the phone's calendar, the last one being today: a week has seven. */
export function spanOf(period: Period): TimeSpan {
  if (!isUnit(period)) {
    const [first, last] = [dayjs(period.startDate).startOf('day'), dayjs(period.endDate).endOf('day')]
    // A last day still running is cut at the server's present time, so the span does not reach
    // into the future.
    return { startDate: first.valueOf(), endDate: Math.min(last.valueOf(), serverTime()) }
  }
  const now = dayjs(serverTime())
  const before = {
    Week: now.subtract(1, 'week'),
    Month: now.subtract(1, 'month'),
    Quarter: now.subtract(3, 'month'),
    Year: now.subtract(1, 'year'),
  }[period]
  // On the 15th a week back is the 8th; the added day starts the span at midnight on the 9th,
  // which makes seven dates.
  return { startDate: before.add(1, 'day').startOf('day').valueOf(), endDate: now.valueOf() }
}

/**
 * A quarter is written as three months, the same number that spanOf subtracts.
 */
export const getDateDurationByUnit = (unit: DateUnit) =>
  unit === DateUnit.QUARTER ? `3 ${translate('TL_Months')}` : `1 ${translate(unit)}`

export function periodText(period: Period) {
  if (isUnit(period)) return getDateDurationByUnit(period)
  const [first, last] = [format(period.startDate), format(period.endDate)]
  return first === last ? first : `${first} - ${last}`
}
