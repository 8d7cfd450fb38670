import { services } from '@services/app'
import { done, refused } from '@services/reply'
import { makeTrouble } from '@services/trouble'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { forms } from '@/core/navigation/unsent'
import { configSessionStorage, getToken, loginInformation } from '@/core/session/loginInformation'
import { serverTime } from '@/core/session/serverTime'
import { TokenManager } from '@/core/session/TokenManager'
import { BASE_URL } from '@/core/settings/ApiEndpoints'
import { post } from '@/core/settings/operations'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { noteEntered, noteSent } from '@/core/user/useWritten'
import { ApiRequest, RawApiRequest } from './ApiRequest'
import { ErrorCode, isDone, isLost, isRefused, isSessionOver } from './ErrorCode'
import { quietly, withSending } from './quietly'
import { RestClient } from './RestClient'
import { serverApi } from './serverApi'

services.get('/api/ports', (c) => done(c, { id: 1, url: c.req.url, lang: c.req.header('language') }))
services.get('/api/refused', (c) => refused(c, 'not today', 601004))
services.get('/api/wordless', (c) => c.json({ errorCode: 1001, errorMessage: null }))
services.get('/api/misnamed', (c) => c.json({ errorCode: 1001, errorMessage: '', message: 'not today' }))
services.get('/api/within', (c) => c.json({ errorCode: 1001, data: { errMsg: 'not today' } }))
services.get('/api/frozen', (c) =>
  c.json({ errorCode: 500, errorMessage: 'Operation failed', errMsg: 'login_incorrect_otp' }),
)
services.get('/api/long', (c) =>
  c.body('{"errorCode":0,"data":{"id":1234567890123456789,"text":"1234567890123456789"}}'),
)
services.get('/api/said/:status/:code', (c) => {
  const code = c.req.param('code')
  return c.json(code === 'none' ? {} : { errorCode: Number(code) }, Number(c.req.param('status')) as 200)
})
const DAY = 86_400_000
services.all('/api/later', (c) => {
  c.header('date', new Date(Date.now() + Number(c.req.query('days')) * DAY).toUTCString())
  return done(c)
})

const client = new RestClient({ baseURL: BASE_URL, timeout: 1000 })
const get = (path: string) => new ApiRequest<{ url: string }>(client, 'GET').setAction(path)

beforeEach(() => Toast.hide())

test('carries the client channel after a query of its own, and the parameters', async () => {
  const { data, errorCode } = await get('ports?region=1').setParameters({ name: 'Port & Co' }).request()
  expect(errorCode).toBe(ErrorCode.SUCCESS)
  expect(data?.url).toContain('?region=1&client=')
  expect(new URL(data?.url ?? '').searchParams.get('name')).toBe('Port & Co')
})

test('a phone that is set wrong learns the time from any answer that is no copy', async () => {
  const before = serverTime()
  await new ApiRequest(client, 'POST').setAction('later?days=40').request()
  await get('later?days=2').request()
  expect(Math.round((serverTime() - before) / DAY)).toBe(40)
})

test('a refusal keeps both of its reasons, and is the server’s own word whatever its code', async () => {
  const answer = await get('frozen').request()
  expect(answer).toMatchObject({ errorMessage: 'Operation failed', errMsg: 'login_incorrect_otp' })
  expect(isRefused(answer)).toBe(true)
})

test('ids too long for a number stay whole', async () => {
  const { data } = await get('long').request()
  expect(data).toEqual({ id: '1234567890123456789', text: '1234567890123456789' })
})

test.each([
  ['a refusal', 'refused', {}, 601004],
  ['a server error', 'ports', { status: 500 }, 500],
  ['a cut connection', 'ports', { cut: true }, ErrorCode.NETWORK_UNKNOWN_ERROR],
  ['a garbled answer', 'ports', { garbled: true }, ErrorCode.NETWORK_UNKNOWN_ERROR],
  ['a slow server', 'ports', { delay: 2000 }, ErrorCode.NETWORK_UNKNOWN_ERROR],
])('%s is a result, and a toast when errors are shown', async (_, path, trouble, code) => {
  makeTrouble('/api/', trouble)
  expect((await get(path).setShowError(false).request()).errorCode).toBe(code)
  expect(Toast.current).toBeUndefined()
  await get(path).request()
  expect(Toast.current).toMatchObject({ loading: false })
})

