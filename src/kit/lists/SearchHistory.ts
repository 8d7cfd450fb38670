import { makeAutoObservable, runInAction } from 'mobx'
import { AppStorage } from '@/common/AppStorage'
import { ownKey } from '@/core/user/ownKey'

interface Searched {
  text: string
  updateTime: number
}

const NINETY_DAYS = 90 * 24 * 60 * 60 * 1000

/** The last ten searches, newest first, kept on the phone under a key, for nobody but the user who searched. */
export class SearchHistory {
  entries: Searched[] = []

  constructor(private name: string) {
    makeAutoObservable<this, 'key'>(this, { key: false }, { autoBind: true })
  }

  private get key() {
    return ownKey(this.name)
  }

  async load() {
    const stored = await AppStorage.loadHistoryData<Searched>(this.key)
    const since = Date.now() - NINETY_DAYS
    runInAction(() => {
      this.entries = stored.filter(({ updateTime }) => !(updateTime < since))
    })
  }

  async add(text: string) {
    // Written before the earlier ones are read, it would be the only one left.
    await this.load()
    AppStorage.saveHistoryData(this.entries, { text, updateTime: Date.now() }, 'text', this.key, 10)
  }

  clear() {
    this.entries = []
    void AppStorage.saveToStorage([], this.key)
  }
}
