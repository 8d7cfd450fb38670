import { axios } from '@/core/request/axios'
import { apiConfig } from './apiConfig'
import { Global } from './Global'
import { configSessionStorage } from './loginInformation'
import { SIGN_IN_FAILED, signIn } from './Sso'
import { TokenManager } from './TokenManager'

const heard: string[] = []
for (const event of ['Sso.User.Login', SIGN_IN_FAILED]) Global.on(event, () => void heard.push(event))

beforeAll(() => {
  configSessionStorage()
  TokenManager.init()
})

test.each([
  ['a user’s token and no body', { isGuest: false }, undefined, 'Sso.User.Login'],
  ['a token that does not speak of guests', {}, undefined, 'Sso.User.Login'],
  ['a user’s token beside a refusal', { isGuest: false }, { errorCode: 1001 }, SIGN_IN_FAILED],
  ['no more than a guest’s token', { isGuest: true }, { errorCode: 0 }, SIGN_IN_FAILED],
])('an answer with %s says once how the sign-in went', async (_, identity, data, outcome) => {
  TokenManager.terminate()
  heard.length = 0
  const authorization = `Bearer head.${btoa(JSON.stringify(identity))}.signature`
  jest.spyOn(axios, 'request').mockResolvedValueOnce({ status: 200, headers: { authorization }, data })
  await signIn(apiConfig.login, {})
  expect(heard).toEqual([outcome])
})
