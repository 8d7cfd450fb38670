import { business, mall, silent, unseen } from '@/core/api/calls'
import { forCompanies } from '../common/askForCompany'
import * as paths from '../endpoints'
import type { OrderForm, OrderPrice, OrderQuery, PlacedOrder } from '../order/records'
import type { OrderTab } from '../orders/orderStatus'
import type { OrderCount, OrderRecord } from '../orders/records'

/** Orders of supplies at the prices of the shop. */
export const OrderApi = {
  /** What it costs as it stands, in the currency that was asked for. */
  getOrderPrice: async (query: OrderQuery) => {
    const answer = await mall.post<OrderPrice>(paths.getOrderPrice, query, unseen)
    if (!answer.data) return answer
    const { currency = query.currency, orderList = [], ...price } = answer.data
    return { ...answer, data: { ...price, currency, orderList } }
  },
  /** Each store gets an order of its own. */
  loginStartOrder: (form: OrderForm) => forCompanies(mall.post<PlacedOrder[]>(paths.loginStartOrder, form)),

  /** The buyer's own, of one tab, with how many there are in each. */
  getMyOrderList: (status: OrderTab, pageNo: number, pageSize = 10) =>
    business.post<{ list: OrderRecord[]; total: number; orderCount?: OrderCount }>(
      paths.getMyOrderList,
      { productType: 'SS', isBuyer: true, status, pageNo, pageSize },
      silent,
    ),
  getOrderDetail: (orderId: string) =>
    mall.post<OrderRecord>(paths.getSupplyOrderDetail, { orderId }, silent),
  /** Asks to pay when the goods are there. All else is paid on the payment page. */
  payOnDelivery: ({ id, grandTotalAmount, currency }: OrderRecord) =>
    mall.post(paths.payOrder, {
      ...{ salesOrderId: id, paymentType: 'COD', feeAmount: grandTotalAmount, currency },
    }),
  confirmSupplyDelivery: (id: string) => mall.post(paths.confirmSupplyDelivery, { id }),
  /** Goes to the user's own address. */
  matchOrderSendOrderId: (orderId: string) => mall.post(paths.matchOrderSendOrderId, { orderId }),
}
