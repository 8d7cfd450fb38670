import '../../tests/phoneDownloads'
import { accountOfUser, findAccount } from '@services/chat/accounts'
import {
  type Conversation,
  clearUnread,
  conversations,
  conversationsOf,
  deleteFor,
  newMember,
  openConversation,
  recall,
  removeMembers,
  send,
} from '@services/chat/conversations'
import { resetRecords } from '@services/records/lists'
import { accounts, findUser, type User } from '@services/records/users'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { waitFor } from '@testing-library/react-native'
import { File, Paths } from 'expo-file-system'
import { when } from 'mobx'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { StorageManager } from '@/core/storage/StorageManager'
import { currentUser } from '@/core/user/currentUser'
import { forgetUserData } from '@/core/user/userData'
import { keyValueStore } from '@/platform/keyValueStore'
import { media } from '@/platform/media'
import { chatNetwork } from '../../tests/chatLine'
import { signInToChat } from '../../tests/chatUser'
import { quiet } from '../../tests/otherSide/network'
import { NotificationEvent } from './ChatConstants'
import { ChatListStore } from './ChatListStore'
import { ChatStore } from './ChatStore'
import { chatSocket } from './client/ChatSocket'
import { MessageStatus, MessageType } from './client/IMConstant'
import { IMBrokerApi } from './IMBrokerApi'
import { nameIn } from './messages/names'
import { recalls } from './messages/Recalls'

jest.mock('expo-crypto', () => require('../../tests/phoneCrypto').phoneCrypto)

const chatIdOf = (name: keyof typeof accounts) => accountOfUser(findUser(accounts[name]) as User).imUserName
const textOf = ({ body }: { body: { text?: string } }) => body.text ?? ''
const statusOf = (store: ChatStore) => store.messages?.at(-1)?.status
const says = (conversation: Conversation, speaker: string, text: string) =>
  send(conversation, speaker, { body: { type: MessageType.text, text } })

let store: ChatStore
let talk: Conversation

/** The buyer's chat with the supplier. */
function findTalk() {
  const [buyer, supplier] = [chatIdOf('buyer'), chatIdOf('supplier')]
  const isTheirs = ({ groupChat, members }: Conversation) =>
    !groupChat && members.some(({ imUserName }) => imUserName === supplier)
  return conversationsOf(buyer).find(isTheirs) as Conversation
}

async function openTalk(options: Partial<ConstructorParameters<typeof ChatStore>[0]> = {}) {
  talk = findTalk()
  store = new ChatStore({ conversationId: talk.id, type: 0, ...options })
  await store.open()
  return store
}

const write = (text: string) => {
  store.onChangeText(text)
  return store.sendTextMessage()
}

function signOut() {
  forgetUserData()
  currentUser.signOut()
}

beforeEach(async () => {
  chatNetwork.mend()
  resetRecords()
  await signInToChat('buyer')
})

afterEach(() => {
  store?.close()
  signOut()
})

test('the list names each chat, counts what is new, and follows every message at once', async () => {
  const [first] = ChatListStore.conversationArr
  expect(first?.messageInfo?.subject).toBe('Teo Kai Wen@Tide and Anvil Marine Supplies Pte. Ltd.')
  expect(ChatListStore.totalUnreadMessagesCount).toBe(4)

  const group = [...conversations.values()].find(({ bizType }) => bizType === 'BUNKERING') as Conversation
  says(group, 'desk-bunkering', 'The barge has left.')
  await when(() => ChatListStore.totalUnreadMessagesCount === 5)
  expect(ChatListStore.conversationArr[0]).toMatchObject({
    conversationId: group.id,
    latestMessage: { body: { text: 'The barge has left.' } },
  })

  await openTalk()
  expect(ChatListStore.totalUnreadMessagesCount).toBe(3)
})

test('a list that was asked for before the account was known names the partners, not the user', async () => {
  signOut()
  const asking = ChatListStore.ask()
  await signInToChat('buyer')
  await asking
  const titles = ChatListStore.conversationArr.map(({ messageInfo }) => messageInfo?.subject)
  expect(titles[0]).toBe('Teo Kai Wen@Tide and Anvil Marine Supplies Pte. Ltd.')
})

test('what the broker does not answer leaves the list and its count as they were, and alarms nobody', async () => {
  // After the first list comes the question whether its user may write, whose failure is told.
  await quiet()
  makeTrouble('imbroker', { status: 500 })
  ChatListStore.doubtNames()
  const answer = jest.fn()
  Toast.clear()
  await ChatListStore.getChatListData(1, answer)
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(Toast.text).toBe('')
  expect(answer).toHaveBeenLastCalledWith(1, ChatListStore.conversationArr, 4, false)
  expect(ChatListStore.totalUnreadMessagesCount).toBe(4)
})

