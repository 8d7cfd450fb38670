import { action, computed, makeObservable, observable } from 'mobx'

/**
 * An observable list that holds one item for each value of its key field: a newer one replaces the one it had.
 * Items without that value are all kept, and so are all items when there is no key. Stores may extend it.
 */
export class ObsUuKeyArray<Item extends object> {
  list: Item[] = []
  private readonly key?: string

  constructor({ key }: { key?: string } = {}) {
    this.key = key
    makeObservable<this, 'put'>(this, {
      list: observable.shallow,
      length: computed,
      replace: action.bound,
      push: action.bound,
      unshift: action.bound,
      concat: action.bound,
      remove: action.bound,
      replaceAt: action.bound,
      put: action,
    })
  }

  get length() {
    return this.list.length
  }

  replace(items: readonly Item[]) {
    this.put(items)
  }

  push(item: Item) {
    this.put([...this.list, item])
  }

  unshift(item: Item) {
    this.put([item, ...this.list.filter((other) => !this.isSame(other, item))])
  }

  concat(items: readonly Item[]) {
    this.put([...this.list, ...items])
  }

  /** Takes a position, or an item, which is found by its key. */
  remove(at: number | Item, count = 1) {
    const start = this.placeOf(at)
    if (start >= 0) this.list.splice(start, count)
  }

  /** The same. If the item has gone meanwhile, the new one comes last. */
  replaceAt(at: number | Item, count: number, item: Item) {
    const found = this.placeOf(at)
    const start = found < 0 ? this.length : found
    const isOther = (other: Item) => !this.isSame(other, item)
    const before = this.list.slice(0, start).filter(isOther)
    this.put([...before, item, ...this.list.slice(start + count).filter(isOther)])
  }

  private placeOf(at: number | Item) {
    return typeof at === 'number' ? at : this.list.findIndex((other) => this.isSame(other, at))
  }

  private idOf(item: Item) {
    const id = this.key && (item as Record<string, unknown>)[this.key]
    return id === '' || id === null ? undefined : id
  }

  private isSame(one: Item, other: Item) {
    const id = this.idOf(one)
    return one === other || (id !== undefined && id === this.idOf(other))
  }

  private put(items: readonly Item[]) {
    const places = new Map<unknown, number>()
    const list: Item[] = []
    for (const item of items) {
      const id = this.idOf(item)
      const place = places.get(id) ?? list.length
      if (id !== undefined) places.set(id, place)
      list[place] = item
    }
    this.list = list
  }
}
