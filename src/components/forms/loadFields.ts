import { comparer, runInAction } from 'mobx'
import { isEmpty } from '@/common/emptiness'
import { holdsFiles } from './attachedFiles'
import type { FieldConfig, SelectorField, WheelField } from './FieldConfig'
import { FormStore } from './FormStore'
import type { Row } from './rows'
import { fillField, keyOf, widgetOf, withExtras } from './Widget'

/** Under which name a request carries a key of the form. */
const sentAs = (key: string, { copyKmap = [] }: FieldConfig) =>
  copyKmap.find(({ src }) => src === key)?.des ?? key

/** The record that was once chosen, as far as the request still has it. */
function chosenRecord(field: SelectorField | WheelField, record: Row) {
  const { keysMap = [], srcKey = keyOf(field) } = field
  const pairs = keysMap.map(({ src, des }) => [src, record[sentAs(des, field)]])
  const chosen = Object.fromEntries(pairs.filter(([, value]) => !isEmpty(value)))
  return { [srcKey]: record[sentAs(keyOf(field), field)], ...chosen }
}

function savedValue(field: FieldConfig, record: Row) {
  const { copyKmap = [] } = field
  const own = record[sentAs(keyOf(field), field)]
  switch (field.component) {
    case 'SelectorItem':
      return isEmpty(own) ? undefined : chosenRecord(field, record)
    case 'PickerItem':
      return field.keysMap ? chosenRecord(field, record) : own
    case 'CheckItem': {
      const named = copyKmap.find(({ keepKey }) => keepKey)
      return named ? { [named.des]: record[named.des] } : own
    }
    case 'DatePickerItem':
      return record[copyKmap[0]?.des ?? keyOf(field)]
    case 'ContactNumView':
    case 'MatchedButton':
      return Object.fromEntries(copyKmap.map(({ src, des }) => [src, record[des]]))
    default:
      return own
  }
}

/** What a field says, with all that it copies from a chosen record. */
function said(store: FormStore, field: FieldConfig) {
  const chosen = 'keysMap' in field ? (field.keysMap ?? []) : []
  const keys = [
    keyOf(field),
    ...chosen.map(({ des }) => des),
    ...(field.copyKmap ?? []).map(({ src }) => src),
  ]
  return keys.map((key) => store.get(key))
}

/** What a field is filled with; nothing where that is not known. */
type ValueFor = (field: FieldConfig) => unknown

function fill(store: FormStore, fields: readonly FieldConfig[], valueFor: ValueFor, defaults?: FormStore) {
  runInAction(() => {
    // What is not known keeps its default.
    for (const field of fields) widgetOf(field)?.create(store, field)
    for (const field of fields) fillField(store, field, valueFor(field) ?? defaults?.get(keyOf(field)))
  })
}

/** Whether the user has changed a field since the form was filled. */
export const isChanged = (store: FormStore, field: FieldConfig) =>
  store.loaded !== undefined && !comparer.structural(said(store, field), said(store.loaded, field))

/** A choice may empty other fields of its form. Here each of them gets what is right for it anyway. */
const quiet = (field: FieldConfig): FieldConfig => {
  const unheard = {
    onSelected: undefined,
    onValueChanged: undefined,
    onSelectChanged: undefined,
    onTextChange: undefined,
  }
  return { ...field, ...unheard }
}

const choosesVessel = (field: FieldConfig) => 'isVesselCtrl' in field && Boolean(field.isVesselCtrl)
const isOfVessel = (field: FieldConfig) => Boolean(field.ofVessel || field.autoFetch) || choosesVessel(field)

/** Puts a record that `collectFields` made back into the form. */
export const loadFields = (store: FormStore, fields: readonly FieldConfig[], record: Row) =>
  loadValues(store, fields, (field) => savedValue(field, record))

/**
 * Fills a form. When its record comes again, as after a change on another phone, what the user has typed since stays, and all
 * else follows.
 */
export function loadValues(store: FormStore, fields: readonly FieldConfig[], valueFor: ValueFor) {
  const all = withExtras(fields)
  const { loaded } = store
  const now = new FormStore()
  fill(now, all.map(quiet), valueFor)
  store.loaded = now
  if (!loaded) return fill(store, all, valueFor)
  const isSame = (field: FieldConfig, one: FormStore, other: FormStore) =>
    comparer.structural(said(one, field), said(other, field))
  // Files follow one by one.
  const untouched = all.filter((field) => holdsFiles(field) || isSame(field, store, loaded))
  // A vessel brings her particulars: those of one say nothing of another, and the same one brings none anew.
  const isOtherVessel = all.some((field) => choosesVessel(field) && !untouched.includes(field))
  // An amount says nothing without the unit beside it.
  const rows = fields.map((field) => withExtras([field]))
  const whole = rows.filter((row) => row.every((field) => untouched.includes(field))).flat()
  const following = whole.filter((field) =>
    isOtherVessel ? !isOfVessel(field) : !choosesVessel(field) || !isSame(field, loaded, now),
  )
  fill(store, following.map(quiet), valueFor, now)
}
