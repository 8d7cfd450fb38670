import { OrderStatus } from '@/core/api/rfqCodes'
import type { Trade } from '@/rfq/trade'

const { All, Open, Confirmed, Delivered, Cancelled, Closed, Expired } = OrderStatus

export const trade: Trade = {
  orders: { tabs: [All, Open, Confirmed, Delivered, Cancelled, Closed, Expired] },
  words: {
    bought: 'ME_mybusiness_OrderManagement_MyEnquiry_title',
    sold: 'ME_mybusiness_OrderManagement_MyOrders_title',
  },
}
