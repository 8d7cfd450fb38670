import { act } from '@testing-library/react-native'
import { runInAction } from 'mobx'
import { ChatListStore } from '@/chat'
import { NavigationService } from '@/core/navigation/NavigationService'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { hideUserData } from '@/core/user/userData'
import { renderScreens } from '../../tests/renderScreens'
import { watchTappedNotifications } from './pushHandOff'

const signIn = (isSignedIn: boolean) =>
  runInAction(() => {
    // biome-ignore lint/complexity/useLiteralKeys: only the chat itself signs in otherwise
    ChatListStore['account'].isDone = isSignedIn
  })

const top = () => {
  const { routeName, params } = NavigationService.getCurrentRoute() ?? {}
  return [routeName, params]
}

// A phone hands on every value as a text.
const chat = { conversationId: '7', type: '1', bizId: 'BU1', bizType: 'BUNKERING' }

test.each([
  ['a message in a group', chat, ['ChatScreen', { ...chat, type: 1 }]],
  [
    'a promotion',
    { ...chat, messageSource: 'Promotion' },
    ['ChatSystemPromotionScreen', { type: 'Promotion' }],
  ],
  ['news of a business', { bizType: 'RFQ_Interested' }, ['NotificationList', undefined]],
])('a tap on %s waits for the chat, and opens it', async (_, payload, expected) => {
  await renderScreens({
    Home: undefined,
    ChatScreen: undefined,
    ChatSystemPromotionScreen: undefined,
    NotificationList: undefined,
  })
  signIn(false)
  const stop = watchTappedNotifications()
  await act(async () => AppStatusStore.notificationOpened(payload))
  expect(top()[0]).toBe('Home')
  await act(async () => signIn(true))
  expect(top()).toEqual(expected)
  stop()
})

test('a tap that waits goes with the session that it was for', async () => {
  await renderScreens({ Home: undefined, ChatScreen: undefined })
  signIn(false)
  const stop = watchTappedNotifications()
  AppStatusStore.notificationOpened(chat)
  hideUserData()
  await act(async () => signIn(true))
  expect(top()[0]).toBe('Home')
  stop()
})
