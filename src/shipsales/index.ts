/*
 * Describes ship sales to the rest of the app as one Line: its tile, routes, chat cards,
 * permissions, lists, orders and search results.
 */
import { lazy } from 'react'
import { patiently } from '@/common/patiently'
import { homeEntryPoint } from '@/components/look/images/firstScreen'
import { blue } from '@/components/look/images/paint'
import { FunctionName, permission } from '@/core/roles/permissions'
import { BusinessType, Role } from '@/core/roles/roles'
import type { Line } from '@/rfq'
import { found } from './found'
import { lists } from './lists'
import { SNPRouters } from './routes'

/**
 * Shared by the three permissions below, so a change here affects all of them.
 */
const owners = [BusinessType.ShipOwner, BusinessType.CargoOwner]

/**
 * A card without an id opens nothing. The one for a vessel leads to the same route as a search
 * result in found, so both must change with its name.
 */
export const shipSales: Line = {
  code: Role.SaleNPurchase,
  bizType: 'SNP',
  tile: { title: 'HM_ship_sales', icon: blue(homeEntryPoint[5]), route: 'SNPNavigator' },
  routes: SNPRouters,
  cards: {
    'snp.enquiry': { open: ({ id }) => (id ? ['MyEnquriyDetailScreen', { id }] : undefined) },
    'snp.vessel': { open: ({ id }) => (id ? ['SNPVessselDetailScreenNew', { id }] : undefined) },
  },
  permissions: {
    [FunctionName.ShipsForSaleSendPurchaseEnquiry]: permission(
      owners,
      ['CH', 'PA', 'SS'],
      'lang_Permission_Required_rfq_ship_owner',
    ),
    [FunctionName.ShipsForSaleCrewingPostVesselForSale]: permission(owners, ['CH', 'PA', 'SS']),
    [FunctionName.ShipsForSaleVesselValuation]: permission(owners, ['CH', 'SP', 'PA', 'SS']),
  },
  // Imported when called, so this index does not load the module itself.
  chats: () => import('./chats'),
  lists,
  orders: {
    bought: { List: lazy(patiently(() => import('./enquiries/EnquiryList'))) },
    sold: { List: lazy(patiently(() => import('./sell/SellShipsScreen'))) },
  },
  found,
  trade: () => import('./trade'),
}
