import { observer } from 'mobx-react-lite'
import { isEmpty } from '@/common/emptiness'
import { FieldRow } from '@/components/inputs/FieldRow'
import { openWheels } from '@/components/inputs/wheels'
import type { WheelField } from '../FieldConfig'
import type { FormStore } from '../FormStore'
import { findRow, type Row } from '../rows'
import {
  displayKey,
  enabling,
  type FieldProps,
  isGiven,
  keyOf,
  loadEnabling,
  nameOf,
  rowOf,
  say,
  textOf,
  type Widget,
} from '../Widget'

const valueKey = ({ daValKey = 'value' }: WheelField) => daValKey
const labelKey = ({ daLabKey = 'label' }: WheelField) => daLabKey

/** The wheel's own state: the chosen value, in a list. */
const cacheKey = (field: WheelField) => `${keyOf(field)}_cache`

function stateOf(field: WheelField, row: Row = {}): [string, unknown][] {
  const value = row[valueKey(field)] ?? ''
  return [
    [keyOf(field), value],
    [cacheKey(field), [value]],
    [displayKey(field), textOf(row[labelKey(field)])],
    // They may take the place of the value.
    ...(field.keysMap ?? []).map(({ src, des }): [string, unknown] => [des, row[src] ?? '']),
  ]
}

function pick(store: FormStore, field: WheelField, row?: Row) {
  for (const [key, value] of stateOf(field, row)) store.set(key, value)
  if (field.keysMap) field.onValueChanged?.(store.get(keyOf(field)))
}

export const PickerItem: Widget<WheelField> = {
  /** Here `defValue` is the position of a row. */
  create(store, field) {
    const isNew = !store.has(keyOf(field))
    const rows = (field.data ?? []) as Row[]
    if (isNew)
      store.create(
        Object.fromEntries(
          stateOf(field, isGiven(field.defValue) ? rows[Number(field.defValue)] : undefined),
        ),
      )
    store.create(enabling(field))
  },
  load(store, field) {
    loadEnabling(store, field)
    if (!isGiven(field.defValue)) return
    const key = field.keysMap ? labelKey(field) : valueKey(field)
    const row = findRow(field.data ?? [], key, field.defValue)
    if (row) pick(store, field, row)
  },
  View: observer(function PickerItem({ field, store }: FieldProps<WheelField>) {
    const { data = [] } = field
    const open = async () => {
      const rows = (data as Row[]).map((row) => ({
        value: row[valueKey(field)],
        label: say(textOf(row[labelKey(field)])),
      }))
      const values = await openWheels({
        data: rows,
        value: store.get<unknown[]>(cacheKey(field)),
        title: say(field.title) || nameOf(field),
      })
      if (values) pick(store, field, findRow(data, valueKey(field), values[0]))
    }
    return (
      <FieldRow
        {...rowOf({ field, store })}
        value={say(store.get(displayKey(field)))}
        end="down"
        onPress={isEmpty(data) ? undefined : () => void open()}
      />
    )
  }),
}
