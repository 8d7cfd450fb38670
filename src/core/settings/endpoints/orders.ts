// Orders that several lines of business list.

import { get, named, post } from '@/core/settings/operations'

export const orders = named({
  /** How many orders of both sides have moved. */
  newNumber: get('base', 'bunkering/new-number?deviceId={deviceId}'),
  /** What suppliers of bunkers were asked for, and port agencies. */
  sellOrders: post('base', 'orders/sell'),
  /** What to search orders for, while it is typed. */
  fastSearchPdaOrFda: post('business', 'port-agency/search/suggestions'),
  /** Of a company's products, and of training courses. */
  supplierOrderList: get('general', 'supply/orders'),
  supplierOrderDetail: get('general', 'supply/orders/{orderId}/{userId}'),
  supplierOrderTimeline: get('general', 'supply/order-timeline/{orderId}'),
})
