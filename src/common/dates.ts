import dayjs, { type Dayjs } from 'dayjs'
import utc from 'dayjs/plugin/utc'
import { isChinese } from '@/core/language/language'
import { serverTime } from '@/core/session/serverTime'
import { formFor } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { EMPTY_PLACEHOLDER, isEmpty } from './emptiness'

dayjs.extend(utc)

/** Milliseconds since 1970, a date, or a text: of a server, or as this module writes them. */
export type DateValue = Date | Dayjs | number | string | null | undefined

export const DISPLAY_TIME_V1 = 'DD MMM YYYY HH:mm'
export const DISPLAY_TIME_V2 = DISPLAY_TIME_V1
export const DAY_H_M = DISPLAY_TIME_V1
export const DISPLAY_DATE_V4 = 'DD MMM YYYY'
export const DISPLAY_DATE_V3 = 'D MMM YYYY'
export const DISPLAY_DD_MMM = 'DD MMM'
export const ZHDateFormatOne = 'YYYY年MM月DD日'
/** The same in every language, so that servers can read it too. */
export const DISPLAY_DATE = 'YYYY-MM-DD'
/** Server times that carry no time zone; they mean UTC. */
export const DATE_WITH_T = 'YYYY-MM-DDTHH:mm:ss'

const INVALID_DATE = 'Invalid date'

const CHINESE_PATTERNS: Record<string, string> = {
  'DD MMM YYYY HH:mm': `${ZHDateFormatOne} HH:mm`,
  'DD MMM YYYY': ZHDateFormatOne,
  'DD MMM': 'M月D日',
  'MMM DD': 'M月D日',
  'D MMM YYYY': 'YYYY/MM/DD',
  'hh:mm a': 'HH:mm',
}

const HOUR = 3_600_000
const DAY = 24 * HOUR
const MONTHS = 'jan feb mar apr may jun jul aug sep oct nov dec'.split(' ')

const monthNumber = (name: string) =>
  Number.parseInt(name, 10) || MONTHS.indexOf(name.slice(0, 3).toLowerCase()) + 1

/** Forms keep dates as shown, so shown dates must read back, whatever the language was when they were written. */
const toISO = (text: string) =>
  text
    .trim()
    .replace(/^(\d{4})年(\d+)月(\d+)日/, '$1-$2-$3')
    .replace(/^(\d{1,2}) (\d{1,2}月|[a-z]{3,}) (\d{4}),?/i, (shown, day, month, year) =>
      monthNumber(month) ? `${year}-${monthNumber(month)}-${day}` : shown,
    )
    .replace(/(:[^:]*[+-]\d\d)(\d\d)$/, '$1:$2')

function read(value: DateValue, isUTC = false) {
  if (typeof value !== 'string') return dayjs(value ?? Number.NaN)
  if (/^-?\d{9,}$/.test(value)) return dayjs(Number(value))
  // A day without a time is the same day everywhere.
  return isUTC && value.includes(':') ? dayjs.utc(toISO(value)).local() : dayjs(toISO(value))
}

const write = (date: Dayjs, pattern: string) =>
  date.isValid() ? date.format((isChinese() && CHINESE_PATTERNS[pattern]) || pattern) : INVALID_DATE

/** Servers begin with the year and mean UTC, forms with the day and mean the phone's own time. */
const isServers = (value: DateValue) => typeof value === 'string' && /^\d{4}-/.test(value)

export const format = (value: DateValue, pattern = DISPLAY_DATE_V4) =>
  isEmpty(value) ? EMPTY_PLACEHOLDER : write(read(value, isServers(value) && /h/i.test(pattern)), pattern)

/** A text without a time zone is a server's, in UTC. */
export const formatUTC = (value: DateValue, pattern = DISPLAY_DATE_V4) =>
  isEmpty(value) ? '-' : write(read(value, true), pattern)

export const formatAtLocal = formatUTC

/** Writes the time as clocks in UTC show it. */
export const longFormatUTC = (value: DateValue, pattern = DISPLAY_TIME_V1) =>
  isEmpty(value) ? EMPTY_PLACEHOLDER : write(read(value, true).utc(), pattern)

