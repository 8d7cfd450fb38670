import { resetRecords } from '@services/records/lists'
import { accounts, findUser, SAMPLE_PASSWORD } from '@services/records/users'
import { callerOf, endToken, issueToken } from '@services/session'
import { makeTrouble } from '@services/trouble'
import { act, screen, waitFor } from '@testing-library/react-native'
import type { Context } from 'hono'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { alerts, SingleAlert } from '@/core/feedback/alerts'
import { NavigationService } from '@/core/navigation/NavigationService'
import { Global } from '@/core/session/Global'
import { getIdentity, getToken } from '@/core/session/loginInformation'
import { TokenManager } from '@/core/session/TokenManager'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { StorageManager } from '@/core/storage/StorageManager'
import { forgetAtSignOut, keepForOwner } from '@/core/user/userData'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import PasswordLoginScreen from '../signin/PasswordLoginScreen'
import { signedIn } from '../signin/signedIn'
import { UserStore } from '../UserStore'

jest.mock('react-native-webview', () => ({ WebView: () => null }))

beforeAll(startSignOn)

beforeEach(async () => {
  resetRecords()
  await UserStore.logout()
  for (const alert of alerts.open) alerts.close(alert)
})

const messages = () => alerts.open.map(({ message }) => message)
const EXPIRED = /expired/i

/** What the server makes of a token. */
const callerWith = (token: string | null) =>
  callerOf({ req: { header: () => token } } as unknown as Context).catch(() => 'refused')

test('who signs in above the screens of another user does not come back to them', async () => {
  await renderScreens({ Home: undefined, Form: undefined, login: PasswordLoginScreen })
  await signInAs('buyer')
  await open('Form')
  await open('login')
  await type('Email', accounts.supplier)
  await type('Password', SAMPLE_PASSWORD)
  await press('Sign In')
  await waitFor(() => expect([UserStore.isLogin, route()]).toEqual([true, 'Home']))
})

test('who leaves a sign-in is not signed in by its late answer, nor is it mixed with the next one', async () => {
  await renderScreens({ Home: undefined, login: PasswordLoginScreen })
  for (const slow of ['usercenter/u/v2/login', '/account/user']) {
    makeTrouble(slow, { delay: 100, times: 1 })
    await open('login')
    await type('Email', accounts.buyer)
    await type('Password', SAMPLE_PASSWORD)
    await press('Sign In')
    await act(() => new Promise((resolve) => setTimeout(resolve, 50)))
    await act(async () => NavigationService.goBack())
    expect(UserStore.isRequest).toBe(false)
    await signInAs('supplier')
    await act(() => new Promise((resolve) => setTimeout(resolve, 150)))
    const { id } = findUser(accounts.supplier) ?? {}
    expect([getIdentity()?.sub, UserStore.userInformation.userId]).toEqual([id, id])
    await act(async () => void UserStore.logout())
  }
})

test('nobody is signed in whose session ends before the record has come', async () => {
  makeTrouble('/account/user', { delay: 500, times: 1 })
  const signingIn = signInAs('buyer')
  await waitFor(() => expect(getToken()).not.toBeNull())
  // Coming back to the application reads the record too, and frees no button.
  void UserStore.getUserInformation()
  expect(UserStore.isRequest).toBe(true)
  TokenManager.expire(getToken())
  await signingIn
  expect([UserStore.isLogin, getToken()]).toEqual([false, null])
})

test('a form that waits for the sign-in is there after it', async () => {
  await renderScreens({ Home: undefined, Form: undefined, login: PasswordLoginScreen })
  await open('Form')
  const answer = jest.fn()
  await act(async () => void signedIn().then(answer))
  await signInAs('suspended')
  await signInAs('buyer')
  await waitFor(() => expect([route(), answer.mock.calls]).toEqual(['Form', [[true]]]))
})

const page = new Loaded(REVIZERodirad.userInformation)
const Page = () => <LoadState store={page}>{() => null}</LoadState>

test('a guest on a page of users is asked to sign in there, and not above it too', async () => {
  await renderScreens({ Home: undefined, Page })
  await open('Page')
  await act(() => Promise.all([page.load(), REVIZERodirad.userInformation()]))
  await screen.findByText('Sign in to see this page.')
  await act(() => REVIZERodirad.userInformation())
  expect(alerts.open).toEqual([])
})

test('a refused call signs out at once, and says nothing else', async () => {
  await signInAs('buyer')
  await StorageManager.saveJPushRegistrationID('this phone')
  alerts.show({ title: '', message: 'Delete this order?', buttons: [] })
  SingleAlert.show({ msg: 'Another one', delay: 0 })
  makeTrouble('/push/registration', { delay: 50 })
  makeTrouble('/account/user', { status: 401 })
  await Promise.all([REVIZERodirad.userInformation(), REVIZERodirad.userInformation()])
  expect([UserStore.isLogin, getToken()]).toEqual([false, null])
  expect(messages()).toEqual([expect.stringMatching(EXPIRED)])
  await waitFor(async () => expect(await StorageManager.loadJPushRegistrationID()).toBeFalsy())
})

test('a session that was ended elsewhere ends with the next call that runs by itself', async () => {
  await signInAs('buyer')
  endToken(getToken() ?? '')
  await UserStore.getUserInformation()
  await waitFor(() => expect(UserStore.isLogin).toBe(false))
  expect(messages()).toEqual([expect.stringMatching(EXPIRED)])
})