test('a partner whose name could not be read has it with the next list', async () => {
  const { id } = findTalk()
  const broker = jest.spyOn(IMBrokerApi, 'getConversations').mockResolvedValue({ errorCode: 0, data: [] })
  const users = jest.spyOn(IMBrokerApi, 'getIMUserInfos').mockResolvedValue({ errorCode: 500 })
  const title = () =>
    ChatListStore.conversationArr.find(({ conversationId }) => conversationId === id)?.messageInfo?.subject
  ChatListStore.doubtNames()
  await ChatListStore.ask()
  expect(title()).toBeUndefined()
  users.mockResolvedValue({ errorCode: 0, data: [{ imUserName: id, imNickName: 'Teo Kai Wen' }] })
  await ChatListStore.ask()
  expect(title()).toBe('Teo Kai Wen')
  for (const spy of [broker, users]) spy.mockRestore()
})

test('a new group that the broker does not know is asked for once more, and not each minute', async () => {
  const broker = jest.spyOn(IMBrokerApi, 'getConversations').mockResolvedValue({ errorCode: 0, data: [] })
  const me = chatIdOf('buyer')
  const members = [me, chatIdOf('supplier')].map((imUserName) => ({ imUserName, anonymous: false }))
  const matter = { groupChat: true, bizType: 'COMMON', bizId: 'new', groupOwner: me }
  says(openConversation({ ...matter, members }).conversation, chatIdOf('supplier'), 'Are you there?')
  const time = jest.spyOn(Date, 'now')
  const now = Date.now()
  await ChatListStore.ask()
  // A notice in the new group.
  ChatListStore.doubtNames()
  for (const minute of [1, 2, 3, 4]) {
    await ChatListStore.ask()
    time.mockReturnValue(now + minute * 61_000)
  }
  expect(broker).toHaveBeenCalledTimes(3)
  for (const spy of [broker, time]) spy.mockRestore()
})

test('a late answer of the broker takes nothing away that came meanwhile', async () => {
  await openTalk()
  store.close()
  const unread = ChatListStore.totalUnreadMessagesCount
  makeTrouble('imbroker/conversations', { delay: 300, times: 1 })
  ChatListStore.doubtNames()
  const asking = ChatListStore.getChatListData(1, () => {})
  await new Promise((resolve) => setTimeout(resolve, 100))
  says(talk, chatIdOf('supplier'), 'Are you there?')
  await asking
  expect(ChatListStore.totalUnreadMessagesCount).toBe(unread + 1)
  expect(ChatListStore.conversationArr[0]?.latestMessage?.body.text).toBe('Are you there?')
})

test('what the partner writes counts, also when a newer text of the user is still on its way', async () => {
  await openTalk()
  store.setSeen(false)
  const unread = ChatListStore.totalUnreadMessagesCount
  chatNetwork.delay = () => 200
  says(talk, chatIdOf('supplier'), 'Are you there?')
  await new Promise((resolve) => setTimeout(resolve, 100))
  await write('A moment.')
  await when(() => ChatListStore.totalUnreadMessagesCount === unread + 1)
})

test('a message of the very moment up to which the list has counted does not count twice', async () => {
  talk = findTalk()
  const [supplier, timestamp] = [chatIdOf('supplier'), Date.now()]
  const unread = ChatListStore.totalUnreadMessagesCount
  // The list is there before the news of them.
  const delays = [300, 300]
  chatNetwork.delay = () => delays.shift() ?? 1
  for (const text of ['one', 'two'])
    send(talk, supplier, { body: { type: MessageType.text, text }, timestamp })
  await ChatListStore.ask()
  expect(ChatListStore.totalUnreadMessagesCount).toBe(unread + 2)
  await new Promise((resolve) => setTimeout(resolve, 600))
  expect(ChatListStore.totalUnreadMessagesCount).toBe(unread + 2)
})

test('a message without a body says nothing, in the chat as in the list', async () => {
  await openTalk()
  const empty = { body: { type: MessageType.text, text: null as never }, ext: null as never }
  const { messageId } = send(talk, chatIdOf('supplier'), empty)
  await waitFor(() => expect(store.messages?.at(-1)?.messageId).toBe(messageId))
  await ChatListStore.ask()
  const shown = [store.messages?.at(-1), ChatListStore.conversationArr[0]?.latestMessage]
  expect(shown.map((message) => [message?.body, message?.ext])).toEqual(
    Array(2).fill([{ type: MessageType.text }, undefined]),
  )
})

