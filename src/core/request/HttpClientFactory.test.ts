import { services } from '@services/app'
import { makeTrouble } from '@services/trouble'
import { BASE_URL } from '@/core/settings/ApiEndpoints'
import { ErrorCode } from './ErrorCode'
import { HttpClientFactory } from './HttpClientFactory'

const received = jest.fn()
services.get('/api/quote', (c) => {
  received()
  return c.json({ Message: 'Out of ports' }, c.req.query('port') ? 200 : 409)
})

const http = HttpClientFactory.create(BASE_URL, 10_000)
const quote = (port: string, multipleCalls = false) => http.get('quote', { params: { port }, multipleCalls })

test('a second press sends nothing; another question, a search and a later press do', async () => {
  const start = performance.now()
  const now = jest.spyOn(performance, 'now').mockReturnValue(start)
  // A longer way would look like a phone that slept.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now())
  await quote('SGSIN')
  expect(await quote('SGSIN')).toEqual({ errorCode: ErrorCode.REPEATED })
  expect(received).toHaveBeenCalledTimes(1)
  await quote('NLRTM')
  await quote('NLRTM', true)
  now.mockReturnValue(start + 600)
  await quote('SGSIN')
  expect(received).toHaveBeenCalledTimes(4)
})

test.each([
  [{ status: 404 }, 404, '404 Not Found'],
  [{ status: 500 }, 500, '500 Internal Server Error'],
  [{ status: 503 }, 503, 'Error 503'],
  [undefined, 409, 'Out of ports'],
  [{ cut: true }, ErrorCode.NETWORK_UNKNOWN_ERROR, expect.stringContaining('No network connection')],
])('%p is told as %i: %p', async (trouble, errorCode, errorMessage) => {
  if (trouble) makeTrouble('quote', trouble)
  expect(await http.get('quote', { multipleCalls: true })).toMatchObject({ errorCode, errorMessage })
})