export const forDisplay = (value: DateValue) => format(value)
export const formatStringDate = forDisplay
export const formatStringDataFromString = forDisplay
export const formatMMDD = (value: DateValue, pattern = DISPLAY_DD_MMM) => format(value, pattern)

/** The closer a time is, the less of its date a list shows. */
function listTime(value: DateValue, clock = '') {
  const time = read(value, true)
  const now = dayjs(serverTime())
  if (time.isSame(now, 'day')) return time.format('HH:mm')
  if (time.isSame(now, 'year')) return time.format((isChinese() ? 'M月D日' : 'DD MMM') + clock)
  return format(time, `DD MMM YYYY${clock}`)
}

export const getConversationTime = (time: DateValue) => listTime(time)
export const getNotificationTime = (time: DateValue) => listTime(time)
export const getChatMessageTime = (time: DateValue) => listTime(time, ' HH:mm')

/**
 * How a date goes to the servers, whatever the language and the time zone of the phone: a moment with its offset, or a
 * day. `newDate` reads it back.
 */
export const dateToSend = (date: DateValue, withTime = false) =>
  read(date)
    .locale('en')
    .format(withTime ? undefined : DISPLAY_DATE_V4)

/** Reads what servers keep, and what forms used to send: the date as it was shown, which means the phone's own time. */
export function newDate(text: DateValue, withTime = false) {
  if (!withTime) return read(text).startOf('day').toDate()
  return read(text, isServers(text)).toDate()
}

const TEN_HOURS = 36_000_000

/**
 * The day that a server means, as it begins on this phone. A text names it. A moment is midnight in the server's own time zone:
 * ten hours later it is the same day in UTC, from UTC+10 to UTC-13.
 */
export function dayMeant(date: number | string) {
  const moment = Number(date)
  if (Number.isNaN(moment)) return newDate(/^\d{4}-\d\d-\d\d/.exec(String(date))?.[0] ?? date)
  const day = new Date(moment + TEN_HOURS)
  return new Date(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate())
}

/** For days, which are the same wherever they are read. */
export const formatDay = (day?: number | string, pattern?: string) =>
  day ? format(dayMeant(day), pattern) : EMPTY_PLACEHOLDER

/** In milliseconds, also where a server writes a text: without a time zone, that is in UTC. */
export const readTime = (time: DateValue) => (time ? newDate(time, true).getTime() : 0) || undefined

/** The same record, with these of its fields in milliseconds. Some servers write 0 where there is none. */
export const readTimes = <Row extends object>(row: Row, ...fields: (keyof Row)[]): Row => ({
  ...row,
  ...Object.fromEntries(
    fields.filter((field) => field in row).map((field) => [field, readTime(row[field] as DateValue)]),
  ),
})

/** Whether a text names a day beyond doubt: "11/12/2036" is another one elsewhere. */
export const isDate = (text: string) => !/^\s*\d{1,2}\D\d{1,2}\D\d/.test(text) && read(text).isValid()

export const getYear = (date: DateValue) => read(date).year()

export const convertToStringMonth = (month: number) => dayjs(new Date(2000, month - 1)).format('MMM')

export const toUTCMilliseconds = (date: DateValue) => read(date).valueOf()

export const trimHoursMinutesSeconds = (time?: number | null) =>
  isEmpty(time) ? time : read(time).startOf('day').valueOf()

/** The moment that stands for a day: at 10:30 in UTC it is the same day from Hawaii to New Zealand. */
export function momentOfDay(date: Date) {
  const moment = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), 10, 30)
  const [first, last] = [dayjs(date).startOf('day').valueOf(), dayjs(date).endOf('day').valueOf()]
  return new Date(Math.min(Math.max(moment, first), last))
}

/**
 * The moment in UTC, as servers keep the end of an offer. With a year, the same day of that year, which is a day and no
 * moment; with an empty one, no date.
 */
export function getDateWithoutTz(date: DateValue, year?: number | string) {
  if (year === '') return ''
  return write(year === undefined ? read(date).utc() : read(date).year(Number(year)), DATE_WITH_T)
}

const untilThen = (time: DateValue) => read(time, true).valueOf() - serverTime()

