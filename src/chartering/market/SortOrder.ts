import { makeAutoObservable } from 'mobx'
import type { Sort } from '../api/CargoApi'

export interface SortItem {
  /** The key of its text. */
  sortText: string
  /** What the server calls it. */
  sortKey: string
  /** 0: ascending, 1: descending, -1: the list is sorted by another one. */
  sortType: -1 | 0 | 1
}

/** What a market list is sorted by: at first by the first, ascending. */
export class SortOrder {
  readonly items: SortItem[]

  constructor(...choices: [sortText: string, sortKey: string][]) {
    this.items = choices.map(([sortText, sortKey], index) => ({
      sortText,
      sortKey,
      sortType: index ? -1 : 0,
    }))
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** The one in force turns round. */
  press(pressed: SortItem) {
    const next = pressed.sortType === 0 ? 1 : 0
    for (const item of this.items) item.sortType = item === pressed ? next : -1
  }

  get sorts(): Sort[] {
    return this.items
      .filter(({ sortType }) => sortType > -1)
      .map(({ sortKey, sortType }) => ({ sortName: sortKey, sortBy: sortType === 0 ? 'ASC' : 'DESC' }))
  }
}

const UPDATED: [string, string] = ['CH_list_Last_Updated', 'lastUpdated']

export const cargoOrder = () => new SortOrder(['CH_list_laycan', 'laycan'], UPDATED)
export const vesselOrder = () => new SortOrder(['CH_list_openDate', 'openDate'], UPDATED)
/** Cargoes by their laycan, vessels by their open date. */
export const mixedOrder = () => new SortOrder(['CH_list_laycan_and_openDate', 'laycan/openDate'], UPDATED)
