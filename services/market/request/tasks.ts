import { DeliveryStatus } from '@/core/api/rfqCodes'
import { Role } from '@/core/roles/roles'
import { bidsOf, type Deal, since } from '../deals'
import { kinds } from '../kinds'
import { orderOf, priceOf } from '../orders'
import { readTime } from '../times'
import type { Request } from './steps'

/** What each line says of a request that waits for its buyer; nothing where that does nobody any good. */
const CARDS: Record<string, ((request: Request, bid: Deal, order?: Deal) => object | undefined) | undefined> =
  {
    [Role.ShipSupply](request, bid, order) {
      if (order && !kinds[order.kind]?.owed?.(order)) return
      return {
        quotationId: bid.no,
        orderStatus: order ? 'Unpaid' : 'Received_Quotation',
        skus: (request.productList as object[] | undefined)?.length,
        grandTotalAmount: priceOf(bid),
      }
    },
    [Role.PortAgency](_, bid, order) {
      if (!order) return { status: 'O' }
      const isDone = kinds[order.kind]?.row?.(order).deliveryStatus === DeliveryStatus.PendingAppointed
      return isDone
        ? { status: 'V', finalActualAmount: priceOf(bid), actualPaidAmount: priceOf(bid) }
        : undefined
    },
    [Role.Chartering]: (request, bid, order) =>
      order ? undefined : { ...request, ...bid.details, quotationId: bid.no, orderStatus: 'Pending' },
    [Role.MarlineService]: (request, bid, order) =>
      order ? undefined : { serviceName: request.serviceName, currency: 'USD', totalAmount: priceOf(bid) },
  }

/** A request is on the home screen while its buyer has offers to choose from, or something to pay or to confirm. */
export function taskOf(deal: Deal) {
  const request = deal.details as Request
  const type = deal.no.slice(0, 2)
  const offers = bidsOf(deal).filter(({ status }) => status === 'Q')
  const order = orderOf(deal)
  const bid = order ?? offers.sort((a, b) => since(b) - since(a))[0]
  const card = bid && CARDS[type]?.(request, bid, order)
  if (!card) return
  const { vesselName, optPortName: portName, eta, subCategory } = request
  const expireTime = readTime((bid.details as Request).ovDateWithTz) || undefined
  const details = { vesselName, portName, eta, expireTime, ...card, subCategory }
  return {
    type,
    details: { ...details, id: bid.id, rfqId: deal.id, rfqNo: deal.no, quotationCount: offers.length },
  }
}
