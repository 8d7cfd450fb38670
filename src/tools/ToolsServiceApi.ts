import { type Nested, unwrapped } from '@/core/api/calls'
import type { SeaRoute } from '@/core/api/places'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { HttpClientFactory } from '@/core/request/HttpClientFactory'
import { addressOf, withIds } from '@/core/settings/operations'
import { paths } from './endpoints'
import { ToolsApi } from './ToolsApi'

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

const http = HttpClientFactory.create('', 20_000)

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
      http.post<SeaRoute>(addressOf(paths.ds_distance), {
        AntiMeridian: false,
        AntiPiracy: false,
        Ports: ports,
        RoutingPoints: [],
      }),
    ),
  valuation: (vessel: ValuationRequest, subtype: string) =>
    unwrapped(
      persistently(() =>
        http.post<Nested<{ fieldName: string; value: number | string }[]>>(
          addressOf(withIds(paths.valuation, subtype)),
          vessel,
        ),
      ),
    ),
  createEnquiry: ToolsApi.contactForVV,
  GetTceBunker: () => http.get<{ code: number; info?: BunkerQuote[] }>(addressOf(paths.tce_bunker_price)),
  /** Answers a text when the server has something to say in place of a report. */
  GetTceData: (voyage: object) =>
    persistently(() => http.post<Record<string, unknown> | string>(addressOf(paths.tce_data), voyage)),
}
