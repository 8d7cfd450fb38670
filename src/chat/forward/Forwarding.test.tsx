import '../../../tests/measuredLists'
import { findAccount } from '@services/chat/accounts'
import { conversations } from '@services/chat/conversations'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { NavigationService } from '@/core/navigation/NavigationService'
import { chatNetwork } from '../../../tests/chatLine'
import { signInToChat } from '../../../tests/chatUser'
import { renderScreens } from '../../../tests/renderScreens'
import { ChatType, MessageType } from '../client/IMConstant'
import IMTransmitSelectMembersScreen from './IMTransmitSelectMembersScreen'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(() => signInToChat('buyer'))

/** The texts in the single chat with somebody, whether or not there was one before. */
const textsWith = (name: string) =>
  [...conversations.values()]
    .filter(
      ({ groupChat, members }) =>
        !groupChat && members.some((one) => findAccount(one.imUserName)?.imNickName === name),
    )
    .flatMap(({ messages }) => messages.map(({ body }) => body.text))

const msgItem = {
  conversationId: '1',
  chatType: ChatType.single,
  from: 'im1',
  body: { type: MessageType.text, text: 'Berth 7 at noon' },
}

test('a message goes to a contact without a chat once it is confirmed', async () => {
  await renderScreens({ Home: undefined, IMTransmitSelectMembersScreen })
  await act(async () => NavigationService.openByName('IMTransmitSelectMembersScreen', { msgItem }))
  const choose = async () => {
    await fireEvent.press(await screen.findByText('Joost van der Wiel'))
    return screen.findByText('Send to:')
  }
  await choose()
  await fireEvent.press(screen.getByText('Cancel'))
  await choose()
  makeTrouble('groups/create', { status: 500, times: 1 })
  await fireEvent.press(screen.getByText('Send'))
  expect(await screen.findByText(/went wrong/)).toBeTruthy()
  expect(textsWith('Joost van der Wiel')).toEqual([])

  await choose()
  await fireEvent.press(screen.getByText('Send'))
  await waitFor(() => expect(textsWith('Joost van der Wiel')).toEqual(['Berth 7 at noon']))
  await waitFor(() => expect(NavigationService.getCurrentRouteName()).toBe('Home'))
})

test('over a slow link the user is back in the chat at once, and stays there', async () => {
  await renderScreens({ Home: undefined, ChatScreen: undefined, IMTransmitSelectMembersScreen })
  await act(async () => NavigationService.openByName('ChatScreen', { conversationId: '1' }))
  await act(async () => NavigationService.openByName('IMTransmitSelectMembersScreen', { msgItem }))
  await fireEvent.press((await screen.findAllByText('Teo Kai Wen')).at(-1) as never)
  chatNetwork.delay = () => 600
  await fireEvent.press(await screen.findByText('Send'))
  await waitFor(() => expect(NavigationService.getCurrentRouteName()).toBe('ChatScreen'))
  expect(textsWith('Teo Kai Wen')).not.toContain('Berth 7 at noon')
  expect(await screen.findByText('Forwarded successfully')).toBeTruthy()
  expect(NavigationService.getCurrentRouteName()).toBe('ChatScreen')
  chatNetwork.mend()
})