const WORDS = { isDone, isRefused, isLost, isSessionOver }

test.each([
  ['said/200/0', 'isDone'],
  // Whatever its code, an envelope is the server's word.
  ['said/200/503', 'isRefused'],
  ['said/200/-2', 'isRefused'],
  ['said/404/0', 'isRefused'],
  ['said/200/401', 'isSessionOver'],
  ['said/403/0', 'isSessionOver'],
  ['said/500/1001', 'isLost'],
  ['said/200/none', 'isLost'],
])('who says what became of a call, of which there came %s: %s', async (path, word) => {
  const answer = await get(path).request()
  expect(Object.entries(WORDS).flatMap(([name, holds]) => (holds(answer) ? name : []))).toEqual([word])
})

test.each([
  ['nothing to say', { status: 200 }, ErrorCode.SUCCESS],
  ['the page of a proxy', { garbled: true }, ErrorCode.NETWORK_UNKNOWN_ERROR],
])('what arrives at a service without the envelope, which answers with %s', async (_, trouble, code) => {
  makeTrouble('/api/', trouble)
  expect((await new RawApiRequest(client, 'POST').setAction('ports').request()).errorCode).toBe(code)
})

test.each([
  ['OK', ErrorCode.SUCCESS],
  ['<html>Please sign in</html>', ErrorCode.NETWORK_UNKNOWN_ERROR],
])('what was sent there may be confirmed in a word: %s', async (data, code) => {
  const answer = { isOk: true, status: 200, statusText: '', data }
  jest.spyOn(client, 'callWithStatus').mockResolvedValueOnce(answer)
  const sending = { keepsForm: false, admit: async () => ({ key: '1' }) }
  const call = withSending(sending, () => new RawApiRequest(client, 'POST').setAction('ports'))
  expect((await call.request()).errorCode).toBe(code)
})

test('a refusal without a word still says something', async () => {
  await get('wordless').request()
  expect(Toast.current?.message).toBeTruthy()
})

test.each(['misnamed', 'within'])(
  'why it was refused is told wherever a service says it: %s',
  async (path) => {
    expect((await get(path).request()).errorMessage).toBe('not today')
  },
)

test('without a network nothing is sent', async () => {
  AppStatusStore.setServerReachable(false)
  expect((await get('ports').request()).errorCode).toBe(ErrorCode.NETWORK_UNAVAILABLE)
  AppStatusStore.setServerReachable(true)
})

test('calls that expire together show one alert', async () => {
  jest.spyOn(NavigationService, 'getRouteKeys').mockReturnValue(['Home', 'MyOrders'])
  makeTrouble('/api/', { status: 401 })
  const results = await Promise.all([get('ports').request(), get('ports').setShowError(false).request()])
  expect(results.map((result) => result.errorCode)).toEqual([
    ErrorCode.LOGIN_EXPIRED,
    ErrorCode.LOGIN_EXPIRED,
  ])
  await new Promise((resolve) => setTimeout(resolve, 250))
  expect(alerts.open).toHaveLength(1)
})

test('what renews itself ends the session of a user alone, and closes no form that is half written', async () => {
  configSessionStorage()
  const ended = jest.spyOn(TokenManager, 'expire').mockImplementation(() => {})
  makeTrouble('/api/', { status: 401 })
  const renew = () => quietly(() => serverApi(post('base', 'ports')))
  expect((await renew()).errorCode).toBe(ErrorCode.LOGIN_EXPIRED)
  loginInformation.setItem('identity', { sub: 'u1' })
  forms.add('Form')
  noteEntered('Form')
  await renew()
  expect(ended).not.toHaveBeenCalled()
  noteSent('Form')
  await renew()
  expect(ended).toHaveBeenCalledTimes(1)
  ended.mockRestore()
  loginInformation.removeItem('identity')
})

test('a call of an earlier session does not end the present one', async () => {
  configSessionStorage()
  makeTrouble('/api/', { status: 401, delay: 50 })
  const late = get('ports').request()
  loginInformation.setItem('token', 'Bearer new')
  expect((await late).errorCode).toBe(ErrorCode.LOGIN_EXPIRED)
  expect(getToken()).toBe('Bearer new')
})
