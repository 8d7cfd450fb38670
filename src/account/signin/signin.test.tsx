import AsyncStorage from '@react-native-async-storage/async-storage'
import { sentTo } from '@services/outbox'
import { resetRecords } from '@services/records/lists'
import { accounts, findUser, SAMPLE_PASSWORD } from '@services/records/users'
import { reports } from '@services/reports'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { AlertConfirmStatus } from '@/common/access'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { getToken } from '@/core/session/loginInformation'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, passCheck, press, route, type } from '../../../tests/steps'
import ResetPasswordByPhoneScreen from '../password/ResetPasswordByPhoneScreen'
import ResetPasswordIputOTPCodeScreen from '../password/ResetPasswordIputOTPCodeScreen'
import SetNewPasswordScreen from '../password/SetNewPasswordScreen'
import { UserStore } from '../UserStore'
import LoginScreen from './LoginScreen'
import { openSignIn } from './openSignIn'
import PasswordLoginScreen from './PasswordLoginScreen'

jest.mock('react-native-webview', () => ({
  WebView: (props: object) => {
    const { View } = jest.requireActual('react-native')
    return <View testID="web view" {...props} />
  },
}))

const logged: unknown[] = []

beforeAll(() => {
  for (const output of ['log', 'warn', 'error'] as const)
    jest.spyOn(console, output).mockImplementation((...texts) => void logged.push(...texts))
  startSignOn()
})

beforeEach(async () => {
  resetRecords()
  await UserStore.logout()
  await renderScreens({
    Home: undefined,
    Form: undefined,
    login: PasswordLoginScreen,
    LoginWithOTPScreen: LoginScreen,
    ResetPasswordByPhoneScreen,
    ResetPasswordIputOTPCodeScreen,
    SetNewPasswordScreen,
  })
  await open('Form')
})

/** Where a dishonest reader would look: the phone's storage, the console and the usage reports. */
async function expectNoTraceOf(...secrets: (string | null | undefined)[]) {
  AlertConfirmStatus.setPolicy(true)
  await UsageReporter.doTask(UsageReporter.dataQueue)
  const stored = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys())
  const texts = JSON.stringify([stored, reports, logged])
  expect(texts).toContain('login_done')
  for (const secret of secrets) {
    expect(secret).toBeTruthy()
    expect(texts).not.toContain(secret)
  }
}

test('a refusal keeps what was typed, and the right password leads back', async () => {
  const successCallback = jest.fn()
  await open('login', { successCallback })
  await type('Email', accounts.buyer)
  await type('Password', 'guessed-it')
  await press('Sign In')
  expect(await screen.findByText('Incorrect username or password')).toBeTruthy()
  expect(screen.getByDisplayValue(accounts.buyer)).toBeTruthy()
  expect(screen.getByDisplayValue('guessed-it')).toBeTruthy()

  await type('Password', SAMPLE_PASSWORD)
  await press('Sign In')
  await waitFor(() => expect(successCallback).toHaveBeenCalledTimes(1))
  expect([UserStore.isLogin, route()]).toEqual([true, 'Form'])
  await expectNoTraceOf('guessed-it', SAMPLE_PASSWORD, getToken())
})

test('a mobile number signs in with its code, once the terms are agreed to', async () => {
  const phone = findUser(accounts.both)?.boundPhone ?? ''
  await open('login')
  await act(async () => openSignIn('LoginWithOTPScreen'))
  await type('Mobile Number', phone)
  await press('Send Code')
  await passCheck()
  await screen.findByText('Resend (59s)')
  const code = sentTo(phone) ?? ''
  await type('Verification code', code)
  await press('Sign In')
  expect(await screen.findByText('Please agree to the Terms and Conditions')).toBeTruthy()
  await fireEvent.press(screen.getByRole('checkbox'))
  await press('Sign In')
  await waitFor(() => expect(route()).toBe('Form'))
  expect(UserStore.userInformation.userEmail).toBe(accounts.both)
  await expectNoTraceOf(code, getToken())
})

test('a forgotten password is replaced after a code, and the form still waits', async () => {
  const phone = findUser(accounts.both)?.boundPhone ?? ''
  await open('login')
  await open('ResetPasswordByPhoneScreen')
  await type('Mobile Number', phone)
  await passCheck()
  await press('Get Verification Code')
  await waitFor(() => expect(route()).toBe('ResetPasswordIputOTPCodeScreen'))
  const code = sentTo(phone) ?? ''
  await type('Verification code', code)
  await type('Enter a new password', 'neuer-kurs')
  await type('Enter the new password again', 'neuer-kurs')
  await press('Submit')
  await waitFor(() => expect(route()).toBe('login'))
  expect(screen.getByDisplayValue(phone)).toBeTruthy()
  await signInAs('both', 'neuer-kurs')
  await waitFor(() => expect(route()).toBe('Form'))
  await expectNoTraceOf(code, 'neuer-kurs')
})
