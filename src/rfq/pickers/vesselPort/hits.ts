import type { PortRecord } from '@/core/api/places'
import type { FleetVesselRow, FoundVessel } from '@/core/api/vessels'

/** A port, as forms take it. */
export interface FoundPort extends PortRecord {
  /** With its country. */
  portName: string
}

export type Hit = FoundPort | FoundVessel

export const isPort = (hit: Hit): hit is FoundPort => 'portName' in hit

export const foundPort = (port: PortRecord): FoundPort => ({
  ...port,
  portName: [port.name, port.countryName].filter(Boolean).join(', '),
})

/** A vessel of the company's fleet, as the search would have found it. */
export const ownVessel = ({ vesselId, vesselName: name = '', ...row }: FleetVesselRow): FoundVessel => ({
  vesselId,
  name,
  nameOfShip: name,
  name_of_ship: name,
  imo: row.imo,
  mmsi: row.mmsi,
  shipType: row.shipType ?? row.vesselType,
  country_code: row.vesselFlagCode2d,
})
