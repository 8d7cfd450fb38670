import { listsApi } from '@/core/api/lists'
import { paths } from '@/core/settings/ApiEndpoints'
import type { HomeLists } from '@/rfq'

export const lists: HomeLists = {
  // Products.
  0: {
    from: paths.getShipSupplyProduct,
    filter: () => listsApi.getShipSupplySellingFilter(),
    page: ({ id, storeId }) => ['ShipSupplyProductDetailScreen', { id, storeId }],
    hasStore: true,
  },
  // Their suppliers.
  1: {
    from: paths.getShipSupplySupplier,
    filter: (allCategories) => listsApi.getShipSupplyProviderFilter(allCategories),
    hasStore: true,
  },
}
