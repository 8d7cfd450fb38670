/*
 * Leads from a search result of ship sales to the vessel's page, by its id.
 */
import type { FoundKind } from '@/kit/found/FoundKind'
import { SearchTypes } from '@/kit/found/searchTypes'

export const found: FoundKind = {
  module: SearchTypes.shipSales,
  page: (_, id) => ['SNPVessselDetailScreenNew', { id }],
}
