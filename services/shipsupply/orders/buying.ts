import { type Context, Hono } from 'hono'
import { paths } from '@/shipsupply/endpoints'
import type { SupplyOrderStatus } from '@/shipsupply/order/records'
import { dealsOf, findDeal } from '../../market/deals'
import { orderOf } from '../../market/orders'
import { isSide } from '../../market/parties'
import { take } from '../../market/steps'
import { outbox } from '../../outbox'
import { done, doneUnless, pageOf, refused, route } from '../../reply'
import { userOf } from '../../session'
import { agreedFor, type Order, statusOf, type Terms } from './records'
import { orderPdf, toldOrder } from './told'

const UNKNOWN = 'There is no such order'

/** What a buyer does with an order once it is placed. Its payment is in `money/`. */
export const buying = new Hono()

/** What the buyer finds under each tab, and the name of its number. */
const TABS: Record<string, { counter: string; statuses?: readonly SupplyOrderStatus[] } | undefined> = {
  WAIT_FOR_SHIPMENT: {
    counter: 'WAIT_FOR_SHIPMENT',
    statuses: ['WAIT_FOR_SHIPMENT', 'PAYMENT_REJECTED', 'PENDING_CUSTOMER_CONFIRMED', 'CUSTOMER_CONFIRMED'],
  },
  PAID_PENDING_CONFIRM: {
    counter: 'PAID_PENDING_CONFIRM',
    statuses: [
      ...(['PENDING_COD_APPROVAL', 'PAID_PENDING_CONFIRM', 'SHIPPED_UNPAID'] as const),
      ...(['SHIPPED_PENDING_APPROVAL', 'SHIPPED_REJECTED'] as const),
    ],
  },
  DELIVERING: { counter: 'DELIVERING', statuses: ['PAID', 'DELIVERING'] },
  APP_COMPLETED: { counter: 'COMPLETED', statuses: ['COMPLETED'] },
  APP_ALL: { counter: 'ALL' },
}

const isUnder = (tab: string, order: Order) => TABS[tab]?.statuses?.includes(statusOf(order)) ?? true

interface ListCall {
  productType?: string
  status?: string
  startPage?: number
  pageSize?: number
  /** Of the seller. */
  companyId?: string
}

buying.on(...route(paths.getMyOrderList), async (c, next) => {
  const { status: tab = '', startPage: pageNo, pageSize, companyId } = await c.req.json<ListCall>()
  // The orders of a company's own products have other tabs.
  if (!TABS[tab]) return next()
  const user = userOf(c)
  const own = dealsOf<Terms>('shipsupply.order').filter(
    (order) => 'AVZ'.includes(order.status) && isSide(order, companyId ? 'seller' : 'buyer', user),
  )
  const { content: list, total } = pageOf(
    own.filter((order) => isUnder(tab, order)),
    { pageNo, pageSize },
  )
  const orderCount = Object.fromEntries(
    Object.entries(TABS).map(([each, words]) => [
      words?.counter,
      { count: own.filter((order) => isUnder(each, order)).length },
    ]),
  )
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
  outbox.print(`To ${userOf(c).email}: ${orderPdf(order)}`)
  return done(c)
})

buying.on(...route(paths.supplyOrderPdf), async (c) => {
  const order = ownOrder(c, (await c.req.json<{ orderId: string }>()).orderId)
  return order ? done(c, orderPdf(order)) : refused(c, UNKNOWN)
})
