import { makeAutoObservable, observable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import type { TimeSpan } from '@/core/api/MarketDataApi'
import { isDone, type Result } from '@/core/request/ErrorCode'
import type { ChartDay } from './days'
import { DateUnit, type Period, spanOf } from './period'

interface Options {
  period?: Period
  /** Whose history it is, such as the id of a port. For another one, the former days go at once. */
  subject?: () => string | undefined
  onData?: () => void
}

/** A history over a period that the user chooses, and the series in sight. */
export class MarketIndexChartStore {
  period: Period
  /** The series that the user has hidden. */
  disabledLegend: string[] = []
  /** The oldest day first. */
  readonly history: Loaded<[subject: string, period: Period], ChartDay[]>
  private subject: () => string | undefined

  constructor(
    fetchData: (span: TimeSpan, subject: string) => Promise<Result<ChartDay[]>>,
    { period = DateUnit.QUARTER, subject = () => '', onData }: Options = {},
  ) {
    this.period = period
    this.subject = subject
    this.history = new Loaded((about, over) => fetchData(spanOf(over), about), onData)
    makeAutoObservable(this, { period: observable.ref }, { autoBind: true })
  }

  get data() {
    return this.history.data ?? []
  }

  /** Below the chart, which shows the latest day itself. The newest first, and nothing until they have come or failed. */
  get earlierDays() {
    return this.history.isAwaited ? undefined : this.data.slice(0, -1).reverse()
  }

  /** Without a subject there is nothing to ask for yet. */
  async getData() {
    const subject = this.subject()
    if (subject !== undefined) await this.history.load(subject, this.period)
  }

  setPeriod(period: Period) {
    this.period = period
    return this.getData()
  }

  onLegendPress(key: string) {
    const hidden = this.disabledLegend
    this.disabledLegend = hidden.includes(key) ? hidden.filter((one) => one !== key) : [...hidden, key]
  }
}

/** A server's days, the newest first, as a chart takes them. */
export const daysOf = <Day>(answer: Result<Day[]>, read: (day: Day) => ChartDay): Result<ChartDay[]> => ({
  ...answer,
  data: isDone(answer) ? (answer.data ?? []).filter(Boolean).map(read).reverse() : undefined,
})
