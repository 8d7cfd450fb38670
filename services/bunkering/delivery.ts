import { Hono } from 'hono'
import { paths } from '@/core/settings/ApiEndpoints'
import { findDeal } from '../market/deals'
import { sideOf } from '../market/parties'
import { take } from '../market/steps'
import { done, doneUnless, refused, route } from '../reply'
import { userOf } from '../session'
import { isQuoted } from './terms'

interface Note {
  quotationId: string
  quantity: string
  document: { fileName: string; filePath: string; fileType: string }[]
}

/** The delivery as the shared timeline knows it: one quantity and one document. */
export const deliveries = new Hono()

deliveries.on(...route(paths.getDeliveryDetailsByQuotationId), (c) => {
  const bid = findDeal(c.req.query('quotationId'))
  const side = bid && isQuoted(bid) ? sideOf(bid, userOf(c)) : undefined
  if (!bid || !isQuoted(bid) || !side) return refused(c, 'There is no such order')
  const { productList, deliveryDocument } = bid.details
  const quantity = productList.reduce((sum, { actualQty = 0 }) => sum + actualQty, 0)
  const isMissing = bid.status === 'A' && side === 'seller'
  const action = 'VZ'.includes(bid.status) ? 'view' : isMissing ? 'upload' : 'none'
  const document = deliveryDocument ? [deliveryDocument] : []
  return done(c, { data: { action, details: { quantity: String(quantity), document } } })
})

deliveries.on(...route(paths.postDeliveryDetails), async (c) => {
  const { quotationId, quantity, document } = await c.req.json<Note>()
  const bid = findDeal(quotationId)
  const ordered = bid && isQuoted(bid) ? bid.details.productList.map(({ maxQty }) => Number(maxQty)) : []
  const all = ordered.reduce((sum, amount) => sum + amount, 0)
  // Of several grades came as much of each as had been ordered.
  const productList = ordered.map((amount) => ({ actualQty: (Number(quantity) * amount) / all }))
  const extraCost = bid && isQuoted(bid) ? bid.details.extraCost : 0
  const delivery = { productList, extraCost, deliveryDocument: document[0] }
  return doneUnless(c, take(userOf(c), bid, 'deliver', delivery))
})
