import type { PurposeEnum } from '@/core/settings/codes'

/** What a vessel calls for. */
export type Purpose = keyof typeof PurposeEnum

/** One cost, estimated and then actual, in the local currency and in US dollars. */
export interface ExpenseLine {
  expenseId?: string
  expenseItem: string
  expenseItemLabel?: string
  pdaLocal?: number
  pdaUsd?: number
  actLocal?: number
  actUsd?: number
  /** The agency has added it. */
  addType?: string
  /** Why it has cost something else than estimated. */
  reason?: string
  expenseItemFields?: { fieldName: string; fieldValue?: string; filedUnit?: string }[]
}

export interface HusbandryField {
  fieldId: string
  fieldName: string
  fieldType: string
  /** What there is to choose from, joined by ",". */
  fieldValue?: string
  fieldInputValue?: string
  fieldUnit?: string
}

/** Something that the crew or the ship needs ashore. */
export interface HusbandryService {
  serviceId: string
  /** In English: some are known by it. */
  serviceName: string
  serviceNameZh?: string
  /** How it is entered: a `FieldType`. The list of all services need not say it. */
  serviceType?: string
  /** The user has named it. */
  isCustom?: boolean
  /** None of the user's own, nor of one that is only ticked. */
  fields?: HusbandryField[]
}

export interface CargoOperation {
  cargoType: string
  /** In tonnes. */
  quantity: string
  operation: 'LOADING' | 'DISCHARGING'
}

export interface Bunker {
  bunkerType: string
  quantity: number
}

export interface BunkeringJob {
  bunkers?: Bunker[]
  bunkerSupplier?: string
  bunkerSurveyor?: string
}

export interface AgencyContact {
  contactName?: string
  contactEmail?: string
  contactNo?: string
  /** The dialling code, without "+". */
  contactNoCountry?: string
  contactNoCode2d?: string
  /** Of the number's country. */
  contactCountryId?: string
}

/** One call of one vessel at one port, as the owner describes it to the agencies. */
export interface PortCall extends AgencyContact {
  purposes: Purpose[]
  /** The port's id. */
  optPort: string
  optPortName: string
  vesselId: string
  vesselName: string
  imo?: string
  mmsi?: string
  eta: number
  portStayHours?: number
  remarks?: string
  /** What the owner has said to the final account. */
  finalRemarks?: string
  contactCompanyName?: string
  cargoOperationsJobInfo?: { cargoes: CargoOperation[] }
  husbandryJobInfo?: { services: HusbandryService[] }
  bunkeringOperationsJobInfo?: BunkeringJob
}

/** What a guest's phone or a user sends. */
export interface PortCallForm extends Omit<PortCall, 'purposes'> {
  /** As servers call them. */
  purposes: string[]
  rfqId?: string
  visitorRfqId?: string
  deviceId: string
  platform: 'MOBILE'
  channel: 'HRB'
  /** With a new call: without any, every agency at the port is asked. */
  companyIds?: string[]
}

/** "O" open, "A" accepted, "V" final account sent, "Z" completed, "E" expired, "X" closed. */
export type CallStatus = 'O' | 'A' | 'V' | 'Z' | 'E' | 'X'

/**
 * "PPM": the estimate is to be paid. "PRP": it is paid; of a completed call, a balance is left. "PPC": the agency has asked
 * for that. "PCP": settled.
 */
export type CallPayment = 'PPM' | 'PRP' | 'PPC' | 'PCP'

/** Whom one talks to about it. */
export interface ChatPartner {
  sellerChatId?: string
  buyerChatId?: string
  platFormServicerChatIds?: string[]
  isVisiterBuyer?: boolean
}

