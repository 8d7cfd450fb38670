import { type Page, readAs, send, silent, unseen, withIds } from '@/core/api/calls'
import { readPlace } from '@/core/api/vessels'
import type { Sort } from '@/kit/lists/SortOrder'
import { paths } from '../endpoints'
import type { CommValue, OpenVessel } from '../records'
import { getOwn, type PageQuery, withDevice } from './calls'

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

/** Open vessels of the market. */
export const VesselApi = {
  getVesselList: (query: VesselQuery) =>
    send<Page<OpenVessel>>(paths.getOpenVesselList, withDevice(query), unseen),
  getRecommendVesselList: () =>
    readAs(
      send<{ records?: OpenVessel[] }>(
        paths.getRecommendVesselList,
        withDevice({ pageNo: 1, pageSize: 10 }),
        silent,
      ),
      ({ records = [] }) => records,
    ),
  /** All of a sector, for the map. */
  findOpenVesselList: (vesselType: string) =>
    readAs(
      send<{ openVessels?: OpenVessel[] }>(paths.findOpenVesselList, { vesselType }, unseen),
      ({ openVessels }) => ({ openVessels: openVessels?.map(readPlace) }),
    ),
  getVesselDetails: (id: string) => getOwn<OpenVessel>(withIds(paths.getVesselDetails, id)),
  editVesselAnonymous: (vessel: { id: string; anonymous: boolean }) =>
    send(paths.editVesselAnonymous, withDevice(vessel), unseen),
  addVesselToFleet: (vessel: VesselForm) => send(paths.addVesselToFleet, withDevice(vessel), unseen),
}
