import { type Said, valuesOf } from '@/common/said'
import { whichFiles } from '@/kit/files/files'
import { isAccepted } from '../common/supplyStatus'
import type { SupplyEnquiry } from './records'

/** What an acceptance agrees to. */
export const offerSaid = (enquiry: SupplyEnquiry): Said => [
  valuesOf(enquiry, ['status', 'expiredTime', 'currency', 'grandTotalAmount', 'subTotalAmount']),
  valuesOf(enquiry, ['deliveryFeeTotalAmount', 'taxAmount', 'otherFeeAmount']),
  valuesOf(enquiry, ['totalDiscountAmount', 'onlineDiscountTotal', 'sellerRemark']),
  valuesOf(enquiry.productList, ['id', 'quantity', 'price', 'discount', 'sellerRemark']),
  whichFiles(enquiry.sellerDocuments),
]

/** Accepted at the price that this buyer has read: a colleague may have accepted a later one. */
export const isAcceptedAs = (read?: SupplyEnquiry) => (now: SupplyEnquiry) =>
  isAccepted(now.status) && now.grandTotalAmount === read?.grandTotalAmount && now.currency === read?.currency
