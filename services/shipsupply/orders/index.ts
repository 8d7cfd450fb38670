import { type Context, Hono } from 'hono'
import { paths } from '@/shipsupply/endpoints'
import type { OrderForm, OrderLine, OrderQuery } from '@/shipsupply/order/records'
import { misunderstood } from '../../contract'
import { findDeal, open } from '../../market/deals'
import { sideOf } from '../../market/parties'
import { apply } from '../../market/steps'
import { done, refused, route } from '../../reply'
import { userOf } from '../../session'
import { priceById } from '../catalogue/goods'
import { currencyOf } from '../catalogue/money'
import { place } from './place'
import { priceOf } from './price'
import type { Order, Terms } from './records'
import { toldOrder } from './told'

export const ordering = new Hono()

const NOT_PRICED = 'A product is no longer sold at this price. Please check your cart'
const OWN = 'This is your own product.'
const CHANGED = 'Prices have changed. Please check the new total'

ordering.on(...route(paths.getOrderPrice), async (c) => {
  const price = priceOf(await c.req.json<OrderQuery>(), currencyOf(c))
  if (!price) return refused(c, NOT_PRICED)
  // What a store comes to follows from its other amounts.
  const { taxAmount, ...totals } = price
  return done(c, { ...totals, orderList: price.orderList.map(({ grandTotalAmount, ...store }) => store) })
})

ordering.on(...route(paths.loginStartOrder), async (c, next) => {
  const form = await c.req.json<OrderForm>()
  if (form.channel !== 'Purchase') return next()
  const nameless = form.productList.find(({ storeId, storeName }) => !storeId || !storeName)
  if (nameless) return misunderstood(c, `an order without a store ${JSON.stringify(nameless)}`)
  // A link can name a product beside a store that does not sell it.
  const isSoldThere = ({ priceId, storeId }: OrderLine) => priceById.get(priceId)?.good.store.id === storeId
  if (!form.productList.every(isSoldThere)) return refused(c, NOT_PRICED)
  const user = userOf(c)
  if (!user.companyId) return refused(c, 'need.verify.company.first')
  const price = priceOf(form, currencyOf(c))
  if (!price) return refused(c, NOT_PRICED)
  if (price.orderList.some(({ companyId }) => companyId === user.companyId)) return refused(c, OWN)
  if (price.grandTotalAmount !== form.grandTotalAmount) return refused(c, CHANGED)
  const orders = place({ userId: user.id }, form, price)
  if (form.paymentType) for (const order of orders) apply(order, 'payOnDelivery')
  return done(
    c,
    orders.map(({ id }) => ({ id, can2Pay: true })),
  )
})

/** For its buyer and for the store, and nobody else. */
export function orderFor(c: Context, id: unknown) {
  const order = findDeal<Terms>(id)
  const side = order?.kind === 'shipsupply.order' && sideOf(order, userOf(c))
  if (!side) return undefined
  open(order, side)
  return order as Order
}

ordering.on(...route(paths.getSupplyOrderDetail), async (c) => {
  const order = orderFor(c, (await c.req.json<{ orderId: string }>()).orderId)
  return order ? done(c, toldOrder(c, order)) : refused(c, 'There is no such order')
})
