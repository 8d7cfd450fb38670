import { MyParseFloat } from '@/common/numbers'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { type HandOff, paymentFor } from '@/rfq'
import { kindOfOrder } from '../kinds'
import type { OrderRoute } from '../orderPages'
import type { ServiceOrder } from '../records'
import { pageOf } from '../routeOfOrder'
import { NewMSStatus } from '../statuses'
import { backToOrder } from './backToOrder'

interface PaidOrder extends HandOff {
  rfqId: string
  page?: OrderRoute
}

const openPayment = (source: 'MS' | 'CTM') =>
  paymentFor(source, (page, { rfqId, page: route }: PaidOrder) => backToOrder(page, rfqId, route))

/** Before the work it is the whole, and after it what is left: 0 where the server says none, or no number. */
export function amountDue({ status, details: { paymentInfo = {} } }: ServiceOrder) {
  const { totalAmount, payRemainingBalance } = paymentInfo
  return status === NewMSStatus.Pending_Payment
    ? { label: 'MS_pay_remaining_balance', amount: MyParseFloat(payRemainingBalance) }
    : { label: 'lang_Total_Amount', amount: MyParseFloat(totalAmount) }
}

/** Whoever does not pay returns to the page of the order, and so does whoever has paid. */
export function payOrder(navigation: Pick<ScreenNavigation, 'navigate'>, order: ServiceOrder, rfqId: string) {
  const { orderInfo, paymentInfo, finalSupplierInfo: supplier } = order.details
  const { amount } = amountDue(order)
  // Its page says it once the server does.
  if (!amount) return
  const { quotationId, supplierId } = supplier ?? {}
  // That is what is paid.
  if (!quotationId) {
    Toast.fail()
    return
  }
  openPayment(kindOfOrder(order) === 'cash' ? 'CTM' : 'MS')(navigation, {
    rfqId,
    page: pageOf(order),
    orderNo: orderInfo.rfqNo,
    isByHRB: order.selfSupport,
    quotationId,
    ownerId: supplierId || orderInfo.supplierId,
    feeAmount: amount,
    currency: paymentInfo?.currency,
    paymentDesc: order.status === NewMSStatus.Pending_Payment ? 'MS-DOWN' : undefined,
  })
}
