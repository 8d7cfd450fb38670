import type { CallInfo, MSOrderRecord, ServiceEvent, ServiceFile } from '../records'

/** What an order of the first generation says of one service. */
export interface FirstService {
  serviceType?: string
  /** Of some orders, in place of that. */
  serviceName?: string
  price?: number
  /** Names, joined by ",". */
  bunkerSurvey?: string
  type?: string
  grade?: string
  other?: string
  maker?: string
  model?: string
  attachments?: ServiceFile[]
}

/** Helicopters and tanks have one record in place of a list. */
type FirstServiceInfo = NonNullable<CallInfo['heliService']> &
  NonNullable<CallInfo['debunkering']> & {
    serviceCategory?: string
    attachments?: ServiceFile[]
    serviceTypes?: FirstService[]
  }

/** The request and its price, side by side. */
export interface FirstDetails {
  serviceId?: string
  serviceCode?: string
  serviceName?: string
  companyId?: string
  companyName?: string
  contactPerson?: string
  email?: string
  /** The dialling code, a blank and the number. */
  contactNo?: string
  countryCode?: string
  portId?: string
  portName?: string
  vesselId?: string
  vesselName?: string
  imo?: string
  mmsi?: string
  eta?: number
  portStayDays?: number | string
  remarks?: string
  serviceInfo?: FirstService[] | FirstServiceInfo
  /** By the position of the services. */
  priceInfo?: { price?: number }[]
  attachments?: ServiceFile[]
  currency?: string
  subTotal?: number
  promotion?: number
  promotionType?: number
  totalAmount?: number
  invoiceUrl?: string
}

/** What it says at its top as in the lists. */
type ListedFields =
  | 'type'
  | 'status'
  | 'rfqId'
  | 'rfqNo'
  | 'allowableReview'
  | 'quotationCompanyId'
  | 'quotationCompanyName'
  | 'quotationCompanyLogoUrl'

export interface FirstOrder extends Pick<MSOrderRecord, ListedFields> {
  quotationId?: string
  /** Who has sent it, also as a guest. */
  visitorCreatedBy?: string
  rfqRequestedDttm?: number
  /** Of the quotation. */
  quotationFiles?: ServiceFile[]
  timelines?: ServiceEvent[]
  details: FirstDetails
}

/** What its buyer says of it: two ratings, of up to five whole stars, and some words. */
export interface FirstReview {
  orderId: string
  serviceRating: number
  priceRating: number
  review: string
}
