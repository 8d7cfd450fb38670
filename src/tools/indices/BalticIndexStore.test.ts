import { DateUnit } from '@/components/charts/period'
import { ErrorCode } from '@/core/request/ErrorCode'
import { BalticIndexStore, weekdaysOf } from './BalticIndexStore'
import type { IndexQuery } from './IndexApi'

const SERIES = [{ key: 'bdi', name: 'BDI', color: 'blue' }]
// From a Thursday to the next Wednesday.
const SPAN = { startDate: new Date(2026, 2, 5).getTime(), endDate: new Date(2026, 2, 11, 18).getTime() }

test('each weekday has a point, whatever days the records are of', () => {
  const records = [
    { date: '2026-03-11', bdi: '2100' },
    { date: '2026-03-10', bdi: null },
    { date: '2026-03-08', bdi: 1 },
    { date: Date.UTC(2026, 2, 6, 9), bdi: 2000 },
    { date: '2026-02-27', bdi: 1 },
    { bdi: 7 } as never,
  ]
  const points = weekdaysOf(records, SPAN, SERIES)
  expect(
    points.map(({ date, values }) => [new Date(date).getDate(), values.bdi?.value, values.bdi?.diff]),
  ).toEqual([
    [5, null, undefined],
    [6, 2000, undefined],
    [9, null, undefined],
    [10, null, undefined],
    [11, 2100, 100],
  ])
})

test('the list loads again only for a period that has other days in it', async () => {
  const fetch = jest.fn(async (_: IndexQuery) => ({
    errorCode: ErrorCode.SUCCESS,
    data: { records: [], total: 0 },
  }))
  const { chart, openList } = new BalticIndexStore({ series: SERIES, fetch, endsWithPeriod: true })
  const stop = openList()
  expect(fetch).toHaveBeenCalledTimes(1)
  // For the chart alone.
  await chart.setPeriod(DateUnit.YEAR)
  expect(fetch).toHaveBeenCalledTimes(2)
  await chart.setPeriod(SPAN)
  expect(fetch).toHaveBeenCalledTimes(4)
  stop()
})

test('the first day of a period shows, though it begins earlier where the server is', async () => {
  const midnights = [11, 10, 9, 6, 5].map((day) => Date.UTC(2026, 2, day - 1, 16))
  const { chart } = new BalticIndexStore({
    series: SERIES,
    endsWithPeriod: true,
    async fetch({ startDate, pagination }) {
      const found = midnights.filter((date) => date >= Number(startDate)).slice(0, pagination.pageSize)
      return {
        errorCode: ErrorCode.SUCCESS,
        data: { records: found.map((date) => ({ date, bdi: 2000 })), total: found.length },
      }
    },
  })
  await chart.setPeriod(SPAN)
  expect(chart.data.map(({ values }) => values.bdi?.value)).toEqual(Array(5).fill(2000))
})
