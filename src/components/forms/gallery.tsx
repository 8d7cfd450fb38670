import { observer } from 'mobx-react-lite'
import { type ReactElement, useState } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { MIME_TYPES } from '@/common/files/kinds'
import { GetCountries } from '@/components/select/countries'
import { Role } from '@/core/roles/roles'
import { type FieldConfig, onto } from './FieldConfig'
import { FormPage } from './FormPage'
import { FormStore } from './FormStore'
import { FormFields, loadFields } from './FormWidgets'
import type { Row } from './rows'
import { SupplierePicker } from './suppliers/SupplierePicker'
import { SuppliersItem } from './suppliers/SuppliersItem'

const navi = new Proxy({}, { get: () => () => undefined }) as never

interface FormProps {
  fields: FieldConfig[]
  record?: Row
}

const Form = observer(function Form({ fields, record }: FormProps) {
  const [store] = useState(() => {
    const made = new FormStore()
    if (record) loadFields(made, fields, record)
    return made
  })
  return (
    <FormPage style={{ maxHeight: useWindowDimensions().height - 24 }}>
      <FormFields fields={fields} store={store} navi={navi} />
    </FormPage>
  )
})

const sixtyFields = Array.from({ length: 60 }, (_, index): FieldConfig => {
  const name = `Field ${index + 1}`
  return { component: 'TextInputItem', label: name, destKey: name }
})

const company = { name: 'Tide and Anvil Marine Supplies', rating: 4.5, logoUrl: '' }

export const samples: Record<string, () => ReactElement> = {
  'Other fields': () => (
    <Form
      fields={[
        {
          component: 'TextView',
          title1: 'createrfq_common_provide_require',
          title2: 'createrfq_common_completed',
          title3: 'createrfq_common_desc1',
        },
        { component: 'SectionItem', label: 'createrfq_common_delivery_info', isSection: true },
        {
          component: 'ContactNumView',
          holder: 'lang_Phone_holder',
          destKey: 'contactNo',
          copyKmap: onto('countryCode2D', 'countryCode', 'contactNo'),
          must: true,
        },
        {
          component: 'TextInputItem',
          label: 'lang_quoting_vesselinfo_dwt',
          destKey: 'dwt',
          valueCheck: 'float',
          must: true,
        },
        {
          component: 'Documents',
          label: 'ME_mybusiness_attachments',
          btnTitle: 'ME_mybusiness_upload_files',
          destKey: 'specification',
          types: [MIME_TYPES.PDF],
          must: true,
        },
        { component: 'TextInputItem', holder: 'lang_contact_person_holder', destKey: 'person', must: true },
        {
          component: 'DeliveryRequire',
          label: 'SS_deliveryrequirement',
          destKey: 'delivery',
          defValue: 0,
          must: true,
        },
        {
          component: 'PickerItem',
          label: 'SP_builtcountry',
          holder: 'SP_builtcountry',
          destKey: 'country',
          data: GetCountries(),
          daValKey: 'code3D',
          daLabKey: 'name',
          defValue: 3,
        },
        { component: 'SectionItem', label: 'createrfq_common_purpose_of_call' },
        {
          component: 'CheckGroup',
          destKey: 'group',
          dataArr: [
            { name: 'Crew change', disabled: false },
            { name: 'Cargo operations', disabled: false },
            { name: 'Not offered in this port' },
          ],
          labelName: 'name',
          initDefValue: true,
          defValue: 'Crew change',
        },
        { component: 'RemarkInput', label: 'rfq_common_render_remarks', destKey: 'no', disable: true },
        {
          component: 'SSProManageList',
          label: 'lang_text_lubricantoil',
          btnTitle: 'ME_mybusiness_shipsupply_commonheader_title',
          destKey: 'products',
          hasBorder: true,
        },
      ]}
      record={{
        products: [
          {
            productName: 'Hydraulic oil 46',
            quantity: '1,200',
            uom: 'Litre',
            remarks: 'In drums of 200 litres',
          },
          { productName: 'Grease', quantity: '40', uom: 'KG' },
        ],
      }}
    />
  ),
  'Sixty fields': () => <Form fields={sixtyFields} />,
  SupplierePicker: function Sample() {
    const field: FieldConfig = {
      component: 'SupplierePicker',
      destKey: 'preferred',
      keysMap: [{ src: 'list', des: 'suppliers' }],
      openTitles: ['Open to all suppliers', 'Preferred suppliers only'],
      listTitles: ['My preferred suppliers', 'Selected suppliers'],
      addbtnTitle: 'createrfq_common_add_more_suppliers',
    }
    const [store] = useState(() => new FormStore())
    useState(() => SupplierePicker.create(store, field))
    return <FormFields fields={[field]} store={store} navi={navi} role={Role.Bunkering} />
  },
  SuppliersItem: () => (
    <View style={{ paddingHorizontal: 16, backgroundColor: '#fff' }}>
      <SuppliersItem item={company} itemPress isCheck />
      <SuppliersItem item={{ ...company, name: 'A company with a name that does not fit into one line' }} />
      <SuppliersItem item={company} disable />
    </View>
  ),
}
