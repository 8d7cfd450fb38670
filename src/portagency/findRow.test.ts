import { findRow } from './findRow'
import { PortAgencyApi } from './PortAgencyApi'
import type { CallRecord } from './records'

const call = { rfqId: '7', rfqNo: 'PA7' } as CallRecord

test.each([
  ['an older call is found where the server does not know the keyword', ['7'], '7'],
  ['a server that knows no pages either is not asked for ever', ['1'], undefined],
])('%s', async (_, second, found) => {
  const load = jest.spyOn(PortAgencyApi, 'getBuyOrders')
  for (const ids of [['1', '2'], second])
    load.mockResolvedValueOnce({ errorCode: 0, data: { list: ids.map((rfqId) => ({ rfqId })) } } as never)
  expect((await findRow(call)).data?.rfqId).toBe(found)
  expect(load).toHaveBeenCalledTimes(2)
  load.mockRestore()
})
