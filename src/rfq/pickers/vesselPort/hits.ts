import type { PortRecord } from '@/core/api/places'
import { type FleetVesselRow, type FoundVessel, readVessel } from '@/core/api/vessels'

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
export const ownVessel = ({ vesselId, vesselName: name, imo, mmsi, ...row }: FleetVesselRow) =>
  readVessel({
    vesselId,
    name,
    imo,
    mmsi,
    shipType: row.shipType ?? row.vesselType,
    countryCode: row.vesselFlagCode2d,
    deadweight: row.dwt,
  })
