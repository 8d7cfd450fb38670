import { weekdaysOf } from './BalticIndexStore'

const SERIES = [{ key: 'bdi', name: 'BDI', color: 'blue' }]
// From a Thursday to the next Wednesday.
const SPAN = { startDate: new Date(2026, 2, 5).getTime(), endDate: new Date(2026, 2, 11, 18).getTime() }

test('each weekday has a point, whatever days the records are of', () => {
  const records = [
    { date: '2026-03-11', bdi: '2100' },
    { date: '2026-03-10', bdi: null },
    { date: '2026-03-08', bdi: 1 },
    { date: new Date(2026, 2, 6, 9).getTime(), bdi: 2000 },
    { date: '2026-02-27', bdi: 1 },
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
