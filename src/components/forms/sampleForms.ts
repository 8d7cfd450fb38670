import { ShipType } from '@/common/VesselTypes'
import { GetCountries } from '../select/countries'
import {
  type FieldConfig,
  onto,
  type SelectorField,
  type SuppliersField,
  type TextField,
} from './FieldConfig'

// Three real forms, for the test and the gallery.

const text = (label: string, destKey: string, more: Partial<TextField> = {}): TextField => ({
  component: 'TextInputItem',
  label,
  holder: label,
  destKey,
  ...more,
})

const amount = (label: string, destKey: string, more: Partial<TextField> = {}) =>
  text(label, destKey, { keyboard: 'numeric', valueCheck: 'float', must: true, ...more })

const port = (label: string, destKey: string, more: Partial<SelectorField>): SelectorField => ({
  component: 'SelectorItem',
  label,
  holder: 'cartdetails_deliveryport_holder',
  destKey,
  naviName: 'VesselPortSearch',
  naviHint: 'cartdetails_deliveryport_hint',
  searches: 'port',
  srcKey: 'portName',
  ...more,
})

const stay: FieldConfig = {
  component: 'DatePickerItem',
  label: 'ME_mybusiness_eta',
  holder: 'lang_Select_date',
  destKey: 'eta',
  earlyThan: 'etd',
  must: true,
  extra: {
    component: 'DatePickerItem',
    label: 'ME_mybusiness_etd',
    holder: 'lang_Select_date',
    destKey: 'etd',
    laterThan: 'eta',
    must: true,
  },
}

const remarks: FieldConfig = {
  component: 'RemarkInput',
  label: 'rfq_common_render_remarks',
  holder: 'createrfq_common_remark_tip',
  destKey: 'remarks',
  maxChar: 100,
}

const attachments: FieldConfig = {
  component: 'AttachmentsList',
  label: 'ME_mybusiness_attachments',
  btnTitle: 'ME_mybusiness_upload_files',
  destKey: 'attachment',
}

const paymentKeys = ['paymentMethod', 'paymentMethodLabel', 'paymentMethodDesc', 'creditLineDays']

const closing = (obsKeys: SuppliersField['obsKeys']): FieldConfig[] => [
  {
    component: 'SelectorItem',
    label: 'lang_cart_shoppingCart_step_pay',
    holder: 'lang_cart_shoppingCart_step_pay_holder',
    destKey: 'paymentMethodLabel',
    naviName: 'PaymentMethodView',
    sourceType: 'payment',
    srcKey: 'code',
    keysMap: ['code', 'label', 'description', 'lineDays'].map((src, index) => ({
      src,
      des: paymentKeys[index] ?? '',
    })),
    copyKmap: onto(...paymentKeys),
    must: true,
  },
  {
    component: 'DatePickerItem',
    label: 'createrfq_common_validity_datetime',
    holder: 'createrfq_common_datetime',
    destKey: 'ovDate',
    withTime: true,
    copyKmap: onto('ovDateWithTz'),
    must: true,
  },
  {
    component: 'MatchedButton',
    label: 'rfq_marineservice_openrange_op',
    destKey: ['matchedSuppliers', 'invitedSuppliers', 'sendToInvited'],
    copyKmap: onto('matchedSuppliers', 'invitedSuppliers', 'sendToInvited'),
    items: [
      {
        title: 'createrfq_common_review_matched',
        naviTitle: 'createrfq_common_matched',
        naviName: 'SupplierSearching',
        observe: true,
      },
      {
        title: 'createrfq_common_add_more_suppliers',
        naviTitle: 'createrfq_common_select_suppliers',
        naviName: 'SupplierSelecting',
        observe: true,
      },
    ],
    obsKeys,
    must: true,
  },
  {
    component: 'AgreementItem',
    label: 'tc_offer_agreement_agreement',
    hintWord: 'createrfq_common_agreement',
    title: 'rfq_common_TAndC',
    destKey: 'agree',
    must: true,
  },
]

const vesselName: SelectorField = {
  component: 'SelectorItem',
  label: 'lang_Vessel_Name',
  holder: 'placeholder_searchbyname',
  destKey: 'vesselName',
  naviName: 'VesselPortSearch',
  naviHint: 'placeholder_searchbyname',
  searches: 'vessel',
  must: true,
}

export const bunkering: FieldConfig[] = [
  {
    ...vesselName,
    srcKey: 'nameOfShip',
    keysMap: [
      { src: 'nameOfShip', des: 'vesselName' },
      { src: 'shipType', des: 'vesselType' },
      ...onto('vesselId', 'imo', 'mmsi'),
    ],
    copyKmap: onto('vesselId', 'vesselName', 'mmsi', 'imo'),
  },
  port('BU_portofdelivery', 'optPortName', {
    keysMap: [
      { src: 'id', des: 'portId' },
      { src: 'id', des: 'optPort' },
      { src: 'name', des: 'optPortName' },
    ],
    copyKmap: onto('optPort', 'optPortName'),
    must: true,
  }),
  stay,
  {
    component: 'ComplexList',
    label: 'BU_quoting_fueldetails_',
    btnTitle: 'BU_quoting_fueldetails_holder',
    btnRoute: 'FuelRankAlter',
    rowKind: 'fuel',
    destKey: 'productList',
    unikey: 'grade',
    childKmap: [
      { src: 'max', des: 'maxQty' },
      { src: 'min', des: 'minQty' },
      { src: 'grade', des: 'grade' },
    ],
    hasBorder: true,
    disAllowMultiItems: true,
    must: true,
  },
  remarks,
  attachments,
  ...closing([{ src: 'optPortName', des: 'portId' }]),
]

