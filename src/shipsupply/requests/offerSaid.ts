import { type Said, valuesOf } from '@/common/said'
import type { SupplyEnquiry } from './records'

/** What an acceptance agrees to. */
export const offerSaid = (enquiry: SupplyEnquiry): Said => [
  valuesOf(enquiry, ['status', 'quotationId', 'expiredTime', 'sellerRemarks']),
  valuesOf(enquiry, ['currency', 'grandTotalAmount', 'subTotalAmount', 'deliveryFeeTotalAmount']),
  valuesOf(enquiry, ['taxAmount', 'otherFeeAmount', 'totalDiscountAmount', 'onlineDiscountTotal']),
  valuesOf(enquiry.productList, ['id', 'quantity', 'price', 'discount']),
]
