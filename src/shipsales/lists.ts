import { listsApi } from '@/core/api/lists'
import * as paths from '@/core/settings/endpoints/homeLists'
import type { HomeLists } from '@/rfq'

export const lists: HomeLists = {
  // Vessels for sale.
  14: {
    path: paths.getShips,
    filter: () => listsApi.getShipForSaleFilter(),
    page: ({ id }) => ['SNPVessselDetailScreenNew', { id }],
  },
}
