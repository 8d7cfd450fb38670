/*
 * Describes the ship supply request form as data: an ordered array in which an entry names a
 * component, or comes from a helper or a shared config. The order of the array is the order of the
 * form, with `card` entries opening its groups, two of them without a title. Shared configs are
 * spread first and then given overrides, so this form can differ without touching the originals.
 * Entries also depend on each other by key: the supplier match watches `optPortName` and `portId`,
 * which the delivery port entry is given.
 */
import { type FieldConfig, onto } from '@/components/forms/FieldConfig'
import { deliveryPort } from '@/kit/fields/portFields'
import {
  AgreementCfg,
  AttachmentsCfg,
  card,
  EtaDateCfg,
  EtdDateCfg,
  MatchSupplierCfg,
  PaymentsCfg,
  text,
  ValidityTimeCfg,
} from '@/kit/fields/requestFields'
import { dimensions, VesselNameCfg } from '@/kit/fields/vesselFields'

/** The supplies that one request may ask for. */
const purchasingCategories = [
  { label: 'SS_suppliers_filter_sp', value: 'SSSPA' },
  { label: 'CH_ship_store', value: 'SSSSO' },
  { label: 'lang_text_lubricantoil', value: 'SSLUB' },
  { label: 'SS_suppliers_filter_pr', value: 'SSPRV' },
  { label: 'Insurance_MarineInsurance_label', value: 'MSMIN' },
]

/**
 * Serves as both label and title of the arrival field below, so the two can't drift apart; `etd`
 * does the same for departure, which travels inside the arrival entry as its `extra`.
 */
const eta = 'rfq_shipsupply_eta_time'
const etd = 'rfq_shipsupply_etd_time'

/**
 * In the vessel entry the overrides have to follow the spread, or the shared lists would win. Each
 * list is extended rather than replaced, and `?? []` keeps the array spread from throwing where
 * the shared config has none. Both additions derive from `dimensions`, so one more dimension there
 * reaches `keysMap` and `copyKmap` together.
 */
export const ShipSupplyRfqForm: FieldConfig[] = [
  card('SS_Products'),
  {
    component: 'PickerItem',
    label: 'SP_purchasing_category',
    holder: 'SP_purchasing_category_holder',
    destKey: 'purchasingCategory',
    data: purchasingCategories,
    must: true,
  },
  {
    component: 'SSProManageList',
    holder: 'productmanagement_header_produ',
    btnTitle: 'ME_mybusiness_shipsupply_commonheader_title',
    btnRoute: 'CargoOperation',
    destKey: 'productList',
    childKmap: onto('productName', 'quantity', 'uom', 'remarks'),
    must: true,
  },
  AttachmentsCfg,
  card('createrfq_common_delivery_info'),
  {
    component: 'DeliveryRequire',
    label: 'SS_deliveryrequirement',
    destKey: 'deliveryOption',
    // Beyond the options: none is chosen.
    defValue: 3,
    must: true,
  },
  text('SS_Delivery_Address', 'SS_delivery_form_address_required', 'deliveryAddress', {
    visibleKey: 'delivery_visible',
    must: true,
  }),
  {
    ...VesselNameCfg,
    keysMap: [...(VesselNameCfg.keysMap ?? []), ...dimensions],
    copyKmap: [...(VesselNameCfg.copyKmap ?? []), ...onto(...dimensions.map(({ des }) => des))],
  },
  {
    ...deliveryPort(
      'SS_Delivery_Port',
      'cartdetails_deliveryport_holder',
      'optPort',
      'portId',
      'optPortName',
    ),
    onlyAllowed: true,
  },
  text('rfq_shipsupply_terminal_berth_label', 'rfq_shipsupply_terminal_berth_label_holder', 'terminalBerth'),
  {
    ...EtaDateCfg,
    label: eta,
    title: eta,
    extra: { ...EtdDateCfg, label: etd, title: etd },
  },
  card('lang_Contact_Information'),
  { component: 'TextInputItem', holder: 'lang_contact_person_holder', destKey: 'contactPerson', must: true },
  {
    component: 'ContactNumView',
    holder: 'lang_Phone_holder',
    destKey: 'contactNo',
    copyKmap: onto('countryCode2D', 'countryCode', 'contactNo'),
    must: true,
  },
  card(),
  PaymentsCfg,
  ValidityTimeCfg,
  card(),
  { ...MatchSupplierCfg, obsKeys: [{ src: 'optPortName', val: 'portId', des: 'portId' }] },
  AgreementCfg,
]
