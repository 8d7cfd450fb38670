import type { OrderCost } from '@/shipsupply/companyorders/records'

/** What a seller asks for. */
export interface OrderTerms {
  transactionItems: { id: string; qty: number; price: number }[]
  additionals: OrderCost[]
  remark?: string
  /** Of the platform's quotation; without one the seller delivers. */
  logisticsId?: string
}

/** To a courier, who needs a time for the pickup, or on the seller's own way. */
export interface HandOver {
  pickupDate?: number
  readyByTime?: number
  closeTime?: number
  deliveryDate?: number
  wayBillNumber?: string
}
