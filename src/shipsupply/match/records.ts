import type { DeliveryRecord } from '../common/DeliveryDetails'
import type { EnquiryTab } from '../requests/records'

/** From the company's own account, or by bank transfer. */
export type PaymentWay = 'cash' | 'other'

/** To whom the order is billed and brought. */
type AddressData = Pick<
  DeliveryRecord,
  'address' | 'companyName' | 'contactPerson' | 'contactNo' | 'email' | 'contactNoCountry' | 'postalCode'
>

/** What the buyer says when confirming the order. */
export interface PurchaseOrder {
  /** The buyer's own reference. */
  po?: string
  remarks?: string
  paymentType?: PaymentWay
  paymentTypeText?: string
  addressData?: AddressData
}

/** Where matches are remitted to. */
export interface BankDetails {
  accountName?: string
  bankName?: string
  accountNumber?: string
  bankAddress?: string
  swift?: string
}

export type MatchTab = Exclude<EnquiryTab, 'RFQ'>

export type MatchCount = Record<MatchTab, number>
