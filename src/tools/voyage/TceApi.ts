import { addressOf } from '@/core/settings/operations'
import { paths } from '../endpoints'
import { http, persistently } from '../toolsService'

export interface BunkerQuote {
  /** "FO" for fuel oil, "DO" for diesel oil. */
  type?: string
  /** Such as "VLSFO". */
  grade?: string
  price?: number
}

/** The calculator of voyages. */
export const TceApi = {
  GetTceBunker: () => http.get<{ code: number; info?: BunkerQuote[] }>(addressOf(paths.tce_bunker_price)),
  /** Answers a text when the server has something to say in place of a report. */
  GetTceData: (voyage: object) =>
    persistently(() => http.post<Record<string, unknown> | string>(addressOf(paths.tce_data), voyage)),
}
