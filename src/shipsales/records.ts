/** A picture, under the label that its seller gave it. */
export interface VesselPhoto {
  imagePath: string
  labelKey?: string
}

export interface VesselLabel {
  display: string
  iconUrl?: string
  /** 1: said of the seller's team, and not of the vessel. */
  isFixed?: number
  backColor?: string
  textColor?: string
}

/** A vessel for sale, as lists show it. */
export interface Listing {
  /** Of the posting behind it, too. */
  id: string
  /** By which people name it. */
  seqNum?: string
  title?: string
  imagePath?: string
  platformPriceDisplay?: string
  /** What it was before. */
  linePrice?: string
  /** Per cent off that. */
  discountProportion?: number
  /** 1 sold, 2 withdrawn. */
  sellStatus?: number
  isFavourite?: boolean
  view?: number
  /** "DRY BULK", "TANKER", "CONTAINER", "GAS", "CHEMICAL" or "OFFSHORE". */
  vesselType?: string
  dwt?: number
  vesselLabels?: VesselLabel[]
}

/** What a ship was sold for. */
export interface PastSale {
  id: string
  title: string
  priceDisplay: string
  /** How long ago. */
  transactionDateDiff: string
  transactionDateTime: number
  vesselName: string
  buyer?: string
}

/** "pending" until the platform has checked it. */
export type PostingState = 'pending' | 'onsale' | 'sold' | 'withdrawn'

/** What a seller sends for a vessel. */
export interface PostingForm {
  id?: string
  /** 1: it is still to be built. */
  newBuildingFlag: number
  imo: string
  builtCountry: string
  minPrice: string
  maxPrice: string
  exepectedCurrency: string
  cpName: string
  cpPhoneCode: string
  cpMobileNumber: string
  cpEmail: string
  cpCompanyName: string
  deliveryStartTime: number | ''
  deliveryEndTime: number | ''
  deliveryArea: string
  remarks: string
  vesselImages: {
    fileName: string
    fileType: string
    filePath: string
    fileSize?: number
    labelKey: string
  }[]
  /** A guest's phone. */
  deviceId?: string

  // Of new buildings, which have no number yet.
  name?: string
  engineModel?: string
  vesselType?: string
  /** Code of the filters. */
  dwt?: string
  /** What such vessels are measured by besides: "TEU", "CBM", "BHP". */
  extraCapacity?: string
  extraCapacityUnit?: string
  newBuildingNum?: number
  /** 1: the price is left to negotiation. */
  negotiationFlag?: 0 | 1
}

/** What a buyer asks for: a vessel, or one that fits. */
export interface SentEnquiry {
  /** The listing, where it is about one. */
  vesselFormId?: string
  /** From where her buyer came to her page. */
  collection?: string
  vesselType?: string
  /** Codes of the filters. */
  dwt?: string
  age?: string
  builtCountry?: string
  /** Both empty where it is left to negotiation. */
  minPrice: string
  maxPrice: string
  currency: string
  negotiationFlag?: 0 | 1
  newBuildingNum?: number
  deliveryArea?: string
  deliveryStartTime?: number
  deliveryEndTime?: number
  remarks: string
  cpName: string
  cpPhoneCode: string
  cpMobileNumber: string
  cpEmail: string
  cpCompanyName: string
  deviceId?: string
  [more: string]: unknown
}
