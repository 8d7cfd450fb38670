import { makeAutoObservable } from 'mobx'
import { SearchHistory } from '@/kit/lists/SearchHistory'

/** What vessels are searched for, and what they have been searched for before. */
export class KeywordSearch {
  keyword = ''
  /** The user is at it. */
  isOpen = false
  readonly history: SearchHistory

  constructor(
    key: string,
    /** What was sent off is looked for elsewhere. */
    private handOver?: (keyword: string) => void,
  ) {
    this.history = new SearchHistory(key)
    makeAutoObservable<this, 'handOver'>(this, { handOver: false }, { autoBind: true })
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

  submit(text: string) {
    const wanted = text.trim()
    this.keyword = this.handOver ? '' : text
    this.close()
    if (wanted) void this.history.add(wanted)
    this.handOver?.(wanted)
  }
}
