/** Whoever sells or offers. */
interface Seller {
  name?: string
  url?: string
  companyName?: string
  companyLogoUrl?: string
  /** Out of five. */
  rating?: number
}

interface Priced {
  /** "FIXED", "RANGE" or "QUOTE". */
  priceType?: string
  price?: number
  currency?: string
  uom?: string
}

interface OpenCargo {
  details?: {
    cargoName?: string
    quantity?: number | string
    potentialLoadingPort?: string
    potentialDischargingPort?: string
    laycan?: string
    laycanEnd?: string
    validityDttm?: string
  }
  rfqNo?: string
  quotationId?: string
  /** It still takes offers. */
  quotable?: boolean
}

interface OpenVessel {
  countryCode?: string
  shipType?: string
  deadweight?: number
  openPort?: string
  openDate?: string
  vesselId?: string
  company?: { name?: string }
}

interface CrewCV {
  isAgency?: boolean
  avatarUrl?: string
  flag?: string
  firstName?: string
  middleName?: string
  lastName?: string
  crewUserJobPreference?: { firstPrefRank?: string; firstPrefVesselType?: string }
  dateOfBirth?: string
  nationality?: string
  postCvId?: string
}

interface ShipForSale {
  vesselImages?: { imagePath?: string }[]
  vesselType?: string
  dwt?: number
  builtYear?: number | string
  builtCountry?: string
  minPrice?: number
  maxPrice?: number
  demolition?: boolean
}

interface Product {
  defaultImage?: string
  /** 1: of the platform's own store. */
  isByHRB?: number
  storeId?: string
  storeName?: string
  storeRating?: number
}

interface Course {
  /** JSON text of a record. */
  specification?: string
}

interface ListedCompany {
  logoUrl?: string
  city?: string
  countryName?: string
  verifiedTime?: string
}

interface Article {
  subject?: string
  content?: string
  featurePic?: string
  createdDate?: string
}

/** A row of a home list. Its fields are those of its kind, and none of them is sure to be there. */
export interface ListRow
  extends Seller,
    Priced,
    OpenCargo,
    OpenVessel,
    CrewCV,
    ShipForSale,
    Product,
    Course,
    ListedCompany,
    Article {
  id: string
}
