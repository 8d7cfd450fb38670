import { business, mall, silent, unseen } from '@/core/api/calls'
import { currentUser } from '@/core/user/currentUser'
import { forCompanies } from '../common/askForCompany'
import * as paths from '../endpoints'
import type { OrderForm, OrderPrice, OrderQuery, PlacedOrder } from '../order/records'
import type { OrderTab } from '../orders/orderStatus'
import type { OrderAnswer, OrderCount, OrderRecord } from '../orders/records'

const readOrder = ({ productList = [], totalAmountFee = 0, ...order }: OrderAnswer): OrderRecord => ({
  grandTotalAmount: totalAmountFee,
  ...order,
  productList: productList
    .flatMap(({ products = [] }) => products)
    .map((line, index) => ({ ...line, id: line.priceId ?? String(index) })),
})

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
  getMyOrderList: async (status: OrderTab, startPage: number, pageSize = 10) => {
    const { userId } = currentUser.userInformation
    const { data, ...answer } = await business.post<{
      list?: OrderAnswer[]
      total: number
      orderCount?: OrderCount
    }>(paths.getMyOrderList, { productType: 'SS', userId, status, startPage, pageSize }, silent)
    return { ...answer, data: data && { ...data, list: (data.list ?? []).map(readOrder) } }
  },
  getOrderDetail: async (orderId: string) => {
    const { data, ...answer } = await mall.post<OrderAnswer>(paths.getSupplyOrderDetail, { orderId }, silent)
    return { ...answer, data: data && readOrder(data) }
  },
  /** Asks to pay when the goods are there. All else is paid on the payment page. */
  payOnDelivery: ({ id, grandTotalAmount, currency }: OrderRecord) =>
    mall.post(paths.payOrder, {
      ...{ salesOrderId: id, paymentType: 'COD', feeAmount: grandTotalAmount, currency },
    }),
  confirmSupplyDelivery: (id: string) => mall.post(paths.confirmSupplyDelivery, { id }),
  /** Goes to the user's own address. */
  matchOrderSendOrderId: (orderId: string) => mall.post(paths.matchOrderSendOrderId, { orderId }),
}