/** How far a call is with one agency. */
export interface Standing {
  /** What the agency was asked for, and its account once it has sent one; for the owner, the accepted one. */
  supplyId?: string
  quotationId?: string
  status: CallStatus
  paymentStatus?: CallPayment
  /** 5: the owner has asked for another final account. */
  operationStatus?: number
  /** Since when the estimate is accepted. */
  acceptedDttm?: number
  /** The owner has changed the call since it was estimated, and can still accept that. */
  isOutdated?: boolean
}

/** A call as its owner sent it. With which agency it goes on, only lists and accounts say. */
export interface CallRecord extends ChatPartner, Standing {
  rfqId: string
  /** By which a guest's call is changed. */
  visitorRfqId?: string
  rfqNo: string
  /** Always the owner's. */
  companyId?: string
  companyName?: string
  companyLogoUrl?: string
  rfqValidityDttm?: number
  portOfStayDays?: number
  /** What `details` may lack. */
  vesselName?: string
  optPortName?: string
  eta?: number
  details: PortCall
}

/** What one agency asks for a call, and after it has really cost. */
export interface AccountDetails extends AgencyContact {
  selectedCurrency: string
  /** Units of that currency for one US dollar. */
  exchangeRate: number
  /** "60%": how much is paid before the call. */
  prefund?: string
  remarks?: string
  cargoOperationsJobInfo?: { services: ExpenseLine[] }
  husbandryJobInfo?: { services: ExpenseLine[] }
  bunkeringOperationsJobInfo?: BunkeringJob & { services: ExpenseLine[] }
  /** Of the final account. */
  ata?: number
  atd?: number
  paConfirmDeliveryRemark?: string
  documents?: { fileName: string; fileType?: string; filePath: string; fileSize?: number }[]
}

export interface AccountRecord extends ChatPartner, Standing {
  /** The quotation's. */
  id: string
  rfqId: string
  supplyId: string
  /** The agency's, once it is to be paid: the owner's list names it. */
  companyId?: string
  companyName: string
  companyLogoUrl?: string
  reviewRating?: number
  /** The estimate and the final account, in US dollars. */
  quotation: number
  finalActualAmount?: number
  actualPaidAmount?: number
  /** How the estimate was paid, and then the balance: "CREDIT,T_T". */
  paymentMethod?: string
  details: AccountDetails
}

/** An agency that the owner has asked, in the list of its call. */
export interface OfferRecord extends AccountRecord {
  /** Once it has answered. */
  quotationId?: string
  /** The agency's: `reviewRating` is on its own page. */
  rating?: number
  /** The owner has not read it as it is now. */
  isNewOffer?: boolean
  hasNewChat?: number
}

/** What an agency sends: the estimate, then the final account. */
export interface AccountForm {
  rfqId: string
  supplyId: string
  quotationId?: string
  details: AccountDetails
}

/** With what an agency begins: the usual lines of the port. */
export interface UsualCosts
  extends Pick<AccountDetails, 'cargoOperationsJobInfo' | 'husbandryJobInfo' | 'bunkeringOperationsJobInfo'> {
  /** In which they are. */
  selectedCurrency: string
  exchangeRate: number
}

/** A row of either side's list. For the owner one for each call, for the agency one for each that it was asked for. */
export interface CallRow extends ChatPartner, Standing {
  rfqId: string
  rfqNo: string
  /** The other side. */
  companyId?: string
  companyName?: string
  companyLogoUrl?: string
  portName: string
  vesselName: string
  eta?: number
  ata?: number
  atd?: number
  /** The reader has not seen it as it is now. */
  statusAck?: boolean
  quotation?: number
  pdaAdminCharge?: number
  fdaAdminCharge?: number
  finalActualAmount?: number
  /** What the agency has got. Owners' rows need not have it. */
  actualPaidAmount?: number
  quotationCount?: number
  hasNewOffer?: boolean
  hasNewChat?: number
  messageAck?: number
}

export interface Agency {
  id: string
  name: string
  logoUrl?: string
  rating?: number
  /** "D": of the platform itself, and asked in any case. */
  tag?: string
}
