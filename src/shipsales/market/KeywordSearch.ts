import { makeAutoObservable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { fastSearchPdaOrFda } from '@/core/api/orders'
import { SearchHistory } from '@/kit/lists/SearchHistory'

/** What vessels are searched for, and what they have been searched for before. */
export class KeywordSearch {
  keyword = ''
  /** The user is at it. */
  isOpen = false
  /** What the typed text may become. */
  suggestions: readonly string[] = []
  private suggest = latest(fastSearchPdaOrFda)
  readonly history: SearchHistory

  constructor(
    key: string,
    /** What was sent off is looked for elsewhere. */
    private handOver?: (keyword: string) => void,
  ) {
    this.history = new SearchHistory(key)
    makeAutoObservable<this, 'handOver' | 'suggest'>(
      this,
      { handOver: false, suggest: false },
      { autoBind: true },
    )
  }

  open() {
    this.isOpen = true
  }

  close() {
    this.isOpen = false
  }

  /** For a text that is still being typed. */
  type(text: string) {
    this.keyword = text
  }

  /** The same, with texts that it may become. */
  async fastSearch(text: string) {
    this.type(text)
    const keyword = text.trim()
    const found = keyword ? await this.suggest(keyword) : []
    if (found && this.keyword === text)
      runInAction(() => {
        this.suggestions = found
      })
  }

  submit(text: string) {
    const wanted = text.trim()
    this.keyword = this.handOver ? '' : text
    this.close()
    if (wanted) void this.history.add(wanted)
    this.handOver?.(wanted)
  }
}
