import { action, comparer, makeObservable, observable } from 'mobx'
import { once } from '@/common/once'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { alerts } from '@/core/feedback/alerts'
import { translate } from '@/i18n/translate'
import type { Check } from './Check'
import type { FieldConfig } from './FieldConfig'

/**
 * What a form holds, by key; every screen with a form makes one of its own. Whoever reads a key draws again when
 * that key changes, and only then.
 * A field whose `destKey` is K keeps its value under K, its shown text under K_display and whether it can be
 * edited under K_enable.
 */
export class FormStore {
  private readonly values = observable.map<string, unknown>(undefined, { deep: false })
  private readonly lastCheck = observable.box<Check | undefined>(undefined, { deep: false })
  private readonly emptied = observable.box(0)

  /** The fields that come with a chosen vessel, or are typed while it is to be advised. */
  vesselFields: readonly FieldConfig[] = []
  /** In a form that describes a vessel, the fields that take what is known of the chosen one. */
  fetchingFields: readonly FieldConfig[] = []
  /** The record that `loadFields` has put in last, as this form shows it. Without it, the next one fills all fields. */
  loaded?: FormStore

  constructor() {
    makeObservable(this, {
      set: action.bound,
      create: action.bound,
      follow: action.bound,
      clear: action.bound,
      check: action.bound,
    })
  }

  get<Value = unknown>(key: string) {
    return this.values.get(key) as Value | undefined
  }

  has(key: string) {
    return this.values.has(key)
  }

  set(key: string, value: unknown) {
    this.values.set(key, value)
  }

  /** Sets what is not there yet. */
  create(values: Record<string, unknown>) {
    for (const [key, value] of Object.entries(values)) if (!this.has(key)) this.set(key, value)
  }

  /** All that it holds. */
  get held() {
    return Object.fromEntries(this.values)
  }

  /** Takes what has come since `before`, and leaves what the user has changed. */
  follow(before: FormStore, now: FormStore) {
    for (const [key, value] of now.values)
      if (comparer.structural(this.get(key), before.get(key))) this.set(key, value)
  }

  /** Starts anew: a form that is drawn takes its defaults again. */
  clear() {
    Object.assign(this, { vesselFields: [], fetchingFields: [], loaded: undefined })
    this.values.clear()
    this.lastCheck.set(undefined)
    this.emptied.set(this.timesEmptied + 1)
  }

  /** What concerns several fields; two lists of fields may share a store. */
  describe(fields: readonly FieldConfig[]) {
    const vesselFields = fields.filter(({ ofVessel }) => ofVessel)
    const fetchingFields = fields.filter(({ autoFetch }) => autoFetch)
    if (vesselFields.length) this.vesselFields = vesselFields
    if (fetchingFields.length) this.fetchingFields = fetchingFields
  }

  get timesEmptied() {
    return this.emptied.get()
  }

  /** What the last check found, until it is put right. */
  faultOf(key: string) {
    return this.lastCheck.get()?.faultAt(key)
  }

  /** The same, anew with each check: whoever follows it shows the field again. */
  toldOf(key: string) {
    const told = this.lastCheck.get()?.told
    return told?.at === key ? told : undefined
  }

  /** Answers whether the form may be sent. */
  check(check: Check) {
    this.lastCheck.set(check)
    return check.passes()
  }

  getNationalityList = once(async (done: (names: { name: string }[]) => void) => {
    const { data } = await REVIZERodirad.nationalityList(true, {})
    if (Array.isArray(data)) return done(data.map((name) => ({ name })))
    alerts.show({
      title: translate('createrfq_common_sorry'),
      message: translate('createrfq_common_getNationality_fail'),
      buttons: [{ text: translate('lang_OK') }],
    })
  })
}
