/*
 * Builds the fields of a product line and shows them in `LineForm`. A change of quantity or unit
 * price calls the store, which writes the total back into a field that cannot be edited. The store
 * holds the lists to choose from as well, so it has to exist before the fields.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { LineForm, type LineParams } from '@/rfq/trade'
import { ProductItemKey, ProductItemStore, type ProductLine } from './ProductItemStore'

const fieldsOf = (store: ProductItemStore, start: Partial<ProductLine> = {}): FieldConfig[] => {
  // Quantity and unit price share this handler, so either one refreshes the total. The wrapper
  // drops whatever the field passes on; otherwise that would arrive as the `given` numbers.
  const total = () => store.calculateTotalPrice()
  // The unit is stored as a label but preselected by position. An unknown or missing unit gives
  // -1, which becomes undefined below and leaves the choice open.
  const position = store.uomList.findIndex(({ label }) => label === start.uom)
  return [
    {
      component: 'SelectorItem',
      destKey: ProductItemKey.productName,
      label: 'lang_Product_Name',
      naviName: 'MySelectionList',
      // Handed over as a function, so the list is read when it is called and not when the fields
      // are built.
      naviInitFun: () => store.productList,
      srcKey: 'label',
      inputable: true,
      must: true,
      initDefValue: true,
      defValue: start.productName,
    },
    {
      component: 'TextInputItem',
      destKey: ProductItemKey.quantity,
      label: 'lang_Quotation_Edit_Quantity_label',
      valueCheck: 'float',
      must: true,
      defValue: start.quantity,
      onTextChange: total,
      extra: {
        component: 'PickerItem',
        destKey: ProductItemKey.uom,
        label: 'lang_Quotation_Edit_UOM_label',
        data: store.uomList,
        daValKey: 'label',
        must: true,
        defValue: position < 0 ? undefined : position,
      },
    },
    {
      component: 'TextInputItem',
      destKey: ProductItemKey.unitPrice,
      label: 'lang_Quotation_Edit_UnitPrice_label',
      holder: 'lang_Quotation_Edit_UnitPrice_holder',
      valueCheck: 'float',
      must: true,
      defValue: start.unitPrice,
      onTextChange: total,
      extra: {
        component: 'TextInputItem',
        destKey: ProductItemKey.totalPrice,
        label: 'lang_Quotation_Edit_TotalPrice_label',
        valueCheck: 'float',
        disable: true,
        defValue: start.totalPrice,
      },
    },
    {
      component: 'RemarkInput',
      destKey: ProductItemKey.remarks,
      label: 'lang_Quotation_Edit_Remarks_label',
      holder: 'lang_Quotation_Edit_Remarks_holder',
      initDefValue: true,
      defValue: start.remarks,
    },
  ]
}

/** For a product that the request does not name. */
export default observer(function ProductItemScreen({
  route,
  navigation,
}: ScreenProps<LineParams<ProductLine>>) {
  // One store for as long as the screen is mounted; a new one at each drawing would lose what was
  // typed.
  const [store] = useState(() => new ProductItemStore())
  // The parameter is named `PackageItem` but carries a product line here. Without it the fields
  // start empty.
  const [fields] = useState(() => fieldsOf(store, route.params?.PackageItem))
  const title = translate('ME_mybusiness_shipsupply_commonheader_title')
  return (
    <LineForm title={title} store={store} fields={fields} params={route.params} navigation={navigation} />
  )
})
