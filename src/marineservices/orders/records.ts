import type { Country } from '@/components/select/countries'
import type { EndorsementFee, EndorsementInfo, EndorsementPaper } from '../endorsement/records'
import type { ServiceLine } from '../records'
import type { FirstDetails } from './first/records'
import type { OrderKind } from './kinds'
import type { NewMSStatus } from './statuses'

/** Of all pages about one order. */
export interface OrderParams {
  rfqId: string
  /** As the lists say it. Without it, the order is sought among those of both generations. */
  type?: number
}

/** A file as orders keep it. */
export interface ServiceFile {
  fileName?: string
  fileType?: string
  filePath?: string
  fileSize?: number
  /** Of the machine that it shows. */
  maker?: string
  model?: string
}

/** Whom the supplier asks for. */
export interface ContactInfo {
  companyId?: string
  companyName?: string
  contactPerson?: string
  email?: string
  contactNo?: string
  /** The dialling code, without "+". */
  contactNoCountry?: string
  contactNoCode2d?: string
}

/** When and where the vessel can be served. */
export interface CallInfo {
  portId?: string
  portName?: string
  vesselId?: string
  vesselName?: string
  imo?: string
  mmsi?: string
  eta?: number
  portStayDays?: string | number
  remarks?: string
  /** Where she lies, when that is no port. */
  debunkering?: { latitude?: string; longitude?: string }
  /** Each end of a flight, and whether it is ashore, a vessel or offshore. */
  heliService?: {
    departFrom?: string
    departFromType?: string
    destinationTo?: string
    destinationToType?: string
  }
  /** Where the master gets the cash: a code of `locations`. */
  ctmLocation?: string
  vesselEmail?: string
}

/** One item of a service that is named by its code, with what its form asks for. */
export interface ServiceItem {
  id?: string
  /** Empty where the user has named it. */
  serviceId?: string
  serviceName: string
  /** The user has named it. */
  isCustom?: boolean
  price?: number
  /** Some are only named. */
  fields?: ItemField[]
  /** What its "multiSelect" has to choose from, and whether it is chosen. */
  multiSelects?: { name: string; select: boolean }[]
}

export interface ItemField {
  /** "number", "text", "decimal", "select", "checkbox", "file" or "multiSelect". */
  fieldType: string
  fieldName: string
  /** No server has named it: `fieldName` is the key of a text. */
  isKey?: boolean
  /** What there is to choose from, joined by ",". */
  fieldValue?: string
  required?: boolean
  /** What the user has typed or chosen, or whether the box is ticked. */
  fieldInputValue?: string | boolean
  files?: ServiceFile[]
}

/** A service of an order. */
export interface OrderedService extends ServiceLine {
  /** "CTM": cash to master. */
  serviceCategory?: string
  items?: ServiceItem[]
  /** Of a class survey: "Annual", "Intermediate" or "Special". Orders of the first generation have the key of a text. */
  surveyCategory?: string
  /** Once it has a price. */
  actualCost?: number
}

/** What the supplier has had to do besides. */
export interface AddedService {
  serviceName: string
  actualCost?: number
}

export interface ServiceSupplier {
  supplierId: string
  supplierName: string
  supplierLogoUrl?: string
  quotationId?: string
  currency?: string
  totalAmount?: number
  rating?: number
  contactPerson?: string
  email?: string
  contactNo?: string
  userId?: string
  /** One talks to the customer service in its place. */
  isMarine?: boolean
}

export interface ServiceEvent {
  /** "New Enquiry", "Quoted" …: a key of `OrderInfoStatus`. */
  rfqStatus: string
  createdDttm?: number
  comments?: string
  files?: ServiceFile[]
}

export interface ServicePayment {
  currency?: string
  subTotal?: number
  discount?: number
  serviceFee?: number
  onlineProcessingFee?: number
  totalAmount?: number
  /** Before the work, and after it. */
  estimatedCost?: number
  actualCost?: number
  /** What is left to pay when the work has cost more. */
  payRemainingBalance?: number
  /** What the payment provider has taken besides, at first and at the end. */
  downCharge?: number
  finalCharge?: number
  downPaymentMethod?: string
  finalPaymentMethod?: string
}

/** Where the buyer of cash remits its amount to. */
export interface Remittance {
  bankName?: string
  beneficiary?: string
  accountNumber?: string
  branchAddress?: string
  bankCode?: string
  swiftCode?: string
}

