import { runInAction } from 'mobx'
import { serverApi } from '@/core/request/serverApi'
import { ChatListStore } from './ChatListStore'
import { ChatStore } from './ChatStore'
import { chatAccount } from './chatAccount'
import { ChatManager } from './client/ChatManager'
import { IMBrokerApi } from './IMBrokerApi'
import { titleOf } from './list/conversationTexts'

jest.mock('@/core/request/serverApi', () => ({ serverApi: jest.fn() }))

test('a member without a name has no portrait and no company either, whatever the server tells', async () => {
  const named = { imUserName: 'teo', imNickName: 'Teo', companyName: 'Tide and Anvil' }
  const face = {
    userAvatarUrl: 'mara.png',
    companyName: 'Northern Lantern',
    userName: 'Mara',
    imNickName: 'Mara',
  }
  const users = [named, { ...face, imUserName: 'member-1', anonymous: true, anonymousName: 'Member 4821' }]
  jest.mocked(serverApi).mockResolvedValue({ errorCode: 0, data: [{ users }] })
  for (const ask of [IMBrokerApi.getConversations, () => IMBrokerApi.getChatGroupInfos(['7'])]) {
    const [group] = (await ask('teo')).data ?? []
    expect(group?.users).toMatchObject([named, { imNickName: 'Member 4821' }])
    expect(JSON.stringify(group)).not.toMatch(/mara|Northern Lantern/i)
  }
})

test('a chat between two has its partner, also when the server names nobody else', async () => {
  const partner = { imUserName: 'teo', imNickName: 'Teo', userAvatarUrl: 'teo.png' }
  jest.mocked(serverApi).mockResolvedValue({ errorCode: 0, data: [partner] })
  const store = new ChatStore({ conversationId: 'teo', type: 0 })
  await store.getChatInfos()
  expect(store.imUserMap.get('teo')).toMatchObject(partner)
})

test('whoever was asked into a chat without a name has none there, also where the answer does not say so', async () => {
  const users = ['mara', 'teo'].map((imUserName) => ({ imUserName, imNickName: imUserName }))
  jest.mocked(serverApi).mockResolvedValue({ errorCode: 0, data: { groupId: '7', users } })
  const { data } = await IMBrokerApi.createChatGroup({
    bizType: 'BUNKERING',
    bizId: '1',
    groupOwner: 'mara',
    groupChat: true,
    groupMembers: [{ imUserName: 'mara', anonymous: true }, { imUserName: 'teo' }],
  })
  expect(data?.users?.map(({ imNickName }) => imNickName)).toEqual(['', 'teo'])
})

test.each<[string, { nickName?: string; anonymous?: boolean; anonymousName?: string }, string]>([
  ['by the nickname', { nickName: 'Teo Kai Wen' }, 'Teo Kai Wen'],
  ['by that of the chat without one', {}, 'teo84'],
  ['by no name of his own', { nickName: 'Teo', anonymous: true, anonymousName: 'Member 7' }, 'Member 7'],
])('a partner is called %s, in the list and at the head of the chat', async (_, names, name) => {
  runInAction(() => chatAccount.set({ imUserName: 'mara' }))
  const answers = (partner: object) => {
    const users = [
      { imUserName: 'mara', imNickName: 'Mara' },
      { imUserName: 'teo', imNickName: 'teo84', ...partner },
    ]
    const data = [{ conversationId: '7', chatType: 0, users }]
    jest.mocked(serverApi).mockResolvedValue({ errorCode: 0, data })
  }
  jest.spyOn(ChatManager, 'getAllConversations').mockResolvedValue([{ conversationId: '7', type: 0 }])
  answers(names)
  ChatListStore.doubtNames()
  await ChatListStore.ask()
  // Who asks for one chat is not told the nicknames.
  const { nickName, ...told } = names
  answers(told)
  const store = new ChatStore({ conversationId: '7', type: 0 })
  await store.getChatInfos()
  const [row] = ChatListStore.conversationArr
  expect([row && titleOf(row), store.subject]).toEqual([name, name])
})

test('a group whose members are not known does not call in the customer service, which would be alone there', async () => {
  jest.mocked(serverApi).mockResolvedValue({ errorCode: 0, data: [{ bizType: 'CHARTERING' }] })
  const store = new ChatStore({ conversationId: '7', type: 1 })
  await store.getGroupInfo()
  expect(store.showCustomerServiceApplication).toBe(false)
})
