import { makeAutoObservable } from 'mobx'
import { type LoadPage, Pages, type PagesOptions } from '@/components/lists/Pages'
import type { SearchHistory } from './SearchHistory'

/** What a search screen asks for and has found. Without a keyword it asks the server nothing. */
export class ListSearch<Row> {
  keyword = ''
  readonly results: Pages<Row>

  constructor(
    load: (keyword: string, at: Parameters<LoadPage<Row>>[0]) => ReturnType<LoadPage<Row>>,
    readonly history?: SearchHistory,
    options?: PagesOptions<Row>,
  ) {
    this.results = new Pages<Row>((at) => load(this.keyword, at), options)
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** For a text that is still being typed. */
  search(text: string) {
    this.keyword = text.trim()
    if (this.keyword) void this.results.restart()
    else this.results.replace([])
  }

  /** After another screen: what was found may have changed there. */
  renew() {
    if (this.keyword) void this.results.refresh()
  }

  /** For a text that was sent off: it goes into the history. */
  submit(text: string) {
    if (text.trim() !== this.keyword || this.results.status === 'failed') this.search(text)
    if (this.keyword) void this.history?.add(this.keyword)
  }
}
