import '../../../tests/measuredLists'
import { findAccount } from '@services/chat/accounts'
import { conversations, markRead, send } from '@services/chat/conversations'
import { accounts, findUser } from '@services/records/users'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { AccessibilityInfo, View } from 'react-native'
import { NavigationService } from '@/core/navigation/NavigationService'
import { chatNetwork } from '../../../tests/chatLine'
import { signInToChat } from '../../../tests/chatUser'
import { renderScreens } from '../../../tests/renderScreens'
import { ChatListStore } from '../ChatListStore'
import { MessageType } from '../client/IMConstant'
import ChatScreen from './ChatScreen'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)
jest
  .spyOn(View.prototype as unknown as { measure: View['measure'] }, 'measure')
  .mockImplementation((report) => report(0, 0, 200, 40, 20, 300))

const buyer = findUser(accounts.buyer)
const supplierName = `im${findUser(accounts.supplier)?.id}`

beforeAll(() => signInToChat('buyer'))

beforeEach(async () => {
  await renderScreens({ Home: undefined, ChatScreen })
  const chat = ChatListStore.conversationArr.find(({ messageInfo }) => messageInfo?.subject?.includes('Teo'))
  await act(async () => NavigationService.openByName('ChatScreen', chat))
  await screen.findByText('Delivery alongside is included.')
})

async function write(text: string) {
  await fireEvent.changeText(screen.getByLabelText('Type a message here'), text)
  await fireEvent.press(screen.getByLabelText('Send'))
}

const sent = (text: string) => {
  const all = [...conversations.values()].flatMap(({ messages }) => messages)
  return all.filter(({ body }) => body.text === text).length
}

test('a message shows at once, then that it waits, has arrived and was read', async () => {
  const theirs = [...conversations.values()].find(({ messages }) =>
    messages.some(({ body }) => body.text === 'Delivery alongside is included.'),
  )
  const unread = () => screen.queryAllByText('Unread').length
  const before = unread()
  chatNetwork.delay = () => 400
  await write('We order all of it.')
  expect(screen.getByText('We order all of it.')).toBeTruthy()
  expect(unread()).toBe(before)
  expect(await screen.findByTestId('sending')).toBeTruthy()
  chatNetwork.delay = () => 1

  await waitFor(() => expect(unread()).toBe(before + 1))
  expect(screen.queryByTestId('sending')).toBeNull()
  // What was on its way at the same time is no answer to it.
  const body = { type: MessageType.text, text: 'Only half is left.' }
  await act(async () => void (theirs && send(theirs, supplierName, { body })))
  expect(await screen.findByText('Only half is left.')).toBeTruthy()
  expect(unread()).toBe(before + 1)
  await act(async () => theirs && markRead(theirs, supplierName))
  await waitFor(() => expect(unread()).toBe(0))

  // The server does not say so again.
  await act(async () => NavigationService.goBack())
  await act(async () => NavigationService.openByName('ChatScreen', { conversationId: theirs?.id, type: 0 }))
  await waitFor(() => expect(screen.getByText('We order all of it.')).toBeTruthy())
  await act(async () => new Promise((resolve) => setTimeout(resolve, 100)))
  expect(unread()).toBe(0)
  expect(screen.getAllByText('Read')).toBeTruthy()
})

test('a refused message is marked, and arrives once when it is sent again', async () => {
  const account = findAccount(`im${buyer?.id}`)
  Object.assign(account ?? {}, { mute: true })
  await write('Please confirm the berth.')
  await fireEvent.press(await screen.findByText('OK'))
  const again = await screen.findByLabelText('Send Again')
  expect(sent('Please confirm the berth.')).toBe(0)

  Object.assign(account ?? {}, { mute: false })
  // Whoever is muted leaves no notice of a recall, either.
  await act(() => ChatListStore.getMute())
  await fireEvent.press(again)
  await waitFor(() => expect(screen.queryByLabelText('Send Again')).toBeNull())
  await waitFor(() => expect(sent('Please confirm the berth.')).toBe(1))
  expect(screen.getAllByText('Please confirm the berth.')).toHaveLength(1)
})

test('a recalled message leaves a notice in its place', async () => {
  await write('At a wrong price')
  await waitFor(() => expect(sent('At a wrong price')).toBe(1))
  await fireEvent(screen.getByText('At a wrong price'), 'longPress')
  await fireEvent.press(await screen.findByText('Recall'))
  expect(await screen.findByText('You recalled a message')).toBeTruthy()
  expect(screen.queryByText('At a wrong price')).toBeNull()
})

test('a screen reader says what comes in, and who wrote it', async () => {
  const spoken = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockClear()
  await write('Is there news?')
  await waitFor(() => expect(sent('Is there news?')).toBe(1))
  const chat = [...conversations.values()].find(({ messages }) =>
    messages.some(({ body }) => body.text === 'Is there news?'),
  )
  await act(
    async () =>
      chat && send(chat, supplierName, { body: { type: MessageType.text, text: 'The barge left.' } }),
  )
  await waitFor(() => expect(spoken.mock.calls).toEqual([[expect.stringMatching(/Teo.*: The barge left\./)]]))
})
