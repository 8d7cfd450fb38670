/*
 * Checks that nothing of one user's chats turns up for the next one on the same phone. The first
 * test leaves a saved account and chat list behind and lets the sign-in fail. The second changes
 * the account on the socket while a message is still under way, and first clears the trouble that
 * the test before it has made.
 */
import { accountOfUser } from '@services/chat/accounts'
import { conversationsOf, send } from '@services/chat/conversations'
import { accounts, findUser, type User } from '@services/records/users'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { DeviceEvents } from '@/core/events/Emitter'
import { IM_AppKey } from '@/core/settings/ApiEndpoints'
import { StorageManager } from '@/core/storage/StorageManager'
import { chatNetwork } from '../../tests/chatLine'
import { signInToChat } from '../../tests/chatUser'
import { ChatListStore } from './ChatListStore'
import { myChatId } from './chatAccount'
import { chatSocket } from './client/ChatSocket'
import { relayed } from './client/EventEmitter'
import { MessageType } from './client/IMConstant'
import { paths } from './endpoints'

test('what the phone kept for a user whose session ended before the chat had loaded shows to nobody else', async () => {
  const chat = { conversationId: '7', messageInfo: { subject: 'Mara' } }
  await StorageManager.save('ChatAccount', { userId: '5', account: { imUserName: 'mara' } })
  await StorageManager.saveIMMessagesList([chat])
  makeTrouble(paths.imbrokerGetLoginUserInfo, { status: 403 })
  const shown = jest.fn()
  const signingIn = ChatListStore.loginEasemobIM()
  // The list is asked for while the sign-in still runs, which is when saved chats could slip
  // through.
  await Promise.all([signingIn, ChatListStore.getChatListData(1, shown)])
  // Calls with empty rows are fine; a single row in one of them fails the test.
  expect(shown.mock.calls.flatMap(([, rows]) => rows)).toEqual([])
  expect(await StorageManager.loadIMMessagesList()).toEqual([])
})

test('a message that is on its way to the last user reaches nobody else', async () => {
  clearTrouble()
  await signInToChat('supplier')
  const received = jest.fn()
  DeviceEvents.subscribe(relayed('setMessageDidReceive'), received)
  chatNetwork.delay = () => 30
  const [chat] = conversationsOf(myChatId())
  if (chat) send(chat, myChatId(), { body: { type: MessageType.text, text: 'Our lowest price is 540' } })
  const { imUserName, imPassword = '' } = accountOfUser(findUser(accounts.manning) as User)
  chatSocket.connect(imUserName, imPassword, IM_AppKey)
  // The message is held back for 30, so after 60 ms it has had time to arrive and the check does
  // not pass too early.
  await new Promise((resolve) => setTimeout(resolve, 60))
  expect(received).not.toHaveBeenCalled()
  chatNetwork.mend()
})