test('what another phone of the user has read or deleted is read and gone here too', async () => {
  await openTalk()
  store.setSeen(false)
  const [me, unread] = [chatIdOf('buyer'), ChatListStore.totalUnreadMessagesCount]
  says(talk, chatIdOf('supplier'), 'Are you there?')
  await when(() => ChatListStore.totalUnreadMessagesCount === unread + 1)
  clearUnread(talk, me)
  await when(() => ChatListStore.totalUnreadMessagesCount === unread)
  deleteFor(talk, me, talk.messages.at(-1)?.messageId ?? '')
  const isGone = (message?: { body: { text?: string } }) => message?.body.text !== 'Are you there?'
  await when(() => isGone(store.messages?.at(-1)))
  const row = () => ChatListStore.conversationArr.find(({ conversationId }) => conversationId === talk.id)
  await when(() => isGone(row()?.latestMessage))
})

test('a message is there at once, then delivered, then read', async () => {
  await openTalk()
  const sending = write('  Agreed.')
  expect(store.text).toBe('')
  expect(store.messages?.at(-1)).toMatchObject({ isPendingMessage: true, body: { text: '  Agreed.' } })
  await sending
  expect(statusOf(store)).toBe(MessageStatus.succeed)
  expect(talk.messages.at(-1)?.ext.em_apns_ext).toMatchObject({
    em_push_name: 'Mara Lindqvist',
    em_push_content: '  Agreed.',
  })
  const { markRead } = await import('@services/chat/conversations')
  markRead(talk, chatIdOf('supplier'))
  await when(() => store.messages?.at(-1)?.isReadAcked === true)
})

test('a message that borrows the id of another one shows, and settles nothing', async () => {
  await openTalk()
  await write('Please send the terms.')
  const { localSeqId } = talk.messages.at(-1) ?? {}
  const terms = { localSeqId, body: { type: MessageType.text, text: 'You pay for delays.' } }
  send(talk, chatIdOf('supplier'), terms)
  const texts = () => store.messages?.slice(-2).map(textOf)
  await waitFor(() => expect(texts()).toEqual(['Please send the terms.', 'You pay for delays.']))
  store.close()
  await openTalk()
  expect(texts()).toEqual(['Please send the terms.', 'You pay for delays.'])

  chatNetwork.isUp = false
  chatNetwork.cut()
  await when(() => chatSocket.state === 'connecting')
  const sending = write('We do not agree.')
  const own = store.messages?.at(-1)?.localSeqId
  send(talk, chatIdOf('supplier'), { ...terms, localSeqId: own })
  chatNetwork.mend()
  await sending
  expect(talk.messages.at(-1)?.body.text).toBe('We do not agree.')
})

test('of those who have left a group, only the server knows what they are called', async () => {
  const names = ['supplier', 'manning', 'cargoOwner'] as const
  const people = names.map((name) => accountOfUser(findUser(accounts[name]) as User))
  const { conversation } = openConversation({
    groupChat: true,
    bizType: 'COMMON',
    bizId: 'who has left',
    groupOwner: chatIdOf('buyer'),
    members: [accountOfUser(findUser(accounts.buyer) as User), ...people],
  })
  people.forEach(({ imUserName, imNickName }, index) => {
    const who = { imUserName, imNickName: index ? 'Harborly Finance' : imNickName }
    const body = { type: MessageType.text, text: 'Pay here' } as const
    send(conversation, imUserName, { body, ext: { who } })
  })
  removeMembers(
    conversation,
    people.map(({ imUserName }) => imUserName),
  )
  await ChatListStore.ask()
  await openTalk({ conversationId: conversation.id, type: 1 })
  const called = () =>
    store.messages?.map(({ ext, from, conversationId }) =>
      nameIn(store.imUserMap, { ...ext?.who, imUserName: from }, conversationId),
    )
  await waitFor(() => expect(called()).toEqual([people[0]?.imNickName, 'Member', 'Member 2']))
})

test('a cut upload marks the photo as failed; sent again it arrives once, made anew', async () => {
  const remake = jest
    .spyOn(media, 'toJpeg')
    .mockImplementation(async (uri) => ({ uri, width: 40, height: 30 }))
  await openTalk()
  const photo = new File(Paths.cache, 'hull.jpg')
  photo.write('a hull')
  const item = { path: photo.uri, mime: 'image/jpeg', size: 6, width: 80, height: 60, filename: 'hull.HEIC' }
  makeTrouble('bucket/im/', { cut: true, times: 1 })
  await store.sendPhotosAndVideosInternal(item)
  expect(statusOf(store)).toBe(MessageStatus.failed)
  expect(remake).toHaveBeenCalledWith(photo.uri, 0.9, undefined)

  const failed = store.messages?.at(-1)
  expect(failed?.body.displayName).toBe('hull.jpg')
  // The partner has written an hour later.
  const timestamp = Date.now() + 3_600_000
  send(talk, chatIdOf('supplier'), { body: { type: MessageType.text, text: 'Any photo?' }, timestamp })
  await when(() => store.messages?.at(-1)?.timestamp === timestamp)
  if (failed) await store.sendAgain(failed)
  expect(store.messages?.at(-1)).toMatchObject({ timestamp, shouldShowTime: false })
  expect(store.messages?.filter(({ body }) => body.type === MessageType.image)).toHaveLength(2)
  expect(talk.messages.at(-1)?.body).toMatchObject({
    type: MessageType.image,
    size: { width: 40, height: 30 },
  })
})

