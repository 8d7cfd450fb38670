/*
 * Answers are turned into the request that each insurance expects, and sent. sendEnquiry fills the
 * gaps with empty texts and picks a sender by type; the sender puts its body together from small
 * builders, renames the answers to the names of the request, and hands back the promise of
 * InsuranceApi. The builders only read the enquiry, so their order does not matter. Whether the
 * required fields are filled in is not looked at here.
 */
import { countryOfCode } from '@/components/select/countries'
import { isChinese } from '@/core/language/language'
import type { Result } from '@/core/request/ErrorCode'
import { InsuranceApi } from '../InsuranceApi'
import type { Cover, FileRecord, InsuranceType } from '../records'
import { OTHERS, otherOf, type PaperName, type TextName, texts, type Values } from './fields'
import type { InsuranceStore } from './InsuranceStore'

/** What nobody has typed goes out as an empty text. */
type Filled = Values & Record<TextName, string>
/**
 * Made once from the keys of texts, so a new text field gets its blank without a change here.
 * Dates and ports have none and stay undefined when not given.
 */
const BLANK = Object.fromEntries(Object.keys(texts).map((name) => [name, ''])) as Record<TextName, string>

/**
 * Just the parts of the store that the builders read, with values replaced by the filled copy.
 */
interface Enquiry extends Pick<InsuranceStore, 'contact' | 'papers'> {
  values: Filled
}

/** The desk reads places in the language of the user. */
const nameOf = (place?: { name: string; nameZh: string }) =>
  place && ((isChinese() && place.nameZh) || place.name)

/** In the user's words, where none of the choices has said it. */
function chosen(values: Filled, name: TextName) {
  // Undefined for a field without a companion, in which case its own value is used.
  const other = otherOf[name]
  // With class "Others" and otherClass "XYZ" the result is "XYZ"; with otherClass empty it is
  // "Others". With class "LR" it is "LR", even if otherClass still holds an earlier text.
  return (values[name] === OTHERS && other && values[other]) || values[name]
}

/**
 * An empty answer gives undefined, which keeps "not answered" apart from a no, sent as 0.
 */
const claims = (answer?: string) => (answer === 'YES' ? 1 : answer === 'NO' ? 0 : undefined)

/**
 * A paper for which nothing was added gives an empty list. Documents marked as deleted are still
 * in the store and are dropped here.
 */
const filesOf = ({ papers }: Enquiry, name: PaperName): FileRecord[] =>
  (papers.get(name)?.documents ?? [])
    .filter(({ deleted }) => deleted !== 1)
    .map((file) => ({
      fileType: file.type,
      fileName: file.name,
      fileUrl: file.remoteUri,
      fileSize: file.size,
    }))

const senderOf = ({ contact }: Enquiry) => ({
  contactPerson: contact.record.contactName,
  contactPhoneCountryCode: contact.record.contactNoCountry,
  contactPhone: contact.record.contactNo,
  contactEmail: contact.record.contactEmail,
})

/**
 * The common start of five requests. The inception may be undefined, since dates have no blank.
 */
const coverOf = (enquiry: Enquiry): Cover => ({
  ...senderOf(enquiry),
  insuredName: enquiry.values.nameOfAssured,
  businessNature: enquiry.values.natureOfBusiness,
  businessAddress: enquiry.values.businessAddress,
  insuranceInception: enquiry.values.insuranceInception,
  insurancePeriod: enquiry.values.periodOfInsurance,
})

const coAssuredOf = ({ vesselOwner, technicalManager, commercialManager }: Filled) => ({
  vesselOwner,
  technicalManager,
  commericialManager: commercialManager,
})

/**
 * An empty year goes out as null, while the other texts stay empty. The flag is held as a code and
 * sent as the name of the country; nameOf passes undefined through when there is no country.
 */
const carrierOf = (values: Filled) => ({
  vesselName: values.vesselName,
  imo: values.imoNO,
  vesselClass: chosen(values, 'class'),
  yearBuilt: values.yearBuilt || null,
  flag: nameOf(countryOfCode(values.flag)),
})

/**
 * Adds what a cargo request leaves out about its ship. The towed vessel and insuredVesselOf build
 * on it.
 */
const vesselOf = (values: Filled) => ({
  ...carrierOf(values),
  vesselType: chosen(values, 'vesselType'),
  grossTonnage: values.grossTonnage,
  dwt: values.dwt,
})

/**
 * The same shape from the Tow fields. The vessel type skips chosen because it is typed and not
 * picked from a list.
 */
const towingVesselOf = (values: Filled) => ({
  vesselName: values.vesselNameTow,
  vesselType: values.vesselTypeTow,
  imo: values.imoNOTow,
  vesselClass: chosen(values, 'classTow'),
  yearBuilt: values.yearBuiltTow || null,
  flag: nameOf(countryOfCode(values.flagTow)),
  grossTonnage: values.grossTonnageTow,
  dwt: values.dwtTow,
  hp: values.hpTow,
})

