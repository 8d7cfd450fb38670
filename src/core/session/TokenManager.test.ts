import { accounts, findUser } from '@services/records/users'
import { issueToken } from '@services/session'
import { makeTrouble } from '@services/trouble'
import { waitFor } from '@testing-library/react-native'
import { BASE_URL } from '@/core/settings/ApiEndpoints'
import { Global } from './Global'
import { configSessionStorage, getIdentity, getToken } from './loginInformation'
import { Sso } from './Sso'
import { hearServerTime } from './serverTime'
import { TokenManager } from './TokenManager'

const buyer = findUser(accounts.buyer)
const minutesLeft = () => Math.round(((getIdentity()?.exp ?? 0) - Date.now() / 1000) / 60)
const accept = async (...token: Parameters<typeof issueToken>) =>
  Global.fireEvent('Client.New.Guest', await issueToken(...token))

let events: string[]

beforeAll(() => {
  configSessionStorage()
  Sso.setting({ baseURL: BASE_URL.slice(0, -1) })
  TokenManager.init()
  for (const name of ['Sso.User.Login', 'Sso.User.Logout', 'Sso.Token.Timeout'])
    Global.on(name, () => events.push(name))
})

beforeEach(() => {
  TokenManager.terminate()
  events = []
})

test.each([
  [29, 120],
  [31, 31],
])('a session with %i minutes left has %i after the next look at it', async (left, after) => {
  await accept(buyer, left * 60)
  await TokenManager.refresh()
  expect(minutesLeft()).toBe(after)
})

test('a phone whose clock is behind has its session renewed in time', async () => {
  const HOURS = 3_600_000
  hearServerTime(new Date(Date.now() + 3 * HOURS).toUTCString())
  await accept(buyer, 3.25 * 3600)
  await TokenManager.refresh()
  hearServerTime(new Date().toUTCString())
  expect(minutesLeft()).toBe(120)
})

test('while a renewal is under way nobody asks for another one, which the server may refuse', async () => {
  await accept(buyer, 60)
  makeTrouble('refresh-token', { delay: 30, times: 1 })
  makeTrouble('u/refresh', { status: 401 })
  await Promise.all([TokenManager.refresh(), TokenManager.refresh()])
  expect(minutesLeft()).toBe(120)
})

test('a token that others refuse ends under nobody who has begun to write', async () => {
  await accept(buyer, 3600)
  makeTrouble('refresh-token', { status: 401, times: 2 })
  await TokenManager.doubt(getToken(), jest.fn().mockReturnValueOnce(true))
  expect(minutesLeft()).toBe(60)
  await TokenManager.doubt(getToken(), () => true)
  expect(getToken()).toBeNull()
})

test('while a token holds that others refuse, it is asked about once in a while, and that of the next session anew', async () => {
  const doubt = () => TokenManager.doubt(getToken(), () => true)
  await accept(buyer, 3600)
  await doubt()
  expect(minutesLeft()).toBe(120)
  makeTrouble('refresh-token', { status: 401, times: 1 })
  await doubt()
  expect(minutesLeft()).toBe(120)
  TokenManager.terminate()
  await accept(buyer, 3600)
  await doubt()
  expect(getToken()).toBeNull()
})

test('a renewal that arrives after the sign-out does not bring the user back', async () => {
  await accept(buyer, 60)
  const renewal = TokenManager.refresh()
  TokenManager.terminate()
  await renewal
  expect(getToken()).toBeNull()
})

test('the server, and not the clock of the phone, says whether a session is over at the start', async () => {
  await accept(buyer, -60)
  TokenManager.initToken()
  expect(getIdentity()?.sub).toBe(buyer?.id)
  await waitFor(() => expect(events).toEqual(['Sso.User.Login', 'Sso.User.Logout', 'Sso.Token.Timeout']))
  expect(getIdentity()).toBeNull()
})

test('a user follows a guest, and never a guest a user', async () => {
  await accept()
  expect(events).toEqual([])
  await accept(buyer)
  await accept()
  expect(getIdentity()?.sub).toBe(buyer?.id)
  await accept(buyer)
  expect(events).toEqual(['Sso.User.Login'])
  await accept(findUser(accounts.supplier))
  expect(events).toEqual(['Sso.User.Login', 'Sso.User.Logout', 'Sso.User.Login'])
})
