import { charteringStatuses } from '@/core/settings/codes'

/** A voyage: a cargo is carried. Time: a vessel is hired. */
export type CharteringType = 'VC' | 'TC'

/** "Comm": the platform's chartering team speaks for whoever posted it. */
export const COMM_VALUE = { Comm: 'Comm', NoComm: 'No-Comm' } as const
export type CommValue = (typeof COMM_VALUE)[keyof typeof COMM_VALUE]

/** Of a cargo and of the offers for it. */
export const CargoStatus = {
  /** A cargo waits for offers. */
  STATUS_OPEN: 'OPEN',
  /** An owner was asked for an offer. */
  STATUS_INVITED: charteringStatuses.invited,
  STATUS_NEW_OFFER: 'NEW_OFFER',
  /** The same, where nobody had asked for it. */
  STATUS_NEW_OFFER_UNKONW: 'NEW_OFFER_UNKNOWN',
  STATUS_ACCEPTED: charteringStatuses.accepted,
  /** The recap was sent, and the charterer has to lift the subjects. */
  STATUS_ON_SUB: 'ON_SUB',
  STATUS_FIXED: 'FIXED',
  /** It was carried. Some servers leave it at "FIXED". */
  STATUS_DELIVERED: 'DELIVERED',
  STATUS_CANCELLED: charteringStatuses.cancelled,
  STATUS_EXPIRED: charteringStatuses.expired,
  /** Another offer was accepted. */
  STATUS_INVALID: charteringStatuses.invalid,
} as const
export type CharterStatus = (typeof CargoStatus)[keyof typeof CargoStatus]

const { STATUS_ACCEPTED, STATUS_ON_SUB, STATUS_FIXED, STATUS_DELIVERED } = CargoStatus

/** How an offer goes on, once its terms hold. */
export const COURSE: readonly (string | undefined)[] = [
  STATUS_ACCEPTED,
  STATUS_ON_SUB,
  STATUS_FIXED,
  STATUS_DELIVERED,
]

/** The tabs under which both sides find their deals. The first has all that is not on subjects yet. */
export const DEAL_TABS = ['OPEN', 'ON_SUB', 'FIXED', charteringStatuses.all] as const
export type DealTab = (typeof DEAL_TABS)[number]

export interface PlaceOfCall {
  portId?: string
  portName?: string
  /** Two letters. */
  countryCode2d?: string
}

/** Who posted it. Of whoever stays without a name, others may be shown none of this. */
export interface Poster {
  /** 1: without a name. */
  anonymous?: number
  companyName?: string
  /** Of a charterer's company. */
  chartererLogoUrl?: string
  contactPerson?: string
  email?: string
  contactNumber?: string
  /** The dialling code, without "+". */
  contactNoCountry?: string
  /** Two letters, of the number. */
  countryCode?: string
  /** "1": a verified provider. */
  autFlag?: string
  /** Only for the phone that posted it. */
  deviceId?: string
}

/** By these a chat finds the other side. */
export interface ChatIds {
  businessType?: CommValue
  /** The chartering team. */
  ownUserId?: string
  /** What the conversation is filed under. */
  bizId?: string
  /** Messages that the reader has not seen. */
  chatUnread?: number
}

/** What is to be carried, or which vessel is to be hired. */
export interface CargoTerms {
  /** Some records leave it to the one beside them. */
  charteringType?: CharteringType
  /** The sector. */
  vesselType: string
  shipType?: string
  cargoName?: string
  loadingPort?: PlaceOfCall
  dischargingPort?: PlaceOfCall
  deliveryPort?: PlaceOfCall
  laycanFrom?: number
  laycanTo?: number
  /** Tonnes; of container ships a range in TEU. */
  volume?: string
  volumeFrom?: string
  volumeTo?: string
  volumeUnit?: string
  capacity?: string
  capacityUnit?: string
  duration?: string
  durationUnit?: string
  loadRate?: string
  loadRateUnit?: string
  dischargeRate?: string
  dischargeRateUnit?: string
  remark?: string
}

/** All that they say, but for the ports. */
export const cargoTerms = [
  ...(['charteringType', 'vesselType', 'shipType', 'cargoName', 'laycanFrom', 'laycanTo'] as const),
  ...(['volume', 'volumeFrom', 'volumeTo', 'volumeUnit', 'capacity', 'capacityUnit'] as const),
  ...(['duration', 'durationUnit', 'loadRate', 'loadRateUnit'] as const),
  ...(['dischargeRate', 'dischargeRateUnit', 'remark'] as const),
]

