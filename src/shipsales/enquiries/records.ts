import type { SentEnquiry } from '../records'
import type { SellerChat } from '../vessel/records'

/** 0 new, 1 taken up, 2 under negotiation, 3 completed. */
export type EnquiryStatus = 0 | 1 | 2 | 3

/** A purchase enquiry, as its buyer's list shows it. */
export interface EnquiryRow extends SellerChat {
  id: string
  /** By which people name it. */
  seqNum?: string
  orderStatus?: EnquiryStatus
  /** Of the vessel; one that is still looked for is described by what was asked for. */
  title?: string
  vesselLine?: string
  imagePath?: string
  createdDate?: number
  budgetPriceDisplay?: string
  /** Of new buildings, how many. */
  newBuildingNum?: number
  vesselType?: string
  dwt?: string
  age?: string
  builtCountry?: string
}

/** Its page, for the buyer and for the seller of the vessel. */
export interface EnquiryDetail
  extends EnquiryRow,
    Partial<Pick<SentEnquiry, 'remarks' | 'deliveryArea' | 'deliveryStartTime' | 'deliveryEndTime'>>,
    Partial<Pick<SentEnquiry, 'cpName' | 'cpPhoneCode' | 'cpMobileNumber' | 'cpEmail' | 'cpCompanyName'>> {
  /** The reader sells the vessel: the buyer's contact stays with the platform. */
  isSeller?: boolean
  /** The vessel that it is about, or that was found for it. */
  vesselFormId?: string
}
