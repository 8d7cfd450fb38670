import { OrderStatus } from '@/core/api/rfqCodes'
import { Role, RoleType } from '@/core/roles/roles'

/** `name` is the key of its label, `status` what the server lists under it. */
export type OrderTab = (typeof OrderStatus)[keyof typeof OrderStatus]

const { All, Open, Confirmed, Delivered, Completed, Accepted, Appointed, Cancelled, Closed, Expired } =
  OrderStatus
const DELIVERED = [All, Open, Confirmed, Delivered, Cancelled, Closed, Expired]

/** How orders are sorted in each line of business, in the order of the tabs. */
const TABS: Record<string, readonly OrderTab[] | undefined> = {
  [Role.Bunkering]: DELIVERED,
  [Role.PortAgency]: DELIVERED,
  [Role.Insurance]: DELIVERED,
  [Role.ShipSupply]: [All, Open, Confirmed, Delivered, Completed, Cancelled, Closed, Expired],
  [Role.Chartering]: [All, Open, Accepted, Completed, Cancelled, Closed, Expired],
  [Role.Crewing]: [All, Open, Appointed, Completed, Cancelled, Closed, Expired],
}

/** Of all other lines: what they agree on is a service, which is not delivered, but done. */
const SERVICES = [All, Open, Confirmed, Completed, Cancelled, Closed, Expired]

/** Both sides have the same, and who takes no side has none. */
export function tabsFor(role?: string, roleType?: string | null): readonly OrderTab[] {
  const isOnSide = roleType === RoleType.Buyer || roleType === RoleType.Seller
  return role && isOnSide ? (TABS[role] ?? SERVICES) : []
}

/** What a status is called. Lines without a tab for completed orders keep them under "Closed". */
export function statusName(tabs: readonly OrderTab[], status: string) {
  const own = tabs.find((tab) => tab.status === status)
  return (own ?? (status === Completed.status ? Closed : undefined))?.name
}

const TITLES: Record<string, readonly [buyer: string, seller: string] | undefined> = {
  [Role.Bunkering]: ['MyEnquiry', 'MyOffer'],
  [Role.PortAgency]: ['MyEnquiry', 'OfferMade'],
  [Role.Insurance]: ['MyEnquiry', 'MyOrders'],
  [Role.ShipSupply]: ['MyRFQ', 'MyQuotations'],
  [Role.Chartering]: ['Cargo', 'Cargo'],
  [Role.Crewing]: ['MyRFQ', 'MyQuotations'],
}

/** What one side calls its list; a key. */
export function ordersTitle(role?: string, roleType?: string | null) {
  const [buyer, seller] = TITLES[role ?? ''] ?? []
  const own = roleType === RoleType.Buyer ? buyer : roleType === RoleType.Seller ? seller : undefined
  return `ME_mybusiness_OrderManagement_${own ?? 'MyOrders'}_title`
}
