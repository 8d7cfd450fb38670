import { readTimes } from '@/common/dates'
import { isEmpty } from '@/common/emptiness'
import { ITUtoISO } from '@/common/ITUtoISO'
import type { Call } from '@/core/request/serverApi'
import { paths } from '@/core/settings/ApiEndpoints'
import { environmentName } from '@/core/settings/deployment'
import { getUniqueID } from '@/core/settings/deviceId'
import { type Page, readAs, send, unseen } from './calls'
import { afterClaim } from './guestRecords'

/** The services name a vessel's fields differently, and some put them into `properties`. */
interface WrittenVessel {
  name?: string
  nameOfShip?: string
  name_of_ship?: string
  vesselId?: string
  vessel_id?: string
  otherId?: string
  shipType?: string
  ship_type?: string
  /** The maritime identification digits, or two letters. */
  flagCode?: string
  flag_code?: string
  countryCode?: string
  country_code?: string
  imo?: string
  mmsi?: string
  /** Its particulars. */
  [field: string]: unknown
}

/** A vessel of the register, under every name by which forms read its fields. */
export interface FoundVessel extends WrittenVessel {
  name: string
  nameOfShip: string
  name_of_ship: string
}

const textOf = (value: unknown) => (value ? String(value) : undefined)

export function readVessel(record: WrittenVessel & { properties?: WrittenVessel }): FoundVessel {
  const vessel = record.properties ?? record
  const name = vessel.name || vessel.nameOfShip || vessel.name_of_ship || ''
  const type = vessel.shipType || vessel.ship_type
  const id = vessel.vesselId || vessel.vessel_id
  const flag = vessel.flagCode || vessel.flag_code || ''
  return {
    ...vessel,
    name,
    nameOfShip: name,
    name_of_ship: name,
    shipType: type,
    ship_type: type,
    vesselId: id,
    vessel_id: id,
    otherId: vessel.otherId || id,
    country_code: (ITUtoISO[flag] ?? flag.match(/^\D+$/)?.[0]) || vessel.country_code || vessel.countryCode,
    imo: textOf(vessel.imo),
    mmsi: textOf(vessel.mmsi),
  }
}

/** A vessel of the user's company, or of a guest's phone. */
export interface FleetVesselRow {
  /** Of the entry in the fleet, and of its listing on the market. */
  id: string
  vesselId: string
  vesselName?: string
  vesselType?: string
  shipType?: string
  vesselFlagCode2d?: string
  imo?: string
  mmsi?: string
  dwt?: number
  volume?: number
  buildYear?: number
  lon?: number
  lat?: number
  /** 1: on the market. */
  availability: number
  anonymous?: number
  charteringType?: 'VC' | 'TC' | 'ALL'
  openDate?: number
  openPortId?: string
  openPortName?: string
  /** Where it goes now. */
  destinationPort?: string
  eta?: number
}

/** A vessel by the names under which all forms take one that was chosen. */
export interface NamedVessel
  extends Partial<
    Pick<
      FleetVesselRow,
      'id' | 'imo' | 'mmsi' | 'shipType' | 'dwt' | 'volume' | 'openDate' | 'openPortId' | 'openPortName'
    >
  > {
  vesselId: string
  vesselName: string
  /** The same, where a server knows former names. */
  currentVesselName?: string
  countryCode2d?: string
  gt?: number
  charteringType?: FleetVesselRow['charteringType']
}

/** A vessel of the user's company, as ship sales describe it. */
export interface VesselToSell {
  vesselId?: string
  vesselName: string
  /** Its sector. */
  vesselType?: string
  vesselFlagCode2d?: string
  imo?: string
  dwt?: number
  year?: number
  countryOfBuild?: string
  updatedDate?: number
}

export type WrittenRow = Omit<FleetVesselRow, 'availability'> & { availability: number | string }
type Rows = Partial<Page<WrittenRow>>

/** A fleet comes alone or as a part of its company, and there page by page or as a whole. */
export type WrittenFleet = Rows & { fleet?: Rows | WrittenRow[] }

const numberIn = (value?: number | string) => (isEmpty(value) ? undefined : Number(value))

/** Where a vessel is. Some servers write it as texts. */
export const readPlace = <Vessel extends { lon?: number; lat?: number }>(vessel: Vessel): Vessel => ({
  ...vessel,
  lon: numberIn(vessel.lon),
  lat: numberIn(vessel.lat),
})

export const readFleetVessel = (row: WrittenRow): FleetVesselRow => ({
  ...readPlace(readTimes(row, 'openDate', 'eta')),
  imo: textOf(row.imo),
  mmsi: textOf(row.mmsi),
  availability: Number(row.availability),
})

export function readFleet({ fleet, ...alone }: WrittenFleet): Page<FleetVesselRow> {
  const { content = [], total } = Array.isArray(fleet) ? { ...alone, content: fleet } : (fleet ?? alone)
  return { content: content.map(readFleetVessel), total }
}

const MOST = 100

export const vesselsApi = {
  /** By name, IMO number or MMSI. */
  vesselSearchGql: (keyword: string, call: Call = unseen) =>
    readAs(
      send<WrittenVessel[]>(paths.vesselSearchGql, { limit: MOST, keyword, env: environmentName }, call),
      (found) => found.map(readVessel),
    ),
  vesselDetail: (mmsi: string) =>
    readAs(send<WrittenVessel>(paths.vesselDetailForMmsi, { parameters: { mmsi } }), readVessel),

  /** One page of the own vessels, whatever has been entered where. */
  getFleetNew: (page: { pageNo: number; pageSize: number }, call: Call = unseen) =>
    afterClaim(() =>
      readAs(send<WrittenFleet>(paths.fleetAppSample, { ...page, deviceId: getUniqueID() }, call), readFleet),
    ),

  /** One page of the vessels that the user's company could sell. */
  getMyFleet: (query: { page: { pageNo: number; pageSize: number } }) =>
    afterClaim(() =>
      readAs(send<{ fleet?: VesselToSell[] }>(paths.getMyFleet, query, unseen), ({ fleet = [] }) => ({
        fleet: fleet.map((vessel) => ({ ...vessel, imo: textOf(vessel.imo) })),
      })),
    ),
}

export const SupplyApi = {
  getVesselByName: (vesselName: string) =>
    readAs(send<NamedVessel[]>(paths.getVesselByName, { parameters: { vesselName }, ...unseen }), (found) =>
      found.map((vessel) => ({
        ...readTimes(vessel, 'openDate'),
        imo: textOf(vessel.imo),
        mmsi: textOf(vessel.mmsi),
      })),
    ),
}
