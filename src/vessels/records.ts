import type { Feature, FeatureCollection, Point } from 'geojson'

/** What the ship's transmitter reported last. Times are in UTC. */
export interface AISReport {
  lon?: number
  lat?: number
  hdg?: number | string
  cog?: number
  /** In knots. */
  sog?: number
  nav_status?: string
  draught?: number | string
  pos_update_time?: string | number
  source?: string
  /** "MM-DD HH:mm", without a year. */
  eta?: string
  etd_time?: string | number
  match_start_port?: string
  match_end_port?: string
  port_uncatd_start?: { unctad?: string }
  port_uncatd_end?: { unctad?: string }
}

/** Any of it may be missing. */
export interface VesselRecord {
  vessel_id?: string
  mmsi?: string
  imo?: string
  name_of_ship?: string
  /** A former name. */
  exname?: string
  callsign?: string
  country_code?: string
  flag?: string
  class_name?: string
  ship_type?: string
  /** One or more, separated by commas. */
  sector?: string
  vesselType?: { main_category?: string }
  deadweight?: number
  year?: string | number
  country_of_build?: string
  length?: number
  breadth?: number
  depth?: number
  draught?: number
  ais?: AISReport
}

/** A ship that was looked for, to value it. */
export interface VesselToValue {
  vessel_id: string
  name_of_ship: string
  imo: string
  deadweight: number
  /** Without it nobody can say what the ship is worth. */
  standard_subtype: string
  year: string
  country_of_build: string
  other_info?: { ldt?: number; ice_capable?: string; gearless?: string }
}

/** A ship on the map: as the list of the map has it, or its whole record. */
export interface VesselOnMap extends Omit<VesselRecord, 'vesselType'> {
  vesselId: string
  vesselName?: string
  vesselType?: string
  hdg?: number | string
}

export type VesselFeature = Omit<Feature<Point>, 'properties'> & { properties: VesselOnMap }
export type VesselFeatures = Omit<FeatureCollection<Point>, 'features'> & { features: VesselFeature[] }

/** Where a ship comes from and goes to. */
export interface Passage {
  /** "S" when there is one. */
  status?: string
  fromPortName?: string
  fromPortCountry?: string
  fromPortCountryName?: string
  /** Metres sailed. */
  fromDistanceMeter?: number
  latestDepartureTime?: number
  toPortName?: string
  toPortCountry?: string
  toPortCountryName?: string
  toDistanceMeter?: number
  vesselLatestStatus?: { eta?: number }
}

export interface PortCall {
  portName?: string
  portCountry?: string
  timeInPortDay?: number
  /** When the ship arrived and left; 0 when it has not. */
  ata?: number
  atd?: number
}

/** A ship on its way to a port. */
export interface ExpectedCall {
  vesselId: string
  vesselName: string
  /** Its sector. */
  vesselType?: string
  countryCode?: string
  dwt?: number
  fromPortName?: string
  eta: number
}

/** In US dollars. */
export interface Valuation {
  minValue?: number
  maxValue?: number
}

export interface Weather {
  /** Of the wind, in knots. */
  speed?: number
  temp?: number
  /** From which it blows, in degrees. */
  direction?: number
}

/** What the search of the map finds. With a `vessel_id` it is a ship, and otherwise a port. */
export interface PlaceFields extends Omit<VesselRecord, 'vesselType'> {
  id?: string
  name?: string
  nameZh?: string
  countryCode?: string
  flag_code?: string
  lon?: number
  lat?: number
  hdg?: number | string
  /** UN/LOCODE. */
  unctad?: string
  others?: { timezone?: string }
  openPortName?: string
  openDate?: number | string
}

export type MapPlace = Omit<Feature<Point>, 'properties' | 'geometry'> & {
  /** Nothing for a ship that reports no position. */
  geometry?: Point
  properties: PlaceFields
}

export type PortRecord = PlaceFields & { id: string; lon: number; lat: number }

export interface PortTerminal {
  id: string
  terminalName: string
}

export interface Berth {
  berthName?: string
  maxLoa?: number | null
  maxDraft?: number | null
  berthLength?: number | null
  dwt?: number | null
  maxBeam?: number | null
  maxDisplacement?: number | null
  draught?: number | null
}

export interface Agency {
  id?: string
  name: string
  logoUrl?: string
}
