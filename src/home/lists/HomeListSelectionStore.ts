import { makeAutoObservable, observable } from 'mobx'
import { forgetAtSignOut } from '@/core/user/userData'

/** What is chosen in a filter, one entry for each of its fields. */
export type FilterSelection = unknown[]

/** The filters of the list that is open. */
class Selections {
  /** By the number of the list. */
  private selections: Record<number, FilterSelection | undefined> = {}
  /** A filter has changed, and the list below it has not loaded anew yet. */
  needReloadListData = false

  constructor() {
    makeAutoObservable<this, 'selections'>(this, { selections: observable.shallow }, { autoBind: true })
    forgetAtSignOut(this.clearAllSelection)
  }

  getSelectionById(list: number) {
    return this.selections[list] ?? []
  }

  setSelectionById(list: number, selection: FilterSelection) {
    this.needReloadListData = true
    this.selections[list] = selection
  }

  clearAllSelection() {
    this.selections = {}
  }
}

export const HomeListSelectionStore = new Selections()
