import { type Page, readAs, send, unseen, withIds } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { type FleetVesselRow, readFleet, type WrittenFleet } from '@/core/api/vessels'
import type { Sort } from '@/kit/lists/SortOrder'
import { paths } from '../endpoints'
import type { CommValue, OpenVessel } from '../records'
import { type PageQuery, withDevice } from './calls'

/** A vessel that is put on the market, and who does it. */
export interface VesselForm {
  vesselId: string
  vesselName: string
  charteringType: 'ALL'
  openDate: number
  openPortId: string
  openPortName: string
  anonymous: boolean
  /** 0: for matches only. */
  availability: 0 | 1
  businessType: CommValue
  companyName?: string
  contactPerson?: string
  email?: string
  phoneNumber?: string
  contactNoCountry?: string
  countryCode?: string
}

export interface VesselQuery {
  vesselType: string
  openDate?: number
  portId?: string
  sorts: Sort[]
  page: PageQuery
}

/** Open vessels of the market, and the fleets of their owners. */
export const VesselApi = {
  getVesselList: (query: VesselQuery) =>
    afterClaim(() => send<Page<OpenVessel>>(paths.getOpenVesselList, withDevice(query), unseen)),
  /** All of a sector, for the map. */
  findOpenVesselList: (vesselType: string) =>
    send<{ openVessels?: OpenVessel[] }>(paths.findOpenVesselList, { vesselType }, unseen),
  getVesselDetails: (id: string) =>
    afterClaim(() => send<OpenVessel>(withIds(paths.vesselDetails, id), withDevice({}), unseen)),
  editVesselAnonymous: (vessel: { id: string; anonymous: boolean }) =>
    send(paths.editVesselAnonymous, withDevice(vessel), unseen),

  addVesselToFleet: (vessel: VesselForm) => send(paths.addVesselToFleet, withDevice(vessel), unseen),
  /** Where a vessel of the fleet will be free. */
  updateVessel: (
    vessel: Pick<
      FleetVesselRow,
      'id' | 'vesselId' | 'openDate' | 'openPortId' | 'openPortName' | 'charteringType'
    > & {
      availability: 0 | 1
    },
  ) => send(paths.updateVessel, withDevice(vessel), unseen),
  /** Those of the own vessels that are on the market. */
  getFleetList: (page: PageQuery) =>
    afterClaim(() =>
      readAs(
        send<WrittenFleet>(paths.getFleetList, withDevice({ page, availability: 1 }), unseen),
        readFleet,
      ),
    ),
}
