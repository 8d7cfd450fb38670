import { makeAutoObservable } from 'mobx'
import { type LoadPage, Pages, type PagesOptions } from '@/components/lists/Pages'

type At = Parameters<LoadPage<unknown>>[0]

/** The lists of one screen: one for each status, in the order of its tabs. */
export class StatusLists<Row, Status extends string = string> {
  selected = 0
  /** What they show may have changed since it was loaded. */
  private outdated = new Set<number>()
  readonly pages: readonly Pages<Row>[]

  constructor(
    statuses: readonly Status[],
    /** Answers nothing when it failed, and no rows when there are none. */
    load: (status: Status, at: At) => ReturnType<LoadPage<Row>>,
    options?: PagesOptions<Row>,
  ) {
    this.pages = statuses.map((status) => new Pages<Row>((at) => load(status, at), options))
    makeAutoObservable<this, 'outdated'>(this, { pages: false, outdated: false }, { autoBind: true })
  }

  show(index: number) {
    if (!this.pages[index]) return
    this.selected = index
    if (this.outdated.delete(index)) this.reload(index)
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
    this.selected = 0
    for (const pages of this.pages) pages.replace([])
  }

  private begun(indexes: readonly number[]) {
    return this.pages.filter(
      ({ page, status }, index) =>
        (indexes.length === 0 || indexes.includes(index)) && (page > 0 || status !== 'idle'),
    )
  }
}
