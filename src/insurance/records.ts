/** In the order in which they are offered. */
export const INSURANCE_TYPES = [
  ...(['marineCargo', 'hullMachinery', 'protectionIndemnity'] as const),
  ...(['towageInsurance', 'securityBond', 'medical'] as const),
]
export type InsuranceType = (typeof INSURANCE_TYPES)[number]

export interface FileRecord {
  fileType: string
  fileName: string
  fileUrl?: string
  fileSize?: number
}

interface Sender {
  contactPerson: string
  contactPhoneCountryCode: string
  contactPhone: string
  contactEmail: string
}

interface Assured extends Sender {
  insuredName: string
  businessAddress: string
}

/** How all insurances but that of a cargo begin. */
export interface Cover extends Assured {
  businessNature: string
  /** Milliseconds. */
  insuranceInception?: number
  insurancePeriod: string
}

/** Tonnages and the like are texts, as they were typed, and empty where nothing was. */
interface Carrier {
  vesselName: string
  imo: string
  vesselClass: string
  yearBuilt: string | null
  /** By its name, as a port too. */
  flag?: string
}

interface Vessel extends Carrier {
  vesselType: string
  grossTonnage: string
  dwt: string
}

interface CoAssured {
  vesselOwner: string
  technicalManager: string
  /** Servers spell it so. */
  commericialManager: string
}

export interface InsuredVessel extends Vessel, CoAssured {
  hp: string
  dim: string
}

/** 1 for yes, 0 for no. */
type Claims = 0 | 1

export interface SecurityBondEnquiry extends Cover {
  latestCertificateIncorporation: FileRecord[]
  threeYearsAuditedFinancialReport: FileRecord[]
  inprincipleApprovalLetter: FileRecord[]
  others: { employeesNum: string; claimsPast2years?: Claims }
}

export interface MedicalEnquiry extends Cover {
  entryApprovedLetter: FileRecord[]
  inprincipleApprovalLetter: FileRecord[]
  pastYearsClaimsRecord: FileRecord[]
  others: { employeesNum: string; claimsPast5years?: Claims }
}

export interface CargoEnquiry extends Assured {
  vesselInfo: Carrier
  others: {
    cargoQuantityInsured: string
    cargoPacking: string
    cargoType: string
    sumInsured: string
    sumInsuredCurrencyType: string
    /** Milliseconds. */
    estimatedDateDeparture?: number
    loadPort?: string
    dischargePort?: string
    detailsInlandTransit: string
    detailsTransshipment: string
  }
  purchaseSalesTerms: FileRecord[]
}

interface InsuredValue {
  insuredValues: string
  insuredValuesCurrencyType: string
  coverageType: string
  tradingLimit: string
  passengersCapacity: string
}

export interface HullEnquiry extends Cover {
  vesselInfo: InsuredVessel
  others: InsuredValue & { typeTradeCargoCarried: string }
}

export interface LiabilityEnquiry extends Cover {
  vesselInfo: InsuredVessel
  others: {
    numNationalityCrews: string
    tradingLimit: string
    limitLiabilityRequired: string
    cargoType: string
    carriedLashed: string
    desOperationsExperience: string
  }
}

export interface TowageEnquiry extends Cover {
  /** The one that tows. */
  vesselInfo: Omit<InsuredVessel, 'dim'>
  /** The one that is towed. */
  beVesselInfo: Vessel & { dim: string }
  others: InsuredValue & { towageArrangement: string; expAndQuaForTechOper: string }
}