test('a refused renewal ends only the session that it was for, and says so', async () => {
  await signInAs('buyer')
  const buyer = findUser(accounts.buyer)
  Global.fireEvent('Client.New.Guest', await issueToken(buyer, 60))
  makeTrouble('refresh-token', { status: 401, delay: 30, times: 2 })
  const late = TokenManager.refresh()
  const renewed = await issueToken(buyer, 61)
  Global.fireEvent('Client.New.Guest', renewed)
  await late
  expect([UserStore.isLogin, getToken(), messages()]).toEqual([true, renewed, []])

  await TokenManager.refresh()
  expect([UserStore.isLogin, getToken()]).toEqual([false, null])
  expect(messages()).toEqual([expect.stringMatching(EXPIRED)])
})

test('who registers while another is signed in gets a session without a trace of them', async () => {
  await signInAs('buyer')
  const email = 'mate@harborly.example'
  const form = { email, password: 'by-the-lee', companyName: 'Windward Ltd.', source: 'GUEST' }
  await UserStore.registerAndLogin(form)
  await waitFor(() => expect(UserStore.userInformation.userEmail).toBe(email))
  expect([UserStore.userInformation.companyId, UserStore.isRequest]).toEqual(['', false])
})

test('an answer from before does not undo the name that was just saved', async () => {
  await signInAs('buyer')
  const before = await REVIZERodirad.userInformation()
  let answer = (_: typeof before) => {}
  const answered = new Promise<typeof before>((resolve) => {
    answer = resolve
  })
  jest.spyOn(REVIZERodirad, 'userInformation').mockReturnValueOnce(answered)
  const late = UserStore.getUserInformation()
  Object.assign(findUser(accounts.buyer) ?? {}, { name: 'Mara Holm' })
  UserStore._updateUserInfo({ userName: 'Mara Holm' })
  answer(before)
  await late
  expect(UserStore.userInformation.userName).toBe('Mara Holm')
})

test('what the server has removed from the record of the user is gone here too', async () => {
  await signInAs('buyer')
  Object.assign(findUser(accounts.buyer) ?? {}, { companyId: undefined })
  await UserStore.getUserInformation()
  expect(UserStore.userInformation.companyInfo).toEqual({})
})

test.each([
  ['the same user comes back', 'buyer', true],
  ['somebody else signs in', 'supplier', false],
] as const)('what was written before an expiry, when %s', async (_, next, isKept) => {
  const kept = { seen: 'an order', written: 'a draft' }
  const leave = [
    forgetAtSignOut(() => {
      kept.seen = ''
    }),
    keepForOwner(() => {
      kept.written = ''
    }),
  ]
  await signInAs('buyer')
  TokenManager.expire(getToken())
  expect(kept).toEqual({ seen: '', written: 'a draft' })
  // The application may have been closed meanwhile.
  UserStore.restore(await StorageManager.loadUserInfo())
  await signInAs(next)
  expect(Boolean(kept.written)).toBe(isKept)
  await UserStore.logout()
  expect(kept.written).toBe('')
  for (const stop of leave) stop()
})

test('who signs out while the phone has no room to keep it is not back at the next start', async () => {
  await signInAs('buyer')
  const record = await StorageManager.loadUserInfo()
  await UserStore.logout()
  await StorageManager.saveUserInfo(record)
  UserStore.restore(record)
  expect(UserStore.isLogin).toBe(false)
  expect(await StorageManager.loadUserInfo()).toEqual({ isLogin: false, userId: record.userId })
})

test('a sign-out ends the notices and the token, without a network as soon as there is one', async () => {
  await signInAs('buyer')
  const token = getToken()
  await StorageManager.saveJPushRegistrationID('this phone')
  for (const call of ['/push/registration', 'usercenter/u/logout']) makeTrouble(call, { cut: true, times: 1 })
  expect(await UserStore.logout()).toBe(false)
  AppStatusStore.setServerReachable(false)
  AppStatusStore.setServerReachable(true)
  await waitFor(async () => expect(await callerWith(token)).toBe('refused'))
  expect(await StorageManager.loadJPushRegistrationID()).toBeFalsy()
})

test('while the last user is taken off the list for notices, the next one signs in, and ends up on it', async () => {
  await renderScreens({ Home: undefined, login: PasswordLoginScreen })
  await signInAs('buyer')
  await StorageManager.saveJPushRegistrationID('this phone')
  makeTrouble('/push/registration', { delay: 6000, times: 1 })
  const listed = jest.spyOn(REVIZERodirad, 'syncPush')
  await open('login')
  await type('Email', accounts.supplier)
  await type('Password', SAMPLE_PASSWORD)
  await press('Sign In')
  await waitFor(() => expect([UserStore.isLogin, route()]).toEqual([true, 'Home']), { timeout: 4500 })
  expect(listed).not.toHaveBeenCalled()
  await waitFor(() => expect(listed).toHaveBeenCalledWith('this phone'), { timeout: 4500 })
  expect(UserStore.userInformation.userId).toBe(findUser(accounts.supplier)?.id)
  expect(await StorageManager.loadJPushRegistrationID()).toBe('this phone')
}, 15_000)

test('after an expired session whose token is refused, the phone asks as a guest’s to get no more notices', async () => {
  await signInAs('buyer')
  await StorageManager.saveJPushRegistrationID('this phone')
  const leaving = jest
    .spyOn(REVIZERodirad, 'deletePush')
    .mockResolvedValueOnce({ errorCode: 401, errorMessage: '', from: 'server' })
    .mockResolvedValueOnce({ errorCode: 0, data: true })
  makeTrouble('/account/user', { status: 401 })
  await REVIZERodirad.userInformation()
  await waitFor(async () => expect(await StorageManager.loadJPushRegistrationID()).toBeFalsy())
  expect(leaving.mock.lastCall).toEqual(['this phone'])
  leaving.mockRestore()
})
