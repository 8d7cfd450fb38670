import { randomInt } from 'node:crypto'
import { Hono } from 'hono'
import { HRBMockURL } from '@/core/settings/ApiEndpoints'
import { newPayment } from '@/shipsupply/endpoints'
import { addDeal } from '../../market/deals'
import { tell } from '../../market/notices'
import { at, done, refused } from '../../reply'
import { userOf } from '../../session'
import { takeFromCart } from '../companyCart'
import { companyProduct } from '../companyProducts'
import type { CompanyOrder } from './steps'

export const companyOrdering = new Hono()

/** The application knows these orders by ids of 12 characters. */
const newOrderId = () => String(randomInt(1, 10)) + String(randomInt(10 ** 11)).padStart(11, '0')

/** Each company gets an order of its own for what was in the cart. */
companyOrdering.post(at(HRBMockURL, newPayment), async (c) => {
  const { productIds = [], ...form } = await c.req.json<CompanyOrder & { productIds?: string[] }>()
  const user = userOf(c)
  const byCompany = new Map<string, CompanyOrder['lines']>()
  for (const line of takeFromCart(user.id, productIds)) {
    const { company, price } = companyProduct(line.productId) ?? {}
    if (company) byCompany.set(company.id, [...(byCompany.get(company.id) ?? []), { ...line, price }])
  }
  if (!byCompany.size) return refused(c, 'This is not in your cart any more')
  const orders = [...byCompany].map(([companyId, lines]) => {
    const order = addDeal('SS', {
      ...{ id: newOrderId(), kind: 'shipsupply.companyorder', status: 'NW' },
      ...{ buyer: { userId: user.id }, seller: { companyId }, details: { ...form, lines } },
    })
    tell(order, 'seller', 'Order_Checkout')
    return { id: order.id, orderId: order.id }
  })
  return done(c, orders)
})
