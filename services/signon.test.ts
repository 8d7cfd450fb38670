import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { ErrorCode } from '@/core/request/ErrorCode'
import { apiConfig } from '@/core/session/apiConfig'
import { Global } from '@/core/session/Global'
import { configSessionStorage, getIdentity, getToken } from '@/core/session/loginInformation'
import { callSignOn, SIGN_IN_FAILED, type SignOnReply, Sso, signIn } from '@/core/session/Sso'
import { TokenManager } from '@/core/session/TokenManager'
import { BASE_URL } from '@/core/settings/ApiEndpoints'
import { services } from './app'
import { sentTo } from './outbox'
import { resetRecords } from './records/lists'
import { accounts, findUser, SAMPLE_PASSWORD } from './records/users'
import { issueToken } from './session'
import { passVerification } from './verification'

let failure: SignOnReply | undefined

beforeAll(() => {
  configSessionStorage()
  Sso.setting({ baseURL: BASE_URL.slice(0, -1) })
  Global.on('Client.New.Guest', (token: string) => TokenManager.acceptToken(token))
  Global.on(SIGN_IN_FAILED, (reply: SignOnReply) => {
    failure = reply
  })
})

beforeEach(() => {
  failure = undefined
  TokenManager.terminate()
  resetRecords()
})

const buyer = findUser(accounts.buyer)
const signInWith = (password: string, more: object = {}) =>
  signIn(apiConfig.login, { identifier: accounts.buyer, password, ...more })

test('a signed-in user sees the own account until signing out', async () => {
  await signInWith(SAMPLE_PASSWORD)
  expect(getIdentity()).toMatchObject({ sub: buyer?.id, isGuest: false, acceptTc: true })
  expect((await REVIZERodirad.userInformation()).data).toMatchObject({
    userId: buyer?.id,
    bizType: 'shipowner',
  })
  await REVIZERodirad.logout()
  expect((await REVIZERodirad.userInformation()).errorCode).toBe(ErrorCode.LOGIN_EXPIRED)
})

test('wrong passwords bring up the verification, without which even the right one is refused', async () => {
  for (const sc of [undefined, undefined, 'auto']) {
    await signInWith('guessed')
    expect(failure?.errorMessage).toBe('Incorrect username or password')
    expect(failure?.data?.sc).toBe(sc)
  }
  await signInWith(SAMPLE_PASSWORD)
  expect(getToken()).toBeNull()
  const verification = passVerification()
  await signInWith('guessed', verification)
  await signInWith(SAMPLE_PASSWORD, verification)
  expect(getToken()).toBeNull()
  await signInWith(SAMPLE_PASSWORD, passVerification())
  expect(getIdentity()?.sub).toBe(buyer?.id)
})

test('a token renews itself until it has expired', async () => {
  await TokenManager.acceptToken(await issueToken(buyer, 60))
  await callSignOn(apiConfig.refreshToken)
  expect(getIdentity()?.exp).toBeGreaterThan(Date.now() / 1000 + 3600)

  TokenManager.terminate()
  await TokenManager.acceptToken(await issueToken(buyer, -1))
  expect((await callSignOn(apiConfig.refreshToken)).status).toBe(401)
  await signInWith(SAMPLE_PASSWORD)
  expect(getIdentity()?.exp).toBeGreaterThan(Date.now() / 1000)
})

test('a code goes to a person only, and signs in once', async () => {
  const phone = buyer?.boundPhone ?? ''
  const request = {
    phone,
    areaCode: '86',
    countryCode: 'CHN',
    smsServiceType: 'LOGIN',
    app: 'HRB',
    platform: 'ios',
  }
  expect((await REVIZERodirad.getCodeForBindPhone(request)).errorCode).toBe(601004)
  await REVIZERodirad.getCodeForBindPhone({ ...request, ...passVerification() })
  const form = { identifier: phone, verifyCode: sentTo(phone) }
  await signIn(apiConfig.mobileDomesticLogin, form)
  expect(getIdentity()?.sub).toBe(buyer?.id)
  await signIn(apiConfig.mobileDomesticLogin, form)
  expect(failure?.errorMessage).toBe('The verification code has expired')
})

test('who registers by e-mail confirms the address before signing in', async () => {
  const account = { email: 'mate@harborly.example', password: 'by-the-lee', companyName: 'Windward Ltd.' }
  const signInAgain = () => signIn(apiConfig.login, { identifier: account.email, password: account.password })
  expect((await REVIZERodirad.register({ ...account, app: 'HRB', platform: 'ios' })).errorCode).toBe(
    ErrorCode.SUCCESS,
  )
  await signInAgain()
  expect(failure?.errorMessage).toBe('common.user.exits.wait.active')
  await services.request(`/${sentTo(account.email)}`)
  await signInAgain()
  expect((await REVIZERodirad.userInformation()).data).toMatchObject({ userStatus: 'V', companyId: '' })
})
