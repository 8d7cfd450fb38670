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
  // `vesselInfo` is the vessel that tows.
  towageEnquiry: {
    sends: `${cover} vesselInfo { ${insured} } beVesselInfo { ${ship} dim }
      others { ${value} towageArrangement expAndQuaForTechOper }`,
  },
  // Claims are 1 or 0.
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
