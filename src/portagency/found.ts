import type { FoundKind } from '@/kit/found/FoundKind'
import { SearchTypes } from '@/kit/found/searchTypes'
import { PurposeEnum } from './records'

export const found: FoundKind = {
  module: SearchTypes.portAgency,
  page: ({ category }) => [
    'PortAgencyNavigator',
    { purpose: Object.values(PurposeEnum).find((purpose) => purpose === category) },
  ],
  hasCategories: true,
}
