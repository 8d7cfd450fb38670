import type { PortRecord, VesselRecord } from '@/core/api/places'

/** A port, as forms take it. */
export interface FoundPort extends PortRecord {
  /** With its country. */
  portName: string
}

/** A vessel under every name that forms read its fields by. */
export interface FoundVessel extends VesselRecord {
  nameOfShip: string
  name_of_ship: string
}

export type Hit = FoundPort | FoundVessel

export const isPort = (hit: Hit): hit is FoundPort => 'portName' in hit

export const foundPort = (port: PortRecord): FoundPort => ({
  ...port,
  portName: [port.name, port.countryName].filter(Boolean).join(', '),
})

export function foundVessel(record: VesselRecord): FoundVessel {
  const vessel = record.properties ?? record
  const name = vessel.name || vessel.nameOfShip || vessel.name_of_ship || ''
  const type = vessel.shipType || vessel.ship_type
  const id = vessel.vesselId || vessel.vessel_id
  return {
    ...vessel,
    ...{ name, nameOfShip: name, name_of_ship: name },
    ...{ shipType: type, ship_type: type },
    ...{ vesselId: id as string | undefined, vessel_id: id, otherId: vessel.otherId || id },
  }
}
