import { observer } from 'mobx-react-lite'
import { isEmpty, isPlainRecord } from '@/common/emptiness'
import { once } from '@/common/once'
import { FieldRow } from '@/components/inputs/FieldRow'
import { countryInWords } from '@/components/select/countryInWords'
import { SelectionListStore } from '@/components/select/SelectionList'
import { translate } from '@/i18n/translate'
import type { SelectorField } from '../FieldConfig'
import type { FormStore } from '../FormStore'
import { paymentText } from '../payments'
import { findAlike, type Row } from '../rows'
import { fetchFields, fillParticulars } from '../vesselCoupling'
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

/** The field of a record that becomes the value. */
const sourceKey = (field: SelectorField) => field.srcKey ?? keyOf(field)

const isLocalList = ({ naviName }: SelectorField) =>
  naviName === 'SelectionList' || naviName === 'MySelectionList'

const isNationality = ({ naviInitFun, sourceType, holder }: SelectorField) =>
  sourceType === 'Nationality' || (naviInitFun === true && /nationality/i.test(holder ?? ''))

/** What the form holds of the chosen record. */
const chosenRecord = (store: FormStore, { keysMap = [] }: SelectorField) =>
  Object.fromEntries(keysMap.map(({ src, des }) => [src, store.get(des)]))

/** Makes a record the value of the field. `by`: what the user did for it, where it was not loaded. */
function take(store: FormStore, field: SelectorField, record: Row, by?: 'choosing' | 'typing') {
  const value = record[sourceKey(field)]
  const before = store.get(keyOf(field))
  const isChosen = by === 'choosing'
  store.set(keyOf(field), value)
  store.set(displayKey(field), field.sourceType === 'payment' ? paymentText(record) : textOf(value))
  // What a change leaves out stays with the server: the number of the vessel before, under the name of this one.
  for (const { src, des } of field.keysMap ?? []) store.set(des, record[src] ?? (by ? null : undefined))
  if (field.isVesselCtrl && !field.ctrlKey)
    fetchFields(store, record, isChosen && !isEmpty(before) && before !== value)
  else if (field.isVesselCtrl && field.ctrlKey && store.get(field.ctrlKey) === false)
    fillParticulars(store, record, isChosen)
  field.onSelected?.(record)
}

/** A record as the list has it, if the field chooses from a list that is there. */
function knownRecord(store: FormStore, field: SelectorField, record: Row) {
  if (!isLocalList(field)) return record
  const rows =
    typeof field.naviInitFun === 'function' ? field.naviInitFun() : store.get<object[]>('nationalityList')
  return (Array.isArray(rows) && findAlike(rows, record)) || record
}

function loadRecord(store: FormStore, field: SelectorField) {
  if (field.fixed) return take(store, field, { ...field.fixed })
  const { defValue } = field
  if (!isGiven(defValue)) return
  const record = isPlainRecord(defValue) ? defValue : { [sourceKey(field)]: defValue }
  take(store, field, knownRecord(store, field, record))
}

type Props = FieldProps<SelectorField>

/** Terms of payment and countries are kept as servers name them, and shown in the user's language. */
function inLanguage({ field, store }: Props, display: string) {
  if (field.sourceType === 'payment') return paymentText(chosenRecord(store, field))
  return field.sourceType === 'Country' ? countryInWords(display) : display
}

/** What the selection screens call, with a chosen record or, where the field takes one, with a typed text. */
function answersOf({ field, store }: Props) {
  const choose = (record: object) => take(store, field, { ...record }, 'choosing')
  const enter = (text?: string) => {
    if (text && text !== store.get(keyOf(field))) take(store, field, { [sourceKey(field)]: text }, 'typing')
  }
  return [choose, field.inputable ? enter : undefined] as const
}

function openList(props: Props, rows: readonly object[]) {
  const { field, navi } = props
  const [onItemSelected, onRightPress] = answersOf(props)
  const isCountry = field.sourceType === 'Country'
  const inWords = (row: Row) => ({ ...row, inWords: countryInWords(textOf(row[sourceKey(field)])) })
  SelectionListStore.setDataSource(isCountry ? (rows as readonly Row[]).map(inWords) : [...rows])
  navi.navigate(field.naviName === 'MySelectionList' ? 'MySelectionList' : 'SelectionList', {
    title: say(field.holder).replace('*', '').trim() || nameOf(field),
    textTag: isCountry ? 'inWords' : sourceKey(field),
    searchable: true,
    searchHolder: translate('lang_search'),
    onItemSelected,
    onRightPress,
  })
}

const openSelection = once(async (props: Props) => {
  const { field, store, navi } = props
  if (field.naviName === 'VesselPortSearch' || field.naviName === 'PaymentMethodView') {
    const [naviCbfun, onTyped] = answersOf(props)
    return navi.navigate(field.naviName, {
      preValue: field.keysMap && chosenRecord(store, field),
      hint: say(field.naviHint),
      searches: field.searches,
      withMeasures: field.searches === 'vessel',
      isSSVessel: Boolean(field.isVesselCtrl && !field.ctrlKey),
      onlyAllowed: field.onlyAllowed,
      naviCbfun,
      onTyped,
      // Whoever only looked something up keeps the name that is there.
      onLeftPress: (text?: string) => isEmpty(store.get(keyOf(field))) && onTyped?.(text),
    })
  }
  if (typeof field.naviInitFun === 'function') return openList(props, await field.naviInitFun())
  const names = isNationality(field) ? store.get<object[]>('nationalityList') : []
  if (names?.length || !isNationality(field)) return openList(props, names ?? [])
  store.getNationalityList?.((loaded) => {
    store.set('nationalityList', [...loaded])
    if (navi.isFocused()) openList(props, loaded)
  })
})

export const SelectorItem: Widget<SelectorField> = {
  create(store, field) {
    const isNew = !store.has(displayKey(field))
    store.create({ [keyOf(field)]: '', ...enabling(field) })
    store.create({ [displayKey(field)]: textOf(store.get(keyOf(field))) })
    if (isNew && (field.initDefValue || field.fixed)) loadRecord(store, field)
  },
  load(store, field) {
    loadEnabling(store, field)
    loadRecord(store, field)
  },
  View: observer(function SelectorItem(props: Props) {
    const { field, store } = props
    const isOpenable = field.editable !== false && !field.fixed
    const display = store.get<string>(displayKey(field))
    const shown = display && inLanguage(props, display)
    const arrow = field.arrow === 'empty' || !isOpenable ? 'none' : (field.arrow ?? undefined)
    return (
      <FieldRow
        {...rowOf({ field, store })}
        value={field.isChangeExtra ? say(field.text) : shown}
        extra={field.isChangeExtra ? shown : undefined}
        end={arrow}
        onPress={isOpenable ? () => openSelection(props) : undefined}
      />
    )
  }),
}
