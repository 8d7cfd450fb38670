import { OrderStatus } from '@/core/api/rfqCodes'
import { RoleType } from '@/core/roles/roles'
import type { OrderTab, Trade } from '../trade/Trade'
import { wordsOf } from '../trade/words'

const { All, Open, Confirmed, Completed, Cancelled, Closed, Expired } = OrderStatus

/** What most lines agree on is a service, which is not delivered, but done. */
const SERVICES = [All, Open, Confirmed, Completed, Cancelled, Closed, Expired]

/** Both sides have the same, and who takes no side has none. */
export function tabsFor({ orders }: Trade, side?: string | null): readonly OrderTab[] {
  return side === RoleType.Buyer || side === RoleType.Seller ? (orders?.tabs ?? SERVICES) : []
}

/** What a status is called. Lines without a tab for completed orders keep them under "Closed". */
export function statusName(tabs: readonly OrderTab[], status: string) {
  const own = tabs.find((tab) => tab.status === status)
  return (own ?? (status === Completed.status ? Closed : undefined))?.name
}

/** What one side calls its list; a key. */
export function ordersTitle(trade: Trade, side?: string | null) {
  const { bought, sold } = wordsOf(side ? trade : {})
  return side === RoleType.Seller ? sold : bought
}
