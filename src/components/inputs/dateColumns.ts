import dayjs, { type Dayjs } from 'dayjs'
import { convertToStringMonth, getDatePickerConfig } from '@/common/dates'
import { isChinese } from '@/core/language/language'

export type DateMode = 'date' | 'datetime' | 'year' | 'time'
/** `date` is the day in the month, `day` one day of any month, `half` the first or the second twelve hours. */
export type DateUnit = 'year' | 'month' | 'date' | 'day' | 'hour' | 'hour12' | 'minute' | 'half'

export interface DateLimits {
  min: Dayjs
  max: Dayjs
}

export function unitsOf(mode: DateMode, use12Hours?: boolean): DateUnit[] {
  const time: DateUnit[] = use12Hours ? ['hour12', 'minute', 'half'] : ['hour', 'minute']
  if (mode === 'datetime') return ['day', ...time]
  if (mode === 'time') return time
  if (mode === 'year') return ['year']
  return isChinese() ? ['year', 'month', 'date'] : ['date', 'month', 'year']
}

export const within = (at: Dayjs, { min, max }: DateLimits) => (at < min ? min : at > max ? max : at)

/** Where the caller sets no limits, a wheel that holds every single day ends near the date it starts at. */
export function limitsOf(mode: DateMode, wanted: Dayjs, min?: Date, max?: Date): DateLimits {
  const start = within(wanted, { min: dayjs(min ?? wanted), max: dayjs(max ?? wanted) })
  const isDays = mode === 'datetime'
  return {
    min: dayjs(min ?? (isDays ? start.subtract(1, 'year') : '1900-01-01')),
    max: dayjs(max ?? (isDays ? start.add(2, 'year') : '2100-12-31')),
  }
}

/** `wished` is the day last chosen: a short month passed on the way does not cost the 31st. */
export function turned(at: Dayjs, unit: DateUnit, value: number, wished = at.date()) {
  switch (unit) {
    case 'year':
    case 'month': {
      const month = at.date(1).set(unit, value)
      return month.date(Math.min(wished, month.daysInMonth()))
    }
    case 'day':
      return dayjs(value).hour(at.hour()).minute(at.minute())
    case 'half':
      return at.hour((at.hour() % 12) + value)
    default:
      return at.set(unit === 'hour12' ? 'hour' : unit, value)
  }
}

const range = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, at) => first + at)

function valuesOf(unit: DateUnit, at: Dayjs, { min, max }: DateLimits) {
  switch (unit) {
    case 'year':
      return range(min.year(), max.year())
    case 'month':
      return range(0, 11)
    case 'date':
      return range(1, at.daysInMonth())
    case 'day':
      return range(0, max.diff(min.startOf('day'), 'day')).map((days) =>
        min.add(days, 'day').startOf('day').valueOf(),
      )
    case 'hour12':
      return at.hour() < 12 ? range(0, 11) : range(12, 23)
    case 'hour':
      return range(0, 23)
    case 'minute':
      return range(0, 59)
    case 'half':
      return [0, 12]
  }
}

/** Whether any moment of it can be chosen. */
function isOpen(unit: DateUnit, at: Dayjs, value: number, { min, max }: DateLimits) {
  if (unit === 'year' || unit === 'day') return true
  if (unit === 'half')
    return at.hour(value + 11).endOf('hour') >= min && at.hour(value).startOf('hour') <= max
  const span = unit === 'date' ? 'day' : unit === 'hour12' ? 'hour' : unit
  const then = turned(at, unit, value)
  return then.endOf(span) >= min && then.startOf(span) <= max
}

function dayLabel(value: number) {
  const day = dayjs(value)
  if (!day.isSame(dayjs(), 'year')) return day.format(isChinese() ? 'YYYY年M月D日' : 'D MMM YYYY')
  return day.format(isChinese() ? 'M月D日 ddd' : 'ddd D MMM')
}

function labelOf(unit: DateUnit, value: number) {
  const { formatMonth, formatDay } = getDatePickerConfig()
  switch (unit) {
    case 'year':
      return isChinese() ? `${value}年` : String(value)
    case 'month':
      return formatMonth?.(value) ?? convertToStringMonth(value + 1)
    case 'date':
      return formatDay?.(value) ?? String(value)
    case 'day':
      return dayLabel(value)
    case 'hour12':
      return String(value % 12 || 12)
    case 'half':
      return dayjs()
        .hour(value + 10)
        .format('A')
    default:
      return String(value).padStart(2, '0')
  }
}

/** The rows of one wheel, while the others stand at the given date. */
export const dateRows = (unit: DateUnit, at: Dayjs, limits: DateLimits) =>
  valuesOf(unit, at, limits)
    .filter((value) => isOpen(unit, at, value, limits))
    .map((value) => ({ value, label: labelOf(unit, value) }))

/** The value of the row that stands for the date. */
export function valueAt(unit: DateUnit, at: Dayjs) {
  if (unit === 'day') return at.startOf('day').valueOf()
  if (unit === 'half') return at.hour() < 12 ? 0 : 12
  return at.get(unit === 'hour12' ? 'hour' : unit)
}
