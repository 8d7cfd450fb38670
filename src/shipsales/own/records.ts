/** 0 new, 1 processing, 2 under negotiation, 3 completed, 4 withdrawn. */
export type OwnStatus = 0 | 1 | 2 | 3 | 4

export interface OwnFile {
  name: string
  url: string
  /** "HRB": the platform has sent it. */
  platform?: string
}

/** What somebody has written about a record, or changed in it. */
export interface OwnEntry {
  createdUserName: string
  /** When, or how long ago: "5 minutes". */
  createdDate: number | string
  /** "HRB": written by the platform. */
  platform?: string
  content?: string
  /** 1: a text. Otherwise a JSON list of changes. */
  contentType?: number
  attachment?: OwnFile[]
}

export interface OwnRecord {
  id: string
  /** By which people name it. */
  seqNum?: string
  /** Not all servers say it. */
  orderStatus?: OwnStatus
  /** The platform is at it: it cannot be taken back any more. */
  wip?: boolean
  timeline?: OwnEntry[]
}

type Figure = string | number

/** What its user has written of a vessel for sale. */
export interface SaleForm {
  name: string
  vesselStatus?: string
  vesselType: string
  vesselSubType?: string
  dwt?: Figure
  builtYear?: Figure
  /** Three-letter codes, as of all countries here. */
  builtCountry: string
  sellerCountry?: string
  geographicLocation?: string
  speed?: Figure
  flag?: string
  engineType?: string
  grt?: string
  portOfRegistry?: string
  manufacturer?: string
  draft?: Figure
  loa?: string
  class?: string
  specModel?: string
  power?: Figure
  /** US dollars. */
  minPrice?: Figure
  maxPrice?: Figure
  demolition?: boolean
  ldt?: Figure
}

export interface SaleRecord extends OwnRecord, SaleForm {
  /** The listing that buyers find. */
  vesselFormId?: string
  vesselImages?: { imagePath: string; url?: string; fileName?: string }[]
  vesselAttachment?: OwnFile[]
  /** What the platform thinks that she is worth. */
  platformMinPrice?: number
  platformMaxPrice?: number
  /** 0 for sale, 1 sold, 2 withdrawn. */
  sellStatus?: number
  soldTo?: string
  soldPrice?: number
}

/** Who may be reached about a purchase request. */
export interface ContactPerson {
  cpName?: string
  cpEmail?: string
  cpCompanyName?: string
  cpCountry?: string
  cpCity?: string
  cpState?: string
  /** Two-letter country code, "_" and dialling code. */
  cpPhoneCode?: string
  cpMobileNumber?: string
}

/** What its user has written of a vessel that he looks for. */
export interface PurchaseForm extends ContactPerson {
  cpSalutation?: string
  vesselTypes: string
  vesselSubTypes?: string
  dwtFrom?: Figure
  dwtTo?: Figure
  /** 1 to 5: see `vesselAges`. */
  ageId?: Figure
  builtCountry: string
  flag?: string
  minPrice?: Figure
  maxPrice?: Figure
  demolition?: boolean
  remarks?: string
}

export interface PurchaseRecord extends OwnRecord, PurchaseForm {}

/** With its sub-types. */
export interface SaleVesselType {
  code: string
  data: { label: string }[]
}
