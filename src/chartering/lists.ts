import { listsApi } from '@/core/api/lists'
import { RoleType } from '@/core/roles/roles'
import { paths } from '@/core/settings/ApiEndpoints'
import type { HomeLists } from '@/rfq'
import { listingOf } from './listedRow'

/** What a row's button does loads with its first press. */
const fromLists = () => import('./fromLists')

export const lists: HomeLists = {
  // Cargoes, for which owners offer their vessels.
  6: {
    from: paths.getCharteringCargo,
    filter: () => listsApi.getCharteringCargoFilter(),
    page: (cargo) => ['FindCargoDetail', { enquiryId: listingOf(cargo) }],
    act: async (cargo) => (await fromLists()).offerFor(cargo),
    side: RoleType.Seller,
  },
  // Open vessels.
  7: {
    from: paths.getCharteringVessel,
    filter: () => listsApi.getCharteringVesselFilter(),
    page: (vessel) => ['FindVesselDetail', { id: listingOf(vessel) }],
    act: async (vessel, renew) => (await fromLists()).invite(vessel, renew),
  },
}
