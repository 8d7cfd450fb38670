import type { DeliveryRecord } from '../common/DeliveryDetails'
import type { ListedSupply } from '../common/SupplyLines'
import type { SupplyOrder } from '../order/records'

/** An order of supplies, as its buyer reads it. */
export interface OrderRecord extends SupplyOrder, DeliveryRecord {
  /** The request behind it. */
  matchId: string
  createTime?: number
  storeName?: string
  /** The store of each product. */
  mallStoreIds?: string[]
  productList?: ListedSupply[]
  remarks?: string
  /** Its buyer has not reviewed it yet. */
  allowableReview?: boolean
  /** As a `PaymentType`, once it is chosen. */
  paymentMethod?: string
  orderPayTime?: number

  subTotalAmount: number
  deliveryFeeTotalAmount: number
  taxAmount?: number
  /** What the payment provider takes besides. */
  adminCharge?: number
  onlineDiscountRate?: number
  onlineDiscountTotal?: number
  /** At the prices of the shop. */
  promoteInstantDiscount?: number
  promoteDiscount?: number
  promoteMinSpendDiscount?: number
  promoteMinQuantityDiscount?: number
  /** Of an offer. */
  otherFeeList?: { otherFeeName?: string; otherFeeTotalAmount?: number }[]
  totalDiscountAmount?: number
}

type Told = 'productList' | 'grandTotalAmount' | 'orderNo' | 'isByHRB' | 'mallStoreIds' | 'storeName'

/** As servers tell it: what was ordered stands below its product, and some fields have two names. */
export interface OrderAnswer extends Omit<OrderRecord, Told> {
  productList?: OrderedProduct[]
  grandTotalAmount?: number
  /** The total, in lists. */
  totalAmountFee?: number
  orderNo?: string
  isByHRB?: number
  isByHrb?: number
}

export interface OrderedProduct {
  name?: string
  supplierName?: string
  mallStoreId?: string
  products?: OrderedLine[]
}

interface OrderedLine extends Omit<ListedSupply, 'id' | 'name'> {
  name?: string
  /** What one costs in the shop. */
  storePrice?: number
}

/** As servers name the numbers of the tabs. */
export type OrderCounter = 'WAIT_FOR_SHIPMENT' | 'PAID_PENDING_CONFIRM' | 'DELIVERING' | 'COMPLETED' | 'ALL'

export type OrderCount = Partial<Record<OrderCounter, { count: number }>>
