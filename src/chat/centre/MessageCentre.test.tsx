import '../../../tests/measuredLists'
import { broadcasts } from '@services/chat/broadcasts'
import { notify } from '@services/records/notifications'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { NavigationService } from '@/core/navigation/NavigationService'
import { loginInformation } from '@/core/session/loginInformation'
import { currentUser } from '@/core/user/currentUser'
import { signInToChat } from '../../../tests/chatUser'
import { connectLines } from '../../../tests/lines'
import { renderScreens } from '../../../tests/renderScreens'
import { open, press, route } from '../../../tests/steps'
import ConversationListScreen from '../list/ConversationListScreen'
import { NotificationStore } from '../notifications/NotificationStore'
import ChatSystemPromotionScreen from './ChatSystemPromotionScreen'
import MessageCenterScreen from './MessageCenterScreen'
import NotificationListScreen from './NotificationListScreen'

beforeAll(connectLines)
beforeAll(() => signInToChat('buyer'))

test('the message centre has the chats with something new, found by name, and leads into them', async () => {
  await renderScreens({ Home: ConversationListScreen, MessageCenterScreen, ChatScreen: undefined })
  await press('Message Centre')
  expect(route()).toBe('MessageCenterScreen')
  const rows = () => screen.queryAllByText(/^(Teo Kai Wen|Nurul Izzah Rahim|Lantern Grace, .*)$/).length
  await waitFor(() => expect(rows()).toBe(2))

  await fireEvent.changeText(screen.getByPlaceholderText('Search'), ' lantern')
  await waitFor(() => expect(rows()).toBe(1), { timeout: 3000 })
  await fireEvent.press(screen.getByText(/^Lantern Grace/))
  expect(NavigationService.getCurrentRoute()).toMatchObject({
    routeName: 'ChatScreen',
    params: { title: expect.stringMatching(/^Lantern Grace/) },
  })
})

test('what comes while its list is open stands in it', async () => {
  const { userId } = currentUser.userInformation
  loginInformation.setItem('identity', { sub: userId })
  await NotificationStore.loadRows()
  await renderScreens({ Home: NotificationListScreen, ChatSystemPromotionScreen })
  await screen.findByText(/^Welcome/)
  notify(userId, 'You have a quotation', 'Quotation_Sent')
  await act(() => NotificationStore.loadRows())
  expect(await screen.findByText('You have a quotation')).toBeTruthy()

  await open('ChatSystemPromotionScreen', { type: 'System' })
  await screen.findByText('Maintenance on Sunday')
  const [first] = broadcasts.filter(({ messageSource }) => messageSource === 'System')
  if (first) broadcasts.unshift({ ...first, id: 'new', title: 'Jurong is closed' })
  await act(() => NotificationStore.loadRows())
  expect(await screen.findByText('Jurong is closed')).toBeTruthy()
})
