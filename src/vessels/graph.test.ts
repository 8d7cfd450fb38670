/*
 * Checks the graph's queries from the outside, by what they send through `services.request` and
 * what they make of the reply. The first test puts its own replies in place, the second reads the
 * body that was sent, and the third holds the reply back and moves a faked clock.
 */
import { services } from '@services/app'
import { makeTrouble } from '@services/trouble'
import { isDone } from '@/core/request/ErrorCode'
import { paths } from './endpoints'
import { graph } from './graph'

/** What the graph refuses comes with the status of a success. */
test.each<[string, object, boolean]>([
  ['a refused query', { errors: [{ message: 'field "ice_capable" not found' }] }, false],
  ['an unknown ship', { data: { vessels_ihs: [] } }, false],
  ['a known one', { data: { vessels_ihs: [{ vessel_id: '7' }] } }, true],
])('%s', async (_, reply, isFound) => {
  // Serves one request only. `Response.json` answers with status 200, so a failure can come from
  // the body alone.
  jest.spyOn(services, 'request').mockResolvedValueOnce(Response.json(reply))
  // An empty list is a failure too: the query itself is done, but there is no first row to return.
  expect(isDone(await graph.queryVesselDetails('7'))).toBe(isFound)
})

/** As the operator has given it. */
const SEARCH = [
  'query ($search: String!) {search_vessel(limit: 100, args: {search: $search}) {    mmsi    ',
  'imo    name_of_ship    vessel_id    ship_type    ship_type_sector    ship_type_group    ',
  'sector    year    deadweight    country_code    flag    length    nrt    gt    breadth    ',
  'draught    class_name    country_code    country_of_build   depth   service_speed     ais {    ',
  'name eta  match_end_port }  other_info {    engine_builder  engine_model  ldt  engine_design  ',
  'engine_model }}}',
].join('')

test('ships are searched for in the very words that the graph knows', async () => {
  // Only records: no reply is set here, so the call goes on to `services`.
  const request = jest.spyOn(services, 'request')
  const { data } = await graph.queryVessel('jade heron')
  expect(data).toEqual([expect.objectContaining({ name_of_ship: 'JADE HERON' })])
  // Parsing makes the order of the keys irrelevant, but the query must still match in each space
  // and repeated field. The text keeps its case and gets a `%` at both ends.
  expect(JSON.parse(String(request.mock.lastCall?.[1]?.body))).toEqual({
    operationName: null,
    query: SEARCH,
    variables: { search: '%jade heron%' },
  })
})

test('whoever looks for a ship waits eight seconds, and no longer', async () => {
  // These two stay real, so that what is queued through them still runs while the clock stands
  // still.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] })
  // Longer than the eight seconds, so what arrives at 8000 cannot be this reply.
  makeTrouble(paths.graph, { delay: 9000 })
  const answered = jest.fn()
  // Not awaited yet: the clock moves only in the lines below, and waiting here would never end.
  const search = graph.queryVessel('jade heron').then(answered)
  await jest.advanceTimersByTimeAsync(7999)
  expect(answered).not.toHaveBeenCalled()
  // 7999 + 1 = 8000. The search has to resolve by then, as `answered` is not called for a
  // rejection.
  await jest.advanceTimersByTimeAsync(1)
  expect(answered).toHaveBeenCalled()
  jest.useRealTimers()
  await search
})
