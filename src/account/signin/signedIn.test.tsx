import { act, screen } from '@testing-library/react-native'
import { EventBus } from '@/core/events/Emitter'
import { NORMAL_LOGIN } from '@/core/events/names'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { FunctionName } from '@/core/roles/permissions'
import { currentUser } from '@/core/user/currentUser'
import { renderScreens } from '../../../tests/renderScreens'
import { open, press, route } from '../../../tests/steps'
import { navigateByPreviousAction } from './afterSignIn'
import { signedIn, signedInAgain } from './signedIn'

let signIn: (user: object) => Promise<void>
function SignIn({ navigation }: ScreenProps) {
  signIn = (user) =>
    act(async () => {
      currentUser.signIn(user)
      navigateByPreviousAction(navigation)
    })
  return null
}

const goOn = jest.fn()
EventBus.subscribe(NORMAL_LOGIN, goOn)

const shipowner = { userStatus: 'V', bizType: 'shipowner', categories: ['SSSPA'] }
const sendRequest = { functionName: FunctionName.ShipSupplySendRFQ }

/** Asks from the open screen, and keeps the answer for later. */
async function ask(options?: Parameters<typeof signedIn>[0]) {
  const answer = jest.fn()
  await act(async () => void signedIn(options).then(answer))
  return answer
}

beforeEach(async () => {
  goOn.mockClear()
  currentUser.signOut()
  const screens = {
    Home: undefined,
    Form: undefined,
    RegisterScreen: undefined,
    TouristInfoScreen: undefined,
  }
  await renderScreens({
    ...screens,
    login: SignIn,
    LoginWithOTPScreen: SignIn,
    UpdatePasswordScreen: undefined,
  })
  await open('Form')
})

test('a guest goes on after a sign-in, a user at once', async () => {
  const answer = await ask()
  expect([route(), answer.mock.calls]).toEqual(['login', []])
  await signIn(shipowner)
  expect([route(), answer.mock.calls, goOn.mock.calls.length]).toEqual(['Form', [[true]], 1])
  expect((await ask()).mock.calls).toEqual([[true]])
  expect(route()).toBe('Form')
})

test.each([
  ['is there again for its user', 'mara', 'Form', true],
  ['closes for anybody else', 'teo', 'Home', false],
])('a screen that has found the session over %s', async (_, userId, expected, goesOn) => {
  currentUser.signIn({ userId: 'mara' })
  const answer = jest.fn()
  await act(async () => void signedInAgain().then(answer))
  expect(route()).toBe('login')
  await signIn({ userId })
  expect([route(), answer.mock.calls]).toEqual([expected, [[goesOn]]])
})

test('the other ways to sign in, and a demanded password, belong to the same sign-in', async () => {
  const answer = await ask()
  await act(async () =>
    NavigationService.navigateSingle({ routeName: 'LoginWithOTPScreen', replacedRouteName: 'login' }),
  )
  await open('TouristInfoScreen')
  await act(async () => NavigationService.push('login'))
  await act(async () => {
    void signIn(shipowner)
    NavigationService.navigate('UpdatePasswordScreen')
  })
  expect([route(), answer.mock.calls]).toEqual(['UpdatePasswordScreen', []])
  await act(async () => NavigationService.goBack())
  expect([route(), answer.mock.calls]).toEqual(['Form', [[true]]])
})

test.each([
  ['going back', () => NavigationService.goBack(), 'Form'],
  ['closing the screen that asked', () => NavigationService.popToTop(), 'Home'],
  ['opening other screens', () => NavigationService.pushRoutesFromTop(['RegisterScreen']), 'RegisterScreen'],
])('%s ends the intention, and a later sign-in knows nothing of it', async (_, leave, expected) => {
  const left = await ask(sendRequest)
  await act(async () => leave())
  expect([route(), left.mock.calls]).toEqual([expected, [[false]]])
  await open('login')
  await signIn({ ...shipowner, userStatus: 'N' })
  expect([route(), left.mock.calls.length, goOn.mock.calls]).toEqual([expected, 1, []])
})

test('a second press does not ask for a second sign-in', async () => {
  const first = await ask()
  expect((await ask()).mock.calls).toEqual([[false]])
  await signIn(shipowner)
  expect([route(), first.mock.calls]).toEqual(['Form', [[true]]])
})

test('who has not confirmed the e-mail address sends the request all the same', async () => {
  const answer = await ask(sendRequest)
  await signIn({ ...shipowner, companyId: '7', userStatus: 'N' })
  expect([route(), answer.mock.calls]).toEqual(['Form', [[true]]])
})

test('who wants to send a request and lacks the permission is led home', async () => {
  const answer = await ask(sendRequest)
  await signIn({ ...shipowner, companyId: '7', bizType: 'supplier' })
  expect([route(), answer.mock.calls, goOn.mock.calls]).toEqual(['Home', [[false]], []])
  expect(await screen.findByText(/care@harborly.example/)).toBeTruthy()
  await press('OK')
})

test('who wants to send a request and has no company yet is asked for one, and the form stays', async () => {
  const answer = await ask(sendRequest)
  await signIn({ userStatus: 'N' })
  expect([route(), answer.mock.calls]).toEqual(['Form', [[false]]])
  expect(await screen.findByText(/register your company/)).toBeTruthy()
})
