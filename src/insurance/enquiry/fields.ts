/*
 * The questions of an insurance enquiry are described here as data, in three maps: texts, dates
 * and ports. Their keys are the names by which forms.ts lays out cards and senders.ts reads
 * answers, and the name types are derived from them, so a new entry widens FieldName and Values by
 * itself. Which map holds a name decides the kind of its answer: a string, a number or a port.
 * Lists of choices are functions, so their labels are translated when a list is asked for and not
 * once on import.
 */
import { NEW_VESSEL_TYPE } from '@/common/VesselTypes'
import type { Port } from '@/core/api/ports'
import { CurrencyDictStore } from '@/core/currency/CurrencyDictStore'
import { translate } from '@/i18n/translate'
import type { Option } from '@/kit/form/rows'
import type { InsuranceType } from '../records'

/** In a list of choices: the user says what it is. */
export const OTHERS = 'Others'

const others = (): Option => ({ value: OTHERS, label: translate('lang_Others') })

/** The societies by which ships are classed, as they are known everywhere. */
const SOCIETIES = ['ABS', 'BV', 'CCS', 'CRS', 'DNV', 'IRS', 'KR', 'LR', 'NK', 'PRS', 'RINA']
/**
 * Twelve choices: the eleven abbreviations, each both value and label since it needs no
 * translation, then "Others" at the end.
 */
const classes = () => [...SOCIETIES.map((value) => ({ value, label: value })), others()]

/**
 * The stored value stays the same in every language; only the label goes through translate. The
 * added "Others" is what otherOf pairs with a field for the user's own words.
 */
const vesselTypes = () => [
  ...NEW_VESSEL_TYPE.map(({ value, labelKey }) => ({ value, label: translate(labelKey) })),
  others(),
]

const MONTHS = [3, 6, 12, 18, 24, 36]

/**
 * The value is English text and is sent as it stands, while the label is translated: 12 gives the
 * value "12 months" in any language. A towage gets seven choices, with the single voyage first,
 * and the other insurances get six.
 */
const periods = (type: InsuranceType) => [
  ...(type === 'towageInsurance'
    ? [{ value: 'Single voyage', label: translate('Insurance_single_voyage') }]
    : []),
  ...MONTHS.map((months) => ({
    value: `${months} months`,
    label: `${months} ${translate('lang_months')}`,
  })),
]

/**
 * The claims function in senders.ts compares with these exact values, so a changed spelling here
 * would turn an answer into no answer there.
 */
const yesOrNo = () => [
  { value: 'YES', label: translate('lang_Yes') },
  { value: 'NO', label: translate('lang_No') },
]

/**
 * A field with neither decimals nor isCode is plain text, as hp is. Zero decimals means a whole
 * number, which differs from leaving the property out, so test it against undefined and not for
 * truth.
 */
export interface TextField {
  /** The key of a text. */
  label: string
  /** Most characters. */
  length?: number
  /** The answer may take some lines. */
  isLong?: boolean
  /** Makes it a number with at most so many. */
  decimals?: number
  /** It has digits alone, but is no number. */
  isCode?: boolean
  isYear?: boolean
  /** By its two letters. */
  isFlag?: boolean
  /**
   * The insurance is passed in because the periods depend on it; the other lists ignore it.
   */
  options?(type: InsuranceType): readonly Option[]
}

/**
 * These entries serve twice: spread into texts for the insured vessel, and reused one by one under
 * the names ending in Tow. A change here therefore reaches both vessels. The type of the towing
 * vessel is the exception, being typed freely with no list.
 */
const ship = {
  vesselName: { label: 'Insurance_Vessel_Name' },
  vesselType: { label: 'lang_Vessel_Type', options: vesselTypes },
  imoNO: { label: 'Insurance_IMO_No', isCode: true, length: 7 },
  grossTonnage: { label: 'Insurance_Gross_Tonnage', decimals: 2 },
  yearBuilt: { label: 'Insurance_Year_Built', isYear: true },
  class: { label: 'Insurance_Class', options: classes },
  flag: { label: 'Insurance_Flag', isFlag: true },
  hp: { label: 'Insurance_Horsepower' },
  dwt: { label: 'lang_DWT', decimals: 2 },
} as const satisfies Record<string, TextField>

