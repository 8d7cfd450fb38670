import { comparer, makeAutoObservable, observable, runInAction } from 'mobx'
import { clock } from '@/common/clock'
import { isEmpty } from '@/common/emptiness'
import { carryingOn, isQuietNow, onceAfter } from '@/core/request/quietly'
import { scriptErrors } from '@/platform/scriptErrors'
import { untilUncovered } from '../overlay/layers'

export interface LoadedPage<Row> {
  /** Without them, the page has not come. */
  rows: readonly Row[] | undefined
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
  /** How many rows there are in all, where the server says so. */
  total?: number = undefined
  /** Counts what was asked: another filter, another question. */
  question = 0
  /** When it was last asked for, by `clock`. */
  readAt = 0

  private load: LoadPage<Row>
  private options: PagesOptions<Row>
  private newest = 0
  private next = onceAfter(() => this.status === 'refreshing')
  /** The rows belong to a former question. */
  private isOutdated = false
  /** How many rows make a page. */
  private size = 0
  /** The rows behind a removed one have moved up, some of them into pages that are held. */
  private hasMoved = false

  constructor(load: LoadPage<Row>, options: PagesOptions<Row> = {}) {
    this.load = load
    this.options = options
    makeAutoObservable<this, 'load' | 'options' | 'newest' | 'next' | 'isOutdated' | 'size' | 'hasMoved'>(
      this,
      {
        list: options.deep ? observable : observable.shallow,
        load: false,
        options: false,
        newest: false,
        next: false,
        isOutdated: false,
        size: false,
        readAt: false,
        hasMoved: false,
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

  /** What is in sight stays until the same pages have come anew, and its user keeps their place. */
  async refresh(): Promise<void> {
    if (this.status === 'refreshing' && isQuietNow()) return this.next(this.refresh)
    // A list that is empty or has failed goes on saying so: with each notice, it would change to a spinner and back.
    const stays = isQuietNow() && ['failed', 'end'].includes(this.status)
    const isNew = this.isOutdated || this.list.length === 0 || this.page === 0
    if (this.status === 'refreshing' || (isNew && !stays)) await this.loadPage(1, 'refreshing')
    else await this.renew()
  }

  /** The same for a user who has asked for it: answers whether it worked. */
  pull() {
    return this.loadPage(1, 'refreshing')
  }

  /** Asks another question, as after a new filter or keyword: the former rows stay no longer than its answer takes. */
  async restart() {
    this.isOutdated = true
    this.question++
    await this.loadPage(1, 'refreshing')
  }

  private async renew() {
    const [mine, held, isQuiet, carryOn] = [++this.newest, this.page, isQuietNow(), carryingOn()]
    this.readAt = clock()
    const wantsMore = this.status === 'more'
    const { length } = this.list
    const fresh = new Pages(this.load, this.options)
    // Some sources answer all that is held at once.
    do await carryOn(fresh.more)
    while (fresh.status === 'idle' && fresh.page < held && fresh.list.length < length)
    if (isQuiet) await untilUncovered()
    // The user has asked for others meanwhile.
    if (mine !== this.newest) return
    const { list, total, page, size, status } = fresh
    runInAction(() => {
      // The rows of before are still good.
      if (status !== 'failed')
        Object.assign(this, { list, total, page, size, status, hasMoved: false, isOutdated: false })
      else if (wantsMore) this.status = 'idle'
    })
    // The page that was under way may have been counted by rows that are gone.
    if (wantsMore) void this.more()
  }

  /** Does nothing while a page is under way, or after the last one. */
  async more() {
    if (this.status !== 'idle' && this.status !== 'failed') return
    const { length } = this.list
    if (length === 0) return this.refresh()
    // Rows that were put here count as the first page.
    const whole = this.hasMoved && this.size ? Math.floor(length / this.size) : Math.max(this.page, 1)
    await this.loadPage(whole + 1, 'more')
  }

  /** These rows are newer than an answer that is still under way. */
  replace(rows: readonly Row[]) {
    this.newest++
    this.isOutdated = false
    if (this.status !== 'end') this.status = 'idle'
    this.list = [...rows]
    this.size = rows.length
    this.hasMoved = false
  }

  replaceAt(index: number, count: number, row: Row) {
    this.list.splice(index, count, row)
  }

  /** For rows that the server has no longer either. What is under way may still count them, and is asked for again. */
  remove(index: number, count = 1) {
    this.newest++
    this.list.splice(index, count)
    this.hasMoved = true
    if (this.status === 'refreshing') void this.loadPage(1, 'refreshing')
    if (this.status !== 'more') return
    this.status = 'idle'
    void this.more()
  }

  private async loadPage(page: number, status: 'refreshing' | 'more') {
    const mine = ++this.newest
    this.readAt = clock()
    const before = this.status
    this.status = status
    let answer: LoadedPage<Row> | undefined
    try {
      answer = await this.load({ loaded: status === 'more' ? this.list.length : 0, page })
      if (!Array.isArray(answer?.rows)) answer = undefined
    } catch (error) {
      // What cannot be read has not come: the next answer may be whole.
      scriptErrors.getHandler()(error, false)
    }
    if (mine !== this.newest) return true
    runInAction(() => this.take(page, before, answer))
    return answer?.rows !== undefined
  }

  private take(page: number, before: this['status'], answer?: LoadedPage<Row>) {
    const isNext = this.status === 'more'
    if (!answer?.rows) {
      if (this.isOutdated) this.list = []
      // The rows of before a failed refresh are still good.
      this.status = isNext || this.list.length === 0 ? 'failed' : before === 'end' ? 'end' : 'idle'
      return
    }
    const { rows, total, totalPage } = answer
    this.total = total
    const added = isNext ? this.unknown(rows, page) : rows
    if (isNext) this.list.push(...added)
    else {
      this.list = [...rows]
      this.size = rows.length
    }
    this.isOutdated = false
    this.hasMoved = false
    this.page = page
    const isLast =
      this.options.more === false ||
      added.length === 0 ||
      (total && this.list.length >= total) ||
      (totalPage && page >= totalPage)
    this.status = isLast ? 'end' : 'idle'
  }

  /** Some servers answer every request with the same rows; others shift theirs when a new one comes. */
  private unknown(rows: readonly Row[], page: number) {
    if (comparer.structural(rows, this.list.slice(0, rows.length))) return []
    const { idOf } = this
    if (!idOf) {
      const held = this.hasMoved ? this.list.slice((page - 1) * this.size) : []
      return rows.filter((row) => !held.some((other) => comparer.structural(other, row)))
    }
    const held = new Set(this.list.map(idOf))
    return rows.filter((row) => {
      const id = idOf(row)
      return isEmpty(id) || !held.has(id)
    })
  }
}
