import { randomInt } from 'node:crypto'
import { type Context, Hono } from 'hono'
import { Role } from '@/core/roles/roles'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import type { FreightRequest } from '@/shipsupply/companyorders/records'
import { paths } from '@/shipsupply/endpoints'
import { addDeal, dealBy, dealsOf, findDeal, open, type Side } from '../../market/deals'
import { tell } from '../../market/notices'
import { isSide } from '../../market/parties'
import { take } from '../../market/steps'
import { textsIn } from '../../market/texts'
import { done, doneUnless, refused, route } from '../../reply'
import { userOf } from '../../session'
import { takeFromCart } from '../companyCart'
import { companyProduct } from '../companyProducts'
import { quoteFreight } from './freight'
import type { HandOver, OrderTerms } from './records'
import type { CompanyOrderDetails } from './steps'
import { orderRecord, rowFor, timelineOf } from './told'

export const companyOrdering = new Hono()

const KIND = 'shipsupply.companyorder'

/** The application knows these orders by ids of 12 characters. */
const newOrderId = () => String(randomInt(1, 10)) + String(randomInt(10 ** 11)).padStart(11, '0')

/** Courses are listed apart from all else. */
const lineOf = (categoryCode: string) =>
  categoryCode.startsWith(Role.Crewing) ? Role.Crewing : Role.ShipSupply

/** Each company gets an order of its own for what was in the cart, and another one for its courses. */
companyOrdering.on(...route(paths.newPayment), async (c) => {
  const { productIds = [], ...form } = await c.req.json<CompanyOrderDetails & { productIds?: string[] }>()
  const user = userOf(c)
  const parts = new Map<string, { line: Role; companyId: string; lines: CompanyOrderDetails['lines'] }>()
  for (const ordered of takeFromCart(user.id, productIds)) {
    const { company, price, categoryCode = '' } = companyProduct(ordered.productId) ?? {}
    if (!company) continue
    const line = lineOf(categoryCode)
    const part = parts.get(line + company.id) ?? { line, companyId: company.id, lines: [] }
    part.lines.push({ ...ordered, price })
    parts.set(line + company.id, part)
  }
  if (!parts.size) return refused(c, 'This is no longer in your cart')
  const orders = [...parts.values()].map(({ line, companyId, lines }) => {
    const order = addDeal(line, {
      id: newOrderId(),
      kind: KIND,
      status: 'NW',
      buyer: { userId: user.id },
      seller: { companyId },
      details: { ...form, lines },
    })
    tell(order, 'seller', 'Order_Checkout')
    return { id: order.id, category: line }
  })
  return done(c, orders)
})

companyOrdering.on(...route(shared.supplierOrderList), (c) => {
  const { productType = '', status, offset = 0, limit = 10, isBuyer } = c.req.query()
  const side = isBuyer ? 'buyer' : 'seller'
  const found = dealsOf<CompanyOrderDetails>(KIND).filter(
    (order) => order.no.startsWith(productType) && order.status === status && isSide(order, side, userOf(c)),
  )
  const page = found.slice(Number(offset), Number(offset) + Number(limit))
  return done(c, { list: page.map((order) => rowFor(c, order, side)), total: found.length })
})

const UNKNOWN = 'There is no such order'

const byOwnId = (id: unknown) => dealBy<CompanyOrderDetails>('orderId', id)

/** For that side of it, and nobody else. */
function orderFor(c: Context, id: unknown, side: Side, find = findDeal<CompanyOrderDetails>) {
  const order = find(id)
  return order?.kind === KIND && isSide(order, side, userOf(c)) ? order : undefined
}

for (const [path, side] of [
  [paths.orderDetailBuyer, 'buyer'],
  [paths.orderDetailSeller, 'seller'],
] as const)
  companyOrdering.on(...route(path), async (c) => {
    const order = orderFor(c, (await c.req.json<{ itemId: string }>()).itemId, side)
    if (!order) return refused(c, UNKNOWN)
    open(order, side)
    return done(c, orderRecord(c, order, side))
  })

companyOrdering.on(...route(shared.supplierOrderDetail), (c) => {
  const side = c.req.query('isBuyer') ? 'buyer' : 'seller'
  const order = orderFor(c, c.req.param('orderId'), side)
  if (!order) return refused(c, UNKNOWN)
  open(order, side)
  const { productTotal, amount, ...record } = orderRecord(c, order, side)
  return done(c, {
    ...record,
    list: record.transactionItems,
    address: record.consigneeAddress,
    remarks: record.remark,
    productAmount: String(productTotal),
    totalAmount: String(amount),
  })
})

companyOrdering.on(...route(shared.supplierOrderTimeline), (c) => {
  const id = c.req.param('orderId')
  const order = orderFor(c, id, 'buyer') ?? orderFor(c, id, 'seller')
  return order ? done(c, timelineOf(order, textsIn(c.req.header('language')))) : refused(c, UNKNOWN)
})

companyOrdering.on(...route(paths.getFreight), async (c) => {
  const request = await c.req.json<FreightRequest>()
  const order = orderFor(c, request.orderId, 'seller')
  const quote = order && quoteFreight(order, request)
  return quote ? done(c, quote) : refused(c, order ? 'Please enter the price of your offer' : UNKNOWN)
})

companyOrdering.on(...route(paths.editTransactionInfo), async (c) => {
  const { id, ...terms } = await c.req.json<OrderTerms & { id: string }>()
  return doneUnless(c, take(userOf(c), orderFor(c, id, 'seller', byOwnId), 'price', terms))
})

companyOrdering.on(...route(paths.confirmOrder), async (c) => {
  const { orderId } = await c.req.json<{ orderId: string }>()
  return doneUnless(c, take(userOf(c), orderFor(c, orderId, 'buyer'), 'confirm'))
})

for (const path of [paths.submitPickupInfo, paths.submitDeliveryInfo])
  companyOrdering.on(...route(path), async (c) => {
    const { orderId, ...handOver } = await c.req.json<HandOver & { orderId: string }>()
    return doneUnless(c, take(userOf(c), orderFor(c, orderId, 'seller'), 'deliver', handOver))
  })

/** "REJ" by the seller, "FIN" by either side. */
companyOrdering.on(...route(paths.rejectTransaction), async (c) => {
  const { id, status } = await c.req.json<{ id: string; status: string }>()
  const user = userOf(c)
  const order = byOwnId(id)
  if (order?.kind !== KIND) return refused(c, UNKNOWN)
  const finish = isSide(order, 'buyer', user) ? 'finish' : 'finishSale'
  return doneUnless(c, take(user, order, status === 'FIN' ? finish : 'reject'))
})
