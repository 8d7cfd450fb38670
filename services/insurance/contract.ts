import type { paths } from '@/insurance/endpoints'
import { type Contract, namesOf } from '../contract'

type Insurance = Contract<typeof paths>
const { about } = namesOf<typeof paths>()

/** Amounts and counts are texts. What nobody has typed is an empty one. `vesselClass` and `flag` are names. */
const assured = 'insuredName businessAddress contactPerson contactPhoneCountryCode contactPhone contactEmail'
/** `insuranceInception` is in milliseconds. */
const cover = `${assured} businessNature insuranceInception insurancePeriod`
const file = '{ fileType fileName fileUrl fileSize }'

/** Without a year it is null. */
const ship = 'vesselName vesselType imo vesselClass yearBuilt flag? grossTonnage dwt'
const insured = `vesselOwner technicalManager commericialManager ${ship} hp`
const value = 'insuredValues insuredValuesCurrencyType coverageType tradingLimit passengersCapacity'

/** What each operation is for, as the list for the operator says it. */
export const purposes: Record<keyof typeof paths, string> = {
  cargo:
    'asks for an insurance of a cargo; in all enquiries for insurance, amounts and counts are texts, times are in milliseconds, and an answer without an `errorCode` is a success',
  hullMachinery: 'asks for an insurance of a ship’s hull and machinery',
  medical: 'asks for a health insurance of employees; `claimsPast5years` is 1 or 0',
  protection: 'asks for an insurance of a ship owner’s liability (P&I)',
  securityBond: 'asks for a security bond for foreign employees; `claimsPast2years` is 1 or 0',
  towageEnquiry:
    'asks for an insurance of a towage; `vesselInfo` is the vessel that tows, `beVesselInfo` the one that is towed',
}

/** What the operator's servers are sent. An answer without an `errorCode` says that the enquiry has arrived. */
export const contract: Insurance = {
  cargo: {
    sends: `${assured} vesselInfo { vesselName imo vesselClass yearBuilt flag? } purchaseSalesTerms ${file}
      others { cargoQuantityInsured cargoPacking cargoType sumInsured sumInsuredCurrencyType estimatedDateDeparture
        loadPort dischargePort detailsInlandTransit detailsTransshipment }`,
  },
  hullMachinery: {
    sends: `${cover} vesselInfo { ${insured} dim } others { ${value} typeTradeCargoCarried }`,
  },
  protection: {
    sends: `${cover} vesselInfo { ${insured} dim }
      others { numNationalityCrews tradingLimit limitLiabilityRequired cargoType carriedLashed desOperationsExperience }`,
  },
  towageEnquiry: {
    sends: `${cover} vesselInfo { ${insured} } beVesselInfo { ${ship} dim }
      others { ${value} towageArrangement expAndQuaForTechOper }`,
  },
  medical: {
    sends: `${cover} others { employeesNum claimsPast5years }
      entryApprovedLetter ${file} inprincipleApprovalLetter ${file} pastYearsClaimsRecord ${file}`,
  },
  securityBond: {
    sends: `${cover} others { employeesNum claimsPast2years? }
      latestCertificateIncorporation ${file} threeYearsAuditedFinancialReport ${file} inprincipleApprovalLetter ${file}`,
  },
}

/** What nobody has confirmed. */
export const assumed: Record<string, Insurance> = {
  'Does a text that nobody has typed go out as an empty one, and not at all only what is chosen from a list of countries or ports, or answered with yes or no? We do it like that.':
    about('hullMachinery', 'protection', 'towageEnquiry', 'cargo', 'securityBond'),
}
