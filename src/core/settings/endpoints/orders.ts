// Orders that several lines of business list.

import { get, named, post } from '@/core/settings/operations'

export const orders = named({
  /** What suppliers of bunkers were asked for, and port agencies. */
  sellOrders: post('base', 'orders/sell'),
  /** Of a company's products, and of training courses. */
  supplierOrderList: get('general', 'supply/orders'),
  supplierOrderDetail: get('general', 'supply/orders/{orderId}/{userId}'),
})
