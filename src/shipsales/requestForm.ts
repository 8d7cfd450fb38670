import { VesselType4Buy } from '@/common/shipTypes'
import {
  type FieldConfig,
  type FilesField,
  onto,
  type SelectorField,
  type TextField,
} from '@/components/forms/FieldConfig'
import { GetCountries, GetFlagList } from '@/components/select/countries'
import { AgreementCfg, amount, card, RemarksCfg, text, tick } from '@/kit/fields/requestFields'
import { VesselNameCfg, VesselType4SaleCfg, VesselTypeCfg } from '@/kit/fields/vesselFields'

/** How old a wanted vessel may be. */
export const vesselAges = [
  'CH_less5years',
  'CH_tc_10years',
  'CH_tc_15years',
  'CH_tc_20years',
  'CH_tc_morethan20years',
].map((label, index) => ({ label, value: String(index + 1) }))

export const country = (destKey: string, holder: string, more?: Partial<SelectorField>): SelectorField => ({
  component: 'SelectorItem',
  holder,
  destKey,
  naviName: 'SelectionList',
  naviInitFun: GetCountries,
  sourceType: 'Country',
  srcKey: 'name',
  // Requests name countries by their codes.
  keysMap: [{ src: 'code3D', des: destKey }],
  must: true,
  ...more,
})

export const builtCountry = country('builtCountry', 'SP_builtcountry_holder', { label: 'SP_builtcountry' })

const flag: SelectorField = {
  component: 'SelectorItem',
  label: 'vessel_flag',
  holder: 'vessel_flag_holder',
  destKey: 'flag',
  naviName: 'SelectionList',
  naviInitFun: GetFlagList,
  sourceType: 'Country',
  srcKey: 'label',
}

const prices = (must: boolean): TextField =>
  amount('SP_expectedPrice_from', 'rfq_snp_enter_price', 'minPrice', {
    lessThan: 'maxPrice',
    must,
    extra: amount('SP_to_usd', 'rfq_snp_enter_price', 'maxPrice', { must }),
  })

/** The placeholder names the field, too. */
const contact = (holder: string, destKey: string, more?: Partial<TextField>): TextField => ({
  component: 'TextInputItem',
  holder,
  destKey,
  ...more,
})

export const demolition = tick('SP_vesselForDemolition', 'sent2All', {
  l2r: true,
  checked: false,
  vesselType: true,
  copyKmap: [{ src: 'sent2All', des: 'demolition' }],
})

export const agreement: FieldConfig = {
  ...AgreementCfg,
  hintWord: 'SP_BbSubmittingTheFormAgree',
  title: null,
}

/** What a vessel has to be like, besides her type. */
export const wishes: FieldConfig[] = [
  amount('rfq_chartering_details_vesseld', 'rfq_chartering_details_vesseld_holder', 'dwtFrom', {
    lessThan: 'dwtTo',
    extra: amount('rfq_purchase_loading', 'tc_offer_details_dwtto', 'dwtTo'),
  }),
  {
    component: 'PickerItem',
    label: 'lang_Vessel_Age',
    holder: 'lang_Age_holder',
    title: 'lang_Vessel_Age',
    destKey: 'ageId',
    data: vesselAges,
    must: true,
  },
  builtCountry,
  flag,
  prices(false),
]

export const contacts: FieldConfig[] = [
  contact('lang_contact_person_holder', 'cpName', { must: true }),
  {
    component: 'ContactNumView',
    holder: 'lang_Phone_holder',
    destKey: 'cpMobileNumber',
    copyKmap: onto('cpPhoneCode2D', 'cpPhoneCode', 'cpMobileNumber'),
    must: true,
  },
  contact('lang_Email_Address_holder', 'cpEmail', { keyboard: 'email-address', isemail: true, must: true }),
  contact('lang_address_company_name', 'cpCompanyName'),
  country('cpCountry', 'supplierhomecontactus_country_holder', { label: 'lang_Country' }),
  contact('lang_city', 'cpCity'),
  contact('supplierhomecontactus_province', 'cpState'),
]

export const PurchaseEnquiryForm: FieldConfig[] = [
  card('lang_vesseldetails'),
  {
    ...VesselTypeCfg,
    destKey: 'vesselTypes',
    naviInitFun: () => VesselType4Buy,
    srcKey: 'label',
    keysMap: [{ src: 'id', des: 'vesselTypes' }],
  },
  ...wishes,
  RemarksCfg,
  card('vessel_sendpurchaseenquiry_hea'),
  ...contacts,
  card('SP_forUsToContactYouDuringAppropriateHours'),
  { ...agreement, destKey: 'cpAgree' },
]

const pictures = (label: string, btnTitle: string, destKey: string): FilesField => ({
  component: 'NewAttachmentsList',
  label,
  btnTitle,
  hintWord: 'createrfq_attachments_supported',
  destKey,
})

// What is known of the vessel fills these, and can be put right.

export const vesselName: SelectorField = {
  ...VesselNameCfg,
  destKey: 'name',
  isVesselCtrl: true,
  inputable: true,
  keysMap: [{ src: 'nameOfShip', des: 'name' }, ...onto('imo', 'mmsi')],
  copyKmap: onto('name', 'imo', 'mmsi'),
}

export const size = amount('lang_quoting_vesselinfo_dwt', 'HM_dwt_holder', 'dwt', {
  autoFetch: true,
  fetchKey: 'deadweight',
  extra: {
    component: 'TimePickerItem',
    label: 'SP_builtYear',
    holder: 'SP_builtYear',
    title: 'Year',
    dateMode: 'year',
    destKey: 'builtYear',
    autoFetch: true,
    fetchKey: 'year',
    must: true,
  },
})

export const speed = amount('SP_speed', 'SP_speed_holder', 'speed', {
  autoFetch: true,
  fetchKey: 'speed',
  must: false,
  extra: flag,
})

export const tonnage = text('SP_GRTNRT', 'SP_GRTNRT', 'grt', { autoFetch: true, fetchKey: ['gt', 'nrt'] })
export const dimensions = text('SP_LOAWH', 'SP_LOAWH', 'loa', {
  autoFetch: true,
  fetchKey: ['length', 'breadth', 'depth'],
})

/** What is asked for her, and her pictures. */
export const offer: FieldConfig[] = [
  card('lang_Price'),
  prices(true),
  demolition,
  amount('SP_LDT', 'SP_LDT', 'ldt', { visibleKey: 'vessel_visible' }),
  card(),
  pictures('vessel_postforsale_images_ves', 'ME_mybusiness_upload_image', 'vesselImages'),
  pictures('ME_mybusiness_attachments', 'ME_mybusiness_upload_files', 'vesselAttachment'),
  card(),
  { ...agreement, destKey: 'tc' },
]

export const VesselForSaleForm: FieldConfig[] = [
  card('lang_vesseldetails'),
  vesselName,
  VesselType4SaleCfg,
  size,
  builtCountry,
  speed,
  { ...tonnage, extra: dimensions },
  ...offer,
]
