import { resetRecords } from '@services/records/lists'
import { accounts, SAMPLE_PASSWORD } from '@services/records/users'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { EventBus } from '@/core/events/Emitter'
import { GUEST_CONTACT } from '@/core/events/names'
import { renderScreens } from '../../../tests/renderScreens'
import { startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import PasswordLoginScreen from '../signin/PasswordLoginScreen'
import { UserStore } from '../UserStore'
import TouristInfoScreen from './TouristInfoScreen'

jest.mock('react-native-webview', () => ({ WebView: () => null }))

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})

beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
  await renderScreens({
    Home: undefined,
    Form: undefined,
    SupplySubmitRFQScreen: undefined,
    login: PasswordLoginScreen,
    TouristInfoScreen,
  })
})

async function fillIn(email: string) {
  await press('Continue as Guest')
  await type('Contact Name', 'Mara Lindqvist')
  await type('Telephone No.', '81234567')
  await type('Email', email)
  await press('Select Country')
  await fireEvent.press((await screen.findAllByText('Singapore'))[0] as never)
}

test('a guest with an account is asked to sign in, and then back at the form', async () => {
  await open('Form')
  await open('login', { showTouristEntry: true })
  await fillIn(accounts.buyer)
  await press('Send')
  await press('Sign In')
  await type('Password', SAMPLE_PASSWORD)
  await press('Sign In')
  await waitFor(() => expect([UserStore.isLogin, route()]).toEqual([true, 'Form']))
})

test('a guest reads that the request below has not gone out with the details', async () => {
  await open('Form')
  await open('login', { showTouristEntry: true })
  await fillIn('nobody@quay.example')
  expect(screen.getByText(/Your request is not sent with them/)).toBeTruthy()
  await press('Send')
  expect(await screen.findByText(/Your request has not been sent yet: press "Post" again/)).toBeTruthy()
  expect(route()).toBe('Form')
})

test('the details go to the request that waits for them', async () => {
  const received = jest.fn()
  const subscription = EventBus.subscribe(GUEST_CONTACT, received)
  await open('SupplySubmitRFQScreen')
  await open('login', { showTouristEntry: true })
  await fillIn('nobody@quay.example')
  await press('Submit RFQ')
  await waitFor(() => expect(route()).toBe('SupplySubmitRFQScreen'))
  expect(received).toHaveBeenCalledWith({
    contactName: 'Mara Lindqvist',
    contactNo: '81234567',
    contactNoCountry: '65',
    contactEmail: 'nobody@quay.example',
  })
  subscription.remove()
})
