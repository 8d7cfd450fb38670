import { Hono } from 'hono'
import { paths } from '@/vessels/endpoints'
import { DETAILS, TO_VALUE } from '@/vessels/graph'
import { fieldsOf, knownOf, refused } from '../contract'
import { findVessels, vessels } from '../records/vessels'
import { route } from '../reply'
import { vesselsToValue } from '../tools/valuation'
import { reportOf } from './features'

/** The one query that the operator has given. It is written out here too, so that no character of it changes. */
const SEARCH = [
  'query ($search: String!) {search_vessel(limit: 100, args: {search: $search}) {    mmsi    imo    ',
  'name_of_ship    vessel_id    ship_type    ship_type_sector    ship_type_group    sector    year    ',
  'deadweight    country_code    flag    length    nrt    gt    breadth    draught    class_name    ',
  'country_code    country_of_build   depth   service_speed     ais {    name eta  match_end_port }  ',
  'other_info {    engine_builder  engine_model  ldt  engine_design  engine_model }}}',
].join('')

/** In a pattern, "%" stands for anything: without it, a whole name would be meant. */
function like<Ship>(find: (part: string) => Ship[], pattern = '') {
  const [, part] = /^%(.+)%$/.exec(pattern) ?? []
  return part ? find(part) : []
}

const queries: Record<string, (variables: Record<string, string>) => Record<string, object[]>> = {
  [SEARCH]: ({ search }) => ({ search_vessel: like(findVessels, search).slice(0, 100) }),
  [TO_VALUE]: ({ search }) => ({ search_vessel: like(vesselsToValue, search) }),
  [DETAILS]: ({ id }) => ({
    vessels_ihs: vessels
      .filter(({ vessel_id }) => vessel_id === id)
      .map((vessel) => ({ ...vessel, ais: reportOf(vessel) })),
  }),
}

/** Has no envelope, answers only the fields that a query names, and refuses a query without a status of its own. */
export const graph = new Hono()

graph.on(...route(paths.graph), async (c) => {
  const { query, variables } = await c.req.json<{ query: string; variables: Record<string, string> }>()
  const found = queries[query]?.(variables)
  if (!found) {
    refused.add(`graph does not know ${query}`)
    return c.json({ errors: [{ message: 'The query is not valid' }] })
  }
  const named = fieldsOf([query.split(') {').pop()])
  const rows = Object.entries(found).map(([name, ships]) => [name, knownOf(named, ships, () => {})])
  return c.json({ data: Object.fromEntries(rows) })
})
