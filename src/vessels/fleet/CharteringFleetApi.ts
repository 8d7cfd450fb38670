import { CommonApi } from '@/core/api/CommonApi'
import { type Page, readAs, send, silent, unseen } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import {
  type FleetVesselRow,
  readFleet,
  readFleetVessel,
  readPlace,
  type WrittenFleet,
  type WrittenRow,
} from '@/core/api/vessels'
import type { Result } from '@/core/request/ErrorCode'
import type { Call } from '@/core/request/serverApi'
import { getUniqueID } from '@/core/settings/deviceId'
import { paths } from '../endpoints'

export interface OpenPosition {
  /** Of the entry; a ship that is new in the fleet has none. */
  id?: string
  vesselId: string
  availability: 0 | 1 | false
  anonymous?: boolean
  openDate: number
  /** The same date in words. */
  openDateText?: string
  openPortId?: string
  openPortName: string
  charteringType?: string
  deviceId: string
}

/** A ship of a fleet on the map. */
export interface FleetShip {
  vesselId: string
  vesselName?: string
  /** Its sector. */
  vesselType?: string
  hdg?: number | string
  lon?: number
  lat?: number
  shipOwnerName?: string
  destinationPort?: string
  /** Its owner keeps back which ship it is: there is no more to be read of it. */
  isNameless?: boolean
}

interface FleetQuery {
  page: { pageNo: number; pageSize: number }
  /** 1: those on the market. Some servers answer all the same. */
  availability?: 1
}

/** Where a ship will be free, for the market. One that is in no fleet has no `id`. */
export type MarketPosition = Pick<
  FleetVesselRow,
  'vesselId' | 'openDate' | 'openPortId' | 'openPortName' | 'charteringType'
> & { id?: string; availability: 1 }

/** The ships of the user's company; a guest has those that were posted from this phone. */
export const CharteringFleetApi = {
  getFleetList: (query: FleetQuery, call: Call = unseen): Promise<Result<Page<FleetVesselRow>>> =>
    afterClaim(() =>
      readAs(send<WrittenFleet>(paths.getFleetList, { ...query, deviceId: getUniqueID() }, call), readFleet),
    ),
  /** So many at once that the first page has the whole fleet. */
  getMyFleet: (pageNo = 1) =>
    readAs(
      send<WrittenFleet>(paths.charteringGetMyFleet, { page: { pageNo, pageSize: 10_000 } }, unseen),
      readFleet,
    ),
  soPort: CommonApi.allPorts,
  /** Nothing, when the ship is not in the company's fleet. */
  getFleetDetails: (vesselId: string, companyId: string) =>
    readAs(
      send<WrittenRow | null>(paths.fleetDetails, { parameters: { vesselId, companyId }, ...silent }),
      (entry) => entry && readFleetVessel(entry),
    ),
  /** Where all ships of the company are. */
  getFleetListForAISInfo: () =>
    readAs(send<{ fleetItems?: FleetShip[] }>(paths.fleetPositions, silent), ({ fleetItems = [] }) => ({
      fleetItems: fleetItems.map(readPlace),
    })),
  updateVessel: (position: MarketPosition) => send(paths.updateVessel, position, unseen),
  soFixVessel: (position: OpenPosition) => send(paths.fixVessel, position, unseen),
}
