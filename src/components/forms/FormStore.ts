import { action, makeObservable, observable } from 'mobx'
import type { FieldConfig } from './FieldConfig'

/**
 * What a form holds, by key. Whoever reads a key draws again when that key changes, and only then.
 * A field whose `destKey` is K keeps its value under K, its shown text under K_display and whether it can be
 * edited under K_enable.
 */
export class FormStore {
  private readonly values = observable.map<string, unknown>(undefined, { deep: false })
  /** What the last check found, by key, until the value changes. */
  private readonly faults = observable.map<string, string>()
  private readonly emptied = observable.box(0)

  /** The line of business of the form. */
  role?: string
  /** The particulars that are typed of a vessel to be advised, and otherwise come with the chosen one. */
  vesselFields: readonly FieldConfig[] = []
  /** The fields that take what is known of a chosen vessel. */
  fetchingFields: readonly FieldConfig[] = []

  constructor() {
    makeObservable(this, { set: action.bound, create: action.bound, clear: action.bound, mark: action.bound })
  }

  get<Value = unknown>(key: string) {
    return this.values.get(key) as Value | undefined
  }

  has(key: string) {
    return this.values.has(key)
  }

  set(key: string, value: unknown) {
    this.values.set(key, value)
    this.faults.delete(key)
  }

  /** Sets what is not there yet. */
  create(values: Record<string, unknown>) {
    for (const [key, value] of Object.entries(values)) if (!this.has(key)) this.set(key, value)
  }

  /** Starts anew: a form that is drawn takes its defaults again. */
  clear() {
    Object.assign(this, { role: undefined, vesselFields: [], fetchingFields: [] })
    this.values.clear()
    this.faults.clear()
    this.emptied.set(this.timesEmptied + 1)
  }

  /** What concerns several fields; two lists of fields may share a store. */
  describe({
    role,
    vesselFields,
    fetchingFields,
  }: Partial<Pick<FormStore, 'role' | 'vesselFields' | 'fetchingFields'>>) {
    this.role = role ?? this.role
    this.vesselFields = vesselFields ?? this.vesselFields
    if (fetchingFields?.length) this.fetchingFields = fetchingFields
  }

  get timesEmptied() {
    return this.emptied.get()
  }

  faultOf(key: string) {
    return this.faults.get(key)
  }

  /** Marks one field as wrong, or none. */
  mark(key?: string, message = '') {
    this.faults.replace(key ? { [key]: message } : {})
  }

  getNationalityList?(done: (names: { name: string }[]) => void): void
}
