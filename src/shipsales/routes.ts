import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { ShipSalesParams } from './home/SNPNavigator'
import type { PastTransactionsParams } from './market/PastTransactionsScreen'
import type { VesselsParams } from './market/VesselsForSale'

interface ShipSalesRoutes {
  SNPNavigator: ShipSalesParams | undefined

  // Vessels for sale, and what others were sold for.
  VesselOnSale: VesselsParams | undefined
  VesselOnSaleSearch: undefined
  PastTransactions: PastTransactionsParams | undefined

  // Who sells one.
  SellShips: undefined
  /** With an `id`: to change it, as long as the platform has not checked it. */
  VesselSaleForm: { id?: string } | undefined
  EditVesselSaleForm: { id: string }
  NewBuilding: { id?: string } | undefined
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<ShipSalesRoutes> {}
}

export const SNPRouters = defineRoutes<ShipSalesRoutes>(
  {
    SNPNavigator: () => import('./home/SNPNavigator'),
    VesselOnSale: () => import('./market/VesselOnSaleScreen'),
    VesselOnSaleSearch: () => import('./market/VesselOnSaleSearchScreen'),
    PastTransactions: () => import('./market/PastTransactionsScreen'),
    SellShips: () => import('./sell/SellShipsScreen'),
    VesselSaleForm: () => import('./sell/VesselSaleForm'),
    EditVesselSaleForm: () => import('./sell/EditVesselSaleForm'),
    NewBuilding: () => import('./sell/NewBuildingScreen'),
  },
  {
    links: {
      SNPNavigator: ['page'],
      VesselOnSale: ['keyword'],
      PastTransactions: ['vesselType'],
    },
    ids: {},
  },
)
