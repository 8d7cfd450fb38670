import { listsApi } from '@/core/api/lists'
import { RoleType } from '@/core/roles/roles'
import * as paths from '@/core/settings/endpoints/homeLists'
import type { HomeLists } from '@/rfq'
import { invite, offerFor } from './fromLists'

export const lists: HomeLists = {
  // Cargoes, for which owners offer their vessels.
  6: {
    path: paths.getCharteringCargo,
    filter: () => listsApi.getCharteringCargoFilter(),
    page: ({ id }) => ['FindCargoDetail', { enquiryId: id }],
    act: (cargo) => offerFor(cargo),
    side: RoleType.Seller,
  },
  // Open vessels.
  7: {
    path: paths.getCharteringVessel,
    filter: () => listsApi.getCharteringVesselFilter(),
    page: ({ id }) => ['FindVesselDetail', { id }],
    act: (vessel, renew) => invite(vessel, renew),
  },
}
