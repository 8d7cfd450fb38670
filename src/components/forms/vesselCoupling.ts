import { isEmpty, isPlainRecord } from '@/common/emptiness'
import type { FieldConfig, SelectorField } from './FieldConfig'
import type { FormStore } from './FormStore'
import { displayKey, enableKey, fillField, keyOf, widgetOf } from './Widget'

type Fields = Record<string, unknown>

const isSelector = (field: FieldConfig): field is SelectorField => field.component === 'SelectorItem'

function emptyField(store: FormStore, field: FieldConfig) {
  const copies = isSelector(field) ? (field.keysMap ?? []) : []
  for (const key of [keyOf(field), displayKey(field), ...copies.map(({ des }) => des)]) store.set(key, '')
}

/** Of a vessel to be advised the particulars are typed; otherwise it is chosen, and brings them along. */
export function applyToBeAdvised(store: FormStore, isToBeAdvised: boolean) {
  for (const field of store.vesselFields) {
    widgetOf(field)?.create(store, field)
    const isVessel = isSelector(field) && field.ctrlKey !== undefined
    store.set(enableKey(field), isVessel !== isToBeAdvised)
  }
}

export function forgetVessel(store: FormStore) {
  for (const field of store.vesselFields) emptyField(store, field)
}

/** `isChosen`: by the user just now, so that nothing of the vessel before may stay. */
export function fillParticulars(store: FormStore, record: Fields, isChosen?: boolean) {
  for (const field of store.vesselFields) {
    if (!field.srcKey || (isSelector(field) && field.ctrlKey)) continue
    const value = record[field.srcKey]
    if (!isEmpty(value)) fillField(store, field, isSelector(field) ? { [field.srcKey]: value } : value)
    else if (isChosen) emptyField(store, field)
  }
}

function fetched(record: Fields, fetchKey: FieldConfig['fetchKey']) {
  if (typeof fetchKey === 'string') return record[fetchKey]
  if (Array.isArray(fetchKey))
    return fetchKey
      .map((key) => record[key])
      .filter((value) => !isEmpty(value))
      .join('/')
  const [name, key] = Object.entries(fetchKey ?? {})[0] ?? []
  const part = name && record[name]
  return key && isPlainRecord(part) ? part[key] : undefined
}

/** In a form that describes a vessel, the fields take what is known of the chosen one. `isOther`: in place of another vessel. */
export function fetchFields(store: FormStore, record: Fields, isOther?: boolean) {
  for (const field of store.fetchingFields) {
    const value = fetched(record, field.fetchKey)
    if (isEmpty(value)) {
      if (isOther) emptyField(store, field)
      continue
    }
    const key = field.fetchDes ?? keyOf(field)
    fillField(store, field, isSelector(field) ? { [key]: value } : value)
  }
}
