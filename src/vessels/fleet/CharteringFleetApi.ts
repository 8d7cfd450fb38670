import { send, silent } from '@/core/api/calls'
import { paths } from '../endpoints'

/** A ship of the company, and where it will be free. */
export interface FleetEntry {
  /** Of the entry, not of the ship. */
  id: string
  vesselId: string
  vesselName: string
  /** 1: it is offered on the market. */
  availability: number | string
  /** 1: without the name of its owner. */
  anonymous: number | string
  openDate?: number
  openPortId?: string
  openPortName?: string
}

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

export const CharteringFleetApi = {
  /** Nothing, when the ship is not in the company's fleet. */
  getFleetDetails: (vesselId: string, companyId: string) =>
    send<FleetEntry | null>(paths.fleetDetails, { parameters: { vesselId, companyId }, ...silent }),
  /** Where all ships of the company are. */
  getFleetListForAISInfo: () => send<{ fleetItems?: FleetShip[] }>(paths.fleetPositions, silent),
  soFixVessel: (position: OpenPosition) => send<FleetEntry>(paths.fixVessel, position, { loading: false }),
}