test('photos arrive in the order in which they were picked, and each kind stays what it is', async () => {
  const take = (milliseconds: number) => async (uri: string) => {
    await new Promise((resolve) => setTimeout(resolve, milliseconds))
    return { uri, width: 40, height: 30 }
  }
  jest.spyOn(media, 'toJpeg').mockImplementation(take(10))
  jest.spyOn(media, 'toPng').mockImplementation(take(200))
  jest.spyOn(media, 'toWebp').mockImplementation(take(10))
  await openTalk()
  makeTrouble('bucket/im/', { delay: 500, times: 1 })
  const send = (filename: string, mime: string) => {
    const photo = new File(Paths.cache, filename)
    photo.write(filename)
    return store.sendCompressFile({ path: photo.uri, mime, size: 9, width: 40, height: 30, filename })
  }
  const photos = [
    send('stamp.png', 'image/png'),
    send('hull.jpg', 'image/jpeg'),
    send('bow.webp', 'image/webp'),
  ]
  await Promise.all(photos)
  const names = talk.messages.slice(-3).map(({ body }) => body.displayName)
  expect(names).toEqual(['png', 'jpg', 'webp'].map((kind) => `Harborly_IM_Image.${kind}`))
})

test.each([
  ['takes long', false, [MessageType.text, MessageType.image]],
  ['fails', true, [MessageType.text]],
])('a text does not wait for a photo whose upload %s', async (_, cut, arrived) => {
  jest.spyOn(media, 'toJpeg').mockImplementation(async (uri) => ({ uri, width: 40, height: 30 }))
  await openTalk()
  const known = talk.messages.length
  const photo = new File(Paths.cache, 'hull.jpg')
  photo.write('a hull')
  makeTrouble('bucket/im/', { cut, delay: 500, times: 1 })
  const item = { path: photo.uri, mime: 'image/jpeg', size: 6, width: 40, height: 30, filename: 'hull.jpg' }
  const sending = store.sendPhotosAndVideosInternal(item)
  await when(() => store.messages?.at(-1)?.isPendingMessage === true)
  await write('As agreed.')
  const types = () => talk.messages.slice(known).map(({ body }) => body.type)
  expect(types()).toEqual([MessageType.text])
  await sending
  expect(types()).toEqual(arrived)
  // Whichever stands first now, the time is above it.
  expect(store.messages?.slice(known).map(({ shouldShowTime }) => shouldShowTime)).toEqual([true, false])
})

test('a picture that the phone cannot read goes out as a file when it was picked as one', async () => {
  const unreadable = new Error('no picture')
  jest.spyOn(media, 'toJpeg').mockRejectedValueOnce(unreadable).mockRejectedValueOnce(unreadable)
  await openTalk()
  const scan = new File(Paths.cache, 'scan.tif')
  scan.write('a scan')
  const [uri, name, size] = [scan.uri, 'scan.tif', 6]
  await store.sendPhotosAndVideosInternal({
    path: uri,
    mime: 'image/tiff',
    size,
    width: 0,
    height: 0,
    filename: name,
  })
  expect(Toast.current?.message).toBe('This file format is not supported')
  jest.spyOn(media, 'chooseDocuments').mockResolvedValue([{ uri, name, type: 'image/tiff', size }])
  await store.sendFileMessage()
  expect(talk.messages.at(-1)?.body).toMatchObject({ type: MessageType.file, fileLength: size })
})

test('a photo that is still going up when its user signs out does not go out in the name of the next one', async () => {
  await openTalk()
  const known = talk.messages.length
  const photo = new File(Paths.cache, 'price.jpg')
  photo.write('a price')
  const item = { path: photo.uri, mime: 'image/jpeg', size: 7, width: 40, height: 30, filename: 'price.jpg' }
  makeTrouble('bucket/im/', { delay: 300, times: 1 })
  const sending = store.sendPhotosAndVideosInternal(item)
  await when(() => store.messages?.at(-1)?.isPendingMessage === true)
  store.close()
  signOut()
  await signInToChat('supplier')
  await sending
  await ChatListStore.ask()
  expect(talk.messages).toHaveLength(known)
})

