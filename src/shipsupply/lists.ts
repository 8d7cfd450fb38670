import { listsApi } from '@/core/api/lists'
import * as paths from '@/core/settings/endpoints/homeLists'
import type { HomeLists } from '@/rfq'

export const lists: HomeLists = {
  // Products.
  0: {
    path: paths.getShipSupplyProduct,
    filter: () => listsApi.getShipSupplySellingFilter(),
    page: ({ id }) => ['ShipSupplyProductDetailScreen', { id }],
    hasStore: true,
  },
  // Their suppliers.
  1: {
    path: paths.getShipSupplySupplier,
    filter: (allCategories) => listsApi.getShipSupplyProviderFilter(allCategories),
    hasStore: true,
  },
}
