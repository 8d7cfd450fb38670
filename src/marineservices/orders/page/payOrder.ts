import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { type HandOff, paymentFor } from '@/rfq'
import type { ServiceOrder } from '../records'
import { NewMSStatus } from '../statuses'
import { backToOrder } from './backToOrder'
import { partsOf } from './parts'

interface PaidOrder extends HandOff {
  rfqId: string
}

const openPayment = (source: 'MS' | 'CTM') =>
  paymentFor(source, (page, { rfqId }: PaidOrder) => backToOrder(page, rfqId))

/** Before the work it is the whole, and after it what is left. Some servers leave it out. */
export function amountDue({ status, details: { paymentInfo = {} } }: ServiceOrder) {
  const { totalAmount, payRemainingBalance } = paymentInfo
  return status === NewMSStatus.Pending_Payment
    ? { label: 'MS_pay_remaining_balance', amount: payRemainingBalance }
    : { label: 'lang_Total_Amount', amount: totalAmount }
}

/** Whoever does not pay returns to the page of the order, and so does whoever has paid. */
export function payOrder(navigation: Pick<ScreenNavigation, 'navigate'>, order: ServiceOrder, rfqId: string) {
  const { orderInfo, paymentInfo, finalSupplierInfo: supplier } = order.details
  const { amount } = amountDue(order)
  // Its page says it once the server does.
  if (!amount) return
  openPayment(partsOf(order).code === 'CTM' ? 'CTM' : 'MS')(navigation, {
    ...{ rfqId, orderNo: orderInfo.rfqNo, isByHRB: order.selfSupport },
    ...{ quotationId: supplier?.quotationId ?? '', ownerId: supplier?.supplierId || orderInfo.supplierId },
    ...{ feeAmount: amount, currency: paymentInfo?.currency },
    paymentDesc: order.status === NewMSStatus.Pending_Payment ? 'MS-DOWN' : undefined,
  })
}
