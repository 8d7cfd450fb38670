/*
 * Sends the requests behind the vessel map: positions, tracks, voyages, port calls, searches,
 * weather and valuations. An entry usually shapes its arguments into a single `send`, whose last
 * argument picks how the reply is handled, and searches and lists pass through `readList` as well.
 * The valuation is the exception, since it first looks the ship up through `graph` and then asks
 * for her price. The queries of `graph` are spread into the same object, so an entry written below
 * the spread replaces one of the same name.
 */
import { type Page, readAs, send, silent, withIds } from '@/core/api/calls'
import { listsApi } from '@/core/api/lists'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { environmentName } from '@/core/settings/deployment'
import type { Operation } from '@/core/settings/operations'
import { paths } from './endpoints'
import { graph } from './graph'
import { readList } from './readList'
import type {
  Agency,
  AISReport,
  Berth,
  ExpectedCall,
  MapPlace,
  Passage,
  PlaceFields,
  PortCall,
  PortRecord,
  PortTerminal,
  Valuation,
  VesselFeatures,
  VesselRecord,
  Weather,
} from './records'
import { readValuation, valuationRequest } from './valuation'

/** These answer without the envelope. */
const raw = { raw: true, ...silent }

/**
 * Each filter may be left out. The object goes out as the request body together with `limit`, so
 * the field names are part of the request.
 */
export interface VesselConditions {
  vesselType?: string[]
  dwtRange?: string[]
  ageRange?: string[]
}

/**
 * Sent unchanged as the request body: renaming a field here changes what the server receives.
 */
export interface PortCallsQuery {
  page: { pageNo: number; pageSize: number }
  /** An MMSI. */
  vesselId: string
  portId: string
  startAta?: number
  endAta?: number
}

/** Who is expected at a port. What is empty leaves nothing out. */
export interface ExpectedCallsQuery {
  page: { pageNo: number; pageSize: number }
  portId: string
  startEta: number
  endEta: number
  etaAscending: boolean
  vesselType: string
  /** Three letters, whatever its name says. */
  flagCode2d: string
  dwts: string[]
}

/**
 * What the text search does not set is sent as an explicit null. `vesselFind` spreads this first
 * and then adds the typed text as name, MMSI and IMO at once.
 */
const ANY_VESSEL = {
  sector: null,
  flag: null,
  minYear: null,
  maxYear: null,
  minDwt: null,
  maxDwt: null,
  pageSize: 10,
}

/** All that serve a port. */
export const agenciesAt = (portId: string) => ({
  categoryCode: 'PA',
  bizType: 'supplier',
  resultType: 1,
  pagination: { pageIndex: 1, pageSize: 1_000_000 },
  portId,
})

/**
 * Shared by the ship and the port search, which differ only in the path. The environment travels
 * in the body here, while the detail, terminal and berth requests put it in the path.
 */
const search = (where: Operation<'POST'>, keyword: string) =>
  readList<MapPlace>(send(where, { limit: 100, keyword, env: environmentName }, raw))

