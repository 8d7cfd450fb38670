import { GetShipType4TC } from '@/common/shipTypes'
import {
  type FieldConfig,
  onto,
  type SupplierEntry,
  type SuppliersField,
  type WheelField,
} from '@/components/forms/FieldConfig'
import { likelyPort } from '@/kit/fields/portFields'
import {
  AgreementCfg,
  AttachmentsCfg,
  amount,
  card,
  laycan,
  MatchSupplierCfg,
  RemarksCfg,
  text,
  tick,
  ValidityTimeCfg,
  valued,
} from '@/kit/fields/requestFields'
import { dimensions, VesselNameCfg, VesselTypeCfg } from '@/kit/fields/vesselFields'

const region = [
  { id: '195119874463236000', region_name: 'AMERICAS', labelKey: 'createrfq_region_americas' },
  { id: '195119874480012000', region_name: 'ASIA-PACIFIC', labelKey: 'createrfq_region_asia_pacific' },
  { id: '195119874496790000', region_name: 'EUROPE', labelKey: 'createrfq_region_europe' },
  // The blank at the end belongs to its name.
  { id: '195119874496856000', region_name: 'MIDDLE EAST-AFRICA ', labelKey: 'createrfq_region_middle_east' },
]

const cargoType = valued([
  'DRY - Dry Bulk / Commodities',
  'DRY - General Cargo / Equipments',
  'DRY - Heavylifts',
  'DRY - Military Equipments / Explosives',
  'TANKER - DPP',
  'TANKER - CPP',
  'TANKER - LNG',
  'TANKER - LPG',
  'TANKER - CHEMICAL',
]).map((type) => ({ ...type, sector: type.label.startsWith('DRY') ? 'DRY' : 'TANKER' }))

const uomUnit = ['MT', 'CBM', 'FT', 'KL', 'Litre'].map((title, index) => ({ title, value: String(index) }))

const timeUnit = [
  { label: 'Days', value: '0', labelKey: 'lang_days' },
  { label: 'Months', value: '1', labelKey: 'lang_months' },
  { label: 'Years', value: '2', labelKey: 'createrfq_years' },
]

const entry = (title: string, naviName: SupplierEntry['naviName']): SupplierEntry => ({
  title,
  naviTitle: title,
  naviName,
  fixTitle: 'lang_shipowner',
  observe: true,
})

/** Open to all ship owners, or to those that are chosen here. */
const privacy = (obsKeys: SuppliersField['obsKeys']): FieldConfig[] => [
  card('addcargo_cargoprivacy_cargopri'),
  tick('createrfq_common_oepn_shipowner', 'sent2All', {
    l2r: false,
    copyKmap: [{ src: 'sent2All', des: 'sentToPublic' }],
  }),
  tick('createrfq_common_openrange_hideinfo', 'hideOwner', { l2r: false, checked: false }),
  {
    ...MatchSupplierCfg,
    label: null,
    holder: 'createrfq_common_invited_shipowner',
    relateKey: 'sent2All',
    items: [
      entry('createrfq_matched_owners', 'SupplierSearching'),
      entry('createrfq_more_owners', 'SupplierSelecting'),
    ],
    obsKeys,
  },
]

export const VoyageCargoRfqForm: FieldConfig[] = [
  card('CH_cargo_details'),
  text('addcargo_details_cargoname', 'addcargo_details_entercargonam', 'cargoName', { must: true }),
  {
    component: 'PickerItem',
    label: 'CH_label_cargotype',
    holder: 'addcargo_details_selectcargoty',
    title: 'CH_label_cargotype',
    destKey: 'cargoType',
    data: cargoType,
    keysMap: [{ src: 'label', des: 'cargoType' }, ...onto('sector')],
    copyKmap: onto('sector'),
    must: true,
  },
  text('lang_quantity', 'opencargoes_filter_placeholder_enter_quantity', 'quantity', {
    keyboard: 'numeric',
    valueCheck: 'integer',
    must: true,
    extra: {
      component: 'PickerItem',
      label: 'createrfq_common_unit',
      holder: 'createrfq_common_unit_holder',
      title: 'createrfq_common_unit',
      destKey: 'quantitySuffix',
      data: uomUnit,
      daLabKey: 'title',
      defValue: 0,
      keysMap: [{ src: 'title', des: 'quantitySuffix' }],
      must: true,
    },
  }),
  laycan('tc_offer_vesinfo_laycanstart'),
  card('createrfq_ports'),
  text('CH_financing_application_loadingp', 'createrfq_common_loading_port_holder', 'loadingPort', {
    must: true,
  }),
  text('CH_dischargingport', 'createrfq_common_delivery_port_holder', 'dischargingPort', { must: true }),
  likelyPort(
    'CH_label_potential_loading_port',
    'CH_label_potential_loading_port',
    'addcargo_search_loading_port',
    'potentialLoadingPort',
    'plPortName',
  ),
  likelyPort(
    'CH_label_potential_discharging_port',
    'CH_label_potential_discharging_port_holder',
    'CH_label_potential_discharging_port_hint',
    'potentialDischargingPort',
    'dispPortName',
  ),
  card(),
  RemarksCfg,
  AttachmentsCfg,
  ValidityTimeCfg,
  ...privacy([
    { src: 'cargoType', val: 'sector', des: 'sector' },
    { src: 'laycan', val: 'laycan', des: 'openDate' },
    { src: 'quantity', val: 'quantity', des: 'dwtFrom', isInteger: false },
  ]),
  AgreementCfg,
]

