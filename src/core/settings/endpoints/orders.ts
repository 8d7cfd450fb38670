// Orders of a company's products, and of training courses.

import { get, named } from '@/core/settings/operations'

export const orders = named({
  supplierOrderList: get('general', 'supply/orders'),
  supplierOrderDetail: get('general', 'supply/orders/{orderId}/{userId}'),
})
