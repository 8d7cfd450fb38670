import { type Context, Hono } from 'hono'
import type { Logistics } from '@/core/api/rfq'
import { ShipSupplyDeliveryMethod } from '@/core/api/rfqCodes'
import { paths } from '@/core/settings/ApiEndpoints'
import { done, doneUnless, refused, route } from '../../reply'
import { userOf } from '../../session'
import { type Deal, findDeal, open } from '../deals'
import { listedRow } from '../kinds'
import { orderOf } from '../orders'
import { isSide, sideOf } from '../parties'
import { take } from '../steps'
import { textsIn } from '../texts'
import { lineOf } from './lines'
import { isOwed } from './steps'
import { type Quotation, termsOf } from './terms'
import { post, remove, timelineOf } from './timeline'

const UNKNOWN = 'There is no such order'

/** What became of accepted quotations: delivery, payment and timeline. */
export const orders = new Hono()

/** Buyers name the request, sellers their quotation. */
function orderFor(c: Context, id: unknown) {
  const deal = findDeal(id)
  const order = deal && orderOf(deal)
  return order && sideOf(order, userOf(c)) ? order : undefined
}

for (const [name, field] of [
  [paths.orderBasicInfo, 'id'],
  [paths.orderBasicInfoByRfq, 'rfqId'],
  [paths.orderDeliveryStatus, 'id'],
] as const)
  orders.on(...route(name), (c) => {
    const deal = findDeal(c.req.query(field))
    const bid = deal && (orderOf(deal) ?? deal)
    if (!bid || !sideOf(bid, userOf(c))) return refused(c, UNKNOWN)
    const ids = { rfqId: bid.requestId ?? bid.id, quotationId: bid.requestId && bid.id, rfqNo: bid.no }
    return done(c, { category: bid.no.slice(0, 2), ...ids, ...listedRow(bid) })
  })

// Delivery

const PROGRESS: Record<string, string> = { A: 'Quoted', V: 'On-going Delivery', Z: 'Delivered' }

const methodOf = (order: Deal) => (termsOf(order).logisticsMethod as string) ?? ShipSupplyDeliveryMethod.self

/** The delivery has the id of its order. It is appointed as soon as nothing is left to pay before it. */
export function logisticsOf(order: Deal): Logistics {
  const { delivery, deliveryFee = 0 } = termsOf(order)
  const isByPlatform = methodOf(order) === ShipSupplyDeliveryMethod.hrb
  return {
    ...(isByPlatform && { type: 'Harborly Logistics', airwayBillNumber: `HL${order.id.slice(-8)}` }),
    ...delivery,
    id: order.id,
    status: PROGRESS[order.status] ?? 'Offline',
    // What is paid on delivery is on its way before.
    appointed: order.status === 'A' && isOwed(order) ? 0 : 1,
    hasPayment: isOwed(order) ? 0 : 1,
    logisticsFreight: String(deliveryFee),
  }
}

orders.on(...route(paths.getLogisticsByQuotationId), (c, next) => {
  const bid = findDeal(c.req.query('quotationId'))
  if (bid?.kind !== 'request.bid' && !lineOf(bid?.no.slice(0, 2) ?? '').ships) return next()
  if (!bid || !sideOf(bid, userOf(c))) return refused(c, UNKNOWN)
  const logisticsId = orderOf(bid) && bid.id
  return done(c, {
    status: bid.status,
    details: { ...bid.details, logisticsMethod: methodOf(bid), logisticsId },
  })
})

orders.on(...route(paths.getLogisticsByLogisticsId), (c) => {
  const order = orderFor(c, c.req.query('logisticsId'))
  return order ? done(c, logisticsOf(order)) : refused(c, UNKNOWN)
})

orders.on(...route(paths.getLogisticsByRfqIdQtnId), async (c) => {
  const order = orderFor(c, (await c.req.json<{ rfqId: string }>()).rfqId)
  return done(c, order ? [logisticsOf(order)] : [])
})

type Delivery = NonNullable<Quotation['delivery']> & { logisticsId: string }

/** The seller names the waybill or, when the platform delivers, the time for the pick-up. */
for (const name of [paths.putLogisticsBylogisticsId, paths.pickupRequest])
  orders.on(...route(name), async (c) => {
    const { logisticsId, ...form } = await c.req.json<Delivery>()
    const order = orderFor(c, logisticsId)
    const isByPlatform = order && methodOf(order) === ShipSupplyDeliveryMethod.hrb
    const delivery = isByPlatform ? { ...form, confirmationNumber: `PU${order.id.slice(-6)}` } : form
    return doneUnless(c, take(userOf(c), order, 'deliver', delivery))
  })

orders.on(...route(paths.confirmDelivery), (c) =>
  doneUnless(c, take(userOf(c), orderFor(c, c.req.query('rfqId')), 'confirm')),
)

// Timeline

orders.on(...route(paths.timeline), (c) => {
  const user = userOf(c)
  const order = orderFor(c, c.req.query('id'))
  if (!order) return done(c, [])
  open(order, isSide(order, 'buyer', user) ? 'buyer' : 'seller')
  const isDeliveryOnly = c.req.query('showType') === 'LOGISTICS'
  return done(c, timelineOf(order, user, textsIn(c.req.header('language')), isDeliveryOnly))
})

orders.on(...route(paths.sendTimeline), async (c) => {
  const { content, attachments } = await c.req.json<{ content?: string; attachments?: object[] }>()
  const order = orderFor(c, c.req.query('id'))
  return doneUnless(c, order ? post(order, userOf(c), content, attachments) : UNKNOWN)
})

orders.on(...route(paths.deleteTimeline), (c) =>
  doneUnless(c, remove(c.req.query('timelineId') ?? '', userOf(c))),
)
