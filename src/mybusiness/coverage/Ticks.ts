import { makeAutoObservable } from 'mobx'

export interface TickRow {
  key: string
  name: string
}

/** Rows of which several are ticked. What the user has ticked stays when they are read again. */
export class Ticks {
  /** The tick for all rows. Single ones leave it as it is. */
  all = false
  private changes = new Map<string, boolean>()

  constructor(
    private read: () => readonly TickRow[],
    /** The keys of those that were ticked before. */
    private saved: () => readonly string[] = () => [],
  ) {
    makeAutoObservable<this, 'read' | 'saved'>(this, { read: false, saved: false }, { autoBind: true })
  }

  get rows() {
    return this.read()
  }

  /** In the order of the rows. */
  get chosen() {
    return this.rows.map(({ key }) => key).filter((key) => this.has(key))
  }

  has(key: string) {
    return this.changes.get(key) ?? this.saved().includes(key)
  }

  /** For a form that outlives the application. */
  get written() {
    return { all: this.all, changes: [...this.changes] }
  }

  takeBack({ all, changes }: Ticks['written']) {
    this.all = all
    this.changes = new Map(changes)
  }

  toggle(key: string) {
    this.changes.set(key, !this.has(key))
  }

  toggleAll() {
    this.all = !this.all
    for (const { key } of this.rows) this.changes.set(key, this.all)
  }

  clear() {
    this.all = false
    this.changes.clear()
  }
}
