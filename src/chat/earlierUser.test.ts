import { makeTrouble } from '@services/trouble'
import { StorageManager } from '@/core/storage/StorageManager'
import { ChatListStore } from './ChatListStore'
import { imbrokerGetLoginUserInfo } from './endpoints'

test('what the phone kept for a user whose session ended before the chat had loaded shows to nobody else', async () => {
  const chat = { conversationId: '7', messageInfo: { subject: 'Mara' } }
  await StorageManager.save('ChatAccount', { userId: '5', account: { imUserName: 'mara' } })
  await StorageManager.saveIMMessagesList([chat])
  makeTrouble(imbrokerGetLoginUserInfo, { status: 403 })
  await ChatListStore.loginEasemobIM()
  const shown = jest.fn()
  await ChatListStore.getChatListData(1, shown)
  expect(shown.mock.calls.flatMap(([, rows]) => rows)).toEqual([])
})