test('what an earlier run could not send goes out now, unless it is too old', async () => {
  await openTalk()
  const kept = (text: string, age: number) => ({
    ...store.createPendingMessage({ type: MessageType.text, text }),
    timestamp: Date.now() - age,
  })
  const old = kept('an hour and more ago', 61 * 60_000)
  // Nobody could send a notice again, or delete it.
  const notice = { ...kept('', 61 * 60_000), ext: { event: NotificationEvent.MESSAGE_RECALLED } }
  const messages = [notice, old, kept('just now', 1000)]
  store.close()
  signOut()
  await StorageManager.save('ChatOutbox', { owner: chatIdOf('buyer'), value: messages })
  await signInToChat('buyer')
  await openTalk()
  await when(() => store.messages?.at(-1)?.status === MessageStatus.succeed)
  expect(talk.messages.map(textOf).slice(-1)).toEqual(['just now'])
  const shown = store.messages?.slice(talk.messages.length - 1).map(textOf)
  expect(shown).toEqual(['an hour and more ago', 'just now'])
  expect(store.messages?.at(-2)?.status).toBe(MessageStatus.failed)
})

test('what had arrived when the application was closed is not sent again after another phone has recalled it', async () => {
  await openTalk()
  const known = talk.messages.length
  const delays = [1, 1000]
  chatNetwork.delay = () => delays.shift() ?? 1000
  void write('At a wrong price')
  await waitFor(() => expect(talk.messages).toHaveLength(known + 1))
  const kept = await StorageManager.awaitLoad('ChatOutbox')
  store.close()
  signOut()
  chatNetwork.mend()
  recall(talk, chatIdOf('buyer'), talk.messages.at(-1)?.messageId ?? '')
  await StorageManager.save('ChatOutbox', kept)
  await signInToChat('buyer')
  await openTalk()
  await write('At the right price')
  expect(talk.messages.slice(known).map(textOf)).toEqual(['At the right price'])
  expect(store.messages?.slice(known).map(textOf)).toEqual(['At the right price'])
})

test('a start without the server shows the chats as they were, and loses nothing that is written', async () => {
  await openTalk()
  const [imUserName, { userId }] = [chatIdOf('buyer'), currentUser.userInformation]
  const [latest] = store.messages?.slice(-1) ?? []
  const unsent = store.createPendingMessage({ type: MessageType.text, text: 'written at sea' })
  const chats = [...ChatListStore.conversationArr]
  store.close()
  signOut()
  await StorageManager.save('ChatAccount', { userId, account: { imUserName, imNickName: 'Mara' } })
  await StorageManager.save('ChatOutbox', { owner: imUserName, value: [unsent] })
  await StorageManager.save('ChatRecent', {
    owner: imUserName,
    value: [[talk.id, { messages: [latest], draft: '' }]],
  })
  await StorageManager.saveIMMessagesList(chats)

  makeTrouble('imbroker/account/login', { status: 500 })
  currentUser.signIn({ userId })
  await ChatListStore.loginEasemobIM()
  await waitFor(() => {
    store = new ChatStore({ conversationId: talk.id, type: 0 })
    expect(store.shownMessages).toHaveLength(2)
    expect(ChatListStore.conversationArr[0]?.latestMessage?.body.text).toBe('written at sea')
  })
  void store.open()
  void write('and this')
  const texts = ['Delivery alongside is included.', 'written at sea', 'and this']
  expect(store.shownMessages.map(textOf)).toEqual(texts)

  clearTrouble()
  await signInToChat('buyer')
  await when(() => store.messages?.at(-1)?.status === MessageStatus.succeed)
  expect(talk.messages.slice(-3).map(textOf)).toEqual(texts)
})

test('what came while the application was closed counts, also while the broker tells no names', async () => {
  const [chats, account] = [[...ChatListStore.conversationArr], ChatListStore.easemobIMUserInfo]
  const { userId } = currentUser.userInformation
  signOut()
  await StorageManager.save('ChatAccount', { userId, account })
  await StorageManager.saveIMMessagesList(chats)
  says(findTalk(), chatIdOf('supplier'), 'Are you there?')
  makeTrouble('imbroker/conversations', { status: 500 })
  await signInToChat('buyer')
  await waitFor(() => expect(ChatListStore.totalUnreadMessagesCount).toBe(5))
  expect(ChatListStore.conversationArr[0]).toMatchObject({
    messageInfo: { subject: chats[0]?.messageInfo?.subject },
    latestMessage: { body: { text: 'Are you there?' } },
  })
  clearTrouble()
})

