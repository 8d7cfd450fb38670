import dayjs from 'dayjs'
import { comparer, makeAutoObservable, reaction } from 'mobx'
import { dayMeant } from '@/common/dates'
import type { ChartDay, DayValue, Series } from '@/components/charts/days'
import { MarketIndexChartStore } from '@/components/charts/MarketIndexChartStore'
import { DateUnit, spanOf } from '@/components/charts/period'
import { Pages } from '@/components/lists/Pages'
import type { TimeSpan } from '@/core/api/MarketDataApi'
import { isDone, type Result } from '@/core/request/ErrorCode'
import type { IndexPage, IndexQuery, IndexRecord } from './IndexApi'

const PAGE = 100
/** Of the service. */
const FIRST_PAGE = 1

export interface BalticIndices {
  /** Their keys are the fields of a record. */
  series: readonly Series[]
  fetch(query: IndexQuery): Promise<Result<IndexPage<IndexRecord>>>
  /** The list of the dry indices ends with the period, the other one today. */
  endsWithPeriod: boolean
}

const dayOf = (date: number | string) => dayjs(dayMeant(date)).format('YYYY-MM-DD')

/** Of a record without a day, nobody can say when it was so. */
const isDated = ({ date }: IndexRecord) => Boolean(date) && dayjs(dayMeant(date)).isValid()

const numberOf = (value: IndexRecord[string]) =>
  value === undefined || value === null || value === '' || Number.isNaN(Number(value)) ? null : Number(value)

/** Takes days in the order of time, and says how much each value moved since the one before. */
function changes(series: readonly Series[]) {
  const before = new Map<string, number>()
  return (record?: IndexRecord): ChartDay['values'] =>
    Object.fromEntries(
      series.map(({ key }): [string, DayValue] => {
        const value = numberOf(record?.[key])
        const last = before.get(key)
        if (value !== null) before.set(key, value)
        return [key, { value, diff: value !== null && last !== undefined ? value - last : undefined }]
      }),
    )
}

/** A point for each weekday, also for one without a record. Records of other days count for nothing. */
export function weekdaysOf(
  records: readonly IndexRecord[],
  { startDate, endDate }: TimeSpan,
  series: readonly Series[],
) {
  const byDay = new Map(records.filter(isDated).map((record) => [dayOf(record.date), record]))
  const read = changes(series)
  const points: ChartDay[] = []
  for (let day = dayjs(startDate).startOf('day'); day.valueOf() <= endDate; day = day.add(1, 'day'))
    if (day.day() % 6 !== 0)
      points.push({ date: day.valueOf(), values: read(byDay.get(day.format('YYYY-MM-DD'))) })
  return points
}

/** Indices over a period, and a longer list of their values. */
export class BalticIndexStore {
  readonly chart: MarketIndexChartStore
  readonly records: Pages<IndexRecord>

  constructor(readonly indices: BalticIndices) {
    const { series, fetch } = indices
    this.chart = new MarketIndexChartStore(
      async (span) => {
        // West of the server, its first day has begun before that of the phone.
        const startDate = dayjs(span.startDate).subtract(1, 'day').valueOf()
        const pageSize = dayjs(span.endDate).diff(startDate, 'day') + 1
        const pagination = { pageIndex: FIRST_PAGE, pageSize }
        const { data, ...answer } = await fetch({ ...span, startDate, pagination })
        return { ...answer, data: data && weekdaysOf(data.records ?? [], span, series) }
      },
      { period: DateUnit.WEEK },
    )
    this.records = new Pages(
      async ({ page }) => {
        const pagination = { pageIndex: FIRST_PAGE + page - 1, pageSize: PAGE }
        const answer = await fetch({ ...this.listSpan(), pagination })
        return isDone(answer) ? { rows: answer.data?.records ?? [], total: answer.data?.total } : undefined
      },
      { idOf: ({ date }) => date },
    )
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** A year at least, however short the period of the chart. */
  private listSpan() {
    const { startDate, endDate } = spanOf(this.chart.period)
    const yearBefore = dayjs(endDate).subtract(1, 'year').valueOf()
    return {
      startDate: Math.min(startDate, yearBefore),
      ...(this.indices.endsWithPeriod && { endDate }),
    }
  }

  /** Loads the list, and again for each period that has other days in it. Answers how to stop. */
  openList() {
    return reaction(
      () => Object.values(this.listSpan()).map((time) => dayjs(time).startOf('day').valueOf()),
      () => void this.records.restart(),
      { fireImmediately: true, equals: comparer.structural },
    )
  }

  /** The newest first. */
  get listData(): ChartDay[] {
    const read = changes(this.indices.series)
    return this.records.rows
      .filter(isDated)
      .toReversed()
      .map((record) => ({ date: dayMeant(record.date).getTime(), values: read(record) }))
      .reverse()
  }
}
