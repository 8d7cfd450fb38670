import { accountOfUser } from '@services/chat/accounts'
import { conversations, conversationsOf, openConversation, viewOf } from '@services/chat/conversations'
import { accounts, findUser, type User } from '@services/records/users'
import { makeTrouble } from '@services/trouble'
import { waitFor } from '@testing-library/react-native'
import { runInAction } from 'mobx'
import { signInToChat } from '../../tests/chatUser'
import { ChatStore } from './ChatStore'
import { chatAccount, myChatId } from './chatAccount'
import { ConversationStore } from './deals/ConversationStore'
import { ForwardContactStore } from './forward/ForwardContactStore'
import type { ChatMessage, ConversationRecord } from './records'

jest.mock('expo-crypto', () => require('../../tests/phoneCrypto').phoneCrypto)

test('whoever takes part without a name is named by nothing that leaves the phone', async () => {
  await signInToChat('buyer')
  const me = myChatId()
  const { conversation } = openConversation({
    groupChat: true,
    bizType: 'BUNKERING',
    bizId: 'a deal',
    groupOwner: me,
    members: [{ imUserName: me, anonymous: true }, accountOfUser(findUser(accounts.supplier) as User)],
  })
  const said = () => conversation.messages.map(({ body, ext }) => JSON.stringify([body, ext]))

  // A slow line: nobody has told yet who takes part.
  makeTrouble('imbroker/groups', { delay: 1500 })
  const store = new ChatStore({ conversationId: conversation.id, type: 1 })
  void store.open()
  store.onChangeText('Is Friday possible?')
  await store.sendTextMessage()
  const who = { imUserName: me, imNickName: 'Mara Lindqvist' }
  await store.sendNotificationMessage({ event: 'MESSAGE_CREATE_GROUP', who, members: [] })
  await store.recallMessage(conversation.messages[0]?.messageId)
  await waitFor(() => expect(said().join()).toContain('MESSAGE_RECALLED'))

  // From a chat in which the user has a name.
  const named = conversationsOf(me).find(({ bizType }) => bizType === 'SUPPLY')
  const messages = named?.messages.map((message): ChatMessage => viewOf(named, message, me)) ?? []
  const target = { conversationId: conversation.id, type: 1 } as const
  const forwarding = new ForwardContactStore()
  await forwarding.fowardSelectMoreMsg(messages, target)
  await forwarding.dealWithTransmitMsgLogic(conversation.messages.at(-1) as never, target)
  const own = messages.findLast(({ from }) => from === me)
  if (own) await forwarding.dealWithTransmitMsgLogic(own, target)

  expect(said()).toHaveLength(5)
  for (const words of said()) expect(words).not.toMatch(/Mara Lindqvist|Northern Lantern/)
  store.close()
})

test('whoever has no name in a chat has none in the one that goes on with the customer service', async () => {
  await signInToChat('buyer')
  const me = myChatId()
  const { conversation } = openConversation({
    groupChat: false,
    bizType: 'CHARTERING',
    bizId: 'a cargo',
    groupOwner: me,
    members: [{ imUserName: me, anonymous: true }, accountOfUser(findUser(accounts.supplier) as User)],
  })
  const { id: conversationId, bizType, bizId } = conversation
  const store = new ChatStore({ conversationId, type: 0, bizType, bizId })
  // Nobody calls it before it is known who takes part: the partner would be left behind.
  makeTrouble('imbroker/groups', { status: 500, times: 1 })
  await store.getConversationInfo()
  expect(store.showCustomerServiceApplication).toBe(false)
  await store.getConversationInfo()
  expect(store.showCustomerServiceApplication).toBe(true)
  const next = await new Promise<string>((open) => {
    const goOn = (made: ConversationRecord) => open(made.conversationId)
    void ConversationStore.applyCharteringCustomerServiceToConversation(store, goOn)
  })
  const { groupName, members = [] } = conversations.get(next) ?? {}
  expect(members.find(({ imUserName }) => imUserName === me)?.anonymous).toBe(true)
  expect(groupName).toMatch(/^Member \d+, Teo/)
})

test('a chat that opens with the application is not named after its reader', async () => {
  await signInToChat('buyer')
  const account = chatAccount.get()
  const chat = conversationsOf(myChatId()).find(({ groupChat }) => !groupChat)
  runInAction(() => chatAccount.set({}))
  const store = new ChatStore({ conversationId: chat?.id ?? '', type: 0, title: 'Chat' })
  await store.getChatInfos()
  expect([store.conversationMembers.length, store.subject]).toEqual([2, 'Chat'])
  runInAction(() => chatAccount.set(account))
  expect(store.subject).not.toMatch(/^(Chat|Mara Lindqvist)$/)
})
