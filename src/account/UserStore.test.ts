import AsyncStorage from '@react-native-async-storage/async-storage'
import { sentTo } from '@services/outbox'
import { companies } from '@services/records/companies'
import { resetRecords } from '@services/records/lists'
import { accounts, findUser, SAMPLE_PASSWORD } from '@services/records/users'
import { makeTrouble } from '@services/trouble'
import { passVerification } from '@services/verification'
import { waitFor } from '@testing-library/react-native'
import { reaction } from 'mobx'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { Global } from '@/core/session/Global'
import { getToken } from '@/core/session/loginInformation'
import { companyStatuses } from '@/core/settings/codes'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { StorageManager } from '@/core/storage/StorageManager'
import { emptyUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { signInAs, startSignOn } from '../../tests/signOn'
import { accountState } from './accountState'
import { EditType } from './constants'
import { passwordCheck } from './password/passwordCheck'
import { UserStore } from './UserStore'

beforeAll(startSignOn)

beforeEach(async () => {
  resetRecords()
  await UserStore.logout()
  UserStore.setMachineVerification()
  Toast.hide()
  for (const alert of alerts.open) alerts.close(alert)
})

const mainlandCode = {
  areaCode: '86',
  app: 'HRB',
  platform: 'ios',
  smsServiceType: 'BIND_ACC',
  countryCode: 'CHN',
} as const

const said = (key: string) =>
  expect([Toast.current?.message, alerts.open.at(-1)?.message]).toContain(translate(key))

test.each([
  ['a wrong password', 'buyer', 'guessed', 'lang_incorrect_username_or_password'],
  ['an account that is not activated', 'newcomer', SAMPLE_PASSWORD, 'lang_user_exits_wait_active'],
  ['a suspended company', 'suspended', SAMPLE_PASSWORD, 'lang_your_account_has_been_suspended'],
] as const)('%s is refused and leaves no session', async (_, user, password, message) => {
  Object.assign(findUser(accounts.newcomer) ?? {}, { isActive: false })
  await signInAs(user, password)
  said(message)
  await waitFor(() => expect([UserStore.isLogin, getToken()]).toEqual([false, null]))

  await signInAs('buyer')
  expect(UserStore.userInformation.userEmail).toBe(accounts.buyer)
})

test('without a connection nobody is told to have typed something wrong', async () => {
  makeTrouble('usercenter/u/v2/login', { cut: true, times: 1 })
  await signInAs('buyer')
  said('lang_NETWORK_ERROR')
  AppStatusStore.setServerReachable(false)
  await UserStore.findPassword(accounts.buyer)
  said('lang_NETWORK_UNAVAILABLE')
  AppStatusStore.setServerReachable(true)
})

test('after several wrong tries only a person gets in', async () => {
  for (const guess of ['1', '2', '3']) await signInAs('buyer', guess)
  const reload = jest.fn()
  const remove = UserStore.addVerificationReload(reload)
  await signInAs('buyer')
  said('lang_Please_verify_first')
  expect([UserStore.isLogin, reload.mock.calls.length]).toEqual([false, 1])
  remove()
  UserStore.setMachineVerificationData(passVerification())
  await signInAs('buyer')
  expect(UserStore.isLogin).toBe(true)
})

test('whoever is locked out after too many wrong tries reads that it passes', async () => {
  for (const password of [...Array(10).fill('guessed'), SAMPLE_PASSWORD]) {
    UserStore.setMachineVerificationData(passVerification())
    await signInAs('buyer', password)
  }
  expect(Toast.current?.message).toMatch(/try again later/)
})

test('the next user of the phone finds nothing of the last one', async () => {
  await signInAs('buyer')
  const { userId, companyName } = UserStore.userInformation
  const kept = { list: ['an order'] }
  const leave = forgetAtSignOut(() => {
    kept.list = []
  })
  accountState.set({ cartCount: 3, codValid: true })

  await UserStore.logout()
  expect(UserStore.userInformation).toEqual(emptyUser())
  expect([kept.list, UserStore.cartCount, UserStore.codValid, getToken()]).toEqual([[], 0, false, null])

  await signInAs('supplier')
  leave()
  const stored = JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()))
  expect(stored).toContain(UserStore.userInformation.userId)
  for (const trace of [userId, companyName]) expect(stored).not.toContain(trace)
})

