import { makeAutoObservable } from 'mobx'
import { type LoadPage, Pages, type PagesOptions } from '@/components/lists/Pages'

type At = Parameters<LoadPage<unknown>>[0]

/** The lists of one screen: one for each status, in the order of its tabs. */
export class StatusLists<Row> {
  selected = 0
  readonly pages: readonly Pages<Row>[]

  constructor(
    statuses: readonly string[],
    /** Answers nothing when it failed, and no rows when there are none. */
    load: (status: string, at: At) => ReturnType<LoadPage<Row>>,
    options?: PagesOptions<Row>,
  ) {
    this.pages = statuses.map((status) => new Pages<Row>((at) => load(status, at), options))
    makeAutoObservable(this, { pages: false }, { autoBind: true })
  }

  show(index: number) {
    if (this.pages[index]) this.selected = index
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
