export interface OrderCost {
  costType: string
  amount: number
}

/** Where a courier fetches the packages. */
export interface Sender {
  senderContactName: string
  senderEmailAddress: string
  senderPhoneCountryCode: number
  senderPhoneNumber: number
  senderCountryName: string
  senderCountryCode: string
  senderCity: string
  senderState: string
  senderPostCode: string
  senderAddress: string
  senderAddress2?: string
  senderAddress3?: string
}

/** Kilograms, centimetres, cubic metres, US dollars: the servers take whole numbers only. */
export interface SentPackage {
  packageMethod: string
  weight: number
  length: number
  width: number
  height: number
  volume: number
  declaredValue: number
  isDangerous: 0 | 1
  remark: string
}

export interface FreightRequest extends Sender {
  map: SentPackage[]
  packingCompany: string
  orderId: string
}

export interface FreightQuote {
  freight: number
  logisticsId: string
}

export type CompanyOrderStatus = 'NW' | 'PD' | 'CMD' | 'PAING' | 'PAD' | 'DEL' | 'FIN' | 'REJ' | 'CXD'

export interface PricedLine {
  id: string
  name: string
  imageUrl?: string
  uom?: string
  qty: number
  /** US dollars; none where it has to be asked for. */
  price?: number
  subtotal?: number
}

/** What a company sells by itself, ordered by a buyer: the seller prices it, the buyer confirms. */
export interface CompanyOrder {
  /** By which it was opened: lists and chats know it so, and its buyer confirms it so. */
  id: string
  /** By which it is priced, rejected and finished. */
  ownId: string
  status: CompanyOrderStatus
  /** Its buyer has not reviewed it yet. */
  allowableReview?: boolean
  /** The other side, as its reader sees it. */
  companyId: string
  companyName: string
  logoUrl?: string
  transactionItems: PricedLine[]
  productTotal: number
  freight: number
  additionals?: OrderCost[]
  amount: number
  paymentMethod?: string
  paymentDescription?: string
  /** "ONBOARD" or "ONSHORE". Services are not brought anywhere. */
  deliveryType?: string
  /** "HRB" when the platform can deliver, "MYSELF" when the seller can. */
  deliveryList?: string[]
  /** 1: the platform delivers. */
  isHrbDelivery?: 0 | 1
  deliveryCompany?: string
  wayBillNumber?: string
  vesselName?: string
  portName?: string
  terminalName?: string
  eta?: number
  etd?: number
  consigneeContactName?: string
  consigneeCompanyName?: string
  consigneePhoneCountryCode?: string
  consigneePhoneNumber?: string
  consigneeEmailAddress?: string
  consigneeCountryName?: string
  consigneeState?: string
  consigneeCity?: string
  consigneePostCode?: string
  consigneeAddress?: string
  remark?: string
  sellerRemark?: string
  /** Why it was rejected. */
  rejectReason?: string
}
