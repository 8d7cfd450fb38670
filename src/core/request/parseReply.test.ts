import { parseReply } from './parseReply'

test.each([
  ['{"id":7,"portID":"8","paid":1}', { id: '7', portID: '8', paid: 1 }],
  ['{"ids":[7,8],"total":2}', { ids: ['7', '8'], total: 2 }],
  ['{"vessel_id":7,"parentId":0}', { vessel_id: '7', parentId: 0 }],
  ['{"name":"say \\"id\\": 7","id":{"no":1}}', { name: 'say "id": 7', id: { no: 1 } }],
  [
    '{"time":1700000000000,"number":1234567890123456789}',
    { time: 1700000000000, number: '1234567890123456789' },
  ],
  [
    '{"data":{"ais":null,"sog":0,"calls":[{"atd":null},null]},"errorMessage":null}',
    { data: { sog: 0, calls: [{}, null] } },
  ],
  ['{"paymentStatus":null}', { paymentStatus: null }],
  ['7 ships', '7 ships'],
])('%s', (body, reply) => {
  expect(parseReply(body)).toStrictEqual(reply)
})

test('a long text that is no reply is read in no time', () => {
  const text = '\\"'.repeat(50_000)
  const before = performance.now()
  expect(parseReply(text)).toBe(text)
  expect(performance.now() - before).toBeLessThan(1000)
})
