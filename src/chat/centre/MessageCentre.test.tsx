import '../../../tests/measuredLists'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { NavigationService } from '@/core/navigation/NavigationService'
import { signInToChat } from '../../../tests/chatUser'
import { connectLines } from '../../../tests/lines'
import { renderScreens } from '../../../tests/renderScreens'
import { press, route } from '../../../tests/steps'
import ConversationListScreen from '../list/ConversationListScreen'
import MessageCenterScreen from './MessageCenterScreen'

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
