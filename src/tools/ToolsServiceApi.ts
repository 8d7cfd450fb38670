import type { SeaRoute } from '@/core/api/places'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { HttpClientFactory } from '@/core/request/HttpClientFactory'
import { BASE_URL } from '@/core/settings/ApiEndpoints'
import * as paths from './endpoints'
import { opened, ToolsApi } from './ToolsApi'

/** A vessel that was looked for, to value it. */
export interface VesselToValue {
  vessel_id: string
  name_of_ship: string
  imo: string
  deadweight: number
  /** Without it nobody can say what the vessel is worth. */
  standard_subtype: string
  year: string
  country_of_build: string
  other_info?: { ldt?: number; ice_capable?: string; gearless?: string }
}

/** What a vessel is valued by. */
export interface ValuationRequest {
  name: string
  dwt: number
  subtype: string
  yearBuild: string
  imo: string
  countryOfBuild: string
  ldt?: number
  iceClass: 0 | 1
  geared: 0 | 1
}

export interface BunkerQuote {
  /** Fuel oil or diesel oil. */
  type: 'FO' | 'DO'
  price?: number
}

const http = HttpClientFactory.create(BASE_URL, 20_000)

const REPEAT_MS = 600

/** The client refuses an address that was called a moment ago, though other ports or amounts may be asked about now. */
async function persistently<Data>(call: () => Promise<Result<Data>>): Promise<Result<Data>> {
  const answer = await call()
  if (answer.errorCode !== ErrorCode.REPEATED) return answer
  await new Promise((resolve) => setTimeout(resolve, REPEAT_MS))
  return persistently(call)
}

/** What the calculators of voyages, distances and values ask the tools service. */
export const ToolsServiceApi = {
  /** The whole route in one call. A port goes by its id. */
  GetDistance: (ports: string[]) =>
    persistently(() =>
      http.post<SeaRoute>(paths.ds_distance, {
        AntiMeridian: false,
        AntiPiracy: false,
        Ports: ports,
        RoutingPoints: [],
      }),
    ),
  vesselSearch: (query: { keyword: string }) =>
    opened(
      http.post<{ code: number; data: VesselToValue[] }>(paths.valuatorSearch, query, {
        multipleCalls: true,
      }),
    ),
  valuation: (vessel: ValuationRequest, subtype: string) =>
    opened(
      persistently(() =>
        http.post<{ code: number; data: { fieldName: string; value: number }[] }>(
          paths.valuation + encodeURIComponent(subtype),
          vessel,
        ),
      ),
    ),
  createEnquiry: ToolsApi.contactForVV,
  GetTceBunker: () => http.get<{ code: number; info?: BunkerQuote[] }>(paths.tce_bunker_price),
  /** Answers a text when the server has something to say in place of a report. */
  GetTceData: (voyage: object) =>
    persistently(() => http.post<Record<string, unknown> | string>(paths.tce_data, voyage)),
}
