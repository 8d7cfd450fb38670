import { listsApi } from '@/core/api/lists'
import * as paths from '@/core/settings/endpoints/homeLists'
import type { HomeLists } from '@/rfq'

export const lists: HomeLists = {
  // Agencies at a port.
  8: {
    path: paths.getSupplierLocal,
    filter: () => listsApi.getPortAgencyLocalProviderFilter(),
  },
  // What they offer.
  9: {
    path: paths.getSupplierSelling,
    filter: () => listsApi.getPortAgencytSellingFilter(),
  },
}
