import { Hono } from 'hono'
import { paths } from '@/vessels/endpoints'
import { type Fields, fieldsOf, knownOf, refused } from '../contract'
import { findVessels, vessels } from '../records/vessels'
import { route } from '../reply'
import { toValue } from '../tools/valuation'
import { assumed, contract } from './contract'
import { reportOf } from './features'

type Variables = Partial<Record<string, string>>

/** In a pattern, "%" stands for anything: without it, a whole name would be meant. */
function like(pattern = '') {
  const [, part] = /^%(.+)%$/.exec(pattern) ?? []
  return part ? findVessels(part) : []
}

/** What can be asked for, with its arguments. */
const questions: Record<string, (variables: Variables, most: number) => object[]> = {
  'search_vessel(limit: #, args: {search: $search})': ({ search }, most) =>
    like(search).slice(0, most).map(toValue),
  'vessels_ihs(where: {vessel_id: {_eq: $id}})': ({ id }) =>
    vessels
      .filter(({ vessel_id }) => vessel_id === id)
      .map((vessel) => ({ ...vessel, ais: reportOf(vessel) })),
}

const told = [contract, ...Object.values(assumed)].map(({ graph }) => graph?.answers)
const known = fieldsOf(told).data?.fields ?? {}

const hasAll = (fields: Fields = {}, asked: Fields = {}): boolean =>
  Object.entries(asked).every(([name, field]) => fields[name] && hasAll(fields[name].fields, field?.fields))

/** The fields after the arguments of "query (…) {search_vessel(…) { mmsi imo }}". */
const QUERY = /^query \(\$\w+: String!\) \{\s*((\w+)\(.*?\)) \{(.*)\}\s*\}$/s

/** Has no envelope, answers only what a query names, and refuses a whole query for one thing that it does not know. */
export const graph = new Hono()

graph.on(...route(paths.graph), async (c) => {
  const { query, variables } = await c.req.json<{ query: string; variables: Variables }>()
  const [, question = '', name = '', selection] = QUERY.exec(query) ?? []
  const answer = questions[question.replace(/\d+/, '#')]
  const asked = fieldsOf([selection])
  if (!answer || !hasAll(known[name]?.fields, asked)) {
    refused.add(`graph does not know ${query}`)
    return c.json({ errors: [{ message: 'The query is not valid' }] })
  }
  const [most] = /\d+/.exec(question) ?? []
  return c.json({ data: { [name]: knownOf(asked, answer(variables, Number(most)), () => {}) } })
})
