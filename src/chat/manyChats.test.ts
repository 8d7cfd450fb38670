import { type Account, accountOfUser } from '@services/chat/accounts'
import { clearUnread, openConversation, send } from '@services/chat/conversations'
import { accounts, findUser } from '@services/records/users'
import { waitFor } from '@testing-library/react-native'
import { StorageManager } from '@/core/storage/StorageManager'
import { signInToChat } from '../../tests/chatUser'
import { ChatListStore } from './ChatListStore'
import { ChatStore } from './ChatStore'
import { ChatManager } from './client/ChatManager'
import { MessageType } from './client/IMConstant'
import { IMBrokerApi } from './IMBrokerApi'

const CHATS = 800
const accountFor = (email: string) => accountOfUser(findUser(email) as never) as Account

test('whoever has hundreds of chats loads them once, reads on without them, and keeps what is written', async () => {
  const [me, partner] = [accountFor(accounts.buyer), accountFor(accounts.supplier)]
  const body = { type: MessageType.text, text: 'The barge has left.' }
  const chats = Array.from({ length: CHATS }, (_, index) => {
    const matter = { groupChat: true, bizType: 'COMMON', bizId: `voyage ${index}` }
    const { conversation } = openConversation({
      ...matter,
      groupOwner: me.imUserName,
      members: [me, partner],
    })
    send(conversation, partner.imUserName, { body })
    return conversation
  })
  const lists = jest.spyOn(ChatManager, 'getAllConversations')
  const names = jest.spyOn(IMBrokerApi, 'getConversations')
  await signInToChat('buyer')
  await waitFor(() => expect(ChatListStore.conversationArr.length).toBeGreaterThanOrEqual(CHATS))
  await ChatListStore.ask()
  expect(names).toHaveBeenCalledTimes(1)

  const [open, other] = chats.slice(-2) as [(typeof chats)[0], (typeof chats)[0]]
  lists.mockClear()
  const store = new ChatStore({ conversationId: open.id, type: 1 })
  await store.open()
  for (const text of ['She berths at noon.', 'The pilot is on board.']) {
    send(open, partner.imUserName, { body: { ...body, text } })
    await waitFor(() => expect(store.messages?.at(-1)?.body.text).toBe(text))
    await waitFor(() => expect(open.members[0]?.unread).toBe(0))
  }
  // The system may end the application now.
  await waitFor(async () => {
    const kept = (await StorageManager.loadIMMessagesList()) as typeof ChatListStore.conversationArr
    expect(kept).toHaveLength(50)
    const row = kept.find(({ conversationId }) => conversationId === open.id)
    expect([row?.latestMessage?.body.text, row?.unreadMessagesCount]).toEqual(['The pilot is on board.', 0])
  })
  expect(lists).not.toHaveBeenCalled()
  // What another phone reads is news.
  const unread = ChatListStore.totalUnreadMessagesCount
  clearUnread(other, me.imUserName)
  await waitFor(() => expect(ChatListStore.totalUnreadMessagesCount).toBe(unread - 1))
  expect([lists.mock.calls.length, names.mock.calls.length]).toEqual([1, 1])
  store.close()
})