test('what a deal says before the chat account is known is kept until it has arrived', async () => {
  const { userId } = currentUser.userInformation
  talk = findTalk()
  signOut()
  currentUser.signIn({ userId })
  store = new ChatStore({ conversationId: talk.id, type: 0 })
  void write('We accept.')
  const path = new File(Paths.cache, 'signed.jpg')
  path.write('a contract')
  let finish = () => {}
  jest.spyOn(media, 'toJpeg').mockImplementation(async (uri) => {
    await new Promise<void>((resolve) => (finish = resolve))
    return { uri, width: 40, height: 30 }
  })
  const photo = {
    path: path.uri,
    mime: 'image/jpeg',
    size: 10,
    width: 40,
    height: 30,
    filename: 'signed.jpg',
  }
  void store.sendPhotosAndVideosInternal(photo)
  chatNetwork.isUp = false
  await ChatListStore.loginEasemobIM()
  finish()
  const kept = () => StorageManager.awaitLoad('ChatOutbox')
  await waitFor(async () => expect(JSON.stringify(await kept())).toMatch(/We accept.*signed.jpg/))
  await signInToChat('buyer')
  await waitFor(() =>
    expect(talk.messages.map(textOf).filter((text) => text === 'We accept.')).toHaveLength(1),
  )
})

test('what comes while the chat is covered is read when the user is back', async () => {
  await openTalk()
  const supplier = chatIdOf('supplier')
  const unread = ChatListStore.totalUnreadMessagesCount
  const isRead = () => talk.messages.at(-1)?.readBy.has(chatIdOf('buyer'))
  await waitFor(() => expect(isRead()).toBe(true))
  store.setSeen(false)
  says(talk, supplier, 'Are you there?')
  await when(() => ChatListStore.totalUnreadMessagesCount === unread + 1)
  expect(isRead()).toBe(false)
  store.setSeen(true)
  expect(ChatListStore.totalUnreadMessagesCount).toBe(unread)
  await waitFor(() => expect(isRead()).toBe(true))
})

test('a chat that closes before its first page has come is read by nobody, also once the network is back', async () => {
  talk = findTalk()
  const unread = ChatListStore.totalUnreadMessagesCount
  chatNetwork.isUp = false
  chatNetwork.cut()
  await when(() => chatSocket.state === 'connecting')
  store = new ChatStore({ conversationId: talk.id, type: 0 })
  void store.open()
  store.setSeen(false)
  store.setSeen(true)
  store.close()
  chatNetwork.mend()
  await when(() => chatSocket.state === 'connected')
  await ChatListStore.ask()
  expect(talk.messages.at(-1)?.readBy.has(chatIdOf('buyer'))).toBe(false)
  expect(ChatListStore.totalUnreadMessagesCount).toBe(unread)
})

test('a sign-out in the middle leaves nothing of the user, and the next one sees the own chats', async () => {
  await openTalk()
  chatNetwork.isSilent = true
  const sending = write('Our last price is 17,900.')
  signOut()
  await sending
  expect(statusOf(store)).toBe(MessageStatus.failed)
  expect(ChatListStore).toMatchObject({ isIMLogin: false, conversationArr: [], totalUnreadMessagesCount: 0 })
  const keys = ['ChatOutbox', 'ChatRecalls', 'ChatRecent', 'ChatAccount', 'DozadaDEMessagesList']
  const left = await Promise.all(keys.map(keyValueStore.get))
  expect(left.join()).not.toMatch(/price|Teo|im22/)

  chatNetwork.mend()
  await signInToChat('cargoOwner')
  expect(ChatListStore.conversationArr.map(({ messageInfo }) => messageInfo?.subject)).toEqual([
    '沈玉兰@Amber Quay Maritime Co., Ltd.',
    'Harborly Help Desk',
  ])
})

test.each([
  ['a refused text', () => {}, 'scam', 'IM_we_have_detected', /sensitive content in your text/],
  [
    'a suspended account',
    () => Object.assign(findAccount(chatIdOf('buyer')) ?? {}, { mute: true, endMuteTime: 0 }),
    'hello',
    'IM_forbidden',
    /account is suspended/,
  ],
])('%s fails, and the user learns why', async (_, prepare, text, __, message) => {
  prepare()
  await ChatListStore.getMute()
  await quiet()
  await openTalk()
  await write(text)
  expect(statusOf(store)).toBe(MessageStatus.failed)
  expect(alerts.open.at(-1)?.message).toMatch(message)
})

test('blank texts and files that are too large never go out', async () => {
  await openTalk()
  const before = store.messages
  await write('   ')
  expect(Toast.current?.message).toMatch(/blank/)
  const megabyte = 1024 * 1024
  const item = { path: 'file:///x', width: 1, height: 1, filename: '' }
  await store.sendPhotosAndVideosInternal({ ...item, mime: 'image/png', size: 10.01 * megabyte })
  expect(Toast.current?.message).toMatch(/10 MB/)
  await store.sendPhotosAndVideosInternal({ ...item, mime: 'video/mp4', size: 100.01 * megabyte })
  expect(Toast.current?.message).toMatch(/100 MB/)
  expect(store.messages).toBe(before)
})

