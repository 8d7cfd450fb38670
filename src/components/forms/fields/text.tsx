import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { CheckFloat, CheckInt } from '@/common/NumberFormat'
import { FieldRow } from '@/components/inputs/FieldRow'
import { MySize } from '@/components/look/AppDimens'
import type { FieldConfig } from '../FieldConfig'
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

const MAX = 10_000_000_000

/** Numbers are kept as they are shown, with their separators. */
function numberText(text: string, valueCheck: FieldConfig['valueCheck']) {
  if (!text || !valueCheck) return text
  return (valueCheck === 'float' ? CheckFloat(text, MAX, 0.01) : CheckInt(text, MAX, 1)).number
}

function write(store: FormStore, field: FieldConfig, typed: string) {
  const text = numberText(typed, field.valueCheck)
  store.set(keyOf(field), text)
  store.set(displayKey(field), text)
  field.onTextChange?.(typed)
}

export const TextInputItem: Widget = {
  create(store, field) {
    const isNew = !store.has(keyOf(field))
    store.create({ [keyOf(field)]: field.defValue ?? '', ...enabling(field) })
    store.create({ [displayKey(field)]: textOf(store.get(keyOf(field))) })
    if (isNew && field.initDefValue && isGiven(field.defValue)) write(store, field, textOf(field.defValue))
  },
  load(store, field) {
    loadEnabling(store, field)
    const value = plainDefault(field)
    if (isGiven(value)) write(store, field, textOf(value))
  },
  View: observer(function TextInputItem({ field, store }: FieldProps) {
    return (
      <FieldRow
        {...rowOf({ field, store })}
        input={{
          value: store.get(displayKey(field)) ?? '',
          onChangeText: (text) => write(store, field, text),
          keyboardType: field.keyboard,
          autoCapitalize: field.keyboard === 'email-address' ? 'none' : undefined,
        }}
      />
    )
  }),
}

export const RemarkInput: Widget = {
  create(store, field) {
    const start = field.initDefValue ? textOf(field.defValue) : ''
    store.create({ [keyOf(field)]: start, ...enabling(field) })
  },
  load(store, field) {
    loadEnabling(store, field)
    const value = plainDefault(field)
    if (isGiven(value)) store.set(keyOf(field), textOf(value))
  },
  View: observer(function RemarkInput({ field, store }: FieldProps) {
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