const regionOf = (label: string, holder: string, title: string, destKey: string): WheelField => ({
  component: 'PickerItem',
  label,
  holder,
  title,
  destKey,
  data: region,
  daValKey: 'id',
  daLabKey: 'labelKey',
  keysMap: [
    { src: 'id', des: `${destKey}Id` },
    { src: 'region_name', des: destKey },
  ],
  copyKmap: onto(`${destKey}Id`, destKey),
  must: true,
})

export const TimeCharterRfqForm: FieldConfig[] = [
  card('lang_vesseldetails'),
  {
    ...VesselTypeCfg,
    label: 'CH_ship_type',
    holder: 'CH_ship_type_holder',
    naviInitFun: GetShipType4TC,
    keysMap: [{ src: 'shipType', des: 'vesselType' }, ...onto('sector')],
    copyKmap: [{ src: 'vesselType', des: 'shipType' }, ...onto('vesselType', 'sector')],
  },
  amount('rfq_chartering_details_vesseld', 'rfq_chartering_details_vesseld_holder', 'vesselDwtFrom', {
    lessThan: 'vesselDwtTo',
    extra: amount('tc_offer_details_dwtto', 'tc_offer_details_dwtto', 'vesselDwtTo'),
  }),
  card('createrfq_charter_period'),
  regionOf(
    'tc_offer_details_deliveryregio',
    'tc_offer_details_deliveryregio_holder',
    'tc_offer_details_deliveryregio',
    'deliveryRegion',
  ),
  regionOf(
    'rfq_chartering_details_redeliveryregion',
    'rfq_chartering_details_selectr',
    'lang_Region',
    'reDeliveryRegion',
  ),
  laycan('createrfq_label_delivery_laycan'),
  text('tc_details_details_duration', 'tc_details_details_duration_holder', 'duration', {
    keyboard: 'numeric',
    valueCheck: 'integer',
    must: true,
    extra: {
      component: 'PickerItem',
      label: 'paseller_rfqview_cargodetails_',
      holder: 'paseller_rfqview_cargodetails_holder',
      title: 'paseller_rfqview_cargodetails_',
      destKey: 'durationSuffix',
      data: timeUnit,
      daLabKey: 'labelKey',
      defValue: 0,
      keysMap: [{ src: 'label', des: 'durationSuffix' }],
      must: true,
    },
  }),
  {
    component: 'RemarkInput',
    label: 'createrfq_chart_hire_indicator',
    holder: 'createrfq_chart_hire_indicator_holder',
    destKey: 'charterHireIndicationFreeText',
    maxChar: 100,
    must: true,
  },
  card(),
  RemarksCfg,
  AttachmentsCfg,
  ValidityTimeCfg,
  ...privacy([
    { src: 'vesselType', val: 'sector', des: 'sector' },
    { src: 'laycan', val: 'laycan', des: 'openDate' },
    { src: 'vesselDwtFrom', val: 'vesselDwtFrom', des: 'dwtFrom', isFloat: true },
    { src: 'deliveryRegion', val: 'deliveryRegionId', des: 'regionId' },
  ]),
  AgreementCfg,
]

/** What a ship owner answers to a cargo. */
export const CharteringOfferForm: FieldConfig[] = [
  card('SP_term'),
  {
    component: 'RemarkInput',
    label: 'lang_label_priceind',
    holder: 'lang_label_priceind_holder',
    destKey: 'priceIndicationFreeText',
    maxChar: 100,
    must: true,
  },
  amount('lang_demurrage_usd', 'lang_demurrage_holder', 'demurrage', { allowsZero: true }),
  text('CH_tc_offer_details_laytime', 'tc_offer_details_laytime_holder', 'laytime', { must: true }),
  card('lang_vesseldetails'),
  {
    ...VesselNameCfg,
    keysMap: [
      { src: 'otherId', des: 'vesselId' },
      { src: 'nameOfShip', des: 'vesselName' },
      { src: 'shipType', des: 'vesselType' },
      ...onto('mmsi', 'imo'),
      ...dimensions,
    ],
    copyKmap: onto(
      'vesselId',
      'vesselName',
      'vesselType',
      'mmsi',
      'imo',
      ...dimensions.map(({ des }) => des),
    ),
  },
  laycan('tc_offer_vesinfo_laycanstart'),
  card(),
  RemarksCfg,
  AttachmentsCfg,
  ValidityTimeCfg,
  card(),
  {
    ...AgreementCfg,
    hintWord: 'ME_mybusiness_QuotationPage_AgreementSending_title',
    title: 'rfq_send_offer_serviceAgreement',
  },
]
