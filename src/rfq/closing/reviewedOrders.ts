import { AppStorage } from '@/common/AppStorage'
import { ownKey } from '@/core/user/ownKey'

const MOST = 3000
const key = () => ownKey('ReviewedOrders')

interface Order {
  id: string
  /** Its buyer has not reviewed it yet. */
  allowableReview?: boolean
}

/** Servers need not tell which orders their buyer has reviewed: the phone keeps it. */
export async function withReviews<Reviewed extends Order>(orders: readonly Reviewed[]): Promise<Reviewed[]> {
  const reviewed = await AppStorage.loadHistoryData<string>(key())
  return orders.map((order) => ({
    ...order,
    allowableReview: Boolean(order.allowableReview ?? !reviewed.includes(order.id)),
  }))
}

export async function noteReviewed(orderId: string) {
  const reviewed = await AppStorage.loadHistoryData<string>(key())
  await AppStorage.saveToStorage([orderId, ...reviewed].slice(0, MOST), key())
}
