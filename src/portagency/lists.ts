import { listsApi } from '@/core/api/lists'
import { paths } from '@/core/settings/ApiEndpoints'
import type { HomeLists } from '@/rfq'

export const lists: HomeLists = {
  // Agencies at a port.
  8: {
    from: paths.getSupplierLocal,
    filter: () => listsApi.getPortAgencyLocalProviderFilter(),
  },
  // What they offer.
  9: {
    from: paths.getSupplierSelling,
    filter: () => listsApi.getPortAgencytSellingFilter(),
  },
}
