import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { LineParams } from '@/rfq/trade'
import type { DeliveryPackage } from './quotation/PackageItemStore'
import type { ProductLine } from './quotation/ProductItemStore'

interface ShipSupplyRoutes {
  CurrencyScreen: undefined
  ProductItemScreen: LineParams<ProductLine>
  PackageItemScreen: LineParams<DeliveryPackage>
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<ShipSupplyRoutes> {}
}

export const ShipSupplyRouters = defineRoutes<ShipSupplyRoutes>(
  {
    CurrencyScreen: () => import('./currency/CurrencyScreen'),
    ProductItemScreen: () => import('./quotation/ProductItemScreen'),
    PackageItemScreen: () => import('./quotation/PackageItemScreen'),
  },
  { links: { ProductItemScreen: 'closed', PackageItemScreen: 'closed' } },
)
