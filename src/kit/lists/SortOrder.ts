import { makeAutoObservable } from 'mobx'

export interface Sort {
  sortName: string
  sortBy: 'ASC' | 'DESC'
}

export interface SortItem {
  /** The key of its text. */
  sortText: string
  /** What the server calls it. */
  sortKey: string
  /** 0: ascending, 1: descending, -1: the list is sorted by another one. */
  sortType: -1 | 0 | 1
}

/** What a list is sorted by: at first by the first, ascending. */
export class SortOrder {
  readonly items: SortItem[]

  constructor(
    choices: readonly (readonly [sortText: string, sortKey: string])[],
    /** The server has an order of its own: the list begins in it, and a third press leads back to it. */
    private hasOwnOrder = false,
  ) {
    this.items = choices.map(([sortText, sortKey], index) => ({
      sortText,
      sortKey,
      sortType: index || hasOwnOrder ? -1 : 0,
    }))
    makeAutoObservable<this, 'hasOwnOrder'>(this, { hasOwnOrder: false }, { autoBind: true })
  }

  /** The one in force turns round. */
  press(pressed: SortItem) {
    const afterDown = this.hasOwnOrder ? -1 : 0
    const next = pressed.sortType === 0 ? 1 : pressed.sortType === 1 ? afterDown : 0
    for (const item of this.items) item.sortType = item === pressed ? next : -1
  }

  get sorts(): Sort[] {
    return this.items
      .filter(({ sortType }) => sortType > -1)
      .map(({ sortKey, sortType }) => ({ sortName: sortKey, sortBy: sortType === 0 ? 'ASC' : 'DESC' }))
  }
}
