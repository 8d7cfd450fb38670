/*
 * A table says, for each insurance, which cards its enquiry has and which fields or papers stand
 * on them, in order. The cards fall into two lists, basic for who is insured and insured for the
 * rest, and must and may mark each field as required or optional. Cards that several insurances
 * share are single constants, so a change to one reaches each form that uses it. The names here
 * have to agree with what senders.ts reads for the same insurance: a field that is asked for but
 * not read there never reaches the desk.
 */
import { images } from '@/components/look/images'
import type { PictureSource } from '@/components/look/Picture'
import type { InsuranceType } from '../records'
import type { FieldName, PaperName } from './fields'

/**
 * The name alone leads to the label, the kind of answer and the choices, through the maps in
 * fields.ts.
 */
export interface FormField {
  name: FieldName
  /**
   * Left out, and not false, for an optional field.
   */
  required?: boolean
}

/** A card of the form. Titles and notes are keys of texts. */
export interface FormPart {
  /**
   * Some cards have none, such as the first card of each form and the terms of sale of a cargo.
   */
  title?: string
  /**
   * In the forms below a card has either fields or papers, not both, so a reader has to allow for
   * each being undefined.
   */
  fields?: readonly FormField[]
  papers?: readonly PaperName[]
}

export interface InsuranceForm {
  title: string
  icon: PictureSource
  /** Who is insured. */
  basic: readonly FormPart[]
  /** What is insured, and how. */
  insured: readonly FormPart[]
  /**
   * Only the cargo and the towage have notes.
   */
  notes?: readonly string[]
}

/**
 * Keeps the order of its arguments: must('hp', 'dwt') gives two entries, hp first, both required.
 * To mix required and optional fields on one card, spread several calls in turn, as the hull does
 * with vesselName, vesselType and imoNO.
 */
const must = (...names: FieldName[]): FormField[] => names.map((name) => ({ name, required: true }))
const may = (...names: FieldName[]): FormField[] => names.map((name) => ({ name }))

/**
 * Shared by five insurances. The cargo lists its own two fields instead, because its request has
 * no place for the nature of the business.
 */
const assured = { fields: must('nameOfAssured', 'natureOfBusiness', 'businessAddress') }
/**
 * For the hull, the liability and the towage. The three names are those that coAssuredOf sends.
 */
const coAssured = {
  title: 'Insurance_List_of_Co_assured',
  fields: must('vesselOwner', 'technicalManager', 'commercialManager'),
}
/**
 * A list of fields and not a card, so that it can be spread among others. It fills the inception
 * and period that coverOf sends; the cargo has a date of departure in its place.
 */
const period = must('insuranceInception', 'periodOfInsurance')

/** What each insurance asks for. Its rows, their marks and when a step is complete follow from this. */
export const forms: Record<InsuranceType, InsuranceForm> = {
  securityBond: {
    title: 'Insurance_Security_Bond',
    icon: images.insurance.security_bond,
    basic: [assured],
    insured: [
      { fields: [...must('noOfEmployees'), ...period, ...may('claimsIn2Years')] },
      { title: 'Insurance_Papers', papers: ['certificate', 'financialReports', 'approvalLetter'] },
    ],
  },
  medical: {
    title: 'Insurance_Medical',
    icon: images.insurance.medical,
    basic: [assured],
    insured: [
      { fields: [...must('noOfEmployees'), ...period, ...must('claimsIn5Years')] },
      { title: 'Insurance_Papers', papers: ['entryApproval', 'approvalLetter', 'claimsRecord'] },
    ],
  },
  marineCargo: {
    title: 'Insurance_Marine_Cargo',
    icon: images.insurance.cargo,
    basic: [
      { fields: must('nameOfAssured', 'businessAddress') },
      { title: 'lang_vesseldetails', fields: must('vesselName', 'imoNO', 'class', 'yearBuilt', 'flag') },
    ],
    insured: [
      {
        title: 'Insurance_Cargo_Information',
        fields: [
          ...must('cargoQuantityToBeInsured'),
          ...may('packingCargo'),
          ...must('typeOfCargo', 'sumInsured'),
        ],
      },
      { papers: ['termsOfSale'] },
      {
        title: 'Insurance_Voyage_Details',
        fields: [
          ...must('estimatedDateOfDeparture', 'loadPort', 'dischargePort'),
          ...may('detailsOfInlandTransit', 'detailsOfTransshipment'),
        ],
      },
    ],
    notes: ['Insurance_note_first', 'Insurance_note_second'],
  },
  hullMachinery: {
    title: 'Insurance_Hull_and_Machinery',
    icon: images.insurance.hull,
    basic: [assured, coAssured],
    insured: [
      {
        title: 'lang_vesseldetails',
        fields: [
          ...must('vesselName'),
          ...may('vesselType'),
          ...must('imoNO'),
          ...may('grossTonnage'),
          ...must('yearBuilt'),
          ...may('class', 'flag', 'hp', 'dwt', 'bargeDim'),
        ],
      },
      {
        title: 'Insurance_Cover',
        fields: [
          ...must('sumInsured', 'tradingLimit'),
          ...period,
          ...may('typeOfCoverage', 'typeTrade', 'passengersCapacity'),
        ],
      },
    ],
  },
  protectionIndemnity: {
    title: 'Insurance_Protection_and_Indemnity',
    icon: images.insurance.liability,
    basic: [assured, coAssured],
    insured: [
      {
        title: 'lang_vesseldetails',
        fields: [
          ...must('vesselName', 'vesselType', 'imoNO', 'grossTonnage'),
          ...may('yearBuilt', 'class', 'flag', 'hp', 'dwt', 'bargeDim'),
        ],
      },
      {
        title: 'Insurance_Cover',
        fields: [
          ...must('tradingLimit'),
          ...period,
          ...may('limitOfLiability', 'noOfCrews', 'typeOfCargo', 'carriedOrLashed'),
          ...may('companyOperationsAndExperience'),
        ],
      },
    ],
  },
  towageInsurance: {
    title: 'Insurance_Towage',
    icon: images.insurance.towage,
    basic: [assured, coAssured],
    insured: [
      {
        title: 'Insurance_Towed_Vessel',
        fields: [
          ...must('vesselName', 'vesselType', 'imoNO'),
          ...may('grossTonnage', 'yearBuilt', 'class', 'flag', 'dwt', 'bargeDim'),
        ],
      },
      {
        title: 'Insurance_Towing_Vessel',
        fields: [
          ...must('vesselNameTow', 'vesselTypeTow', 'imoNOTow'),
          ...may('grossTonnageTow', 'yearBuiltTow', 'classTow', 'flagTow', 'hpTow', 'dwtTow'),
        ],
      },
      {
        title: 'Insurance_Cover',
        fields: [
          ...period,
          ...may('sumInsured', 'typeOfCoverage', 'towageArrangement', 'tradingLimit'),
          ...may('passengersCapacity', 'experienceQualification'),
        ],
      },
    ],
    notes: ['Insurance_note_first', 'Insurance_Note_These_are_subjectivities'],
  },
}
