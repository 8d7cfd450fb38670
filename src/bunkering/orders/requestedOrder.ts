import { OrderStatus } from '@/core/api/rfqCodes'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import type { DetailsStore } from '@/rfq/trade'
import type { NextStep } from './OrderCard'

// For the pages that all lines share.

type Order = Pick<DetailsStore, 'rfqId' | 'quotationId' | 'isBuyer' | 'orderStatus'>

/** Has the next step at its foot. */
export const orderPage = ({ rfqId }: Pick<Order, 'rfqId'>): RouteLink => [
  'SupplierOffersScreen',
  { item: { id: rfqId } },
]

/** What its buyer does next. Whether it is paid, only its own page knows. */
export function stepIn({ rfqId: id, quotationId, isBuyer, orderStatus }: Order): NextStep {
  if (isBuyer && orderStatus === OrderStatus.Delivered.status)
    return {
      title: 'BU_Button_Confirm',
      link: ['BunkeringOrderDeliveryRecordScreen', { item: { id, quotationId }, pageType: 0 }],
    }
  if (isBuyer && orderStatus === OrderStatus.Accepted.status)
    return { title: 'lang_View_Order', link: orderPage({ rfqId: id }) }
  return {}
}
