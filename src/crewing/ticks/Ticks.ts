import { makeAutoObservable, observable } from 'mobx'

interface Row {
  id: string
}

/** Which rows of a list are ticked, for one action on all of them. They stay so when the list renews itself. */
export class Ticks {
  /** "Select all" is on: what another search or tab lists first is ticked too. */
  all = false
  private ids = observable.set<string>()
  private isNew = false

  constructor() {
    makeAutoObservable<this, 'isNew'>(this, { isNew: false }, { autoBind: true })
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

  /** The user has asked for other rows. */
  startAnew() {
    this.ids.clear()
    this.isNew = true
  }

  /** Rows that have come from the server. What comes later waits for the user's own tick. */
  meet(rows: readonly Row[]) {
    if (this.isNew && this.all) for (const { id } of rows) this.ids.add(id)
    this.isNew = false
  }

  clear() {
    this.all = false
    this.ids.clear()
  }
}
