import { lazy } from 'react'
import { patiently } from '@/common/patiently'
import type { FoundKind } from '@/kit/found/FoundKind'
import { SearchTypes } from '@/kit/found/searchTypes'

/** What bunkers cost at a port. */
export const found: FoundKind = {
  module: SearchTypes.bunkering,
  page: () => ['BunkerPriceScreen'],
  Below: lazy(patiently(() => import('./prices/FoundPrices'))),
}