const particular = (label: string, destKey: string, more: Partial<TextField>) =>
  amount(label, destKey, { ofVessel: true, ...more })

const vesselParticulars: FieldConfig[] = [
  {
    ...vesselName,
    ofVessel: true,
    isVesselCtrl: true,
    ctrlKey: 'tbaCheck',
    srcKey: 'name_of_ship',
    keysMap: [
      { src: 'name_of_ship', des: 'vesselName' },
      { src: 'ship_type', des: 'vesselType' },
      { src: 'vessel_id', des: 'vesselId' },
      ...onto('imo', 'mmsi'),
    ],
    copyKmap: onto('vesselType', 'vesselName', 'vesselId', 'imo', 'mmsi'),
  },
  {
    component: 'SelectorItem',
    ofVessel: true,
    label: 'lang_Vessel_Type',
    holder: 'lang_Vessel_Type_holder',
    destKey: 'vesselType',
    naviName: 'SelectionList',
    naviInitFun: () => ShipType.map(({ shipType }) => ({ ship_type: shipType })),
    srcKey: 'ship_type',
    must: true,
  },
  particular('lang_portagency', 'arrivalDraft', {
    srcKey: 'draught',
    extra: particular('lang_quoting_vesselinfo_loa', 'loa', { srcKey: 'length' }),
  }),
  particular('lang_quoting_vesselinfo_dwt', 'dwt', {
    srcKey: 'deadweight',
    extra: particular('lang_grt', 'grt', { srcKey: 'gt' }),
  }),
  particular('paseller_quoting_vesselinfo_nr', 'nrt', {
    srcKey: 'nrt',
    extra: particular('paseller_quoting_vesselinfo_be', 'breadth', { srcKey: 'breadth' }),
  }),
]

const operation = (destKey: string, relateKey: string, checked: boolean): FieldConfig => ({
  component: 'CheckItem',
  text: `ME_mybusiness_RFQPage_${destKey}_label`,
  destKey,
  relateKey,
  checked,
  l2r: true,
  noPadding: true,
  copyKmap: [{ src: destKey, des: 'cargoOperation', keepKey: true }],
})

export const portAgency: FieldConfig[] = [
  { component: 'SectionItem', label: 'lang_vesinfo_vesselinfo' },
  {
    component: 'CheckItem',
    text: 'rfq_pa_option_label',
    destKey: 'tbaCheck',
    l2r: true,
    checked: false,
    isVesselCtrl: true,
  },
  ...vesselParticulars,
  port('paseller_quoting_portcall_port', 'optPortName', {
    keysMap: [
      { src: 'id', des: 'portId' },
      { src: 'id', des: 'optPort' },
      { src: 'name', des: 'optPortName' },
    ],
    copyKmap: onto('portId', 'optPort', 'optPortName'),
    must: true,
  }),
  stay,
  { component: 'SectionItem', label: 'createrfq_common_purpose_of_call' },
  { ...operation('Loading', 'Discharging', true), extra: operation('Discharging', 'Loading', false) },
  {
    component: 'ComplexList',
    label: 'PA_filter_cargo_operations',
    btnTitle: 'PA_filter_cargo_operations_holder',
    btnRoute: 'CargoOperation',
    destKey: 'productList',
    unikey: 'cargoType',
    childKmap: onto('cargoType', 'quantity', 'unit', 'terminal', 'remarks'),
    hasBorder: true,
    must: true,
  },
  remarks,
  attachments,
  ...closing([
    { src: 'optPortName', des: 'portId' },
    { src: 'vesselType', des: 'vesselType' },
  ]),
]

const country = (label: string, destKey: string, must: boolean): FieldConfig => ({
  component: 'SelectorItem',
  label,
  holder: label,
  destKey,
  naviName: 'SelectionList',
  naviInitFun: GetCountries,
  srcKey: 'name',
  keysMap: [{ src: 'code3D', des: destKey }],
  must,
})

const pictures = (label: string, btnTitle: string, destKey: string): FieldConfig => ({
  component: 'NewAttachmentsList',
  label,
  btnTitle,
  destKey,
})

export const vesselForSale: FieldConfig[] = [
  text('lang_Vessel_Name', 'name', { holder: 'placeholder_searchbyname', must: true }),
  amount('lang_quoting_vesselinfo_dwt', 'dwt', {
    extra: {
      component: 'TimePickerItem',
      label: 'SP_builtYear',
      holder: 'SP_builtYear',
      dateMode: 'year',
      destKey: 'builtYear',
      must: true,
    },
  }),
  country('SP_builtcountry', 'builtCountry', true),
  amount('SP_expectedPrice_from', 'minPrice', {
    holder: 'rfq_snp_enter_price',
    lessThan: 'maxPrice',
    extra: amount('rfq_purchase_loading_usd', 'maxPrice', { holder: 'rfq_snp_enter_price' }),
  }),
  {
    component: 'CheckItem',
    text: 'SP_vesselForDemolition',
    destKey: 'sent2All',
    l2r: true,
    checked: false,
    vesselType: true,
    copyKmap: [{ src: 'sent2All', des: 'demolition' }],
  },
  amount('SP_LDT', 'ldt', { visibleKey: 'vessel_visible' }),
  pictures('vessel_postforsale_images_ves', 'ME_mybusiness_upload_image', 'vesselImages'),
  pictures('ME_mybusiness_attachments', 'ME_mybusiness_upload_files', 'vesselAttachment'),
  {
    component: 'AgreementItem',
    label: 'tc_offer_agreement_agreement',
    hintWord: 'SP_BbSubmittingTheFormAgree',
    destKey: 'tc',
    must: true,
  },
]