/** Ships on the map, their voyages, and what is around them. */
export const MapDataApi = {
  queryVesselsByConditionNew: (conditions: VesselConditions & { limit: number }) =>
    send<{ status?: string; errorCode?: number; errorMessage?: string; data?: VesselFeatures }>(
      paths.vesselList,
      conditions,
      raw,
    ),
  /** The latest position. */
  getVesselLVI: (mmsi: string) =>
    send<{ features?: { properties: Pick<AISReport, 'cog'> & { ts_pos_utc?: string } }[] }>(
      withIds(paths.latestPosition, mmsi),
      raw,
    ),
  // An answer alone does not mean that a passage was found: `AISInfoCard` uses the fields only
  // when `status` is 'S'.
  vesselOnRouteStatus: (mmsi: string) => send<Passage>(paths.onRouteStatus, { mmsi, bestFitting: true }, raw),
  getPortHistoryList: (query: PortCallsQuery) =>
    send<Partial<Page<PortCall>>>(paths.portCalls, query, silent),
  getFuturePortCallsOnPortList: (query: ExpectedCallsQuery) =>
    send<Partial<Page<ExpectedCall>>>(paths.futurePortCalls, query, silent),

  ...graph,
  /** By her sub-type, which her own record lacks: for a ship without one, nobody can say what she is worth. */
  async getVesselValuation({ imo }: VesselRecord): Promise<Result<Valuation>> {
    // Taken before the first await, so that the second request can still be sent through it once
    // the lookup has returned.
    const carryOn = carryingOn()
    // Without an IMO there is no lookup at all, and `found` stays undefined.
    const found = imo ? await graph.queryVesselToValue(imo) : undefined
    // The lookup may bring other ships or none, so only an exact match of the IMO counts.
    const vessel = found?.data?.find((one) => one.imo === imo)
    // The order of the spread matters. Without an IMO the result is SUCCESS with empty data; after
    // a failed lookup the error code of `found` replaces SUCCESS; and `data` comes last, so the
    // list of ships never passes for a valuation.
    if (!vessel?.standard_subtype) return { errorCode: ErrorCode.SUCCESS, ...found, data: {} }
    // The sub-type is needed twice, in the path and again in the body.
    const { subtype, ...rest } = valuationRequest(vessel)
    return readAs(
      carryOn(() => send<unknown>(withIds(paths.vesselValuation, subtype), { subtype, ...rest }, silent)),
      readValuation,
    )
  },
  // Passes neither `raw` nor `silent`, so the defaults of `send` apply, unlike in most requests
  // around it.
  queryVesselsByCondition: (conditions: object = {}) =>
    send<unknown>(paths.queryVesselsByCondition, conditions),
  /** The points of her track, over a span such as "3h". */
  getVesselHVT: (mmsi: string, period = '3h') =>
    send<{ features?: { properties: { lon: number; lat: number } }[] }>(
      withIds(paths.vesselTrack, mmsi, period),
      raw,
    ),
  getPortDistanceRouter: (ports: object) => send<unknown>(paths.portDistanceRouter, ports, raw),
  // The ids fill the path in order: the environment first, then the ship.
  vesselDetailGql: (vesselId: string) =>
    send<unknown>(withIds(paths.vesselDetailGql, environmentName, vesselId)),
  vesselDetailForMapGql: (vesselId: string) =>
    send<unknown>(withIds(paths.vesselDetailForMap, environmentName, vesselId)),
  // Takes a whole report, but sends only its position.
  getWeatherInfo: ({ lon, lat }: AISReport) => send<Weather>(paths.weather, { lon, lat }, raw),

  /** Codes of the lines of business that go with a screen. */
  getGuideList: (buType: string) => listsApi.guideList<{ buType: string }>({ buType }),

  // What the search of the map finds: ships and ports as places on it.
  vesselFind: (text: string) =>
    readList<MapPlace>(send(paths.mapVesselFind, { ...ANY_VESSEL, name: text, mmsi: text, imo: text }, raw)),
  // Not passed through `readList`: the caller gets the reply as it is, in which `data` may be
  // missing.
  portFind: (text: string) =>
    send<{ data?: PortRecord[] }>(
      paths.mapPortFind,
      {
        condition: { name: text, countryId: '', regionId: '', AtoBviaC_only: true },
        pageSize: 10,
        start: 0,
      },
      raw,
    ),
  vesselSearchGql: (keyword: string) => search(paths.mapVesselSearch, keyword),
  portSearchGql: (keyword: string) => search(paths.portSearch, keyword),
  vesselDetail: (mmsi: string) => send<Partial<PlaceFields>>(paths.vesselDetail, { mmsi }, silent),
  getTerminalsGql: (portId: string) =>
    readList<PortTerminal>(send(withIds(paths.terminals, environmentName, portId), raw)),
  berthInfoGql: (terminalId: string) =>
    readList<Berth>(send(withIds(paths.berths, environmentName, terminalId), raw)),
  agency: (portId: string) => readList<Agency>(send(paths.agencies, agenciesAt(portId), raw)),
}
