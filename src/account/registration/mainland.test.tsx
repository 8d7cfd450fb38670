import { sentTo } from '@services/outbox'
import { resetRecords } from '@services/records/lists'
import { findUser } from '@services/records/users'
import { makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Toast } from '@/core/feedback/Toast'
import { paths } from '@/core/settings/ApiEndpoints'
import { renderScreens } from '../../../tests/renderScreens'
import { startSignOn } from '../../../tests/signOn'
import { open, passCheck, press, route, type } from '../../../tests/steps'
import AccountVerificationScreen from '../password/AccountVerificationScreen'
import ChangePhoneNumberScreen from '../phone/ChangePhoneNumberScreen'
import MyProfileScreen from '../profile/MyProfileScreen'
import { UserStore } from '../UserStore'
import RegisterScreen from './RegisterScreen'

jest.mock('@/core/settings/deployment', () => ({
  ...jest.requireActual('@/core/settings/deployment'),
  isChineseEdition: true,
}))
jest.mock('react-native-webview', () => ({
  WebView: (props: object) => {
    const { View } = jest.requireActual('react-native')
    return <View testID="web view" {...props} />
  },
}))

const EMAIL = 'ines@quay.example'
const PASSWORD = 'neuer-kurs'

/** Passes the human check, and answers the code that then arrives. */
async function getCode(phone: string) {
  await type('Mobile Number', phone)
  await press('Send Code')
  await passCheck()
  await screen.findByText('Resend (59s)')
  return sentTo(phone) ?? ''
}

test('a mobile number is proved at registration, and can be changed with the password', async () => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  resetRecords()
  startSignOn()
  await renderScreens({
    Home: undefined,
    RegisterScreen,
    MyProfileScreen,
    AccountVerificationScreen,
    ChangePhoneNumberScreen,
  })
  await open('RegisterScreen')
  await type('Email', EMAIL)
  await type('Password', PASSWORD)
  await type('Company Name', '蓝深航运')
  await fireEvent.press(screen.getByRole('checkbox'))
  await press('Sign Up')
  expect(await screen.findByText('Please enter your mobile number')).toBeTruthy()

  // As phones fill it in.
  await type('Mobile Number', '+86 139 0000 0071')
  expect(screen.getByDisplayValue('13900000071')).toBeTruthy()
  const code = await getCode('13900000071')
  await type('Verification code', code === '000000' ? '000001' : '000000')
  await press('Sign Up')
  expect(await screen.findByText('The verification code is incorrect or has expired')).toBeTruthy()
  expect(screen.getByDisplayValue(PASSWORD)).toBeTruthy()
  await type('Verification code', code)
  await press('Sign Up')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(UserStore.userInformation).toMatchObject({ phoneNumber: '13900000071', phoneDialingCode: '86' })
  // Nothing covers the screen until the message about the registration comes.
  await waitFor(() => expect(Toast.current?.loading).not.toBe(true))

  await open('MyProfileScreen')
  await press(/Mobile Number/)
  await type('Password', 'guessed-it')
  await press('Next')
  expect(await screen.findByText('Incorrect password')).toBeTruthy()
  expect(route()).toBe('AccountVerificationScreen')
  await type('Password', PASSWORD)
  await press('Next')
  await waitFor(() => expect(route()).toBe('ChangePhoneNumberScreen'))
  await type('Verification code', await getCode('13900000072'))
  // Its code counts once, and the answer that said so is lost.
  makeTrouble(paths.bindPhone, { lost: true, times: 1 })
  makeTrouble(paths.getBindPhone, { status: 500, times: 1 })
  await press('Submit')
  await waitFor(() => expect(findUser(EMAIL)?.boundPhone).toBe('13900000072'))
  await waitFor(() => expect(UserStore.isRequest).toBe(false))
  await press('Submit')
  await waitFor(() => expect(route()).toBe('MyProfileScreen'))
  expect(findUser(EMAIL)?.boundPhone).toBe('13900000072')
  expect(screen.getByText('+86 13900000072')).toBeTruthy()
})

test('a code that has come without an answer registers its user, and signs in', async () => {
  resetRecords()
  UserStore.resetData()
  await renderScreens({ Home: undefined, RegisterScreen })
  await open('RegisterScreen')
  await type('Email', EMAIL)
  await type('Password', PASSWORD)
  await type('Company Name', '蓝深航运')
  await fireEvent.press(screen.getByRole('checkbox'))
  await type('Mobile Number', '13900000073')
  makeTrouble(paths.getCodeForBindPhone, { lost: true, times: 1 })
  await press('Send Code')
  await passCheck()
  await waitFor(() =>
    expect([sentTo('13900000073'), UserStore.isRequest]).toEqual([expect.any(String), false]),
  )
  await type('Verification code', sentTo('13900000073') ?? '')
  await press('Sign Up')
  await passCheck()
  await waitFor(() => expect([UserStore.isLogin, route()]).toEqual([true, 'Home']))
})
