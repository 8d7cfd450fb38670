import { comparer, makeAutoObservable, runInAction } from 'mobx'

export interface LoadedPage<Row> {
  rows: readonly Row[]
  /** How many rows, or pages, there are in all, where the server says so. */
  total?: number
  totalPage?: number
}

/** Answers nothing when it failed. `page` counts from 1. */
export type LoadPage<Row> = (at: { loaded: number; page: number }) => Promise<LoadedPage<Row> | undefined>

export interface PagesOptions<Row> {
  /** What tells one row from another, so that none appears twice. */
  keyOf?: (row: Row, index: number) => unknown
  /** false: the first page is the only one. */
  more?: boolean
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

  constructor(load: LoadPage<Row>, options: PagesOptions<Row> = {}) {
    this.load = load
    this.options = options
    makeAutoObservable<this, 'load' | 'options' | 'newest'>(
      this,
      { load: false, options: false, newest: false },
      { autoBind: true },
    )
  }

  /** The same rows for a view: a new list whenever one comes, goes or changes places. */
  get rows() {
    return this.list.slice()
  }

  refresh() {
    return this.loadPage(1)
  }

  /** Does nothing while a page is under way, or after the last one. */
  async more() {
    if (this.status === 'idle' || this.status === 'failed') await this.loadPage(this.page + 1)
  }

  replace(rows: readonly Row[]) {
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
      // The rows of before a failed refresh are still good.
      this.status = page > 1 || this.list.length === 0 ? 'failed' : before === 'end' ? 'end' : 'idle'
      return
    }
    const { rows, total, totalPage } = answer
    const added = page === 1 ? rows : this.unknown(rows)
    this.list = page === 1 ? [...added] : [...this.list, ...added]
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
    const { keyOf } = this.options
    if (!keyOf) return rows
    const held = new Set(this.list.map(keyOf))
    return rows.filter((row, index) => {
      const key = keyOf(row, this.list.length + index)
      return key === undefined || !held.has(key)
    })
  }
}
