/*
 * Draws the form in which one package is written or changed. The store gets its start values
 * first, because the fields read their defaults from it. Both are then kept while the screen is
 * mounted and go to `LineForm` together with the route's parameters.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { FieldConfig, TextField } from '@/components/forms/FieldConfig'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { LineForm, type LineParams } from '@/rfq/trade'
import { type DeliveryPackage, PackageItemKey, PackageItemStore } from './PackageItemStore'

/**
 * A required decimal field; `extra` can carry a second field along with it.
 */
const number = (destKey: string, label: string, defValue: unknown, extra?: TextField): TextField => ({
  component: 'TextInputItem',
  destKey,
  label,
  defValue,
  extra,
  valueCheck: 'float',
  must: true,
})

function fieldsOf(store: PackageItemStore): FieldConfig[] {
  const start = store.getDefaultData
  // The picker starts from a position, while a package holds the label. A label that is not in the
  // list gives -1, which becomes undefined below, so nothing is chosen beforehand.
  const position = store.packageTypeList.findIndex(({ label }) => label === start.packageMethod)
  // The label key is built from the size: 'length' gives 'lang_Quotation_Edit_Length_label'. The
  // cast relies on `map` keeping the four entries in their order.
  const [length, width, height, weight] = (['length', 'width', 'height', 'weight'] as const).map((size) =>
    number(
      PackageItemKey[size],
      `lang_Quotation_Edit_${size[0]?.toUpperCase()}${size.slice(1)}_label`,
      start[size],
    ),
  ) as [TextField, TextField, TextField, TextField]
  // Width hangs on length and weight on height, so the four sizes take two entries.
  return [
    { ...length, extra: width },
    { ...height, extra: weight },
    {
      component: 'PickerItem',
      destKey: PackageItemKey.packageMethod,
      label: 'lang_Quotation_Edit_PackageMethod_label',
      data: store.packageTypeList,
      daValKey: 'label',
      must: true,
      defValue: position < 0 ? undefined : position,
    },
    number(PackageItemKey.declaredValue, 'lang_Quotation_Edit_DeclaredValue_label', start.price),
    {
      component: 'PickerItem',
      destKey: PackageItemKey.isDangerous,
      label: 'lang_Quotation_Edit_DangerousGood_label',
      data: store.dangerousData,
      defValue: store.dangerousDefault,
    },
    {
      component: 'RemarkInput',
      destKey: PackageItemKey.remarks,
      label: 'lang_Quotation_Edit_Remarks_label',
      holder: 'lang_Quotation_Edit_Remarks_holder',
      initDefValue: true,
      defValue: start.remarks,
    },
  ]
}

export default observer(function PackageItemScreen({
  route,
  navigation,
}: ScreenProps<LineParams<DeliveryPackage>>) {
  // The initializer runs once for a mounted screen, so drawing again does not replace the store
  // and what it holds.
  const [store] = useState(() => {
    const made = new PackageItemStore()
    made.init(route.params?.PackageItem)
    return made
  })
  // Must come after the store has been given its package, or the defaults would be read from an
  // empty start.
  const [fields] = useState(() => fieldsOf(store))
  const title = translate('lang_Add_Package')
  return (
    <LineForm title={title} store={store} fields={fields} params={route.params} navigation={navigation} />
  )
})
