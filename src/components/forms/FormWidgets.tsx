import { reaction, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useMemo, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { isEmpty } from '@/common/emptiness'
import { AppColors } from '@/components/look/AppColors'
import type { FieldConfig } from './FieldConfig'
import { useInSight } from './FormPage'
import type { FormStore } from './FormStore'
import { AgreementItem, CheckGroup, CheckItem, DeliveryRequire } from './fields/checks'
import { DatePickerItem, hasTime, TimePickerItem } from './fields/dates'
import { Documents } from './fields/documents'
import { LineView, SectionItem, TextView } from './fields/layout'
import { ContactNumView } from './fields/phone'
import { PickerItem } from './fields/picker'
import { SelectorItem } from './fields/selector'
import { RemarkInput, TextInputItem } from './fields/text'
import { ComplexList, SSProManageList } from './lines/LineList'
import { asChosen, MatchedButton } from './suppliers/MatchedButton'
import { SupplierePicker } from './suppliers/SupplierePicker'
import {
  extraOf,
  type FieldProps,
  isHidden,
  keyOf,
  setWidgets,
  type WidgetTable,
  widgetOf,
  withExtras,
} from './Widget'

export { checkFields, isMissing } from './checkFields'
export { collectFields } from './collectFields'
export { isChanged, loadFields, loadValues } from './loadFields'
export { type FieldProps, loadField, type Widget } from './Widget'

/** What draws a field, by the `component` of its description. */
export const FormWidgets: WidgetTable = {
  TextInputItem,
  RemarkInput,
  DatePickerItem,
  TimePickerItem,
  ContactNumView,
  SectionItem,
  TextView,
  LineView,
  CheckItem,
  CheckGroup,
  AgreementItem,
  DeliveryRequire,
  PickerItem,
  SelectorItem,
  AttachmentsList: Documents,
  NewAttachmentsList: Documents,
  Documents,
  ComplexList,
  SSProManageList,
  MatchedButton,
  SupplierePicker,
}
setWidgets(FormWidgets)

/** Makes the keys of a form with their defaults, as far as they are not there yet. */
export function createFields(store: FormStore, fields: readonly FieldConfig[]) {
  const all = withExtras(fields)
  store.describe(all)
  runInAction(() => {
    for (const field of all) widgetOf(field)?.create(store, field)
  })
}

/** Draws again only when what it shows changes, however many fields a form has. */
const Field = observer(function Field(props: FieldProps) {
  const widget = widgetOf(props.field)
  if (!widget || isHidden(props.store, props.field)) return null
  return <widget.View {...props} />
})

export interface FormFieldsProps extends Omit<FieldProps, 'field'> {
  fields: readonly FieldConfig[]
}

/** A field, or two side by side. */
type FieldLine = [FieldConfig, FieldConfig?]

function lineOf(field: FieldConfig): FieldLine {
  const extra = extraOf(field)
  const inPair = (one: FieldConfig) => ({ ...one, style: [styles.inPair, one.style] })
  return extra ? [inPair(field), inPair(extra)] : [field]
}

/** From this text size on, two fields in a line leave neither enough room. */
const LARGE_TEXT = 1.3

/** The fields of a form. What is typed lies in `store`: check it with `checkFields`, send `collectFields`. */
export const FormFields = observer(function FormFields({ fields, ...props }: FormFieldsProps) {
  const { store, preSelects } = props

  useState(() => {
    if (preSelects && isEmpty(store.get('invitedSuppliers')))
      store.set('invitedSuppliers', preSelects.list.map(asChosen))
  })
  useMemo(() => createFields(store, fields), [store, fields])
  useLayoutEffect(
    () =>
      reaction(
        () => store.timesEmptied,
        () => createFields(store, fields),
      ),
    [store, fields],
  )

  const lines = useMemo(() => fields.map(lineOf), [fields])
  return lines.map((line, index) => {
    // Fields stand where their list puts them. An emptied form is drawn from the start.
    const key = `cp_${store.timesEmptied}_${index}`
    return <Line key={key} {...props} line={line} />
  })
})

function Line({ line, ...props }: Omit<FieldProps, 'field'> & { line: FieldLine }) {
  const [field, beside] = line
  // A date with its time takes a whole line too.
  const isWide = field.component === 'DatePickerItem' && hasTime(field)
  const isStacked = useWindowDimensions().fontScale >= LARGE_TEXT || isWide
  const view = useInSight(() => line.map((one) => one && props.store.toldOf(keyOf(one))).find(Boolean))
  if (!beside)
    return (
      <View ref={view}>
        <Field {...props} field={field} />
      </View>
    )
  return (
    <View ref={view} style={!isStacked && styles.pair}>
      <View style={!isStacked && styles.column}>
        <Field {...props} field={field} />
      </View>
      <View style={!isStacked && styles.column}>
        <Field {...props} field={beside} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', backgroundColor: AppColors.white },
  column: { flex: 1 },
  // Both end on one line, also when one label is longer.
  inPair: { flexGrow: 1, justifyContent: 'flex-end' },
})