export function getDateDiffText(
  target: DateValue,
  days = translate('SS_days'),
  hours = translate('lang_text_hours'),
) {
  const left = untilThen(target)
  if (!(left >= 0)) return translate('SS_expired')
  if (left < HOUR) return translate('SS_less_one_hour')
  const [count, unit] = left < DAY ? [Math.trunc(left / HOUR), hours] : [Math.trunc(left / DAY), days]
  return count + formFor(count, unit)
}

/** Whole ones, from now. */
export const getDayDifference = (time: DateValue) => Math.trunc(untilThen(time) / DAY)
export const getHourDifference = (time: DateValue) => Math.trunc(untilThen(time) / HOUR)

/** Nothing once the time has passed. */
export const getExpiredTime = (time: DateValue) => (untilThen(time) > 0 ? getDateDiffText(time) : '')

/** Whether the second date is on the day of the first or later. */
export function compareInDays(first: DateValue, second: DateValue) {
  const day = read(second)
  return day.isValid() && !day.isBefore(read(first), 'day')
}

/** A day may have waited for its user in a form, or come from an old record. */
export const isOver = (date?: DateValue) => read(date).isBefore(serverTime(), 'day')

export const dateCompare = (first: DateValue, second: DateValue) =>
  read(first).valueOf() - read(second).valueOf()

const row = { fontSize: 17, fontWeight: 'normal', paddingTop: 5, paddingBottom: 5 } as const

export const getDatePickerConfig = () => ({
  dateMode: 'ddMMyy',
  iOSUseSystem: false,
  childcare: false,
  triggerType: 'onPress',
  rows: 7,
  itemStyle: { ...row, color: '#888' },
  selectStyle: { ...row, color: '#49F' },
  ...(isChinese() && {
    formatMonth: (month: number) => `${month + 1}月`,
    formatDay: (day: number) => `${day}日`,
    title: translate('cash_account_topup_label3'),
    okText: translate('lang_OK'),
    dismissText: translate('lang_Cancelled'),
  }),
})

const twoDigits = (number: number | string) => String(number).padStart(2, '0')

/** Writes a time by a pattern of its own: y year, M month, d day, h hour, m minute, s second, q quarter, S ms. */
export function formatDate(time: number | string, pattern = 'yyyy-MM-dd hh:mm') {
  const date = new Date(Number.parseInt(String(time), 10))
  const tokens = {
    M: date.getMonth() + 1,
    d: date.getDate(),
    h: date.getHours(),
    m: date.getMinutes(),
    s: date.getSeconds(),
    q: Math.floor((date.getMonth() + 3) / 3),
    S: date.getMilliseconds(),
  }
  return Object.entries(tokens).reduce(
    (text, [letter, value]) =>
      text.replace(new RegExp(`${letter}+`), (run) => (run.length > 1 ? twoDigits(value) : String(value))),
    pattern.replace(/y+/, (run) => String(date.getFullYear()).slice(-run.length)),
  )
}

/** "3" becomes "03". */
export const dateCompletion = twoDigits

interface PickerOption {
  value: string
  label: string
  children: PickerOption[]
}

const FIRST_YEAR = 1990

const options = (last: number, unit: string, children: (number: number) => PickerOption[]) =>
  Array.from({ length: last }, (_, index) => index + 1).map((number) => ({
    value: dateCompletion(number),
    label: `${number}${unit}`,
    children: children(number),
  }))

/** Years, months and days from 1990 until this day next year. */
export function getDateData(): PickerOption[] {
  const today = new Date()
  const lastYear = today.getFullYear() + 1
  return Array.from({ length: lastYear - FIRST_YEAR + 1 }, (_, index) => FIRST_YEAR + index).map((year) => {
    const lastMonth = year === lastYear ? today.getMonth() + 1 : 12
    const months = options(lastMonth, '月', (month) => {
      const days = new Date(year, month, 0).getDate()
      const isLast = year === lastYear && month === lastMonth
      return options(isLast ? Math.min(today.getDate(), days) : days, '日', () => [])
    })
    return { value: String(year), label: `${year}年`, children: months }
  })
}