test('an answer that comes after the sign-out changes nothing', async () => {
  await signInAs('buyer')
  const phone = '13900000002'
  UserStore.setMachineVerificationData(passVerification())
  await UserStore.getCodeForBindPhone({ ...mainlandCode, phone })
  makeTrouble('/account/', { delay: 50 })
  const answers = [
    UserStore.getUserInformation(),
    UserStore.updateAvatar('new.png'),
    UserStore.authPwd({ password: SAMPLE_PASSWORD }, () => {}),
    UserStore.bindPhone({ areaCode: '86', phone, verifyCode: sentTo(phone) ?? '' }),
  ]
  await UserStore.logout()
  await Promise.all(answers)
  expect([UserStore.isLogin, passwordCheck.isFresh()]).toEqual([false, false])
  expect(await StorageManager.loadUserInfo()).toEqual({ isLogin: false })
})

test('a sign-in right after a sign-out waits for its end', async () => {
  await signInAs('buyer')
  await StorageManager.saveJPushRegistrationID('this phone')
  makeTrouble('/push/registration', { delay: 50 })
  void UserStore.logout()
  await signInAs('supplier')
  expect(UserStore.userInformation.userEmail).toBe(accounts.supplier)
  expect(await StorageManager.loadJPushRegistrationID()).toBeFalsy()
})

test('a session that expires signs the user out, a company that gets suspended too', async () => {
  await signInAs('buyer')
  Global.fireEvent('Sso.User.Logout.Request')
  expect(UserStore.isLogin).toBe(false)

  await signInAs('buyer')
  Object.assign(companies[0] ?? {}, { status: companyStatuses.suspended })
  await UserStore.getUserInformation()
  await waitFor(() => expect([UserStore.isLogin, getToken()]).toEqual([false, null]))
  // It stays until it is read: it says whom to write to.
  expect(alerts.open.at(-1)?.message).toBe(translate('lang_your_account_has_been_suspended'))
})

test('a changed name is saved with the whole record', async () => {
  await signInAs('buyer')
  const { userId, companyId } = UserStore.userInformation
  const profile = { userName: 'Mara L.', phoneDialingCode: '65', phoneNumber: 81230001 }
  expect(await UserStore.updateUserInfo(profile, EditType.EDIT_TYPE_NAME)).toBe(true)
  expect(await StorageManager.loadUserInfo()).toMatchObject({
    isLogin: true,
    userId,
    companyId,
    userName: 'Mara L.',
    phoneNumber: '81230001',
  })
  expect(await UserStore.updateUserInfo({ userName: 'casino' })).toBe(false)
  said('Account_name_is_not_accepted')
})

test('who chooses an e-mail address that is taken hears so', async () => {
  await signInAs('buyer')
  await UserStore.changeEmail({ email: accounts.supplier })
  said('change_email_exis')
})

test('a registration keeps the form for the next screen, without the password', async () => {
  const form = { email: 'mate@harborly.example', password: 'by-the-lee', companyName: 'Windward Ltd.' }
  await UserStore.register(form)
  expect(UserStore.tempUser).toEqual({ email: form.email, companyName: form.companyName })
  await UserStore.register(form)
  said('lang_user_exits_wait_active')
  await UserStore.registerAndLogin({ ...form, email: 'new@harborly.example', companyName: 'Casino' })
  said('register_company_name_nopass')
})

test('who registers again, since the answer was lost, is signed in', async () => {
  const form = {
    email: 'mate@harborly.example',
    password: 'by-the-lee',
    companyName: 'Windward Ltd.',
    source: 'GUEST',
  }
  makeTrouble('u/register', { lost: true, times: 1 })
  await UserStore.registerAndLogin(form)
  expect(UserStore.isLogin).toBe(false)
  await UserStore.registerAndLogin(form)
  await waitFor(() => expect(UserStore.userInformation.userEmail).toBe(form.email))
})

test('a number of the mainland registers, and is signed in with one message', async () => {
  const phoneNumber = '13900000001'
  UserStore.setMachineVerificationData(passVerification())
  const sent = jest.fn()
  await UserStore.getCodeForBindPhone({ ...mainlandCode, phone: phoneNumber }, sent)
  expect(sent).toHaveBeenCalled()
  const messages: unknown[] = []
  const stop = reaction(
    () => Toast.current?.message,
    (message) => messages.push(message),
  )
  await UserStore.registerAndLoginInChina({
    email: 'bosun@harborly.example',
    password: 'by-the-lee',
    companyName: 'Windward Ltd.',
    phoneNumber,
    verifyCode: sentTo(phoneNumber),
  })
  await waitFor(() => expect(UserStore.isLogin).toBe(true))
  stop()
  expect(messages).not.toContain(translate('lang_User_Toast_LoginSuccess_label'))
})
