import { marineOrderTypes } from '@/core/settings/codes'
import type { OrderKind } from './kinds'

interface OrderPage {
  route: string
  /** Of all its orders: servers say it only in their lists. */
  type?: number
  /** Of the service, where the page is for one kind. */
  kind?: OrderKind
}

const { service, cash, endorsement, firstReadOnly } = marineOrderTypes

const pages = [
  { route: 'OrderSupply', type: service },
  { route: 'NewCategoryDetails', type: service },
  { route: 'NewOrderDetails', type: service, kind: 'helicopter' },
  { route: 'NewOrderDetails', type: service, kind: 'tanks' },
  { route: 'EmergencyOrderDetails', type: service, kind: 'emergency' },
  { route: 'MsCustomServiceDetailsInScreen', type: service, kind: 'custom' },
  { route: 'CTMDetails', type: cash, kind: 'cash' },
  { route: 'CEAOrderDetailScreen', type: endorsement, kind: 'endorsement' },
  { route: 'MarineOrderDetailScreen', type: firstReadOnly },
  // Notices and chats lead here, whatever the order is.
  { route: 'OrderDetails' },
] as const satisfies readonly OrderPage[]

export type OrderRoute = (typeof pages)[number]['route']

/** Which page is for which order. */
export const ORDER_PAGES: readonly (OrderPage & { route: OrderRoute })[] = pages

/** What a page says of its orders, by its route. */
export function pageNamed(name?: string): Pick<OrderPage, 'type' | 'kind'> {
  const [page, ...others] = ORDER_PAGES.filter(({ route }) => route === name)
  return { type: page?.type, kind: others.length ? undefined : page?.kind }
}
