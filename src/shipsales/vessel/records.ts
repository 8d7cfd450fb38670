import type { Listing, VesselPhoto } from '../records'

type Figure = number | string

export interface VesselFile {
  name: string
  url: string
  file_type: string
  /** "image": a photo. */
  attachmentLabel?: string
}

interface YachtParticulars {
  model?: string
  hullMaterial?: string
  engines?: string
  fuel?: string
  water?: string
  cruisingSpeed?: number
  maxSpeed?: number
  features?: string
}

interface LngTanks {
  cargoTankType?: string
  cargoTankSystemType?: string
  maxDesignTankPressure?: Figure
  maxDesignTankTemperature?: Figure
  cargoPipingSystemMaterial?: string
  totalCapacityOfAllTanks?: number
}

interface LpgTanks {
  tanks?: { name: string; value: number }[]
  density?: number
  gasCapacitiesTotal?: number
  cargoHandlingType?: string
  noPerTank?: number
  runAtFullCapacit?: number
  ratePerPump?: string
  minPermissibleTankPressure?: Figure
  maxPermissibleTankPressure?: Figure
  maxDesignTankTemperature?: Figure
  numAndCapOfBoosterPumps?: string
  numAndCapOfVapouriser?: string
  coolantType?: string
  manufactureOrTypeOfCompressors?: string
  numAndCapOfCompressors?: string
}

export interface Survey {
  surveyName: string
  assignedDate?: number
  dueDate?: number
}

export interface Certificate {
  certificate: string
  issueDate?: number
  expiryDate?: number
  issuedBy?: string
  inspected?: number
}

/** By these the chat with the seller opens. */
export interface SellerChat {
  /** Nobody, where the platform sells. */
  sellerChatId?: string
  platFormServicerChatIds?: string[]
  /** The seller is a guest. */
  isVisiterSeller?: boolean
  chatBizId?: string
  chatUnread?: number
}

/** All that is known of a vessel for sale. Texts come in the user's language. */
export interface VesselDetail extends Listing, SellerChat {
  /** The reader sells her. */
  isOwn?: boolean
  /** Among the records of its seller, where it was written there. */
  saleId?: string
  vesselImages?: VesselPhoto[]
  vesselAttachments?: VesselFile[]
  vesselSubType?: string
  builtYear?: number
  builtCountry?: string
  /** Above 0: as many are still to be built. */
  newBuildingNum?: number
  pdfName?: string

  name?: string
  /** Code of the filters, where her deadweight is not known yet. */
  capacity?: string
  flag?: string
  gt1?: number
  nt?: number
  extraCapacity?: number
  extraCapacityUnit?: string
  passengers?: number
  geographicLocation?: string
  deliveryArea?: string
  deliveryStartTime?: number
  deliveryEndTime?: number
  remarks?: string

  loa?: number
  breadth?: number
  draft?: number
  speed?: number
  hatches?: number
  ldt?: number

  grain?: number
  bale?: number
  liquid?: number
  gas_capacity?: number
  teu?: number
  bollard_pull?: number
  gearless?: string

  engineMaker?: string
  engineModel?: string
  power?: string
  aux_engine_model?: string
  aux_engine_builder?: string
  total_hp_main_eng?: number

  yacht?: YachtParticulars
  gasLNG?: LngTanks
  gasLPG?: LpgTanks

  vesselClass?: { class?: string; survey_date?: number; class_notation?: string }
  surveys?: Survey[]
  certificates?: Certificate[]

  valueCurrency?: string
  valueMinPriceDisplay?: string
  valueMaxPriceDisplay?: string
}

export interface SimilarSale {
  name: string
  year: number
  built: string
  priceDisplay: string
  deadweight?: number
  buyer?: string
  transactionTime: number
}

type SalePoint = Pick<SimilarSale, 'priceDisplay' | 'transactionTime'>

/** What vessels like this one have been sold for. */
export interface SimilarSales {
  total: number
  minSale?: SalePoint
  maxSale?: SalePoint
  deals?: SimilarSale[]
}

/** What the platform says on the pages of all vessels. */
export interface VesselSettings {
  shareUrl?: string
  customerCare?: { hotLine?: string; email?: string; whatsApp?: string; wechat?: string }
}

/** A ship sale, as the general service describes it. */
export interface SaleDetail {
  vesselImages?: { imagePath: string }[]
  /** The addresses of its pictures. */
  images?: string[]
  [field: string]: unknown
}
