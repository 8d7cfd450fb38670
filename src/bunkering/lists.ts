import { listsApi } from '@/core/api/lists'
import * as paths from '@/core/settings/endpoints/homeLists'
import type { HomeLists } from '@/rfq'

export const lists: HomeLists = {
  // Bunkers.
  4: {
    path: paths.getBunkeringSelling,
    filter: () => listsApi.getBunkeringSellingFilter(),
  },
  // Who sells them.
  5: {
    path: paths.getBunkeringSupplier,
    filter: () => listsApi.getBunkeringProviderFilter(),
  },
}
