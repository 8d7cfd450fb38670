import type { FunctionComponent } from 'react'
import { EMPTY_PLACEHOLDER, isPlainRecord } from '@/common/emptiness'
import type { ObsUuKeyArray } from '@/common/ObsUuKeyArray'
import type { FieldRowProps } from '@/components/inputs/FieldRow'
import type { SupplierChoice } from '@/core/api/rfq'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { hasTranslationValue, translate } from '@/i18n/translate'
import type { FieldComponent, FieldConfig, FieldOf, NumberRule } from './FieldConfig'
import type { FormStore } from './FormStore'

export interface FieldProps<Config extends FieldConfig = FieldConfig> {
  field: Config
  store: FormStore
  navi: ScreenNavigation
  role?: string
  subRole?: string
  /** Suppliers chosen before the form opened. */
  preSelects?: ObsUuKeyArray<SupplierChoice>
}

/** What a kind of field does. */
export interface Widget<Config extends FieldConfig = FieldConfig> {
  /** Makes the keys that are not there yet. */
  create(store: FormStore, field: Config): void
  /** Puts `defValue` in and applies `disable`, as far as they are given. */
  load(store: FormStore, field: Config): void
  View: FunctionComponent<FieldProps<Config>>
}

export type WidgetTable = { [Name in FieldComponent]: Widget<FieldOf<Name>> }

const widgets = new Map<FieldComponent, Widget>()

/** Widgets know each other through this table only, since a chosen vessel fills other fields. */
export function setWidgets(table: WidgetTable) {
  for (const [name, widget] of Object.entries(table)) widgets.set(name as FieldComponent, widget as Widget)
}

export const widgetOf = (field: FieldConfig) => widgets.get(field.component)

/** Gives one field a value (`defValue`), and enables or disables it (`disable`). */
export function loadField(store: FormStore, field: FieldConfig) {
  const widget = widgetOf(field)
  // Here `defValue` is no default, and of another kind in some fields.
  widget?.create(store, { ...field, defValue: undefined, initDefValue: false })
  widget?.load(store, field)
}

/** Gives a field of a drawn form a value, as its description says, and leaves it enabled or not. */
export function fillField(store: FormStore, field: FieldConfig, defValue: unknown) {
  widgetOf(field)?.create(store, field)
  widgetOf(field)?.load(store, { ...field, disable: undefined, defValue })
}

const isField = (extra?: FieldConfig | NumberRule): extra is FieldConfig =>
  extra !== undefined && 'component' in extra

export const extraOf = ({ extra }: FieldConfig) => (isField(extra) ? extra : undefined)

/** Every field, each followed by the one beside it. */
export const withExtras = (fields: readonly FieldConfig[]): FieldConfig[] =>
  fields.flatMap((field) => {
    const extra = extraOf(field)
    return extra ? [field, ...withExtras([extra])] : [field]
  })

/** The key of the value. */
export const keyOf = ({ destKey = '' }: FieldConfig) =>
  Array.isArray(destKey) ? (destKey[0] ?? '') : destKey
export const displayKey = (field: FieldConfig) => `${keyOf(field)}_display`
export const enableKey = (field: FieldConfig) =>
  `${field.component === 'MatchedButton' ? 'sendToInvited' : keyOf(field)}_enable`

export const isEnabled = (store: FormStore, field: FieldConfig) =>
  store.get<boolean>(enableKey(field)) ?? !field.disable

export const isHidden = (store: FormStore, { visibleKey }: FieldConfig) =>
  visibleKey !== undefined && store.get(visibleKey) === false

/** What every field with an enabling has. */
export const enabling = (field: FieldConfig) => ({ [enableKey(field)]: !field.disable })

export function loadEnabling(store: FormStore, field: FieldConfig) {
  if (field.disable !== undefined) store.set(enableKey(field), !field.disable)
}

/** A value from a saved record; a record stands for the first of its values. */
export const plainDefault = ({ defValue }: FieldConfig) =>
  isPlainRecord(defValue) ? Object.values(defValue)[0] : defValue

export const isGiven = (value: unknown) => value !== undefined && value !== null
export const textOf = (value: unknown) => (isGiven(value) ? String(value) : '')

/** The text of a key; a wording that is no key stays as it is. */
export function say(text?: string | null) {
  const translated = text ? translate(text) : ''
  return hasTranslationValue(translated) ? translated : (text ?? '')
}

/** How a field is called, also in messages. */
export const nameOf = ({ label, holder }: FieldConfig) =>
  say(label || holder)
    .replaceAll('*', '')
    .trim()

function hintOf(field: FieldConfig) {
  const holder = say(field.holder)
  if (holder && holder !== nameOf(field)) return holder
  const isTyped = field.component === 'TextInputItem' || field.component === 'RemarkInput'
  return translate(isTyped ? 'HM_tool_valuator_form_enter' : 'CH_Select')
}

/** What all rows of a form have in common. */
export function rowOf({ field, store }: Pick<FieldProps, 'field' | 'store'>): FieldRowProps {
  const isOpen = isEnabled(store, field)
  return {
    layout: 'above',
    frame: 'line',
    label: nameOf(field),
    placeholder: isOpen ? hintOf(field) : EMPTY_PLACEHOLDER,
    required: field.must && isOpen,
    disabled: !isOpen,
    error: store.faultOf(keyOf(field)),
    style: field.style,
  }
}
