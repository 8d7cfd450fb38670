import type { EnquiryStatus } from '../common/supplyStatus'
import type { SupplyOrderStatus } from '../order/records'
import type { OrderRecord } from '../orders/records'
import { readEnquiry } from '../requests/readEnquiry'
import type { SupplyEnquiry } from '../requests/records'
import type { MatchAnswer, MatchRecord } from './records'

const ORDERED: { [Status in EnquiryStatus]?: SupplyOrderStatus } = {
  Quotation_Accepted: 'WAIT_FOR_SHIPMENT',
  Pending_Payment: 'WAIT_FOR_SHIPMENT',
  Paid: 'PAID',
  Completed: 'COMPLETED',
}

/** What an accepted offer has become, as its order would say it. */
export const orderStatusOf = ({ status, generateStatus }: Pick<MatchRecord, 'status' | 'generateStatus'>) =>
  status === 'Paid' && generateStatus === 3 ? 'DELIVERING' : ORDERED[status]

/** An offer that was accepted is the order itself, where the server names no other one. */
function orderOf(
  match: SupplyEnquiry,
  status?: SupplyOrderStatus,
  enquiryId = match.id,
): OrderRecord | undefined {
  if (!status) return undefined
  const { id, rfqNo, currency = 'USD', grandTotalAmount = 0, isByHRB = 0 } = match
  const { subTotalAmount = 0, deliveryFeeTotalAmount = 0, createTime, quotationCreateTime } = match
  return {
    ...{ id, enquiryId, orderNo: enquiryId, matchId: rfqNo, channel: 'MATCH', status, isByHRB, ownerId: '' },
    ...{ currency, grandTotalAmount, grandTotalAmountUsd: grandTotalAmount },
    ...{ subTotalAmount, deliveryFeeTotalAmount, createTime: createTime ?? quotationCreateTime },
  }
}

/** A match as its page knows it. */
export function readMatch({
  order: known,
  purchase,
  generateStatus,
  enquiryId,
  ...answer
}: MatchAnswer): MatchRecord {
  const match = readEnquiry(answer)
  const order = known ?? orderOf(match, orderStatusOf({ status: match.status, generateStatus }), enquiryId)
  const isOrderNamed = Boolean(known)
  return {
    ...{ orderId: order?.id, orderStatus: order?.status },
    ...match,
    ...{ order, isOrderNamed, purchase, generateStatus },
  }
}
