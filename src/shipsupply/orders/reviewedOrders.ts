/*
 * Fills in whether each order can still be reviewed, by a list of ids stored on the phone, unless
 * the server has said so.
 */
import { AppStorage } from '@/common/AppStorage'
import { ownKey } from '@/core/user/ownKey'
import type { OrderRecord } from './records'

const MOST = 200
const key = () => ownKey('ReviewedOrders')

/** Servers need not tell which orders their buyer has reviewed: the phone keeps it. */
export async function withReviews(orders: readonly OrderRecord[]): Promise<OrderRecord[]> {
  const reviewed = await AppStorage.loadHistoryData<string>(key())
  return orders.map((order) => ({
    ...order,
    allowableReview: Boolean(order.allowableReview ?? !reviewed.includes(order.id)),
  }))
}

export async function noteReviewed(orderId: string) {
  const reviewed = await AppStorage.loadHistoryData<string>(key())
  // The newest id goes in front, so the cut at 200 drops the oldest.
  await AppStorage.saveToStorage([orderId, ...reviewed].slice(0, MOST), key())
}
