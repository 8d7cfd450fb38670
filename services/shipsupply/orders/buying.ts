import { type Context, Hono } from 'hono'
import { paths } from '@/shipsupply/endpoints'
import { type OrderTab, orderWords, SupplyOrderTab } from '@/shipsupply/orders/orderStatus'
import type { OrderCount } from '@/shipsupply/orders/records'
import { dealsOf, findDeal } from '../../market/deals'
import { orderOf } from '../../market/orders'
import { isSide } from '../../market/parties'
import { take } from '../../market/steps'
import { outbox } from '../../outbox'
import { done, doneUnless, pageOf, refused, route } from '../../reply'
import { userOf } from '../../session'
import { agreedFor, type Order, statusOf, type Terms } from './records'
import { orderRecord, toldOrder } from './told'

const UNKNOWN = 'There is no such order'

/** What a buyer does with an order once it is placed. Its payment is in `money/`. */
export const buying = new Hono()

const isUnder = (tab: OrderTab, order: Order) => tab === 'APP_ALL' || orderWords(statusOf(order))?.tab === tab

interface ListCall {
  productType?: string
  status?: string
  startPage?: number
  pageSize?: number
}

buying.on(...route(paths.getMyOrderList), async (c, next) => {
  const { status, startPage: pageNo, pageSize } = await c.req.json<ListCall>()
  const tab = SupplyOrderTab.find((each) => each.tab === status)?.tab
  // The orders of a company's own products have other tabs.
  if (!tab) return next()
  const user = userOf(c)
  const own = dealsOf<Terms>('shipsupply.order').filter(
    (order) => 'AVZ'.includes(order.status) && isSide(order, 'buyer', user),
  )
  const { content: list, total } = pageOf(
    own.filter((order) => isUnder(tab, order)),
    { pageNo, pageSize },
  )
  const orderCount = Object.fromEntries(
    SupplyOrderTab.map((each) => [
      each.counter,
      { count: own.filter((order) => isUnder(each.tab, order)).length },
    ]),
  ) as OrderCount
  return done(c, { list: list.map((order) => toldOrder(c, order)), total, orderCount })
})

/** By its own id or that of its request. */
function ownOrder(c: Context, id: unknown) {
  const deal = findDeal<Terms>(id)
  const order = deal && (orderOf(deal) as Order | undefined)
  return order?.kind === 'shipsupply.order' && isSide(order, 'buyer', userOf(c)) ? order : undefined
}

interface PayCall {
  salesOrderId: string
  paymentType: string
  feeAmount: number
  currency: string
}

buying.on(...route(paths.payOrder), async (c) => {
  const { salesOrderId, paymentType, feeAmount, currency } = await c.req.json<PayCall>()
  const order = ownOrder(c, salesOrderId)
  if (!order) return refused(c, UNKNOWN)
  // Everything else is paid on the payment page.
  if (paymentType !== 'COD') return refused(c, 'This payment method is not offered here')
  const agreed = agreedFor(order)
  if (agreed.amount !== feeAmount || agreed.currency !== currency)
    return refused(c, 'Prices have changed. Please check the new total')
  return doneUnless(c, take(userOf(c), order, 'payOnDelivery'))
})

buying.on(...route(paths.confirmSupplyDelivery), async (c) => {
  const order = ownOrder(c, (await c.req.json<{ id: string }>()).id)
  return order ? doneUnless(c, take(userOf(c), order, 'confirm')) : refused(c, UNKNOWN)
})

buying.on(...route(paths.matchOrderSendOrderId), async (c) => {
  const order = ownOrder(c, (await c.req.json<{ orderId: string }>()).orderId)
  if (!order) return refused(c, UNKNOWN)
  outbox.print(`To ${userOf(c).email}: ${orderRecord(c, order).pdfUrl}`)
  return done(c)
})
