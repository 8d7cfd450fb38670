/*
 * Replaces getBuyOrders with canned pages to check how findRow searches on when the server ignores
 * the keyword or the page number.
 */
import { findRow } from './findRow'
import { PortAgencyApi } from './PortAgencyApi'
import type { CallRecord } from './records'

const call = { rfqId: '7', rfqNo: 'PA7' } as CallRecord

test('a call is found where the server does not look for the keyword in its number', async () => {
  // Finds nothing for PA7 and the row for an empty keyword, so findRow has to ask a second time
  // without the number.
  const load = jest.spyOn(PortAgencyApi, 'getBuyOrders').mockImplementation(async ({ keyword }) => ({
    errorCode: 0,
    data: { list: keyword ? [] : [{ rfqId: '7' }] } as never,
  }))
  expect((await findRow(call)).data?.rfqId).toBe('7')
  load.mockRestore()
})

test.each([
  ['an older call is found where the server does not know the keyword', ['7'], '7'],
  ['a server that knows no pages either is not asked for ever', ['1'], undefined],
])('%s', async (_, second, found) => {
  const load = jest.spyOn(PortAgencyApi, 'getBuyOrders')
  // The second page begins either with 7, which is the call, or with 1 like the first page, which
  // ends the search.
  for (const ids of [['1', '2'], second])
    load.mockResolvedValueOnce({ errorCode: 0, data: { list: ids.map((rfqId) => ({ rfqId })) } } as never)
  expect((await findRow(call)).data?.rfqId).toBe(found)
  expect(load).toHaveBeenCalledTimes(2)
  load.mockRestore()
})
