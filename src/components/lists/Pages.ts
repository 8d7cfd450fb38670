import { comparer, makeAutoObservable, observable, runInAction } from 'mobx'
import { isEmpty } from '@/common/emptiness'

export interface LoadedPage<Row> {
  rows: readonly Row[]
  /** How many rows, or pages, there are in all, where the server says so. */
  total?: number
  totalPage?: number
}

/** Answers nothing when it failed. `page` counts from 1. */
export type LoadPage<Row> = (at: { loaded: number; page: number }) => Promise<LoadedPage<Row> | undefined>

export interface PagesOptions<Row> {
  /** What tells one record from another: one that moved to the next page meanwhile is not held twice. */
  idOf?: (row: Row) => unknown
  /** false: the first page is the only one. */
  more?: boolean
  /** Fields of a row may be changed in place. Observing them all would take a long list some time. */
  deep?: boolean
}

/** Rows that come page by page. A refresh drops the page that is still under way. */
export class Pages<Row> {
  list: Row[] = []
  status: 'idle' | 'refreshing' | 'more' | 'failed' | 'end' = 'idle'
  /** The last page that is held. */
  page = 0

  private load: LoadPage<Row>
  private options: PagesOptions<Row>
  private newest = 0
  /** The rows belong to a former question. */
  private isOutdated = false

  constructor(load: LoadPage<Row>, options: PagesOptions<Row> = {}) {
    this.load = load
    this.options = options
    makeAutoObservable<this, 'load' | 'options' | 'newest' | 'isOutdated'>(
      this,
      {
        list: options.deep ? observable : observable.shallow,
        load: false,
        options: false,
        newest: false,
        isOutdated: false,
      },
      { autoBind: true },
    )
  }

  /** The same record, wherever it stands in the list. */
  get idOf() {
    return this.options.idOf
  }

  /** The same rows for a view: a new list whenever one comes, goes or changes places. */
  get rows() {
    return this.list.slice()
  }

  refresh() {
    return this.loadPage(1)
  }

  /** Asks another question, as after a new filter or keyword: the former rows stay no longer than its answer takes. */
  restart() {
    this.isOutdated = true
    return this.loadPage(1)
  }

  /** Does nothing while a page is under way, or after the last one. */
  async more() {
    if (this.status !== 'idle' && this.status !== 'failed') return
    // Rows that were put here count as the first page.
    await this.loadPage(this.list.length > 0 ? Math.max(this.page, 1) + 1 : 1)
  }

  /** These rows are newer than an answer that is still under way. */
  replace(rows: readonly Row[]) {
    this.newest++
    this.isOutdated = false
    if (this.status !== 'end') this.status = 'idle'
    this.list = [...rows]
  }

  replaceAt(index: number, count: number, row: Row) {
    this.list.splice(index, count, row)
  }

  remove(index: number, count = 1) {
    this.list.splice(index, count)
  }

  private async loadPage(page: number) {
    const mine = ++this.newest
    const before = this.status
    this.status = page === 1 ? 'refreshing' : 'more'
    let answer: LoadedPage<Row> | undefined
    try {
      answer = await this.load({ loaded: page === 1 ? 0 : this.list.length, page })
    } finally {
      if (mine === this.newest) runInAction(() => this.take(page, before, answer))
    }
  }

  private take(page: number, before: this['status'], answer?: LoadedPage<Row>) {
    if (!answer) {
      if (this.isOutdated) this.list = []
      // The rows of before a failed refresh are still good.
      this.status = page > 1 || this.list.length === 0 ? 'failed' : before === 'end' ? 'end' : 'idle'
      return
    }
    const { rows, total, totalPage } = answer
    const added = page === 1 ? rows : this.unknown(rows)
    if (page === 1) this.list = [...rows]
    else this.list.push(...added)
    this.isOutdated = false
    this.page = page
    const isLast =
      this.options.more === false ||
      added.length === 0 ||
      (total && this.list.length >= total) ||
      (totalPage && page >= totalPage)
    this.status = isLast ? 'end' : 'idle'
  }

  /** Some servers answer every request with the same rows; others shift theirs when a new one comes. */
  private unknown(rows: readonly Row[]) {
    if (comparer.structural(rows, this.list.slice(0, rows.length))) return []
    const { idOf } = this
    if (!idOf) return rows
    const held = new Set(this.list.map(idOf))
    return rows.filter((row) => {
      const id = idOf(row)
      return isEmpty(id) || !held.has(id)
    })
  }
}
