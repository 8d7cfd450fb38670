import { runInAction } from 'mobx'
import { isEmpty } from '@/common/emptiness'
import type { FieldConfig, SelectorField, WheelField } from './FieldConfig'
import type { FormStore } from './FormStore'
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

/** Puts a record that `collectFields` made back into the form. */
export function loadFields(store: FormStore, fields: readonly FieldConfig[], record: Row) {
  const all = withExtras(fields)
  runInAction(() => {
    // What the record lacks keeps its default.
    for (const field of all) widgetOf(field)?.create(store, field)
    for (const field of all) fillField(store, field, savedValue(field, record))
  })
}
