/*
 * Checks the pure functions behind the charts: scale, gaps, date labels, periods and the reading
 * of a server's answer. Most cases build their days with the small helper below; the last one goes
 * through daysOf and priceDay instead.
 */
import type { GradePrice } from '@/core/api/MarketDataApi'
import { setLanguage } from '@/core/language/language'
import { hearServerTime } from '@/core/session/serverTime'
import { type ChartDay, dateLabels, piecesOf, priceDay, ticksOf, valueAt } from './days'
import { daysOf } from './MarketIndexChartStore'
import { DateUnit, periodText, spanOf } from './period'

const SERIES = [{ key: 'MGO', name: 'MGO', color: 'green' }]
/**
 * Without a value the key is still there, holding undefined, which valueAt takes for a missing
 * one.
 */
const day = (date: number | string, value?: number): ChartDay => ({
  date: new Date(date).getTime(),
  values: { MGO: { value } },
})

// For 67.6 to 77.1 the whole span is 67 to 78, so 11; a quarter rounded up gives steps of 3, from
// 67 to 79. Equal values of 700 get steps of 1, starting 2 below.
test.each([
  ['a span', [512.5, 640.25], [512, 544, 576, 608, 641]],
  ['a small span', [67.6, 77.1], [67, 70, 73, 76, 79]],
  ['equal values', [700, 700], [698, 699, 700, 701, 702]],
  ['values that differ by cents', [700.2, 700.9], [699, 700, 701, 702, 703]],
  ['a single day', [70.5], [69, 70, 71, 72, 73]],
  ['no value', [undefined], undefined],
])('the scale of %s has five steps', (_, values, ticks) => {
  const days = values.map((value, index) => day(index, value))
  expect(ticksOf(days, SERIES)).toEqual(ticks)
})

test('a day without a value leaves a gap', () => {
  // Here x is the index of a day and not its date, so the gap at index 1 parts 0 from 2 and 3.
  const pieces = piecesOf([day(1, 7), day(2), day(3, 8), day(4, 9)], 'MGO', (x, y) => ({ x, y }))
  expect(pieces.map((points) => points.map(({ x }) => x))).toEqual([[0], [2, 3]])
})

test('of many days twelve are named, and a new year says which', () => {
  const days = Array.from({ length: 31 }, (_, index) => day(`2023-12-${index + 1} 12:00`))
  // The steps are 30 / 11 and rounded up: the fourth is 10.9 and gives 11, so the distances are 2
  // or 3.
  expect(dateLabels(days, 12).map(({ index }) => index)).toEqual([0, 3, 6, 9, 11, 14, 17, 20, 22, 25, 28, 30])
  // The first label has no year, since a year is written only where it differs from that of the
  // label before.
  const turn = ['2023-12-30 12:00', '2024-01-01 12:00', '2024-01-02 12:00'].map((date) => day(date))
  expect(dateLabels(turn, 12).map(({ text }) => text)).toEqual(['30 Dec', '01 Jan 2024', '02 Jan'])
})

test('a period ends today by the time of the server, and a day alone is whole', () => {
  // Sets the time that spanOf counts back from; month 2 is March.
  hearServerTime(new Date(2026, 2, 31, 12).toUTCString())
  const days = (span: { startDate: number; endDate: number }) =>
    [span.startDate, span.endDate].map((time) => new Date(time).toDateString())
  expect(days(spanOf(DateUnit.WEEK))).toEqual(['Wed Mar 25 2026', 'Tue Mar 31 2026'])
  expect(days(spanOf(DateUnit.MONTH))).toEqual(['Sun Mar 01 2026', 'Tue Mar 31 2026'])
  const only = new Date(2026, 1, 3).getTime()
  const span = spanOf({ startDate: only, endDate: only })
  // A day of 24 hours in milliseconds, less one: from its first to its last.
  expect(span.endDate - span.startDate).toBe(86_399_999)
  // The texts of a period depend on the language, so it is set before they are read.
  setLanguage('en')
  expect(periodText({ startDate: only, endDate: only })).toBe('03 Feb 2026')
  expect(periodText(DateUnit.QUARTER)).toBe('3 Months')
})

test('a day without its list leaves a gap, and one that came as a text is a day too', () => {
  const key = ({ grade }: GradePrice) => grade
  // Midnight in UTC goes in, and midnight of the same calendar day in local time is expected out.
  const [first, second] = [Date.UTC(2026, 2, 9), Date.UTC(2026, 2, 10)]
  // The newest first, as daysOf expects; it turns them round.
  const days = [{ date: second }, { date: String(first), prices: [{ grade: 'MGO', priceAtLastUpdate: 7 }] }]
  const { data } = daysOf<{ date: number | string; prices?: GradePrice[] }>(
    { errorCode: 0, data: days },
    ({ date, prices }) => priceDay(date, prices, key),
  )
  expect(data?.map((day) => [day.date, valueAt(day, 'MGO')])).toEqual([
    [new Date(2026, 2, 9).getTime(), 7],
    [new Date(2026, 2, 10).getTime(), undefined],
  ])
})
