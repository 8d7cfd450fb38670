import { makeAutoObservable, observable } from 'mobx'
import { type LoadPage, Pages, type PagesOptions } from '@/components/lists/Pages'

type At = Parameters<LoadPage<unknown>>[0]

/** How many records a status has. Above 0, `remind` says that some of them are new. */
export interface StatusCount {
  status: string
  count: number
  remind?: number | null
}

/** Some servers count all tabs with every answer. */
type CountedPage<Row> = Awaited<ReturnType<LoadPage<Row>>> & { countStatuses?: readonly StatusCount[] }

/** What moves from one tab to another has changed here, too: "APP_ALL". */
const isAll = (status: string) => /(^|_)all$/i.test(status)

/** The lists of one screen: one for each status, in the order of its tabs. */
export class StatusLists<Row, Status extends string = string> {
  selected = 0
  /** One for each tab, once a server has counted them. */
  counts?: readonly number[] = undefined
  marks: readonly number[] = []
  /** What they show may have changed since it was loaded. */
  private outdated = new Set<number>()
  /** How many users it has forgotten. */
  private forgotten = 0
  readonly pages: readonly Pages<Row>[]

  constructor(
    private statuses: readonly Status[],
    /** Answers nothing when it failed, and no rows when there are none. */
    load: (status: Status, at: At) => Promise<CountedPage<Row> | undefined>,
    options?: PagesOptions<Row>,
  ) {
    const loadPage = async (status: Status, at: At) => {
      const { forgotten } = this
      const page = await load(status, at)
      // The numbers of the user before may come late.
      if (page?.countStatuses?.length && forgotten === this.forgotten) this.count(page.countStatuses, status)
      return page
    }
    this.pages = statuses.map((status) => new Pages<Row>((at) => loadPage(status, at), options))
    makeAutoObservable<this, 'outdated' | 'forgotten' | 'statuses'>(
      this,
      {
        pages: false,
        outdated: false,
        forgotten: false,
        statuses: false,
        counts: observable.ref,
        marks: observable.ref,
      },
      { autoBind: true },
    )
  }

  /** A tab with another number than before loads again when it is next shown. */
  private count(entries: readonly StatusCount[], loaded: Status) {
    const own = this.statuses.map((tab) => entries.find(({ status }) => status === tab))
    const before = this.counts
    const counts = own.map((entry) => entry?.count ?? 0)
    this.counts = counts
    this.marks = own.map((entry) => entry?.remind ?? 0)
    const changed = counts.map((count, index) => before !== undefined && count !== before[index])
    const isOutdated = (tab: Status, index: number) =>
      tab !== loaded && (isAll(tab) ? changed.includes(true) : changed[index])
    this.outdate(...this.statuses.flatMap((tab, index) => (isOutdated(tab, index) ? index : [])))
  }

  /** Without counts, nobody knows whether it has changed. */
  show(index: number) {
    if (!this.pages[index]) return
    this.selected = index
    if (this.outdated.delete(index) || !this.counts) this.reload(index)
  }

  /** These tabs load again when they are next shown. */
  outdate(...indexes: number[]) {
    for (const index of indexes) this.outdated.add(index)
  }

  /** After another screen: the tab in sight loads again now, the others when they are next shown. */
  renew() {
    this.outdate(...this.pages.keys())
    this.show(this.selected)
  }

  /** These tabs, or all; one that was never shown loads when it is. */
  reload(...indexes: number[]) {
    for (const pages of this.begun(indexes)) void pages.refresh()
  }

  /** The same after a new filter, whose answer may not be mixed up with the former one. */
  restart(...indexes: number[]) {
    for (const pages of this.begun(indexes)) void pages.restart()
  }

  /** For `forgetAtSignOut`, where the store outlives its screen. */
  forget() {
    this.forgotten++
    Object.assign(this, { selected: 0, counts: undefined, marks: [] })
    for (const pages of this.pages) pages.replace([])
  }

  private begun(indexes: readonly number[]) {
    return this.pages.filter(
      ({ page, status }, index) =>
        (indexes.length === 0 || indexes.includes(index)) && (page > 0 || status !== 'idle'),
    )
  }
}
