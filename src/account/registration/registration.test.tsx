import AsyncStorage from '@react-native-async-storage/async-storage'
import { sentTo } from '@services/outbox'
import { resetRecords } from '@services/records/lists'
import { accounts, findUser } from '@services/records/users'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import axios from 'axios'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { renderScreens } from '../../../tests/renderScreens'
import { startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import CompanySearchScreen from '../company/CompanySearchScreen'
import JoinSubmittedScreen from '../company/JoinSubmittedScreen'
import EditingProfileScreen from '../profile/EditingProfileScreen'
import MyProfileScreen from '../profile/MyProfileScreen'
import PasswordLoginScreen from '../signin/PasswordLoginScreen'
import { signedIn } from '../signin/signedIn'
import { UserStore } from '../UserStore'
import RegisterScreen from './RegisterScreen'
import RegisterSuccessScreen from './RegisterSuccessScreen'

jest.mock('react-native-webview', () => ({ WebView: () => null }))

const EMAIL = 'ines@quay.example'
const PASSWORD = 'neuer-kurs'

const logged: unknown[] = []

beforeAll(() => {
  for (const output of ['log', 'warn', 'error'] as const)
    jest.spyOn(console, output).mockImplementation((...texts) => void logged.push(...texts))
  startSignOn()
})

beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
  await renderScreens({
    Home: undefined,
    Quotation: undefined,
    login: PasswordLoginScreen,
    RegisterScreen,
    RegisterSuccessScreen,
    MyProfileScreen,
    EditingProfileScreen,
    linkCompany: CompanySearchScreen,
    registerFinish: JoinSubmittedScreen,
  })
})

test('a new user registers, confirms the address, signs in, edits the profile and joins a company', async () => {
  await open('RegisterScreen')
  await type('Email', accounts.buyer)
  await type('Password', PASSWORD)
  await type('Company Name', 'Blue Fathom')
  await type('Contact Person', 'Inés Roth')

  await press('Sign Up')
  expect(await screen.findByText('Please agree to the Terms and Conditions')).toBeTruthy()
  await fireEvent.press(screen.getByRole('checkbox'))
  await press('Sign Up')
  expect(await screen.findByText('This account has already been registered')).toBeTruthy()
  for (const text of [PASSWORD, 'Blue Fathom', 'Inés Roth'])
    expect(screen.getByDisplayValue(text)).toBeTruthy()

  await type('Email', EMAIL)
  await type('Company Name', 'Amber Quay Maritime Co., Ltd.')
  await press('Sign Up')
  expect(await screen.findByText(/"Me" > "Join a Company"/)).toBeTruthy()
  await press('OK')
  await type('Company Name', 'Inés Roth')
  await press('Sign Up')
  expect(await screen.findByText(EMAIL)).toBeTruthy()
  expect(JSON.stringify(UserStore.tempUser)).not.toContain(PASSWORD)
  await axios.get(`${SOURCE_URL}/${sentTo(EMAIL)}`)
  await press('Sign In')
  await type('Password', PASSWORD)
  await press('Sign In')
  await waitFor(() => expect([UserStore.isLogin, route()]).toEqual([true, 'Home']))

  await open('MyProfileScreen')
  await press(/Mobile Number/)
  await type('Mobile Number', '81234567')
  await press('Done')
  expect(await screen.findByText('+65 81234567')).toBeTruthy()
  expect(findUser(EMAIL)).toMatchObject({
    name: 'Inés Roth',
    phoneNumber: '81234567',
    phoneCountryCode: 'SGP',
  })

  await open('linkCompany')
  await press(/Amber Quay/)
  await waitFor(() => expect(route()).toBe('registerFinish'))
  expect(await screen.findByText('Amber Quay Maritime Co., Ltd.')).toBeTruthy()
  const stored = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys())
  expect(JSON.stringify([stored, logged])).not.toContain(PASSWORD)
})

test('a form that asked for the sign-in waits for a new user too', async () => {
  await open('Quotation')
  const answer = jest.fn()
  await act(async () => void signedIn().then(answer))
  await press('Sign Up')
  await type('Email', EMAIL)
  await type('Password', PASSWORD)
  await type('Company Name', 'Blue Fathom')
  await fireEvent.press(screen.getByRole('checkbox'))
  await press('Sign Up')
  expect(await screen.findByText(EMAIL)).toBeTruthy()
  await axios.get(`${SOURCE_URL}/${sentTo(EMAIL)}`)
  await press('Sign In')
  await type('Password', PASSWORD)
  await press('Sign In')
  await waitFor(() => expect([route(), answer.mock.calls]).toEqual(['Quotation', [[true]]]))
})

test('a guest’s request leads to an account that is signed in at once, and back', async () => {
  const loginSuccessCallback = jest.fn()
  const registerInfo = {
    email: EMAIL,
    companyName: 'Blue Fathom',
    contactNumber: 81234567,
    userId: 'guest-7',
  }
  await open('Quotation')
  await open('RegisterScreen', { registerInfo, loginSuccessCallback })
  expect(screen.queryByLabelText('Email')).toBeNull()
  await type('Password', PASSWORD)
  await fireEvent.press(screen.getByRole('checkbox'))
  await press('Sign Up')
  await waitFor(() => expect(route()).toBe('Quotation'))
  expect(loginSuccessCallback).toHaveBeenCalledTimes(1)
  expect(UserStore.userInformation).toMatchObject({ userEmail: EMAIL, phoneNumber: '81234567' })
})
