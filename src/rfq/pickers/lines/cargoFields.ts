/*
 * Describes, as data, the inputs of a cargo line and of a supply line, which CargoOperationStore
 * loads, checks and turns into a line. A unit hangs on its quantity as an extra field and writes
 * two keys through its keysMap, the text and the value, so both must stay in step with the keys
 * that a line carries.
 */
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { GetProductTypeList, GetUomList } from '../../quotation/options/units'

/**
 * The value is the position in this list as text: M/Tons is '0', BBLs is '1'. Add a new unit at
 * the end, since inserting one shifts the positions that existing lines may carry.
 */
const qtyUnit = ['M/Tons', 'BBLs', 'Tonnes', 'Bags', 'Box', 'Drums', 'Pallets', 'CBM'].map(
  (title, index) => ({
    title,
    value: String(index),
  }),
)

const remarks: FieldConfig = {
  component: 'RemarkInput',
  label: 'rfq_common_render_remarks',
  holder: 'createrfq_common_remark_tip',
  destKey: 'remarks',
  maxChar: 100,
}

/** A cargo that is loaded or discharged. */
export const CargoRowFields: FieldConfig[] = [
  { component: 'TextInputItem', label: 'CH_label_cargotype', destKey: 'cargoType', must: true },
  {
    component: 'TextInputItem',
    label: 'lang_quantity',
    destKey: 'quantity',
    valueCheck: 'float',
    must: true,
    extra: {
      component: 'PickerItem',
      label: 'createrfq_common_unit',
      destKey: 'unitIdx',
      data: qtyUnit,
      daLabKey: 'title',
      defValue: 0,
      keysMap: [
        { src: 'title', des: 'unit' },
        { src: 'value', des: 'unitIdx' },
      ],
      must: true,
    },
  },
  { component: 'TextInputItem', label: 'lang_text_terminal', destKey: 'terminal' },
  remarks,
]

/** A product that a ship needs. */
export const SupplyRowFields: FieldConfig[] = [
  {
    component: 'SelectorItem',
    label: 'lang_Product_Name',
    destKey: 'productName',
    naviName: 'MySelectionList',
    naviInitFun: GetProductTypeList,
    srcKey: 'label',
    inputable: true,
    must: true,
  },
  {
    component: 'TextInputItem',
    label: 'lang_quantity',
    destKey: 'quantity',
    valueCheck: 'integer',
    must: true,
    extra: {
      component: 'PickerItem',
      label: 'ME_mybusiness_shipsupply_UOM_label',
      holder: 'ME_mybusiness_shipsupply_UOM_holder',
      destKey: 'uomIdx',
      data: GetUomList(),
      defValue: 0,
      keysMap: [
        { src: 'label', des: 'uom' },
        { src: 'value', des: 'uomIdx' },
      ],
      must: true,
    },
  },
  remarks,
]
