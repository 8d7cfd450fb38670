import { services } from '@services/app'
import { makeTrouble } from '@services/trouble'
import { BASE_URL } from '@/core/settings/ApiEndpoints'
import { HttpClientFactory } from './HttpClientFactory'

const received = jest.fn()
services.get('/api/quote', (c) => {
  received()
  return c.json({ Message: 'Out of ports' }, c.req.query('port') ? 200 : 409)
})

const http = HttpClientFactory.create(BASE_URL, 1000)
const quote = (port: string, multipleCalls = false) => http.get('quote', { params: { port }, multipleCalls })

test('a second press sends nothing; another question, a search and a later press do', async () => {
  await quote('SGSIN')
  await expect(quote('SGSIN')).rejects.toThrow()
  expect(received).toHaveBeenCalledTimes(1)
  await quote('NLRTM')
  await quote('NLRTM', true)
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 600)
  await quote('SGSIN')
  expect(received).toHaveBeenCalledTimes(4)
})

test.each([
  [404, '404 Not Found'],
  [500, '500 Internal Server Error'],
  [503, 'Error 503'],
  [undefined, 'Out of ports\n{"Message":"Out of ports"}'],
])('status %p is told as %p', async (status, message) => {
  if (status) makeTrouble('quote', { status })
  await expect(http.get('quote', { multipleCalls: true })).rejects.toEqual(new Error(message))
})
