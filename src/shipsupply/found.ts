import type { FoundKind } from '@/kit/found/FoundKind'
import { SearchTypes } from '@/kit/found/searchTypes'

export const found: FoundKind = {
  module: SearchTypes.supply,
  page: ({ storeId }, id) => ['ShipSupplyProductDetailScreen', { id, storeId }],
  report: async (id, keyword) =>
    (await import('./api/CatalogueApi')).CatalogueApi.syncUserSearchProduct(id, keyword),
}
