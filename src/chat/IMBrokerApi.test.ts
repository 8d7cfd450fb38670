import { serverApi } from '@/core/request/serverApi'
import { ChatStore } from './ChatStore'
import { IMBrokerApi } from './IMBrokerApi'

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
