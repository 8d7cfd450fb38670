import { send, silent, unseen } from '@/core/api/calls'
import { Role, RoleType } from '@/core/roles/roles'
import { isThere } from '@/core/settings/operations'
import { currentUser } from '@/core/user/currentUser'
import { withReviews } from '@/rfq'
import { forCompanies } from '../common/forCompanies'
import { paths } from '../endpoints'
import { readPrice } from '../order/readPrice'
import type { OrderForm, OrderQuery, PlacedOrder, PriceAnswer, PricedLine } from '../order/records'
import type { OrderTab } from '../orders/orderStatus'
import { readOrder } from '../orders/readOrder'
import type { OrderAnswer, OrderCount, OrderRecord } from '../orders/records'
import { withEnglishPort } from './withEnglishPort'

/** A line may bring more along than its price follows from. */
const pricedLine = ({ gst, priceId, storeId, productId, quantity, ...line }: PricedLine): PricedLine => ({
  gst,
  priceId,
  storeId,
  productId,
  quantity,
  unitPrice: line.unitPrice,
  storeProductId: line.storeProductId,
  companyId: line.companyId,
})

/** Orders of supplies at the prices of the shop. */
export const OrderApi = {
  /** What it costs as it stands, in the currency that was asked for. */
  getOrderPrice: async (query: OrderQuery) => {
    const asked = { ...query, productList: query.productList.map(pricedLine) }
    const { data, ...answer } = await send<PriceAnswer>(paths.getOrderPrice, asked, unseen)
    return { ...answer, data: data && readPrice(data, query.currency) }
  },
  /** Each store gets an order of its own. */
  loginStartOrder: (order: OrderForm) =>
    forCompanies(withEnglishPort(order, (form) => send<PlacedOrder[]>(paths.loginStartOrder, form))),

  /** What the user has bought, or the company has sold, in any line of business. */
  getOrderList: (
    startPage: number,
    pageSize: number,
    productType: string,
    status: string,
    roleType: RoleType,
  ) => {
    const { userId, companyId } = currentUser.userInformation
    const owner = roleType === RoleType.Buyer ? { userId } : { companyId }
    return send<{ list?: OrderAnswer[]; total: number; orderCount?: OrderCount }>(
      paths.getMyOrderList,
      { productType, status, startPage, pageSize, ...owner },
      silent,
    )
  },
  /** The buyer's own, of one tab, with how many there are in each. */
  getMyOrderList: async (status: OrderTab, startPage: number, pageSize = 10) => {
    const { data, ...answer } = await OrderApi.getOrderList(
      startPage,
      pageSize,
      Role.ShipSupply,
      status,
      RoleType.Buyer,
    )
    const list = await withReviews((data?.list ?? []).map(readOrder))
    return { ...answer, data: data && { ...data, list } }
  },
  getOrderDetail: async (orderId: string) => {
    const { data, ...answer } = await send<OrderAnswer>(paths.getSupplyOrderDetail, { orderId }, silent)
    const [order] = await withReviews(data ? [readOrder(data)] : [])
    return { ...answer, data: order }
  },
  /** On some stages there is none. */
  hasPdf: isThere(paths.supplyOrderPdf),
  /** Answers where the order on paper is. */
  getPdfUrl: (orderId: string) => send<string>(paths.supplyOrderPdf, { orderId }),
  /** Asks to pay when the goods are there. All else is paid on the payment page. */
  payOnDelivery: ({ id, grandTotalAmount, currency }: OrderRecord) =>
    send(paths.payOrder, {
      salesOrderId: id,
      paymentType: 'COD',
      feeAmount: grandTotalAmount,
      currency,
    }),
  confirmSupplyDelivery: (id: string) => send(paths.confirmSupplyDelivery, { id }),
  /** Goes to the user's own address. */
  matchOrderSendOrderId: (orderId: string) => send(paths.matchOrderSendOrderId, { orderId }),
}
