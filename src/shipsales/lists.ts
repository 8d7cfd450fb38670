import { listsApi } from '@/core/api/lists'
import { paths } from '@/core/settings/ApiEndpoints'
import type { HomeLists } from '@/rfq'

export const lists: HomeLists = {
  // Vessels for sale.
  14: {
    from: paths.getShips,
    filter: () => listsApi.getShipForSaleFilter(),
    page: ({ id }) => ['SNPVessselDetailScreenNew', { id }],
  },
}
