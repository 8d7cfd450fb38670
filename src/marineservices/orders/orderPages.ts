import type { OrderKind } from './kinds'

interface OrderPage {
  route: string
  /** Of all its orders: servers say it only in their lists. */
  type?: number
  /** Of the service, where the page is for one kind. */
  kind?: OrderKind
}

const pages = [
  { route: 'OrderSupply', type: 3 },
  { route: 'NewCategoryDetails', type: 3 },
  { route: 'NewOrderDetails', type: 3, kind: 'helicopter' },
  { route: 'NewOrderDetails', type: 3, kind: 'tanks' },
  { route: 'EmergencyOrderDetails', type: 3, kind: 'emergency' },
  { route: 'MsCustomServiceDetailsInScreen', type: 3, kind: 'custom' },
  { route: 'CTMDetails', type: 5, kind: 'cash' },
  { route: 'CEAOrderDetailScreen', type: 7, kind: 'endorsement' },
  { route: 'MarineOrderDetailScreen', type: 2 },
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
