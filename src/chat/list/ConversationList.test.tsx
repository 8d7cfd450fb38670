import '../../../tests/measuredLists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { NavigationService } from '@/core/navigation/NavigationService'
import { FILE_BUCKET_URL } from '@/core/settings/ApiEndpoints'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { forgetUserData } from '@/core/user/userData'
import { signInToChat } from '../../../tests/chatUser'
import { renderScreens } from '../../../tests/renderScreens'
import { ChatListStore } from '../ChatListStore'
import { ChatType, MessageType } from '../client/IMConstant'
import type { Conversation, MessageBody, MessageExt } from '../records'
import ConversationListScreen from './ConversationListScreen'
import { previewOf } from './conversationTexts'
import { Portrait } from './Portrait'

beforeAll(() => signInToChat('buyer'))

test('a conversation leaves the list only when the server has removed it', async () => {
  await renderScreens({ ChatListScreen: ConversationListScreen, ChatScreen: undefined })
  expect(await screen.findByText('Teo Kai Wen')).toBeTruthy()
  const remove = () => fireEvent.press(screen.getAllByText('Delete')[0] as never)

  makeTrouble('conversations/remove', { status: 500, times: 1 })
  await remove()
  expect(await screen.findByText(/went wrong/)).toBeTruthy()
  expect(screen.getByText('Teo Kai Wen')).toBeTruthy()

  await remove()
  await waitFor(() => expect(screen.queryByText('Teo Kai Wen')).toBeNull())

  await fireEvent.press(screen.getByText('Nurul Izzah Rahim'))
  expect(NavigationService.getCurrentRoute()).toMatchObject({
    routeName: 'ChatScreen',
    params: { type: ChatType.single, title: 'Nurul Izzah Rahim' },
  })
})

test('of two screens with the conversations, the one that closes leaves the other its refresh', async () => {
  await renderScreens({ Home: ConversationListScreen, ChatListScreen: ConversationListScreen })
  await act(async () => NavigationService.navigate('ChatListScreen'))
  const refreshOfTheSecond = ChatListStore.uploadConversationList
  await act(async () => NavigationService.goBack())
  expect(ChatListStore.uploadConversationList).toBeTruthy()
  expect(ChatListStore.uploadConversationList).not.toBe(refreshOfTheSecond)
})

test('conversations that have not come are not said to be none', async () => {
  await act(async () => forgetUserData())
  makeTrouble('imbroker/conversations', { status: 500 })
  const isIn = signInToChat('buyer')
  await renderScreens({ ChatListScreen: ConversationListScreen })
  await waitFor(() => expect(AppStatusStore.socketConnected).toBe(true))
  expect(await screen.findByText('No Connection')).toBeTruthy()
  expect(screen.queryByText('No messages yet')).toBeNull()
  clearTrouble()
  await fireEvent.press(screen.getByText('Reload'))
  await isIn
})

test('a portrait loads from known servers alone: any other would tell its owner who reads, and when', async () => {
  const [known, foreign] = [`${FILE_BUCKET_URL}teo.png`, 'https://pictures.example/teo.png']
  await render(
    <>
      <Portrait address={known} />
      <Portrait address={foreign} />
    </>,
  )
  const drawn = JSON.stringify(screen.toJSON())
  expect([known, foreign].map((address) => drawn.includes(address))).toEqual([true, false])
})

const me = { imUserName: 'me', imNickName: 'Mara' }
const ann = { imUserName: 'ann', imNickName: 'Ann' }

test.each<[string, string, MessageBody, MessageExt, string]>([
  ['a long text', '', { type: MessageType.text, text: `a\nb${'c'.repeat(80)}` }, {}, `a b${'c'.repeat(47)}`],
  [
    'a file',
    '',
    { type: MessageType.file, displayName: 'report.pdf' },
    { who: ann },
    'Ann: [File] report.pdf',
  ],
  ['a place', '', { type: MessageType.location }, { who: ann }, 'Ann: '],
  ['an own photo', '', { type: MessageType.image }, { who: me }, '[Photo]'],
  [
    'a forwarded history',
    '',
    { type: MessageType.text, text: 'x' },
    { historyType: 'historyChatType' },
    '[Chat History]',
  ],
  [
    'a card, in the language of the reader',
    '',
    { type: MessageType.text, text: '[卡片]' },
    { deal: { type: 4, msgDetail: '{}' } },
    '[Card]',
  ],
  [
    'a notice',
    '',
    { type: MessageType.text },
    { event: 'MESSAGE_UPDATE_GROUP_INFO', who: ann, groupName: 'Bunkers' },
    'Ann changed the group name to "Bunkers"',
  ],
  [
    'what was searched for, late in a text',
    'ROPE',
    { type: MessageType.text, text: `${'word '.repeat(20)}rope` },
    {},
    '…word word rope',
  ],
])('the line of %s', (_, searchKey, body, ext, expected) => {
  const latestMessage = { body, ext, from: ext.who?.imUserName }
  const conversation = { latestMessage, messageUserInfos: [ann], searchKey } as Conversation
  const { sender, text } = previewOf(conversation, me)
  expect(sender + text).toBe(expected)
})
