import { paths } from '@/core/settings/ApiEndpoints'
import type { Position } from '@/platform/mapParts'
import { bareList, readAs, send, silent, unseen } from './calls'

export interface PortRecord {
  id: string
  name: string
  countryName?: string
  countryCode?: string
  /** Three letters. */
  countryCode3d?: string
}

export interface Terminal {
  id?: string
  terminalName: string
}

/** An entry of the region, country and port lists. */
export interface Place {
  id: string
  name: string
  type?: 'region' | 'country'
}

export interface Country {
  id?: string
  name?: string
  countryCode?: string
}

const isPosition = (point: unknown): point is Position =>
  Array.isArray(point) && Number.isFinite(point[0]) && Number.isFinite(point[1]) && Math.abs(point[1]) <= 90

/** A way by sea. With a point that cannot be read it is none: the rest of it could lead over land. */
export const readWay = (points: unknown): Position[] =>
  Array.isArray(points) && points.every(isPosition) ? points : []

/** As the shop names its ports. */
export interface LocationPort {
  id: string
  name: string
  /** With its country. */
  display: string
}

interface KeywordSearch {
  limit: number
  keyword: string
  env: string
}

export const placesApi = {
  portSearchGql: (form: KeywordSearch, loading = false) =>
    send<PortRecord[]>(paths.searchPortGql, form, { loading }),
  searchPort: (portName: string, offset = 0) =>
    send<PortRecord[]>(paths.searchPortSimple, { parameters: { portName, offset } }),
  portsForKey: (keyword: string) =>
    send<PortRecord[]>(paths.portsForKey, { parameters: { keyword }, ...unseen }),
  searchPortRFQ: (keyword: string) =>
    send<PortRecord[]>(paths.searchPortRFQ, { parameters: { keyword }, ...unseen }),
  /** The way by sea. Ports go by their names. Without an answer, whoever asks has none to show. */
  portDistance: (ports: string[]) =>
    readAs(
      send<{ Waypoints?: unknown }>(
        paths.portDistance,
        { Ports: ports, RoutingPoints: [], AntiPiracy: false, AntiMeridian: true },
        silent,
      ),
      ({ Waypoints }) => readWay(Waypoints),
    ),
  getTerminalList: (query: { portId: string }) =>
    send<Terminal[]>(paths.getTerminalList, { parameters: query }),
  getCountryByRegion: (regionId: string) =>
    send<Place[]>(paths.getCountryByRegion, { parameters: { regionId }, ...unseen }),
  /** Either id may be empty. */
  getPortByRegionCountry: (regionId = '', countryId = '') => {
    const parameters = { regionId, countryId }
    return send<Place[]>(paths.getPortByRegionCountry, { parameters, ...unseen })
  },

  getNationalityList: () => send<Country[]>(paths.getNationalityList, unseen),
  /** Names only. */
  nationalityList: (_all?: boolean, query: Record<string, unknown> = {}) =>
    send<string[]>(paths.nationalityList, { parameters: query, loading: false, errors: false }),
}

const ALL = 100_000

export const LocationPortApi = {
  /** Ports whose name holds the text; `id` is that of a country. */
  getPortList: (search: { name?: string; id?: string }) =>
    bareList(
      send<LocationPort[]>(paths.locationPort, { ...search, pageSize: ALL }, { raw: true, ...silent }),
    ),
}
