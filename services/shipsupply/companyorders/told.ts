import type { Context } from 'hono'
import type { ListedCompanyOrder } from '@/core/api/orders'
import type { TimelineEntry } from '@/core/api/rfq'
import type { WrittenOrder } from '@/shipsupply/api/CompanyOrderApi'
import type { CompanyOrderStatus } from '@/shipsupply/companyorders/records'
import { type Deal, idAs, type Side } from '../../market/deals'
import { buyerOf, sellerOf } from '../../market/parties'
import type { Say } from '../../market/texts'
import { portsIn } from '../../records/portsIn'
import { companyOf } from '../../records/users'
import { nameIn } from '../../reply'
import { companyProduct } from '../companyProducts'
import { isCourse, subtotalOf, totalsOf } from './amounts'
import type { CompanyOrderDetails } from './steps'

type Order = Deal<CompanyOrderDetails>

/** Whom the reader deals with: a company, or a buyer who has none yet. */
function otherParty(order: Order, side: Side) {
  const buyer = buyerOf(order)
  const company = side === 'buyer' ? sellerOf(order) : buyer && companyOf(buyer)
  return { company, name: company?.name ?? buyer?.name ?? '', logoUrl: company?.logoUrl ?? buyer?.avatar }
}

const itemsOf = (c: Context, { lines }: CompanyOrderDetails) =>
  lines.map((line) => {
    const { productId, qty, price } = line
    const sold = companyProduct(productId)
    return {
      id: productId,
      name: sold ? nameIn(c, sold) : '',
      imageUrl: sold?.url,
      uom: sold?.uom,
      qty,
      price,
      subtotal: subtotalOf(line),
    }
  })

export const rowFor = (c: Context, order: Order, side: Side): ListedCompanyOrder => {
  const { name, logoUrl } = otherParty(order, side)
  return {
    id: order.id,
    company: name,
    companySource: logoUrl,
    items: itemsOf(c, order.details).map(({ name, qty }) => ({ name, qty })),
    amount: totalsOf(order.details).amount,
    createdDate: new Date(order.history[0]?.time ?? 0).toISOString(),
  }
}

const OWN_DELIVERY = 'MYSELF'

/** Neither of its ids is the one by which lists know it. */
export function orderRecord(c: Context, order: Order, side: Side): WrittenOrder {
  const { lines, handOver, logisticsId, freight = 0, additionals = [], ...form } = order.details
  const { company, name, logoUrl } = otherParty(order, side)
  return {
    ...portsIn(c, form),
    id: `${idAs('realRfqId', order)}0000000`,
    orderId: idAs('orderId', order),
    status: order.status as CompanyOrderStatus,
    companyId: company?.id ?? '',
    companyName: name,
    logoUrl,
    transactionItems: itemsOf(c, order.details),
    ...totalsOf(order.details),
    freight,
    additionals,
    deliveryList: isCourse(order) ? [OWN_DELIVERY] : ['HRB', OWN_DELIVERY],
    isHrbDelivery: logisticsId ? 1 : 0,
    deliveryCompany: logisticsId ? 'Harborly Logistics' : sellerOf(order)?.name,
    wayBillNumber: handOver?.wayBillNumber,
  }
}

const STEPS: Record<string, string | undefined> = {
  price: 'SS_receivedQuotation',
  confirm: 'lang_Order_Confirmed',
  pay: 'Crew_Payment_Confirming',
  payOutside: 'Crew_Payment_Confirming',
  deliver: 'On_going_Delivery',
  enrol: 'lang_status_paid',
  finish: 'lang_Completed',
  finishSale: 'lang_Completed',
  reject: 'lang_Rejected',
}

/** What has happened to an order, oldest first, in the words of the platform. */
export const timelineOf = (order: Order, say: Say): TimelineEntry[] =>
  order.history.flatMap(({ step, time }, index) => {
    const title = STEPS[step] ?? (index === 0 ? 'lang_status_new' : undefined)
    if (!title) return []
    return {
      id: `${order.id}-${index}`,
      admin: true,
      content: say(title),
      postTime: new Date(time).toISOString(),
    }
  })
