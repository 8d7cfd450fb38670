import type { PortRecord } from '@/core/api/places'
import type { FoundVessel } from '@/core/api/vessels'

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
