import { readTime } from '@/common/dates'
import { inNumbers } from '@/common/numbers'
import { marineOrderTypes } from '@/core/settings/codes'
import { readLine } from '../readLine'
import type { AddedService, OrderedService, ServiceEvent, ServiceOrder } from './records'

interface WrittenDetails extends Omit<ServiceOrder['details'], 'serviceInfos' | 'addedServices'> {
  /** With those that the supplier has added. */
  serviceInfos?: (OrderedService & { manualAdd?: boolean })[]
  /** Of some orders, those stand only here. */
  priceInfo?: (AddedService & { manualAdd?: boolean })[]
}

/** The server says of which type an order is only in its lists. */
interface WrittenOrder extends Omit<ServiceOrder, 'type' | 'details'> {
  type?: number
  /** Of some orders these stand here, and not among the details. */
  timelines?: ServiceEvent[]
  rfqNo?: string
  details: WrittenDetails
}

export const readEvents = (events: readonly ServiceEvent[] = []): ServiceEvent[] =>
  events.map((event) => ({ ...event, createdDttm: readTime(event.createdDttm) }))

const { service, cash, endorsement } = marineOrderTypes

/** Cash for a master is brought somewhere, and a crew endorsement is for a rank. */
function typeOf({ type, details: { orderInfo } }: Pick<WrittenOrder, 'type' | 'details'>) {
  if (type) return type
  if (orderInfo.ctmLocation) return cash
  return orderInfo.crewRankId ? endorsement : undefined
}

/** A current order as its pages take it. What nobody has filled in may be missing as a whole. `known`: its type, where it does not tell. */
export function readOrder(
  { timelines, rfqNo = '', ...order }: WrittenOrder,
  known: number = service,
): ServiceOrder {
  const { serviceInfos: services = [], priceInfo = [], contactInfo = {}, ...details } = order.details
  const { currency, paymentInfo, invoiceInfo, orderInfo } = details
  const { vesselType, indianOrFilipino, billingSameToMailing } = orderInfo
  const added = services.filter(({ manualAdd }) => manualAdd)
  return {
    ...order,
    ...inNumbers({ selfSupport: order.selfSupport }),
    type: typeOf(order) ?? known,
    invoiceInfo: { ...invoiceInfo, ...order.invoiceInfo },
    details: {
      ...details,
      contactInfo,
      timelines: readEvents(timelines ?? details.timelines),
      orderInfo: {
        ...orderInfo,
        rfqNo: orderInfo.rfqNo || rfqNo,
        eta: readTime(orderInfo.eta),
        ...inNumbers({ vesselType, indianOrFilipino, billingSameToMailing }),
      },
      serviceInfos: services
        .filter((service) => !added.includes(service))
        .map((service) => ({ ...readLine(service), ...inNumbers({ quantity: service.quantity }) })),
      addedServices: added.length ? added : priceInfo.filter(({ manualAdd }) => manualAdd),
      paymentInfo: paymentInfo && { currency, ...inNumbers(paymentInfo) },
    },
  }
}
