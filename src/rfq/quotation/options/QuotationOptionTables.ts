/*
 * Gathers the choices that requests and quotations offer into one object, with small helpers that
 * build entries of the same shape. Most of the texts are fixed English and are put together once,
 * when the module loads. The titles of OtherCrewHiringCost are different: they are getters that
 * translate when they are read. In the lists built from objects, each key becomes the name of an
 * entry and its value the text to show, so changing a key changes the name that other code
 * receives.
 */
import { SOURCE_URL } from '@/core/settings/deployment'
import { translate } from '@/i18n/translate'
import { IMPA_CODE_NAME, UomLongDescList } from './units'

/**
 * This is HTML, so a description that contains it has to be rendered as HTML; shown as plain text
 * it would reveal the tags. The link opens in a new tab or window.
 */
const TERMS = `<a href="${SOURCE_URL}/docs/terms/tnc" target="_blank">terms and conditions</a>`
/**
 * Both entries of GTCList point to this one page, so they differ only in name and label.
 */
const GTC = `${SOURCE_URL}/docs/knowus/aboutus`

/**
 * Gives a list with a single entry. The link follows the sentence directly, which is why each
 * sentence below ends in a space; more comes right after the link and may hold HTML too, as the
 * line break in acceptOffer does.
 */
const agreement = (name: string, sentence: string, more = '') => [
  { name, description: `${sentence}${TERMS}${more}` },
]

/**
 * Turns { meal: 'Meals' } into [{ name: 'meal', title: 'Meals' }]. The list follows the order in
 * which the keys are written. JavaScript would move keys that look like whole numbers to the
 * front, so such names would break that order.
 */
const matters = (titles: Record<string, string>) =>
  Object.entries(titles).map(([name, title]) => ({ name, title }))

/**
 * Builds one kind of insurance with the items that can be applied for under it. In the last line,
 * name is the key of an item and hides the outer name, so { travel: 'Travel' } gives { name:
 * 'travel', label: 'Travel' }. Items have a label where the entries of matters have a title. The
 * key others occurs under several kinds, so an item's name is unique only within its own kind.
 */
const insurance = (
  name: string,
  title: string,
  bizCategoryCode: string,
  bizCategoryName: string,
  items: Record<string, string>,
) => ({
  name,
  title,
  bizCategoryCode,
  bizCategoryName,
  applyItemList: Object.entries(items).map(([name, label]) => ({ name, label })),
})

/** Its title in the language of whoever reads it. */
const cost = (name: string, key: string) => ({
  name,
  // As a getter it translates on each read, where a plain property would keep the text from when
  // the module loaded. Copying the entry with a spread reads the getter once and leaves a fixed
  // text in the copy, so pass the entry itself on if the title has to follow the language.
  get title() {
    return translate(key)
  },
})

/** What requests and quotations offer to choose from. */
export const QuotationOptionTables = {
  UomLongDescList,
  IMPA_CODE_NAME,

  /** By the form that they stand under. */
  TermConditionList: {
    createRfq: agreement('rfqTerm', 'Posting your RFQ means you agree with our '),
    createRfqCHCVC: agreement('rfqTerm', 'Posting your cargo means you agree with our '),
    createRfqCHCTC: agreement('rfqTerm', 'Posting your tc means you agree with our '),
    createQuotation: agreement('quotationTerm', 'Sending your offer means you agree with our '),
    createQuotationOnlyQuotationTerm: agreement(
      'quotationTerm',
      'Sending your offer means you agree with our ',
    ),
    acceptOffer: agreement(
      'acceptOfferTerm',
      '*Accepting the offer means you agree with our ',
      '<br/>*Accepting the offer indicates that you officially "Appointed" the vendor as an official provider of the services/products',
    ),
  },
  GTCList: [
    { name: 'lastGTC1', label: 'Latest GTC', link: GTC },
    { name: 'lastGTC2', label: 'Latest GTC2', link: GTC },
  ],

  // Their names travel as they are.
  OwnerMatterListWithoutInput: matters({
    transportation: 'Transportation',
    vaccination: 'Vaccination',
    waittingforOthers: 'Waiting for Orders',
    repairs: 'Repairs',
    cashtoMaster: 'Cash to Master',
    layup: 'Lay-up',
    frashWater: 'Fresh Water',
    gabbageRemoval: 'Gabbage Removal',
    drydocking: 'Drydocking',
    desloping: 'Desloping',
    hullCleaning: 'Hull Cleaning & Inspection',
    opl: 'OPL',
    sparesStoring: 'Spares & Storing',
    surveyAndInspection: 'Survey & Inspection',
    documentations: 'Documentations',
    crewforDoctor: 'Crew for Doctor',
    onOffHire: 'On/Off hire',
  }),
  OwnerMatterListWithInput: matters({ crewChange: 'Crew Change', hotelRoom: 'Hotel Rooms', meal: 'Meals' }),

  InsuranceRfqApply: [
    insurance('marineInsurance', 'MARINE INSURANCE', 'marine-insurance', 'Marine Insurance', {
      AnticipatedOwner: "Anticipated Owner's Interest",
      increasedValue: 'Increased Value',
      protection: 'Protection & Indemnity',
      cargo: 'Cargo',
      ShipBuilder: "Ship Builder's Risk",
      ChartererLegal: "Charterer's Legal Liability",
      lossHire: 'Loss of Hire',
      war: 'War',
      hullMachinery: 'Hull & Machinery',
      mortgageeInterest: 'Mortgagee Interest',
      others: 'Others',
    }),
    insurance('corporateInsurance', 'CORPORATE INSURANCE', 'corporate-insurance', 'Corporate Insurance', {
      commercialBusinessPack: 'Commercial Business Package',
      money: 'Money',
      workInjuryCompensation: 'Work Injury Compensation',
      directorOfficerLiability: 'Director & Officer Liability',
      officePackage: 'Office Package',
      others: 'Others',
      fire: 'Fire',
      professionalIndemnity: 'Professional Indemnity',
      industrialAllRisk: 'Industrial All Risk',
      publicLiability: 'Public Liability',
    }),
    insurance('employeeBenefits', 'EMPLOYEE BENEFITS', 'employee-benefits', 'Employee Benefits', {
      dental: 'Dental',
      GroupPersonalAccident: 'Group Personal Accident',
      ForeignWorkerMedical: 'Foreign Worker Medical',
      groupTermLife: 'Group Term Life',
      groupHositalSurgical: 'Group Hospital Surgical/Outpatient',
      others: 'Others',
    }),
    insurance(
      'bussinessOperations',
      'BUSINESS OPERATIONS RELATED/ TRANSACTIONAL',
      'business-transaction',
      'Business Operations Related/Transactional',
      {
        tradeCredit: 'Trade Credit',
        transportLogisticsLiabilit: 'Transport Logistics Liability',
        travel: 'Travel',
        others: 'Others',
      },
    ),
  ],

  PaymentTermList: ['Pay in Cash', 'Pay in Cheque', 'Pay in Letter of Credit', 'Telegraphic Transfer'],
  CNFList: [
    'Delivery on board alongside the terminal',
    'Delivery on board in anchorage',
    'Delivery to warehouse',
    'Delivery to agency office',
  ],
  OtherCrewHiringCost: [
    cost('mobilisationCost', 'lang_Mobilisation_Cost'),
    cost('recruitmentFee', 'lang_Recruitment_Fee'),
    cost('workingGearFee', 'lang_Working_Gear'),
    cost('medicalCheckFee', 'lang_Medical_Check'),
    cost('communicationFee', 'lang_Communication_Fee'),
  ],
}