/** A charterer's enquiry, as lists and its page show it. */
export interface CargoEnquiry extends CargoTerms, Poster, ChatIds {
  enquiryId: string
  /** "CH000118" */
  enquiryNo: string
  /** "0" of a guest. */
  enquiryUserId?: string
  /** Only the charterer's own lists say it: what is on the market is open. */
  cargoStatus?: CharterStatus
  /** Before it was closed. */
  preStatus?: CharterStatus
  /** When its status began. */
  enquiryDate?: number
  updateDate?: number
  browseCount?: number
  /** "1" */
  recommendFlag?: string
  /** For its charterer: how many offers, and how much of them is new. */
  noOfOffer?: number
  readNew?: number
  /** For an owner: the own company has made an offer. */
  offered?: boolean
  /** For an owner: whether it was asked for an offer, or has a vessel that fits. */
  enquiryType?: 'INVITED' | 'MATCHED'
  /** Of the offer that was accepted. */
  offerId?: string
  offerUserId?: string
  shipownerName?: string
  vesselName?: string
  freight?: string
  freightType?: string
  demurrage?: string
  dailyHire?: string
  dailyHireUnit?: string
  offerLaycanFrom?: number
  offerLaycanTo?: number
  /** Until then the subjects have to be lifted. */
  expireTime?: number
}

/** What an owner writes into an offer. Fields of the other charter type stay away. */
export interface OfferTerms {
  vesselId: string
  vesselName: string
  dailyHire?: string
  dailyHireUnit?: string
  deliveryLaycan?: number
  redeliveryPortRegion?: string
  freight?: string
  freightType?: string
  cargoQuantity?: string
  cargoQuantityUnit?: string
  cargoQuantityRate?: string
  cargoQuantityRateType?: string
  demurrage?: string
  layTimeOption?: string
  /** "loadRate" or "loadLayTime": which of the next two groups there is. */
  loadRateType?: string
  loadRate?: string
  loadRateUnit?: string
  dischargeRate?: string
  dischargeRateUnit?: string
  loadLayTime?: string
  loadLayTimeUnit?: string
  dischargeLayTime?: string
  dischargeLayTimeUnit?: string
  ownerOption?: string
  lastCargo?: string
  subjectDueTime?: number | ''
  commission?: string
  commissionType?: string
}

/** An offer on its way to the server, where some fields have other names than on the way back. */
export interface OfferForm extends OfferTerms {
  enquiryId: string
  /** `null` for the first one. */
  offerId: string | null
  shipownerId?: string
  shipownerName?: string
  portId?: string
  portName?: string
  laycanFrom?: number
  laycanTo?: number
  remarks: string | null
  expiredTime: number | ''
  documents: DealDocument[]
}

export interface DealDocument {
  /** A new file has none. */
  id?: string | null
  documentName: string
  documentUrl: string
  /** "PDF" */
  fileType?: string
  description?: string | null
  /** 1: taken away by whoever revises the offer. */
  deleted?: 0 | 1
  createdDttm?: number | null
}

/** An owner's offer, or the invitation to make one, with what its enquiry asks for. */
export interface CharterOffer extends OfferTerms, Poster, ChatIds, Omit<CargoTerms, keyof OfferTerms> {
  offerId: string
  enquiryId: string
  enquiryNo: string
  /** Only lists say it. */
  offerStatus?: CharterStatus
  preStatus?: CharterStatus
  /** 1: withdrawn. */
  deleted?: number
  /** Among the offers that were made: how the cargo stands for the owner, as `MAY_OFFER` has it. */
  cargoOfferStatus?: string
  /** "RECOMMEND": the server suggests it, and no owner has made it. */
  source?: string
  /** For the charterer. */
  cargoStatus?: CharterStatus
  /** When its status began. */
  enquiryDate?: number
  readNew?: number
  enquiryUserId?: string
  offerUserId?: string
  chartererName?: string
  shipownerId?: string
  shipownerName?: string
  tcPort?: PlaceOfCall
  offerLaycanFrom?: number
  offerLaycanTo?: number
  offerRemarks?: string
  expiredTime?: number
  makeOfferDocs?: DealDocument[]
  /** Of the vessel. */
  eta?: number
  vesselCountryCode2d?: string
  vesselCountryBuilt?: string
  /** A range of years. Its owner's own page has the years themselves. */
  vesselAge?: string
  vesselYears?: number
  vesselCapacity?: string
  vesselCapacityUnit?: string
  vesselClass?: string
  dwt?: number
  /** Hours, where one number stands for the whole voyage. */
  layTime?: string
  createdDttm?: number
  /** A form for the recap. */
  templateUrl?: string
  recapTime?: number
  /** Until then the subjects have to be lifted. */
  expireTime?: number
  recapDocs?: DealDocument[]
  q88Docs?: DealDocument[]
  otherDocs?: DealDocument[]
  liftSubTime?: number
  liftSubRemarks?: string
  liftSubDocs?: DealDocument[]
  /** Only with an `attachmentList`, be it empty, it was delivered. */
  finalAmountInfo?: FinalAmount
  deliveryInfos?: DeliveryInfo[]
}

