import { makeAutoObservable, observable } from 'mobx'
import { inARow } from '@/i18n/inARow'
import { nameIn } from './filterNames'
import type { FilterOption } from './filters'

/** One thing that a list is narrowed by. */
export interface FilterGroup<Id extends string = string> {
  id: Id
  /** Key. */
  title: string
  options: readonly FilterOption[]
  /** One of them, or all. */
  isSingle?: boolean
}

/** By the group. */
type Choices = Readonly<Record<string, readonly string[] | undefined>>

/** What a list is narrowed by. What is ticked holds once the user confirms it. */
export class OptionFilter<Id extends string> {
  confirmed: Choices
  ticked: Choices = {}
  isOpen = false
  /** The one group that the sheet shows, in place of all. */
  only?: Id = undefined

  constructor(
    readonly groups: readonly FilterGroup<Id>[],
    /** Without the user's doing. */
    private readonly first: Choices = {},
  ) {
    this.confirmed = first
    makeAutoObservable<this, 'first'>(
      this,
      { groups: false, first: false, confirmed: observable.ref, ticked: observable.ref },
      { autoBind: true },
    )
  }

  chosen(id: Id): string[] {
    return [...(this.confirmed[id] ?? [])]
  }

  isTicked(id: Id, value: string) {
    return this.ticked[id]?.includes(value) ?? false
  }

  /** "Dry Bulk, Tanker". */
  namesOf({ id, options }: FilterGroup<Id>) {
    return inARow(this.chosen(id).map((value) => nameIn(options, value) ?? value))
  }

  /** How much the list is narrowed by. */
  get count() {
    return this.groups.reduce((count, { id }) => count + this.chosen(id).length, 0)
  }

  private get shownGroups() {
    return this.groups.filter(({ id }) => !this.only || id === this.only)
  }

  /** The one thing that can be chosen holds at once. */
  get isInstant() {
    return this.only !== undefined && this.shownGroups.every(({ isSingle }) => isSingle)
  }

  open(only?: Id) {
    this.ticked = this.confirmed
    this.only = only
    this.isOpen = true
  }

  close() {
    this.isOpen = false
  }

  toggle({ id, isSingle }: FilterGroup<Id>, value: string) {
    const values = (!isSingle && this.ticked[id]) || []
    const others = values.filter((other) => other !== value)
    const isNew = others.length === values.length
    this.ticked = { ...this.ticked, [id]: isNew ? [...others, value] : others }
    if (this.isInstant) this.apply()
  }

  /** All of a group. */
  tickAll({ id }: FilterGroup<Id>) {
    this.ticked = { ...this.ticked, [id]: [] }
    if (this.isInstant) this.apply()
  }

  /** Of what the sheet shows. */
  reset() {
    this.ticked = { ...this.ticked, ...Object.fromEntries(this.shownGroups.map(({ id }) => [id, []])) }
  }

  apply() {
    this.confirmed = this.ticked
    this.isOpen = false
  }

  /** From elsewhere: a way in that means a part of the list. */
  choose(choices: Choices) {
    this.confirmed = { ...this.first, ...choices }
  }

  clear() {
    this.confirmed = {}
  }
}
