import { inNumbers } from '@/common/numbers'
import type { OrderedService, ServiceEvent, ServiceOrder } from './records'

/** The server says of which type an order is only in its lists. */
interface WrittenOrder extends Omit<ServiceOrder, 'type'> {
  type?: number
  /** Of some orders it stands here, and not among the details. */
  timelines?: ServiceEvent[]
}

/** Only cash for a master is brought somewhere, and only a crew endorsement is for a rank. */
function typeOf({ type, details: { orderInfo } }: WrittenOrder) {
  if (type) return type
  if (orderInfo.ctmLocation) return 5
  return orderInfo.crewRankId ? 7 : 3
}

/** What the supplier has added stands among the services, or of some orders only among the prices. */
function addedTo(
  services: readonly OrderedService[],
  prices: ServiceOrder['details']['priceInfo'] = [],
): OrderedService[] {
  if (services.some(({ manualAdd }) => manualAdd)) return []
  return prices.filter(({ manualAdd }) => manualAdd).map((line) => ({ ...line, serviceId: '' }))
}

/** A current order as its pages take it. What nobody has filled in may be missing as a whole. */
export function readOrder({ timelines, ...order }: WrittenOrder): ServiceOrder {
  const { serviceInfos: services = [], contactInfo = {}, ...details } = order.details
  const { priceInfo, currency, paymentInfo, invoiceInfo, orderInfo } = details
  const { vesselType, indianOrFilipino, billingSameToMailing } = orderInfo
  return {
    ...order,
    type: typeOf(order),
    invoiceInfo: { ...invoiceInfo, ...order.invoiceInfo },
    details: {
      ...{ ...details, contactInfo, timelines: timelines ?? details.timelines },
      orderInfo: { ...orderInfo, ...inNumbers({ vesselType, indianOrFilipino, billingSameToMailing }) },
      serviceInfos: [...services, ...addedTo(services, priceInfo)],
      paymentInfo: paymentInfo && { currency, ...inNumbers(paymentInfo) },
    },
  }
}
