import { listsApi } from '@/core/api/lists'
import { paths } from '@/core/settings/ApiEndpoints'
import type { HomeLists } from '@/rfq'
import { pageOfProduct } from './common/openProduct'

export const lists: HomeLists = {
  // Products.
  0: {
    from: paths.getShipSupplyProduct,
    filter: () => listsApi.getShipSupplySellingFilter(),
    page: (product) => pageOfProduct(product),
    hasStore: true,
  },
  // Their suppliers.
  1: {
    from: paths.getShipSupplySupplier,
    filter: (allCategories) => listsApi.getShipSupplyProviderFilter(allCategories),
    hasStore: true,
  },
}