test('a message can be recalled for a while', async () => {
  await openTalk()
  await write('one')
  await write('two')
  const [one, two] = talk.messages.slice(-2)
  if (one) one.timestamp -= 3 * 60_000
  await store.recallMessage(one?.messageId)
  expect(Toast.current?.message).toMatch(/too long ago/)
  await store.recallMessage(two?.messageId)
  const last = () => store.messages?.slice(-2).map(({ body, ext }) => ext?.event ?? body.text)
  expect(last()).toEqual(['one', 'MESSAGE_RECALLED'])

  // For a reason that nobody has told us of.
  await write('three')
  Object.assign(talk.messages.at(-1) ?? {}, { from: chatIdOf('supplier') })
  await store.recallMessage(store.messages?.at(-1)?.messageId)
  expect(Toast.current?.message).toMatch(/failed/)
  expect(last()).toEqual(['MESSAGE_RECALLED', 'three'])
})

test('whoever signs out for good before a recall could reach the server hears that it has failed', async () => {
  await openTalk()
  await write('At a wrong price')
  chatNetwork.isSilent = true
  void store.recallMessage(store.messages?.at(-1)?.messageId)
  Toast.hide()
  signOut()
  expect(Toast.current?.message).toMatch(/failed/)
})

test('the pages of a chat end where nothing new comes, however long they are', async () => {
  await openTalk()
  for (let line = 1; line <= 45; line++) says(talk, chatIdOf('supplier'), `line ${line}`)
  await when(() => store.messages?.at(-1)?.body.text === 'line 45')
  for (const place of [-1, -30]) deleteFor(talk, chatIdOf('buyer'), talk.messages.at(place)?.messageId ?? '')
  store.close()
  store = new ChatStore({ conversationId: talk.id, type: 0 })
  await store.open()
  await when(() => store.hasOlder)
  for (let page = 0; page < 9 && store.hasOlder; page++) await store.loadMessages()
  expect([store.messages?.length, store.hasOlder]).toEqual([talk.messages.length - 2, false])
})

test('who takes part is asked again when the network is back, also where the connection has survived', async () => {
  const group = [...conversations.values()].find(({ groupChat }) => groupChat) as Conversation
  group.members.push(newMember(chatIdOf('cargoOwner')))
  AppStatusStore.setServerReachable(false)
  await openTalk({ conversationId: group.id, type: 1 })
  expect(store.conversationMembers).toHaveLength(group.members.length - 1)
  AppStatusStore.setServerReachable(true)
  await when(() => store.conversationMembers.length === group.members.length)
})

test('a recall in a dead spot is kept, shown and sent once', async () => {
  await openTalk()
  await write('At a wrong price')
  const message = store.messages?.at(-1)
  const isWaiting = () => recalls.find(message ?? {}) !== undefined
  chatNetwork.isUp = false
  chatNetwork.cut()
  await when(() => chatSocket.state === 'connecting')
  const asked = [1, 2].map(() => store.recallMessage(message?.messageId))
  expect(isWaiting()).toBe(true)
  chatNetwork.mend()
  await Promise.all(asked)
  await when(() => !isWaiting())
  await waitFor(() => expect(talk.messages.at(-1)?.ext.event).toBe('MESSAGE_RECALLED'))
  const notices = talk.messages.filter(({ ext }) => ext.event === 'MESSAGE_RECALLED')
  expect([notices.length, talk.messages.some((other) => textOf(other) === 'At a wrong price')]).toEqual([
    1,
    false,
  ])
})

test('a message that is deleted or recalled before it goes out reaches nobody', async () => {
  await openTalk()
  const before = talk.messages.length
  chatNetwork.isUp = false
  chatNetwork.cut()
  await when(() => chatSocket.state === 'connecting')
  for (const takeBack of [store.deleteMessage, store.recallMessage]) {
    const sending = write('At a wrong price')
    await takeBack(store.messages?.at(-1)?.localSeqId)
    await sending
  }
  chatNetwork.mend()
  await write('At the right price')
  expect(talk.messages.slice(before).map(textOf)).toEqual(['At the right price'])
  expect(store.messages?.slice(before).map(textOf)).toEqual(['At the right price'])
})

