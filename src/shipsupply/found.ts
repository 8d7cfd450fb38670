import { lazy } from 'react'
import { patiently } from '@/common/patiently'
import type { FoundKind } from '@/kit/found/FoundKind'
import { SearchTypes } from '@/kit/found/searchTypes'
import { pageOfProduct } from './common/openProduct'

export const found: FoundKind = {
  module: SearchTypes.supply,
  page: ({ storeId, name }, id) => pageOfProduct({ id, storeId, name }),
  report: async (id, keyword) =>
    (await import('./api/CatalogueApi')).CatalogueApi.syncUserSearchProduct(id, keyword),
  Row: lazy(patiently(() => import('./list/FoundProduct'))),
}
