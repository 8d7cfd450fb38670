// What requests say where a form offers a choice. Users read the text under `labelKey`, if there is one.

export const region = [
  { id: '195119874463236000', region_name: 'AMERICAS', labelKey: 'createrfq_region_americas' },
  { id: '195119874480012000', region_name: 'ASIA-PACIFIC', labelKey: 'createrfq_region_asia_pacific' },
  { id: '195119874496790000', region_name: 'EUROPE', labelKey: 'createrfq_region_europe' },
  // The blank at the end belongs to its name.
  { id: '195119874496856000', region_name: 'MIDDLE EAST-AFRICA ', labelKey: 'createrfq_region_middle_east' },
]

/**
 * The value is the label's position, written as a string, so the first label gets '0'. A label put
 * in between or taken out shifts the value of each one after it. A new one leaves the others as
 * they are only when it is added at the end.
 */
const valued = (labels: string[]) => labels.map((label, index) => ({ label, value: String(index) }))

/**
 * Here 'HSFO180 - RME ISO8217:2005' is '0' and 'MGO - DMA ISO8217:2010' is '7'.
 */
export const Grades = valued([
  'HSFO180 - RME ISO8217:2005',
  'HSFO180 - RME ISO8217:2010',
  'HSFO380 - RMG ISO8217:2005',
  'HSFO380 - RMG ISO8217:2010',
  'HSFO500 - RMK ISO8217:2005',
  'HSFO500 - RMK ISO8217:2010',
  'MGO - DMA ISO8217:2005',
  'MGO - DMA ISO8217:2010',
  'LSMGO - DMA ISO8217:2005',
  'LSMGO - DMA ISO8217:2010',
  'LSRMG380 - RMG ISO8217:2005',
  'LSRMG380 - RMG ISO8217:2010',
])

/**
 * The sector comes from how the label begins: 'DRY - Heavylifts' has the value '2' and the sector
 * 'DRY', 'TANKER - LNG' has '6' and 'TANKER'. Whatever does not begin with 'DRY' counts as
 * 'TANKER', so a label of a third sector needs a change here too.
 */
export const cargoType = valued([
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

/**
 * Numbers by position as `valued` does, but keeps the text under `title`. A picker over these rows
 * has to name that key, as `choiceIn` in sentValues.ts takes `label` where a field names none.
 */
const units = (titles: string[]) => titles.map((title, index) => ({ title, value: String(index) }))

/**
 * A value means something only together with its list: 'CBM' is '7' here and '1' in `uomUnit`.
 */
export const qtyUnit = units(['M/Tons', 'BBLs', 'Tonnes', 'Bags', 'Box', 'Drums', 'Pallets', 'CBM'])
export const uomUnit = units(['MT', 'CBM', 'FT', 'KL', 'Litre'])

export const timeUnit = [
  { label: 'Days', value: '0', labelKey: 'lang_days' },
  { label: 'Months', value: '1', labelKey: 'lang_months' },
  { label: 'Years', value: '2', labelKey: 'createrfq_years' },
]

export const wageScaleStandard = valued(['Hong Kong CBA', 'IBF CBA', 'Non-ITF', 'ITF', 'Others'])

/** How old a wanted vessel may be. */
export const vesselAges = [
  'CH_less5years',
  'CH_tc_10years',
  'CH_tc_15years',
  'CH_tc_20years',
  'CH_tc_morethan20years',
].map((label, index) => ({ label, value: String(index + 1) }))

/** The supplies that one request may ask for. */
export const purchasingCategories = [
  { label: 'SS_suppliers_filter_sp', value: 'SSSPA' },
  { label: 'CH_ship_store', value: 'SSSSO' },
  { label: 'lang_text_lubricantoil', value: 'SSLUB' },
  { label: 'SS_suppliers_filter_pr', value: 'SSPRV' },
  { label: 'Insurance_MarineInsurance_label', value: 'MSMIN' },
]

/**
 * All three arguments are strings, so the type check does not notice when two of them are swapped:
 * code first, then the name, then the key of the label.
 */
const service = (subCategoryCode: string, subCategoryName: string, labelKey: string) => ({
  subCategoryCode,
  subCategoryName,
  labelKey,
})

/**
 * The marine service form keeps the code and the name of the picked row, and shows the text of its
 * `labelKey`.
 */
export const SEVICE_CATEGORY = [
  service('MSLOG', 'Logistics', 'createrfq_service_logistics'),
  service('MSSRP', 'Ship Repair', 'createrfq_service_repair'),
  service('MSISS', 'Inspection and Survey', 'createrfq_service_survey'),
  service('MSSYS', 'Ship Systems', 'createrfq_service_systems'),
  service('MSSCL', 'Ship Classification', 'createrfq_service_classification'),
  service('MSSRN', 'Ship Registration', 'createrfq_service_registration'),
  service('MSMLS', 'Maritime Legal Services', 'createrfq_service_legal'),
  service('MSMIN', 'Marine Insurance', 'Insurance_MarineInsurance_label'),
  service('MSSFN', 'Ship Finance', 'createrfq_service_finance'),
  service('MSOMS', 'Other Marine Services', 'MS_other_marine'),
]