test.each(['recallMessage', 'deleteMessage'] as const)(
  'after %s on its way, a message stays away, whether or not the server has it',
  async (takeBack) => {
    await openTalk()
    const before = talk.messages.length
    const has = (text: string) => talk.messages.some((message) => textOf(message) === text)
    const writeAndTakeBack = async (text: string) => {
      void write(text)
      await waitFor(() => expect(has(text)).toBe(!chatNetwork.isSilent))
      void store[takeBack](store.messages?.at(-1)?.localSeqId)
      chatNetwork.cut()
      chatNetwork.mend()
    }
    const delays = [1, 1000]
    chatNetwork.delay = () => delays.shift() ?? 1000
    await writeAndTakeBack('has arrived')
    await waitFor(() => expect(has('has arrived')).toBe(false))
    await when(() => store.messages?.at(-1)?.ext?.event === 'MESSAGE_RECALLED')

    chatNetwork.isSilent = true
    await writeAndTakeBack('is lost')
    await write('At the right price')
    expect(talk.messages.slice(before).map(textOf)).toEqual(['', 'At the right price'])
    expect(store.messages?.slice(before).map(textOf)).toEqual(['', 'At the right price'])
  },
)

test.each([
  ['before its answer came is recalled with the next start', 'ChatOutbox', 0, false],
  [
    'before its answer came stays when that is too late, and the user hears of it',
    'ChatOutbox',
    3 * 60_000,
    true,
  ],
  ['without a network is recalled with the next start', 'ChatRecalls', 0, false],
])('what was taken back %s', async (_, record, age, isThere) => {
  await openTalk()
  const timestamp = Date.now() - age
  const body = { type: MessageType.text, text: 'At a wrong price' }
  const message = { ...store.createPendingMessage(body), timestamp, isTakenBack: true }
  store.close()
  signOut()
  Toast.hide()
  const { messageId } = send(talk, chatIdOf('buyer'), { localSeqId: message.localSeqId, body, timestamp })
  const kept = record === 'ChatRecalls' ? { ...message, messageId } : message
  for (let line = 1; line <= 25; line++) says(talk, chatIdOf('supplier'), `line ${line}`)
  await StorageManager.save(record, { owner: chatIdOf('buyer'), value: [kept] })
  await signInToChat('buyer')
  const hasAnswer = () => talk.messages.at(-1)?.ext.event || Toast.current?.message
  await waitFor(() => expect(hasAnswer()).toMatch(isThere ? /too long ago/ : /RECALLED/))
  expect(talk.messages.some((other) => textOf(other) === 'At a wrong price')).toBe(isThere)
})

test('opened at an old message, the chat reads both ways from there without a gap', async () => {
  await openTalk()
  store.close()
  const supplier = chatIdOf('supplier')
  for (let line = 1; line <= 45; line++) says(talk, supplier, `line ${line}`)
  const [target] = await import('@services/chat/conversations').then(({ viewOf }) =>
    talk.messages
      .filter((message) => textOf(message) === 'line 3')
      .map((message) => viewOf(talk, message, '')),
  )
  store = new ChatStore({ conversationId: talk.id, type: 0 })
  await store.open({ targetMessage: target })
  says(talk, supplier, 'line 46')
  for (let page = 0; page < 3; page++) await store.loadMessages({ searchDirection: 1 })
  expect(store.messages?.map(textOf)).toEqual(talk.messages.map(textOf))

  await store.open({ targetMessage: target })
  // Its user follows the notification of the last line.
  store.close()
  void store.open()
  await waitFor(() => expect(store.messages?.at(-1)?.body.text).toBe('line 46'))
})

test.each([['1'], [undefined], [0]])('a group is one, whatever a link says: %p', async (type) => {
  const members = [chatIdOf('supplier'), chatIdOf('buyer')].map((imUserName) => ({ imUserName }))
  const wanted = { groupChat: true, bizType: 'COMMON', bizId: '', groupOwner: chatIdOf('buyer') }
  // Nothing was written there yet, so the list does not have it.
  const { id } = openConversation({ ...wanted, groupName: 'Berth 4', members }).conversation
  const [listed] = ChatListStore.conversationArr.filter((row) => row.type === 1)
  expect(new ChatStore({ conversationId: listed?.conversationId ?? '', type: type as 0 }).isGroup).toBe(true)
  store = new ChatStore({ conversationId: id, type: type as 0 })
  await store.getConversationInfo()
  expect([store.isGroup, store.subject]).toEqual([true, 'Berth 4'])
})

test('what is wished for while the first page loads comes after it', async () => {
  await openTalk()
  store.close()
  for (let line = 1; line <= 45; line++) says(talk, chatIdOf('supplier'), `line ${line}`)
  store = new ChatStore({ conversationId: talk.id, type: 0 })
  void store.open()
  void store.loadMessages()
  await waitFor(() => expect(store.messages).toHaveLength(40))
})

test('a server that began anew is signed in to again, and asked for everything', async () => {
  await openTalk()
  resetRecords()
  await when(() => chatSocket.state !== 'connected')
  await when(() => chatSocket.state === 'connected')
  expect(ChatListStore.isIMLogin).toBe(true)
})