interface ServiceInvoices {
  proformaInvoiceUrl?: string
  taxInvoiceUrl?: string
}

/** A request, and from its quotation on the order: one record under one id. */
export interface ServiceOrder {
  /** 3 and 4 current ones, 5 cash to master, 7 crew endorsement. All others are of the first generation. */
  type: number
  /** Of which its page is for one alone. */
  kind?: OrderKind
  status: NewMSStatus | string
  /** What it was when it was cancelled. */
  cancelStatus?: string
  /** 1: the platform itself serves it. */
  selfSupport?: number
  allowableReview?: boolean
  /** Of a crew endorsement: its applicant may still change it. */
  allowableEdit?: boolean
  invoiceInfo?: ServiceInvoices
  /** Of the first generation, as it came: an acceptance sends all of it back. */
  firstDetails?: FirstDetails
  details: {
    serviceInfos: OrderedService[]
    addedServices?: AddedService[]
    orderInfo: CallInfo &
      Partial<EndorsementInfo> & {
        rfqId: string
        rfqNo: string
        reviewId?: string
        visitorCreatedBy?: string
        endorsementTypes?: { type: string }[]
        /** Who serves a crew endorsement. */
        supplierId?: string
      }
    contactInfo: ContactInfo
    /** Of cash to master. */
    localAgent?: ContactInfo
    remittanceInfo?: Remittance
    /** Of a crew endorsement. */
    endorsementRequirements?: EndorsementPaper[]
    feeInfos?: EndorsementFee[]
    paymentInfo?: ServicePayment
    /** Where `paymentInfo` has none. */
    currency?: string
    /** Of a crew endorsement, here in place of above. */
    invoiceInfo?: ServiceInvoices
    /** Whose quotation is shown, and after the acceptance who serves. */
    finalSupplierInfo?: ServiceSupplier
    /** Who was asked, with their quotations. */
    supplierInfos?: ServiceSupplier[]
    attachments?: ServiceFile[]
    /** Of the first generation: what the supplier has sent with the quotation. */
    quotationFiles?: ServiceFile[]
    /** Oldest first. */
    timelines?: ServiceEvent[]
    promotionType?: number
  }
}

/** A row of the lists of orders. */
export interface MSOrderRecord extends Pick<ServiceOrder, 'type' | 'status' | 'cancelStatus'> {
  rfqId: string
  rfqNo: string
  serviceId?: string
  serviceCode?: string
  serviceName: string
  serviceCategory?: string
  remarks?: string
  portName?: string
  vesselName?: string
  eta?: number
  crewName?: string
  crewRank?: string
  crewRankZh?: string
  currency?: string
  totalAmount?: number
  estimatedCost?: number
  actualCost?: number
  payRemainingBalance?: number
  quotationCount?: number
  allowableReview?: boolean
  quotationCompanyId?: string
  quotationCompanyName?: string
  quotationCompanyLogoUrl?: string
  /** The chat about it is with this user, and not with the customer service. */
  isMarine?: boolean
  userId?: string
}

/** What is asked for in words says the arrival as a date, or as an empty text. */
export type SentCall = Omit<CallInfo, 'eta'> & { eta?: number | string }

/** A request as it is sent. */
export interface ServiceRequest {
  /** 1 a guest's, 2 a user's, 3 an order at the prices of the catalogue. */
  orderType: 1 | 2 | 3
  deviceId: string
  platform: 'MOBILE'
  channel: 'HRB'
  /** Of a request that is changed. */
  rfqId?: string
  details: {
    attachments: ServiceFile[]
    supplierInfos: Pick<ServiceSupplier, 'supplierId' | 'supplierName' | 'supplierLogoUrl'>[]
    serviceInfos: (Partial<Omit<OrderedService, 'specArr'>> & { serviceId: string })[]
    orderInfo: SentCall
    /** A change of what the platform does itself has none. */
    paymentInfo?: Pick<ServicePayment, 'subTotal' | 'serviceFee' | 'totalAmount' | 'currency'>
    contactInfo: ContactInfo
    localAgent?: ContactInfo
  }
}

/** What the buyer says with an acceptance. */
export interface Acceptance {
  quotationId: string
  orderInfo: CallInfo
  contactInfo: ContactInfo
  /** Of the contact's number. */
  country?: Partial<Country>
}
