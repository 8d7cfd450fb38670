import { makeAutoObservable, runInAction } from 'mobx'
import { loadValue, saveValue } from '@/core/storage/stored'

/** Whether lists of a kind stand two in a row. The phone keeps what the user has chosen. */
export class ListLayout {
  constructor(
    private key: string,
    public isGrid: boolean,
  ) {
    makeAutoObservable<this, 'key'>(this, { key: false }, { autoBind: true })
  }

  async load() {
    const stored = await loadValue<boolean>(this.key)
    if (stored !== undefined) runInAction(() => Object.assign(this, { isGrid: stored }))
  }

  toggle() {
    this.isGrid = !this.isGrid
    void saveValue(this.key, this.isGrid)
  }
}
