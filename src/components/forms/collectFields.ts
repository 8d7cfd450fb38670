import { isEmpty, isPlainRecord } from '@/common/emptiness'
import { type Attachment, storedFiles } from '@/common/files/attachments'
import { MyParseFloat, MyParseInt } from '@/common/numbers'
import { deepCopy } from '@/common/records'
import { holdsFiles } from './attachedFiles'
import type { FieldConfig, KeyPair, TextField } from './FieldConfig'
import type { FormStore } from './FormStore'
import type { Row } from './rows'
import { isHidden, keyOf, withExtras } from './Widget'

/** No number where nothing was typed, but 0 for whole numbers. */
const numberOf = (text: string | undefined, { valueCheck }: TextField) =>
  valueCheck === 'float' ? (isEmpty(text) ? null : MyParseFloat(text)) : MyParseInt(text)

const asSent = (line: Row, childKmap: KeyPair[]) =>
  Object.fromEntries(childKmap.map(({ src, des }) => [des, line[src] ?? null]))

function ownValue(store: FormStore, field: FieldConfig): Row {
  const key = keyOf(field)
  const value = store.get(key)
  if (holdsFiles(field)) return { [key]: storedFiles((value ?? []) as Attachment[]) }
  if ('valueCheck' in field && field.valueCheck) return { [key]: numberOf(value as string, field) }
  if ('childKmap' in field && field.childKmap && Array.isArray(value)) {
    const { childKmap, extraKey } = field
    const sum = extraKey && { [extraKey]: store.get(extraKey) }
    return { ...sum, [key]: value.filter(isPlainRecord).map((line) => asSent(line, childKmap)) }
  }
  return { [key]: deepCopy(value) }
}

function copiedValues(store: FormStore, { copyKmap = [] }: FieldConfig): Row {
  const values: Row = {}
  for (const { src, des, keepKey } of copyKmap) {
    if (!keepKey) values[des] = deepCopy(store.get(src))
    else if (store.get(src) === true) values[des] = src
  }
  return values
}

const isNothing = (value: unknown) => isEmpty(value) || value === 0 || value === false

/**
 * The values of a form, as a request takes them. Fields that are not shown are left out.
 * `isPlain`: of every field, shown or not, but without optional ones that are empty.
 */
export function collectFields<Values = Row>(
  store: FormStore,
  fields: readonly FieldConfig[],
  isPlain = false,
) {
  const values: Row = {}
  for (const field of withExtras(fields)) {
    if (!isPlain && isHidden(store, field)) continue
    // A cargo type is sent by its name, which its copies lack.
    const isCopied = !isEmpty(field.copyKmap) && (isPlain || field.destKey !== 'cargoType')
    if (isCopied) Object.assign(values, copiedValues(store, field))
    else if (field.destKey) {
      Object.assign(values, ownValue(store, field))
      const key = keyOf(field)
      if (isPlain && !field.must && isNothing(values[key])) delete values[key]
    }
  }
  return values as Values
}
