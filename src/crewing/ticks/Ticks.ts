import { makeAutoObservable, observable } from 'mobx'

interface Row {
  id: string
}

/** Which rows of a list are ticked, for one action on all of them. */
export class Ticks {
  /** "Select all" is on: what is listed anew is ticked too. */
  all = false
  private ids = observable.set<string>()

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  has({ id }: Row) {
    return this.ids.has(id)
  }

  toggle(row: Row, rows: readonly Row[]) {
    if (!this.ids.delete(row.id)) this.ids.add(row.id)
    this.all = rows.every(this.has)
  }

  toggleAll(rows: readonly Row[]) {
    this.all = !this.all
    for (const { id } of rows) this.all ? this.ids.add(id) : this.ids.delete(id)
  }

  /** Rows that have come from the server. Those of later pages wait for the user's own tick. */
  meet(rows: readonly Row[], isFirstPage: boolean) {
    for (const { id } of rows) isFirstPage && this.all ? this.ids.add(id) : this.ids.delete(id)
  }

  clear() {
    this.all = false
    this.ids.clear()
  }
}
