import type { OrderedLine } from '../cart/orderedLines'

/** How far an order has come, as its buyer reads it. */
export type SupplyOrderStatus =
  | 'WAIT_FOR_SHIPMENT'
  | 'PAYMENT_REJECTED'
  | 'PENDING_CUSTOMER_CONFIRMED'
  | 'CUSTOMER_CONFIRMED'
  | 'PENDING_COD_APPROVAL'
  | 'PAID_PENDING_CONFIRM'
  | 'PAID'
  | 'SHIPPED_UNPAID'
  | 'SHIPPED_PENDING_APPROVAL'
  | 'SHIPPED_REJECTED'
  | 'DELIVERING'
  | 'COMPLETED'

/** "TBA": the buyer says later. */
export type DeliverTo = 'Onboard_Ship' | 'Onshore_Address' | 'TBA'

export type ShipLocation = 'Anchorage' | 'AtBerth' | 'OPL' | 'Alongside'

/** Where and when it is brought. */
export interface Delivery {
  eta?: number
  etd?: number
  vesselName?: string
  vesselId?: string
  /** Onboard. */
  shipLocation?: ShipLocation
  /** The same, as matches call it. */
  type?: ShipLocation
  contactPerson?: string
  contactEmail?: string
  contactNo?: string
  contactNoCountry?: string
  contactCountryCode2d?: string
  /** Onshore. */
  addressId?: string
  address?: string
  postalCode?: string
  /** To be advised. */
  countryCode2d?: string
  countryName?: string
}

export interface OrderLine {
  no: number
  productId: string
  priceId: string
  storeId: string
  storeProductId?: string
  companyId: string
  quantity: number
  unitPrice?: number
  /** Per cent. */
  gst: 0 | 7
  storeName: string
  name: string
  impa?: string
  uom: string
  productUrl?: string
}

/** A line of the cart that is asked for, with the names that orders have for the same. */
export interface AskedLine extends OrderedLine {
  no: number
  mallStoreId: string
  productId: string
  quantity: number
  unitPrice?: number
  productUrl?: string
}

/** "Purchase": at the prices of the shop. Otherwise prices are asked for: "MALL" of the shop, "MATCH" for a document. */
export type OrderChannel = 'Purchase' | 'MALL' | 'MATCH'

/** What the price of a line follows from. */
export type PricedLine = Pick<
  OrderLine,
  'gst' | 'priceId' | 'storeId' | 'productId' | 'quantity' | 'unitPrice' | 'storeProductId' | 'companyId'
>

export interface OrderQuery {
  productList: PricedLine[]
  deliverTo: DeliverTo
  deliveryType: DeliverTo
  boardShip?: Delivery
  shoreAddress?: Delivery
  deliveryPort: string
  deliveryPortId: string
  channel: OrderChannel
  currency: string
}

export interface OrderForm extends OrderQuery {
  productList: OrderLine[]
  remarks?: string
  need2Pay: boolean
  /** As the user has read them: the order is refused when they no longer hold. */
  subTotalAmount?: number
  deliveryFee?: number
  grandTotalAmount?: number
  /** "COD": on delivery. */
  paymentType?: string
}

/** What the lines of one store cost. */
export interface StorePrice {
  storeId: string
  companyId: string
  subTotalAmount: number
  deliveryFee: number
  taxAmount: number
  promoteInstantDiscount: number
  promoteDiscount: number
  promoteMinSpendDiscount: number
  promoteMinQuantityDiscount: number
  /** Per cent, and what it comes to: for paying here. */
  onlineDiscountRate: number
  onlineDiscountTotal: number
  grandTotalAmount: number
  /** From this sum on it is brought on board free of charge. */
  freeShippingAmount?: number
  /** What that costs below it. */
  ruleFreight?: number
}

export interface OrderPrice {
  itemSubTotal: number
  subTotalAmount: number
  deliveryFee: number
  taxAmount: number
  discountTotal: number
  grandTotalAmount: number
  currency: string
  /** For one US dollar. */
  exchangeRate: number
  orderList: StorePrice[]
}

/** As servers tell it: what a store does not charge or take off may be missing, and so may the totals. */
export type PriceAnswer = Partial<Omit<OrderPrice, 'orderList'>> & { orderList?: Partial<StorePrice>[] }

/** An order that was just placed. */
export interface PlacedOrder {
  id: string
  /** Of a request: the number that people read. */
  orderNo?: string
  can2Pay: boolean
}

/** What the payment page has to know of an order. */
export interface SupplyOrder {
  id: string
  orderNo: string
  enquiryId: string
  channel: OrderChannel
  status: SupplyOrderStatus
  currency: string
  grandTotalAmount: number
  grandTotalAmountUsd: number
  /** The company that is paid. */
  ownerId: string
  companyPaymentTerm?: string
  isByHRB: number
  countryCode2d?: string
}
