import { send, silent } from '@/core/api/calls'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { failure } from '@/core/request/failure'
import { paths } from './endpoints'
import type { VesselRecord, VesselToValue } from './records'

// The graph refuses a whole query for one field that it does not know.

/** The operator's own: it goes out character for character. */
const SEARCH =
  'query ($search: String!) {search_vessel(limit: 100, args: {search: $search}) {    mmsi    ' +
  'imo    name_of_ship    vessel_id    ship_type    ship_type_sector    ship_type_group    ' +
  'sector    year    deadweight    country_code    flag    length    nrt    gt    breadth    ' +
  'draught    class_name    country_code    country_of_build   depth   service_speed     ais {    ' +
  'name eta  match_end_port }  other_info {    engine_builder  engine_model  ldt  engine_design  ' +
  'engine_model }}}'

/** What a value goes by: the search lacks some of it. */
const TO_VALUE = `query ($search: String!) {
  search_vessel(limit: 50, args: {search: $search}) {
    vessel_id imo name_of_ship deadweight standard_subtype year country_of_build
    other_info { ldt ice_capable gearless }
  }
}`

/** One ship. Nobody has confirmed how the graph takes her id. */
const DETAILS = `query ($id: String!) {
  vessels_ihs(where: {vessel_id: {_eq: $id}}) {
    vessel_id mmsi imo name_of_ship exname callsign country_code flag class_name ship_type sector deadweight year
    country_of_build length breadth depth draught
    vesselType { main_category }
    ais {
      lon lat hdg cog sog nav_status draught pos_update_time source eta etd_time match_start_port match_end_port
      port_uncatd_start { unctad }
      port_uncatd_end { unctad }
    }
  }
}`

/** What the user types is a variable, and no part of a query. What was refused comes without data. */
async function ask<Row>(query: string, variables: object): Promise<Result<Row[]>> {
  const question = { operationName: null, query, variables }
  const answer = await send<{ data?: Record<string, Row[] | undefined> }>(paths.graph, question, {
    raw: true,
    ...silent,
  })
  const { data } = answer.data ?? {}
  if (!isDone(answer) || !data) return isDone(answer) ? failure() : { ...answer, data: undefined }
  const [rows] = Object.values(data)
  return rows ? { ...answer, data: rows } : failure()
}

const holding = (text: string) => ({ search: `%${text}%` })

export const graph = {
  queryVessel: (text: string) => ask<VesselRecord>(SEARCH, holding(text)),
  queryVesselToValue: (text: string) => ask<VesselToValue>(TO_VALUE, holding(text)),
  async queryVesselDetails(id: string): Promise<Result<VesselRecord>> {
    const { data: [vessel] = [], ...answer } = await ask<VesselRecord>(DETAILS, { id })
    return isDone(answer) && !vessel ? failure() : { ...answer, data: vessel }
  },
}
