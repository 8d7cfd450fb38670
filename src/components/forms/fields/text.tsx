import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { writtenNumber } from '@/common/numbers'
import { FieldRow } from '@/components/inputs/FieldRow'
import { MySize } from '@/components/look/AppDimens'
import type { RemarkField, TextField } from '../FieldConfig'
import type { FormStore } from '../FormStore'
import {
  displayKey,
  enabling,
  type FieldProps,
  isGiven,
  keyOf,
  loadEnabling,
  plainDefault,
  rowOf,
  textOf,
  type Widget,
} from '../Widget'

/** Only numbers have any. */
const decimalsOf = ({ valueCheck, decimals = 2 }: TextField) =>
  valueCheck && (valueCheck === 'float' ? decimals : 0)

/** Numbers are kept as they are shown, with their separators. */
function write(store: FormStore, field: TextField, typed: string) {
  const decimals = decimalsOf(field)
  const text = decimals === undefined ? typed : writtenNumber(typed, decimals)
  store.set(keyOf(field), text)
  store.set(displayKey(field), text)
  field.onTextChange?.(typed)
}

export const TextInputItem: Widget<TextField> = {
  create(store, field) {
    const isNew = !store.has(keyOf(field))
    store.create({ [keyOf(field)]: field.defValue ?? '', ...enabling(field) })
    store.create({ [displayKey(field)]: textOf(store.get(keyOf(field))) })
    const isChecked = field.initDefValue || field.valueCheck
    if (isNew && isChecked && isGiven(field.defValue)) write(store, field, textOf(field.defValue))
  },
  load(store, field) {
    loadEnabling(store, field)
    const value = plainDefault(field)
    if (isGiven(value)) write(store, field, textOf(value))
  },
  View: observer(function TextInputItem({ field, store }: FieldProps<TextField>) {
    return (
      <FieldRow
        {...rowOf({ field, store })}
        input={{
          value: textOf(store.get(displayKey(field))),
          decimals: decimalsOf(field),
          // Keyboards put a blank behind an address that they complete.
          onChangeText: (text) => write(store, field, field.isemail ? text.trim() : text),
          keyboardType: field.valueCheck ? undefined : field.keyboard,
        }}
      />
    )
  }),
}

export const RemarkInput: Widget<RemarkField> = {
  create(store, field) {
    const start = field.initDefValue ? textOf(field.defValue) : ''
    store.create({ [keyOf(field)]: start, ...enabling(field) })
  },
  load(store, field) {
    loadEnabling(store, field)
    const value = plainDefault(field)
    if (isGiven(value)) store.set(keyOf(field), textOf(value))
  },
  View: observer(function RemarkInput({ field, store }: FieldProps<RemarkField>) {
    return (
      <FieldRow
        {...rowOf({ field, store })}
        input={{
          multiline: true,
          clear: true,
          counter: field.maxChar !== undefined,
          maxLength: field.maxChar,
          editable: field.editable,
          value: store.get(keyOf(field)) ?? '',
          onChangeText: (text) => store.set(keyOf(field), text),
          style: styles.remark,
        }}
      />
    )
  }),
}

const styles = StyleSheet.create({ remark: { minHeight: MySize(80) } })
