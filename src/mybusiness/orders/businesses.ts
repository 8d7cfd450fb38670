import { Role } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import { getLines } from '@/home'
import type { OrdersPage } from '@/rfq'

/** As their tabs stand. Crewing keeps its orders to itself. */
const ORDER: readonly string[] = [
  Role.Chartering,
  Role.PortAgency,
  Role.Bunkering,
  Role.ShipSupply,
  Role.SaleNPurchase,
  Role.MarlineService,
]

export interface BusinessOrders extends OrdersPage {
  /** Of its tab; a key. */
  title: string
}

/** The businesses in which the user, or a guest, can have orders on this side. */
export const businessOrders = (side: 'bought' | 'sold'): BusinessOrders[] =>
  ORDER.flatMap((code) => {
    const line = getLines().find((each) => each.code === code)
    const page = line?.orders?.[side]
    const isOffered = page && (currentUser.isLogin || !page.isForUsers)
    return isOffered ? { ...page, title: line.tile.title } : []
  })