/**
 * For the hull and the liability, where co-assured and vessel travel in one object.
 */
const insuredVesselOf = (values: Filled) => ({
  ...coAssuredOf(values),
  ...vesselOf(values),
  hp: values.hp,
  dim: values.bargeDim,
})

/**
 * Shared by the hull and the towage. The liability sends only the trading limit of these, so it
 * lists its own.
 */
const insuredValueOf = (values: Filled) => ({
  insuredValues: values.sumInsured,
  insuredValuesCurrencyType: values.currency,
  coverageType: values.typeOfCoverage,
  tradingLimit: values.tradingLimit,
  passengersCapacity: values.passengersCapacity,
})

/** Each insurance has an address of its own, and names of its own for what was filled in. */
const senders: Record<InsuranceType, (enquiry: Enquiry) => Promise<Result>> = {
  securityBond: (enquiry) =>
    InsuranceApi.securityBond({
      ...coverOf(enquiry),
      latestCertificateIncorporation: filesOf(enquiry, 'certificate'),
      threeYearsAuditedFinancialReport: filesOf(enquiry, 'financialReports'),
      inprincipleApprovalLetter: filesOf(enquiry, 'approvalLetter'),
      others: {
        employeesNum: enquiry.values.noOfEmployees,
        claimsPast2years: claims(enquiry.values.claimsIn2Years),
      },
    }),
  medical: (enquiry) =>
    InsuranceApi.medical({
      ...coverOf(enquiry),
      entryApprovedLetter: filesOf(enquiry, 'entryApproval'),
      inprincipleApprovalLetter: filesOf(enquiry, 'approvalLetter'),
      pastYearsClaimsRecord: filesOf(enquiry, 'claimsRecord'),
      others: {
        employeesNum: enquiry.values.noOfEmployees,
        claimsPast5years: claims(enquiry.values.claimsIn5Years),
      },
    }),
  // Does without coverOf, as a cargo has neither nature of business nor period. Its ship is only
  // the carrier, so type and tonnage are not sent.
  marineCargo(enquiry) {
    const { values } = enquiry
    return InsuranceApi.cargo({
      ...senderOf(enquiry),
      insuredName: values.nameOfAssured,
      businessAddress: values.businessAddress,
      vesselInfo: carrierOf(values),
      others: {
        cargoQuantityInsured: values.cargoQuantityToBeInsured,
        cargoPacking: values.packingCargo,
        cargoType: values.typeOfCargo,
        sumInsured: values.sumInsured,
        sumInsuredCurrencyType: values.currency,
        estimatedDateDeparture: values.estimatedDateOfDeparture,
        loadPort: nameOf(values.loadPort),
        dischargePort: nameOf(values.dischargePort),
        detailsInlandTransit: values.detailsOfInlandTransit,
        detailsTransshipment: values.detailsOfTransshipment,
      },
      purchaseSalesTerms: filesOf(enquiry, 'termsOfSale'),
    })
  },
  hullMachinery: (enquiry) =>
    InsuranceApi.hullMachinery({
      ...coverOf(enquiry),
      vesselInfo: insuredVesselOf(enquiry.values),
      others: { ...insuredValueOf(enquiry.values), typeTradeCargoCarried: enquiry.values.typeTrade },
    }),
  protectionIndemnity(enquiry) {
    const { values } = enquiry
    return InsuranceApi.protection({
      ...coverOf(enquiry),
      vesselInfo: insuredVesselOf(values),
      others: {
        numNationalityCrews: values.noOfCrews,
        tradingLimit: values.tradingLimit,
        limitLiabilityRequired: values.limitOfLiability,
        cargoType: values.typeOfCargo,
        carriedLashed: values.carriedOrLashed,
        desOperationsExperience: values.companyOperationsAndExperience,
      },
    })
  },
  // The plain names belong to the towed vessel and go into beVesselInfo; those ending in Tow go
  // into vesselInfo. The co-assured travel with the towing vessel.
  towageInsurance(enquiry) {
    const { values } = enquiry
    return InsuranceApi.towageEnquiry({
      ...coverOf(enquiry),
      vesselInfo: { ...coAssuredOf(values), ...towingVesselOf(values) },
      beVesselInfo: { ...vesselOf(values), dim: values.bargeDim },
      others: {
        ...insuredValueOf(values),
        towageArrangement: values.towageArrangement,
        expAndQuaForTechOper: values.experienceQualification,
      },
    })
  },
}

/**
 * The blanks are spread first so that what was typed wins over them. The result is a new object,
 * and the values in the store stay as they were.
 */
export const sendEnquiry = ({ type, values, contact, papers }: InsuranceStore) =>
  senders[type]({ values: { ...BLANK, ...values }, contact, papers })
