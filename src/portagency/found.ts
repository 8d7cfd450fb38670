/*
 * Leads a search result of this module to its navigator, with the first purpose that purposesOf
 * finds for the category.
 */
import type { FoundKind } from '@/kit/found/FoundKind'
import { SearchTypes } from '@/kit/found/searchTypes'
import { purposesOf } from './purposeCodes'

export const found: FoundKind = {
  module: SearchTypes.portAgency,
  page: ({ category }) => ['PortAgencyNavigator', { purpose: purposesOf([category])[0] }],
  hasCategories: true,
}
