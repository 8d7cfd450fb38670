import { type Said, valuesOf } from '@/common/said'
import type { SupplyEnquiry } from './records'

/** What an acceptance agrees to. */
export const offerSaid = (enquiry: SupplyEnquiry): Said => [
  valuesOf(enquiry, ['status', 'expiredTime', 'currency', 'grandTotalAmount', 'subTotalAmount']),
  valuesOf(enquiry, ['deliveryFeeTotalAmount', 'taxAmount', 'otherFeeAmount']),
  valuesOf(enquiry, ['totalDiscountAmount', 'onlineDiscountTotal']),
  valuesOf(enquiry.productList, ['id', 'quantity', 'price', 'discount']),
]
