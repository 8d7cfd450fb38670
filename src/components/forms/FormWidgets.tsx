import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useMemo, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { isEmpty } from '@/common/emptiness'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import type { FieldComponent, FieldConfig } from './FieldConfig'
import type { FormStore } from './FormStore'
import { AttachmentsList, NewAttachmentsList } from './fields/attachments'
import { AgreementItem, CheckGroup, CheckItem, DeliveryRequire } from './fields/checks'
import { DatePickerItem, TimePickerItem } from './fields/dates'
import { LineView, SectionItem, TextView } from './fields/layout'
import { ContactNumView } from './fields/phone'
import { PickerItem } from './fields/picker'
import { SelectorItem } from './fields/selector'
import { RemarkInput, TextInputItem } from './fields/text'
import { ComplexList, SSProManageList } from './lines/LineList'
import { asChosen, MatchedButton } from './suppliers/MatchedButton'
import { SupplierePicker } from './suppliers/SupplierePicker'
import { extraOf, type FieldProps, isHidden, setWidgets, type Widget, widgetOf, withExtras } from './Widget'

export { checkFields } from './checkFields'
export { collectFields } from './collectFields'
export { loadFields } from './loadFields'
export { type FieldProps, loadField, type Widget } from './Widget'

/** What draws a field, by the `component` of its description. */
export const FormWidgets: Record<FieldComponent, Widget> = {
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
  AttachmentsList,
  NewAttachmentsList,
  ComplexList,
  SSProManageList,
  MatchedButton,
  SupplierePicker,
}
setWidgets(FormWidgets)

/** Makes the keys of a form with their defaults, as far as they are not there yet. */
export function createFields(
  store: FormStore,
  fields: readonly FieldConfig[],
  about: { role?: string; vesselFields?: readonly FieldConfig[] } = {},
) {
  const all = withExtras(fields)
  store.describe({ ...about, fetchingFields: all.filter(({ autoFetch }) => autoFetch) })
  for (const field of all) widgetOf(field)?.create(store, field)
}

/** Draws again only when what it shows changes, however many fields a form has. */
const Field = observer(function Field(props: FieldProps) {
  const widget = widgetOf(props.field)
  if (!widget || isHidden(props.store, props.field)) return null
  return <widget.View {...props} />
})

export interface FormFieldsProps extends Omit<FieldProps, 'field'> {
  fields: readonly FieldConfig[]
  /** The particulars that come with a chosen vessel, or are typed while it is to be advised. */
  vesselFields?: readonly FieldConfig[]
}

/** From this text size on, two fields in a line leave neither enough room. */
const LARGE_TEXT = 1.3

/** The fields of a form. What is typed lies in `store`: check it with `checkFields`, send `collectFields`. */
export const FormFields = observer(function FormFields({ fields, vesselFields, ...props }: FormFieldsProps) {
  const { store, role, preSelects } = props
  const isLarge = useWindowDimensions().fontScale >= LARGE_TEXT

  useState(() => {
    if (preSelects && isEmpty(store.get('invitedSuppliers')))
      store.set('invitedSuppliers', preSelects.list.map(asChosen))
  })
  useMemo(() => createFields(store, fields, { role, vesselFields }), [store, fields, role, vesselFields])
  useLayoutEffect(
    () =>
      reaction(
        () => store.timesEmptied,
        () => createFields(store, fields, { role, vesselFields }),
      ),
    [store, fields, role, vesselFields],
  )

  return fields.map((field, index) => {
    const extra = extraOf(field)
    // Fields stand where their list puts them. An emptied form is drawn from the start.
    const key = `cp_${store.timesEmptied}_${index}`
    if (!extra) return <Field key={key} {...props} field={field} />
    return (
      <View key={key} style={[styles.pair, isLarge && styles.stacked]}>
        {[field, extra].map((one, column) => (
          <View key={column === 0 ? 'first' : 'second'} style={!isLarge && styles.column}>
            <Field {...props} field={one} />
          </View>
        ))}
      </View>
    )
  })
})

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: AppDimens.padding, backgroundColor: AppColors.white },
  stacked: { flexDirection: 'column', gap: 0 },
  column: { flex: 1 },
})
