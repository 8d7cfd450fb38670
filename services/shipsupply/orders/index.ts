import { type Context, Hono } from 'hono'
import { MALL_URL } from '@/core/settings/ApiEndpoints'
import * as paths from '@/shipsupply/endpoints'
import type { OrderForm, OrderQuery } from '@/shipsupply/order/records'
import { addDeal, findDeal, open } from '../../market/deals'
import { tell } from '../../market/notices'
import { sideOf } from '../../market/parties'
import { apply } from '../../market/steps'
import type { User } from '../../records/users'
import { at, done, refused } from '../../reply'
import { userOf } from '../../session'
import { priceById } from '../catalogue/goods'
import { currencyOf } from '../catalogue/money'
import { priceOf } from './price'
import { dollarsOf, type Order, orderRecord, type Terms, type Wanted } from './records'

const mall = (name: string) => at(MALL_URL, name)

export const ordering = new Hono()

const NOT_PRICED = 'A product is not sold at this price any more. Please look at your cart'
const CHANGED = 'Prices have changed meanwhile. Please look at the new total'

ordering.post(mall(paths.getOrderPrice), async (c) => {
  const price = priceOf(await c.req.json<OrderQuery>(), currencyOf(c))
  return price ? done(c, price) : refused(c, NOT_PRICED)
})

/** Each store gets an order of its own, which is paid by itself. */
function place(user: User, form: OrderForm, price: NonNullable<ReturnType<typeof priceOf>>) {
  const buyer = { userId: user.id }
  return price.orderList.map((ofStore) => {
    const { boardShip, shoreAddress, deliveryPort: portName, deliveryPortId: portId } = form
    const wanted: Wanted = {
      ...{ channel: 'Purchase', deliverTo: form.deliverTo, delivery: boardShip ?? shoreAddress ?? {} },
      ...{ portId, portName, remarks: form.remarks },
      lines: form.productList.filter(
        ({ priceId }) => priceById.get(priceId)?.good.store.id === ofStore.storeId,
      ),
    }
    const { grandTotalAmount: amount } = ofStore
    const { currency } = price
    const terms: Terms = {
      ...{ payment: 'due', price: { ...ofStore, currency } },
      totalQuotationAmount: dollarsOf({ currency, amount }),
    }
    const request = addDeal('SS', { kind: 'shipsupply.enquiry', status: 'A', buyer, details: wanted })
    const order = addDeal('SS', {
      ...{ kind: 'shipsupply.order', status: 'A', no: request.no, requestId: request.id, buyer },
      ...{ seller: { companyId: ofStore.companyId }, details: terms },
    })
    tell(order, 'seller', 'Quotation_Countered', 'order')
    tell(order, 'buyer', 'Ship_Supply_start_order', 'order')
    if (form.paymentType) apply(order, 'pay', { paymentMethod: form.paymentType })
    return order
  })
}

ordering.post(mall(paths.loginStartOrder), async (c, next) => {
  const form = await c.req.json<OrderForm>()
  if (form.channel !== 'Purchase') return next()
  const user = userOf(c)
  if (!user.companyId) return refused(c, 'need.verify.company.first')
  const price = priceOf(form, currencyOf(c))
  if (!price) return refused(c, NOT_PRICED)
  if (price.grandTotalAmount !== form.grandTotalAmount) return refused(c, CHANGED)
  const orders = place(user, form, price)
  return done(
    c,
    orders.map(({ id }) => ({ id, can2Pay: !form.paymentType })),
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

ordering.post(mall(paths.getSupplyOrderDetail), async (c) => {
  const order = orderFor(c, (await c.req.json<{ orderId: string }>()).orderId)
  return order ? done(c, orderRecord(order)) : refused(c, 'There is no such order')
})
