import { type Said, saysTheSame, valuesOf } from '@/common/said'
import { whichFiles } from '@/kit/files/files'
import { isNewOrder } from '../kinds'
import type { ServiceOrder } from '../records'
import { NewMSStatus } from '../statuses'

/** What an acceptance or a payment agrees to. */
export const offered = ({ status, details }: ServiceOrder): Said => {
  const { serviceInfos, addedServices, paymentInfo, finalSupplierInfo: supplier, quotationFiles } = details
  return [
    ...[status, supplier?.quotationId],
    valuesOf(paymentInfo, ['currency', 'subTotal', 'discount', 'serviceFee', 'totalAmount']),
    valuesOf(paymentInfo, ['estimatedCost', 'actualCost', 'payRemainingBalance']),
    valuesOf(serviceInfos, ['serviceId', 'totalPrice', 'actualCost']),
    serviceInfos.map(({ items }) => valuesOf(items, ['id', 'price'])),
    valuesOf(addedServices, ['actualCost']),
    whichFiles(quotationFiles),
  ]
}

/** The same, whosever quotation its buyer looks at: another supplier may have quoted, or this one anew. */
export const offeredByAll = (order: ServiceOrder): Said => {
  const quoted = order.details.supplierInfos?.filter(({ quotationId }) => quotationId) ?? []
  if (quoted.length < 2) return offered(order)
  return [order.status, valuesOf(quoted, ['quotationId', 'currency', 'totalAmount'])]
}

/** Whose quotation, and for how much: that stays after its acceptance. */
const agreed = ({ details: { finalSupplierInfo, paymentInfo } }: ServiceOrder): Said => [
  finalSupplierInfo?.quotationId,
  valuesOf(paymentInfo, ['currency', 'totalAmount']),
]

const NOT_ACCEPTED: readonly string[] = [NewMSStatus.Quoted, NewMSStatus.Cancelled, NewMSStatus.Expired]

/** Whether the quotation that was `read` is accepted now, and what follows the acceptance has not happened yet. */
export const isAccepted = (read: ServiceOrder, now: ServiceOrder) =>
  (isNewOrder(now.type) ? now.status === NewMSStatus.Unpaid : !NOT_ACCEPTED.includes(now.status)) &&
  saysTheSame(agreed(read), agreed(now))

export const isConfirmed = ({ status }: ServiceOrder) =>
  status === NewMSStatus.Closed || status === NewMSStatus.Reviewed
