/*
 * Starts the whole application in a test and checks what the user meets first: a link, the stored
 * user, a failed step, a broken tab, an expired session and the questions put to a new user.
 * initApplication runs once, before the tests, and each test then renders App anew. Storage, the
 * language and the event bus live outside App, so what one test leaves there can reach the next.
 */
import { accounts, findUser } from '@services/records/users'
import { issueToken } from '@services/session'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Linking, Text } from 'react-native'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_LOGIN_EXPIRED } from '@/core/events/names'
import { setLanguage } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { TokenManager } from '@/core/session/TokenManager'
import { StorageManager } from '@/core/storage/StorageManager'
import { currentUser } from '@/core/user/currentUser'
import { HomeStore, KEY_SET_LANGUAGE, KEY_SET_PRIVACY_POLICY } from '@/home'
import * as locale from '@/platform/locale'
// A guest chats too.
import '../../tests/chatLine'
import { App } from './App'
import { initApplication } from './startUp'

jest.mock('expo-crypto', () => require('../../tests/phoneCrypto').phoneCrypto)
jest.mock('@/platform/protectedStore', () => require('@/platform/protectedStore.web'))

/**
 * Set before initApplication runs, so that the listener for links is on record once it is
 * registered. The spy has no implementation of its own, so the real call still goes through.
 */
const heard = jest.spyOn(Linking, 'addEventListener')

/**
 * Jest lifts jest.mock above the other statements and lets its factory use outer variables only if
 * their names begin with "mock". The arrow function in the factory reads this one when the screen
 * is drawn, by which time it has its value.
 */
const mockServiceCentre = jest.fn()
jest.mock('@/home/service/ServiceCentreScreen', () => ({
  __esModule: true,
  default: () => mockServiceCentre(),
}))

beforeAll(async () => {
  // Both questions count as answered here, so that they do not come up in the tests that press
  // tabs. The last test takes this back.
  await StorageManager.saveHomeScreenAlertsStatus({
    [KEY_SET_PRIVACY_POLICY]: true,
    [KEY_SET_LANGUAGE]: true,
  })
  initApplication()
})

test('a link that is opened during the start leads to its page once there is one', async () => {
  // Each recorded call is a pair of event and handler, and the handler of 'url' is called as the
  // system would call it. Nothing is rendered yet, so the link has to be kept until there is a
  // navigator.
  const [, follow] = heard.mock.calls.find(([event]) => event === 'url') ?? []
  follow?.({ url: 'rozuve://appredirect/CurrencyScreen' })
  await render(<App />)
  expect(await screen.findByText('SGD')).toBeTruthy()
})

test('opens with the stored user, and follows the language at once', async () => {
  const user = findUser(accounts.buyer)
  // Token and user record must be stored before App is rendered, since the start reads them. The
  // record has no company id: that comes later, so the test waits for it.
  TokenManager.setToken(await issueToken(user), { sub: user?.id ?? '' })
  await StorageManager.saveUserInfo({ isLogin: true, userName: user?.name })
  await render(<App />)
  // The company has accepted the user since.
  await waitFor(() => expect(currentUser.userInformation.companyId).toBe(user?.companyId))
  await fireEvent.press(await screen.findByRole('tab', { name: 'Me' }))
  expect(await screen.findByText(String(user?.name))).toBeTruthy()

  await act(async () => setLanguage('zh'))
  expect(await screen.findByRole('tab', { name: '我的' })).toBeTruthy()
  // The language outlives this test, and the later ones look for the tabs by their English names.
  await act(async () => setLanguage('en'))
})

test('opens also when a step of the start fails', async () => {
  jest.spyOn(console, 'error').mockImplementationOnce(() => {})
  // Rejects once only, so that the later tests start with a session storage that can be read.
  jest.spyOn(StorageManager, 'loadSessionStorage').mockRejectedValueOnce(new Error('unreadable'))
  await render(<App />)
  expect(await screen.findByRole('tab', { name: 'Me' })).toBeTruthy()
})

test('a tab that cannot be drawn leaves the others alone, and can be drawn again', async () => {
  for (const output of ['error', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  // Throws at every call, not just once: React tries a failed render again before it turns to the
  // boundary, and the second try would succeed.
  mockServiceCentre.mockImplementation(() => {
    throw new Error('no data')
  })
  await render(<App />)
  await fireEvent.press(await screen.findByRole('tab', { name: 'Service Centre' }))
  const again = await screen.findByRole('button', { name: 'Refresh' })
  expect(screen.getByRole('tab', { name: 'Home' })).toBeTruthy()
  // The screen has to be mended before Refresh is pressed, because the press draws it again at
  // once.
  mockServiceCentre.mockReturnValue(<Text>Ask us</Text>)
  await fireEvent.press(again)
  expect(screen.getByText('Ask us')).toBeTruthy()
})

test('an expired session leads from any depth back to the home tab', async () => {
  await render(<App />)
  await fireEvent.press(await screen.findByRole('tab', { name: 'Me' }))
  await act(async () => NavigationService.navigate('CurrencyScreen'))
  expect(await screen.findByText('SGD')).toBeTruthy()

  await act(async () => EventBus.publish(EVENT_LOGIN_EXPIRED))
  expect(NavigationService.getCurrentRouteName()).toBe('Home')
  // Me was the selected tab underneath CurrencyScreen, so leaving that screen is not enough: the
  // tab has to change as well.
  expect(await screen.findByRole('tab', { name: 'Home', selected: true })).toBeTruthy()
})

test('a new user is asked for consent in the language of the phone, and then for a language', async () => {
  jest.spyOn(locale, 'preferredLanguage').mockReturnValue('zh')
  // An empty record means that neither question has been answered. The answers are then given in
  // order, consent first and the language second, and both must be in storage at the end.
  await StorageManager.saveHomeScreenAlertsStatus({})
  await render(<App />)
  await fireEvent.press(await screen.findByText('同意并继续'))
  expect(screen.getByRole('tab', { name: 'Home' })).toBeTruthy()
  for (const { display } of HomeStore.languageList) expect(await screen.findByText(display)).toBeTruthy()
  await fireEvent.press(screen.getByText('English'))
  expect(screen.queryByText('简体中文')).toBeNull()
  expect(await StorageManager.loadHomeScreenAlertsStatus()).toEqual({
    [KEY_SET_PRIVACY_POLICY]: true,
    [KEY_SET_LANGUAGE]: true,
  })
})
