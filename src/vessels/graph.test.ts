import { services } from '@services/app'
import { isDone } from '@/core/request/ErrorCode'
import { graph } from './graph'

/** What the graph refuses comes with the status of a success. */
test.each<[string, object, boolean]>([
  ['a refused query', { errors: [{ message: 'field "ice_capable" not found' }] }, false],
  ['an unknown ship', { data: { vessels_ihs: [] } }, false],
  ['a known one', { data: { vessels_ihs: [{ vessel_id: '7' }] } }, true],
])('%s', async (_, reply, isFound) => {
  jest.spyOn(services, 'request').mockResolvedValueOnce(Response.json(reply))
  expect(isDone(await graph.queryVesselDetails('7'))).toBe(isFound)
})
