import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { MyParseInt } from '@/common/numbers'
import { ObsUuKeyArray } from '@/common/ObsUuKeyArray'
import { AddButton } from '@/components/buttons/AddButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { LinesField } from '../FieldConfig'
import type { FormStore } from '../FormStore'
import type { Row } from '../rows'
import {
  displayKey,
  enabling,
  type FieldProps,
  isEnabled,
  keyOf,
  loadEnabling,
  rowOf,
  say,
  type Widget,
} from '../Widget'
import { LineRow, type RowKind } from './LineRow'

export function rowKindOf({ rowKind, component, label, btnTitle }: LinesField): RowKind {
  if (rowKind) return rowKind
  if (component === 'SSProManageList') return 'supply'
  const words = `${label} ${btnTitle}`
  if (/fuel|燃料/i.test(words)) return 'fuel'
  return /crew|职位/i.test(words) ? 'crew' : 'cargo'
}

const copyOf = (lines: ObsUuKeyArray<Row>) => lines.list.map((line) => ({ ...line }))

function takeLines(store: FormStore, field: LinesField, list: Row[]) {
  store.set(keyOf(field), list)
  const sum = list.reduce((total, { min }) => total + MyParseInt(min as string), 0)
  if (field.extraKey) store.set(field.extraKey, sum)
}

/** The value of the field follows its lines, whoever changes them. */
function createLines(store: FormStore, field: LinesField) {
  store.create(enabling(field))
  if (store.has(displayKey(field))) return
  const lines = new ObsUuKeyArray<Row>({ key: field.unikey })
  lines.replace(store.get<Row[]>(keyOf(field)) ?? [])
  store.set(displayKey(field), lines)
  // Within an action, it would follow too late for whoever compares two forms there.
  takeLines(store, field, copyOf(lines))
  reaction(
    () => copyOf(lines),
    (list) => takeLines(store, field, list),
    { fireImmediately: true },
  )
}

const linesOf = (store: FormStore, field: LinesField) => store.get<ObsUuKeyArray<Row>>(displayKey(field))

/** Saved lines have the names that they travel under. */
const asTyped = (line: Row, { childKmap }: LinesField): Row =>
  childKmap ? Object.fromEntries(childKmap.map(({ src, des }) => [src, line[des]])) : { ...line }

function loadLines(store: FormStore, field: LinesField) {
  loadEnabling(store, field)
  const { defValue } = field
  const lines = linesOf(store, field)
  if (!lines || !Array.isArray(defValue)) return
  lines.replace(defValue.map((line) => asTyped(line, field)))
  takeLines(store, field, copyOf(lines))
}

/** Lines that are written and changed on a screen of their own. */
export const EditableListField = observer(function EditableListField({
  field,
  store,
  navi,
}: FieldProps<LinesField>) {
  const lines = linesOf(store, field)
  const kind = rowKindOf(field)
  const isOpen = isEnabled(store, field)
  const canChange = isOpen && field.editable !== false
  const isFull = field.disAllowMultiItems && lines?.length

  const edit = (preValue: Row | null, put: (line: Row) => void) =>
    navi.navigate(field.btnRoute ?? 'CargoOperation', {
      preValue,
      alterFuel: kind === 'fuel' ? 0 : 1,
      isSSCargo: kind === 'supply',
      title: say(field.btnTitle),
      naviCbfun: put,
    })
  return (
    <FieldRow {...rowOf({ field, store })} placeholder={undefined}>
      <View style={styles.lines}>
        {lines?.list.map((line, index) => (
          <LineRow
            // Lines have no id, and keep no state.
            // biome-ignore lint/suspicious/noArrayIndexKey: see above
            key={index}
            kind={kind}
            data={line}
            index={index}
            isLastItem={index === lines.length - 1}
            disabled={!canChange}
            onPress={({ action }) => {
              if (action === 'delete') lines.remove(line)
              else edit({ ...line }, (changed) => linesOf(store, field)?.replaceAt(line, 1, changed))
            }}
          />
        ))}
        {field.editable !== false && !isFull && (
          <AddButton
            title={say(field.btnTitle)}
            disabled={!isOpen}
            onPress={() => edit(null, (line) => linesOf(store, field)?.push(line))}
          />
        )}
      </View>
    </FieldRow>
  )
})

export const ComplexList: Widget<LinesField> = {
  create: createLines,
  load: loadLines,
  View: EditableListField,
}

/** Tells by 0 that lines were loaded, and by 1 that there were none. */
const indexKey = (field: LinesField) => `${keyOf(field)}_index`

export const SSProManageList: Widget<LinesField> = {
  create(store, field) {
    createLines(store, field)
    store.create({ [indexKey(field)]: 0 })
  },
  load(store, field) {
    const { defValue } = field
    if (defValue === undefined) return loadEnabling(store, field)
    loadLines(store, { ...field, defValue: Array.isArray(defValue) ? defValue : [] })
    store.set(indexKey(field), linesOf(store, field)?.length ? 0 : 1)
  },
  View: EditableListField,
}

const styles = StyleSheet.create({ lines: { flex: 1 } })