/** All that is typed, or chosen from a list. */
export const texts = {
  nameOfAssured: { label: 'Insurance_name_of_assured' },
  natureOfBusiness: { label: 'Insurance_nature_of_business' },
  businessAddress: { label: 'Insurance_business_addredss', isLong: true },
  vesselOwner: { label: 'Insurance_Vessel_Owner' },
  technicalManager: { label: 'Insurance_Technical_Manager' },
  commercialManager: { label: 'Insurance_Commericial_Manager' },
  ...ship,
  otherVesselType: { label: 'Insurance_please_specify' },
  otherClass: { label: 'Insurance_please_specify' },
  bargeDim: { label: 'Insurance_Barge_Dimensions' },
  // Of the vessel that tows it.
  vesselNameTow: ship.vesselName,
  vesselTypeTow: { label: 'lang_Vessel_Type' },
  imoNOTow: ship.imoNO,
  grossTonnageTow: ship.grossTonnage,
  yearBuiltTow: ship.yearBuilt,
  classTow: ship.class,
  otherClassTow: { label: 'Insurance_please_specify' },
  flagTow: ship.flag,
  hpTow: ship.hp,
  dwtTow: ship.dwt,
  passengersCapacity: { label: 'Insurance_Passengers', decimals: 0 },
  noOfCrews: { label: 'Insurance_Crew', isLong: true },
  tradingLimit: { label: 'Insurance_Trading_Limits' },
  limitOfLiability: { label: 'Insurance_Liability_Limit' },
  typeOfCoverage: { label: 'Insurance_Type_of_Cover', isLong: true },
  typeTrade: { label: 'Insurance_Trade_and_Cargo', isLong: true },
  typeOfCargo: { label: 'Insurance_Type_of_Cargo' },
  carriedOrLashed: { label: 'Insurance_Lashing', isLong: true },
  companyOperationsAndExperience: { label: 'Insurance_Operations', isLong: true },
  towageArrangement: { label: 'Insurance_Towage_Arrangement', isLong: true },
  experienceQualification: { label: 'Insurance_Operators', isLong: true },
  cargoQuantityToBeInsured: { label: 'Insurance_Cargo_Quantity_to_be_insured', decimals: 2, length: 6 },
  packingCargo: { label: 'Insurance_Packing_of_Cargo' },
  currency: { label: 'lang_Currency', options: () => CurrencyDictStore.getInsuranceCurrencyData },
  sumInsured: { label: 'Insurance_Sum_Insured', decimals: 2, length: 15 },
  detailsOfInlandTransit: { label: 'Insurance_Details_of_inland_transit', isLong: true },
  detailsOfTransshipment: { label: 'Insurance_Details_of_transshipment', isLong: true },
  periodOfInsurance: { label: 'Insurance_Period', options: periods },
  noOfEmployees: { label: 'Insurance_Employees', decimals: 0 },
  claimsIn2Years: { label: 'Insurance_claims_2_years', options: yesOrNo },
  claimsIn5Years: { label: 'Insurance_claims_5_years', options: yesOrNo },
} as const satisfies Record<string, TextField>

/**
 * Depends on "as const satisfies" above, which checks each entry yet keeps the literal keys; a
 * plain Record annotation would widen this to string.
 */
export type TextName = keyof typeof texts

/** The field in which the user says what a chosen "Others" is. */
export const otherOf: { readonly [Name in TextName]?: TextName } = {
  vesselType: 'otherVesselType',
  class: 'otherClass',
  classTow: 'otherClassTow',
}

export const dates = {
  insuranceInception: 'Insurance_Inception',
  estimatedDateOfDeparture: 'Insurance_Estimated_Date_of_Departure',
}
export type DateName = keyof typeof dates

export const ports = { loadPort: 'Insurance_Load_Port', dischargePort: 'Insurance_Discharge_Port' }
export type PortName = keyof typeof ports

/**
 * A name may stand in one map only. labelOf asks for dates first, then ports, and takes the rest
 * for texts, so a repeated name would get the wrong label.
 */
export type FieldName = TextName | DateName | PortName

export type NamedPort = Pick<Port, 'id' | 'name' | 'nameZh' | 'countryCode'>

/** What is filled in; dates in milliseconds. */
export type Values = { [Name in TextName]?: string } & { [Name in DateName]?: number } & {
  /**
   * The port is kept whole, with both of its names, so the language is chosen when the enquiry is
   * sent and not when the port is picked.
   */
  [Name in PortName]?: NamedPort
}

export const isDate = (name: FieldName): name is DateName => name in dates
/**
 * Once this and isDate have both said no, the compiler knows that the name is a TextName, which
 * lets labelOf index texts without a cast.
 */
export const isPort = (name: FieldName): name is PortName => name in ports

/** The key of its label. */
export const labelOf = (name: FieldName) =>
  isDate(name) ? dates[name] : isPort(name) ? ports[name] : texts[name].label

/** The papers that go with an enquiry, by the keys of their titles. */
export const papers = {
  certificate: 'Insurance_Certificate_of_Incorporation',
  financialReports: 'Insurance_Financial_Reports',
  approvalLetter: 'Insurance_IPA_Letter',
  entryApproval: 'Insurance_Entry_Approval',
  claimsRecord: 'Insurance_Claims_Record',
  termsOfSale: 'Insurance_Terms_of_Purchase_Sales',
}
export type PaperName = keyof typeof papers
