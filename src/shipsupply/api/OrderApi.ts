import { mall, silent, unseen } from '@/core/api/calls'
import * as paths from '../endpoints'
import type { OrderForm, OrderPrice, OrderQuery, PlacedOrder, SupplyOrder } from '../order/records'

/** Orders of supplies at the prices of the shop. */
export const OrderApi = {
  /** What it costs as it stands. */
  getOrderPrice: (query: OrderQuery) => mall.post<OrderPrice>(paths.getOrderPrice, query, unseen),
  /** Each store gets an order of its own. */
  loginStartOrder: (form: OrderForm) => mall.post<PlacedOrder[]>(paths.loginStartOrder, form),
  getOrderDetail: (orderId: string) =>
    mall.post<SupplyOrder>(paths.getSupplyOrderDetail, { orderId }, silent),
}
