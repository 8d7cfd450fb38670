import { runInThisContext } from 'node:vm'
import { setLanguage } from '@/core/language/language'
import { translate } from '@/i18n/translate'
import * as DateUtils from './dates'
import { formatDate, getDateData, momentOfDay } from './dates'
import { dayOf } from './dayOf'

// Clocks read the environment of the whole process, of which jest gives tests a copy.
const { env } = runInThisContext('process') as NodeJS.Process
const zone = env.TZ
const NOON = new Date('2024-03-15T12:00:00+08:00')
const HOUR = 3_600_000

env.TZ = 'Asia/Singapore'

beforeAll(() => void jest.useFakeTimers({ now: NOON }))
afterEach(() => setLanguage('en'))
afterAll(() => {
  if (zone === undefined) delete env.TZ
  else env.TZ = zone
})

const { format, formatUTC, longFormatUTC } = DateUtils
const WITH_TIME = 'DD MMM YYYY HH:mm'

test.each([
  ['milliseconds', format(NOON.getTime(), WITH_TIME), '15 Mar 2024 12:00'],
  ['milliseconds as text', format(String(NOON.getTime())), '15 Mar 2024'],
  ['no date', format(null), '--'],
  ['what is no date', format('soon'), 'Invalid date'],
  ['a server time without a zone', formatUTC('2024-03-15 20:30:00', WITH_TIME), '16 Mar 2024 04:30'],
  ['a server time with T', formatUTC('2024-03-15T20:30:00', WITH_TIME), '16 Mar 2024 04:30'],
  ['a server time with an offset', formatUTC('2024-03-15T20:30:00.000+0000', WITH_TIME), '16 Mar 2024 04:30'],
  ['the same for any page', format('2024-03-15T20:30:00', WITH_TIME), '16 Mar 2024 04:30'],
  ['its day, as it was written', format('2024-03-15T20:30:00'), '15 Mar 2024'],
  ['a server day', formatUTC('2024-03-15'), '15 Mar 2024'],
  ['no server time', formatUTC(''), '-'],
  ['clocks in UTC', longFormatUTC(new Date('2024-03-15T01:00:00+08:00'), WITH_TIME), '14 Mar 2024 17:00'],
])('%s', (_, shown, expected) => {
  expect(shown).toBe(expected)
})

test('in Chinese the usual patterns change, and others only their month', () => {
  setLanguage('zh')
  expect(formatUTC(NOON, 'DD MMM YYYY')).toBe('2024年03月15日')
  expect(format(NOON, WITH_TIME)).toBe('2024年03月15日 12:00')
  expect(formatUTC(NOON, 'D MMM')).toBe('15 3月')
})

test('shown dates read back in whatever language they were written', () => {
  const english = format(NOON, WITH_TIME)
  setLanguage('zh')
  const written = [english, format(NOON, WITH_TIME), format(NOON, 'DD MMM YYYY,HH:mm:ss')]
  expect(written.map((text) => DateUtils.newDate(text, true))).toEqual([NOON, NOON, NOON])
  expect(DateUtils.dateCompare(format(NOON), '16 Mar 2024')).toBeLessThan(0)
})

test.each([
  [30 * HOUR, '1 day'],
  [5.5 * HOUR, '5 hours'],
  [HOUR / 3, translate('SS_less_one_hour')],
  [-1000, translate('SS_expired')],
])('%d ms from now', (left, text) => {
  const target = NOON.getTime() + left
  expect(DateUtils.getDateDiffText(target)).toBe(text)
  expect(DateUtils.getExpiredTime(target)).toBe(left > 0 ? text : '')
})

test('a ship comes on the day that was written, wherever that is read', () => {
  const written = ['2026-12-24T01:00:00+08:00', '2026-12-24T23:00:00-08:00', '2026-12-24']
  const inUTC = ['2026-12-23T16:00:00.000Z', '2026-12-24T10:00:00+0000', `${Date.UTC(2026, 11, 24)}`]
  // A day with some time of day, as forms send it.
  const withTime = ['2026-12-24T15:20:00+00:00', '2026-12-24T13:00:07Z']
  const days = [...written, ...inUTC, ...withTime].map((text) => format(dayOf(text)))
  expect(days).toEqual(Array(8).fill('24 Dec 2026'))
})

test.each(['Pacific/Honolulu', 'America/New_York', 'Asia/Shanghai', 'Pacific/Auckland'])(
  'a day that is sent as a moment is the same day in %s',
  (timeZone) => {
    const { TZ } = env
    const chosen = momentOfDay(new Date(2026, 11, 24, 23, 50))
    env.TZ = timeZone
    const day = chosen.getDate()
    env.TZ = TZ
    expect(day).toBe(24)
  },
)

test.each([
  ['midnight in Singapore', Date.parse('2026-03-09T00:00:00+08:00')],
  ['midnight in New York', Date.parse('2026-03-09T00:00:00-05:00')],
  ['midnight in UTC, as text', String(Date.UTC(2026, 2, 9))],
  ['a text with a zone', '2026-03-09T00:00:00+08:00'],
  ['a day', '2026-03-09'],
])('a day is the one that the server means, wherever the phone is: %s', (_, date) => {
  expect(DateUtils.dayMeant(date)).toEqual(new Date(2026, 2, 9))
})

test('a validity date may be today, and not yesterday', () => {
  const today = format(new Date())
  const days = ['15 Mar 2024 00:10', '14 Mar 2024 23:50', 'soon', '']
  expect(days.map((day) => DateUtils.compareInDays(today, day))).toEqual([true, false, false, false])
})

test('a day is over at midnight where its user is', () => {
  const days = [new Date('2024-03-14T23:59:00+08:00'), new Date('2024-03-15T00:00:00+08:00'), undefined]
  expect(days.map(DateUtils.isOver)).toEqual([true, false, false])
})

test('lists show less of the date the closer it is', () => {
  // Servers mean UTC.
  const times = ['2024-03-15 01:05', '2024-02-28 01:05', '2023-02-28 01:05']
  expect(times.map(DateUtils.getConversationTime)).toEqual(['09:05', '28 Feb', '28 Feb 2023'])
  expect(times.map(DateUtils.getChatMessageTime)).toEqual(['09:05', '28 Feb 09:05', '28 Feb 2023 09:05'])
})

test('the other pattern language', () => {
  const time = new Date(2024, 2, 1, 8, 5, 9)
  expect(formatDate(time.getTime())).toBe('2024-03-01 08:05')
  expect(formatDate(String(time.getTime()), 'd/M/yy h:m:s q')).toBe('1/3/24 8:5:9 1')
})

test('the cascade ends this day next year', () => {
  const years = getDateData()
  const next = years.at(-1)
  expect([years[0]?.value, next?.label, next?.children.length]).toEqual(['1990', '2025年', 3])
  expect(next?.children.at(-1)?.children.at(-1)).toEqual({ value: '15', label: '15日', children: [] })
  expect(years.at(-2)?.children[1]?.children).toHaveLength(29)
})