/** What owners read of an open cargo: no offer was made yet, or one was asked for. */
export const MAY_OFFER: readonly (string | undefined)[] = ['UNKNOWN', charteringStatuses.invited]

/** An offer on its way to the fixed deal, as one of its sides reads it. */
export interface CharterDeal extends CharterOffer {
  /** By its owner, and not by the charterer. */
  isOrder: boolean
  /** It has come to nothing, and its owner may send another one. */
  mayOffer?: boolean
}

/** A file that goes along with a step of the deal. */
export type DealPaper = Pick<DealDocument, 'documentName' | 'documentUrl' | 'fileType' | 'description'>

export interface RecapForm {
  enquiryId: string
  offerId: string
  expireTime: number
  recapDocuments: DealPaper[]
  q88Documents: DealPaper[]
  otherDocuments: DealPaper[]
}

export interface LiftForm {
  enquiryId: string
  offerId: string
  remarks: string
  documents: DealPaper[]
}

export interface DeliveryForm {
  enquiryId: string
  offerId: string
  /** US dollars. */
  finalAmount: string
  paymentStatus: string
  deliveryDate: number
  documents: DealPaper[]
  remarks: string
}

/** What was told of the voyage since. */
export interface DeliveryInfo {
  createdDttm?: number
  remarks?: string
  documentList?: DealDocument[]
}

export interface FinalAmount {
  amount: string
  paymentStatus: string
  deliveryDate: number
  attachmentList?: DealDocument[]
  remarks?: string
  operateTime?: number
}

/** A vessel on the market: where and when it will be free. */
export interface OpenVessel extends Poster, ChatIds {
  id: string
  vesselId: string
  vesselName?: string
  vesselType: string
  shipType?: string
  vesselFlagCode2d?: string
  openPortId?: string
  openPortName?: string
  openDate?: number
  charteringType?: CharteringType | 'ALL'
  dwt?: number
  year?: number
  updateDate?: number
  createUserId?: string
  lon?: number
  lat?: number
}

/** A vessel that could carry a cargo. */
export interface MatchedVessel {
  /** 1: its owner stays without a name. An invitation has it all the same. */
  anonymous?: number
  vesselId: string
  vesselName?: string
  vesselType?: string
  shipType?: string
  vesselClass?: string
  countryCode2d?: string
  year?: number
  /** Deadweight. */
  volume?: number
  /** "AIS": it is off the market, and matches by where it sails. */
  source: string
  eta?: number
  destinationPortName?: string
  openDate?: number
  openPortName?: string
  shipOwnerId: string
  shipOwnerName?: string
  lon?: number
  lat?: number
  /** Its owner has been asked. */
  invited?: boolean
}

/** An owner that is worth asking, whichever of its vessels would come. */
export interface MatchedCompany {
  shipOwnerId: string
  shipOwnerName?: string
  iconUrl?: string
  source: string
  /** "DEFAULT": chosen from the start. */
  tag?: string
}

export interface Matches {
  /** "F": it failed, and `errMsg` says why. */
  status?: string
  errMsg?: string
  vesselList?: MatchedVessel[]
  shipCompanyList?: MatchedCompany[]
}

/** Whom a charterer asks for an offer. A company without a vessel may choose one. */
export type Invited = Pick<MatchedVessel, 'shipOwnerId' | 'shipOwnerName' | 'source'> &
  Partial<Pick<MatchedVessel, 'vesselId' | 'vesselName'>>
