import { accountOfDevice, accountOfUser, deskOf } from '@services/chat/accounts'
import {
  type Conversation,
  conversationsOf,
  openConversation,
  send,
  takeOver,
} from '@services/chat/conversations'
import { resetRecords } from '@services/records/lists'
import { accounts, findUser, type User } from '@services/records/users'
import { waitFor } from '@testing-library/react-native'
import { runInAction, when } from 'mobx'
import { TokenManager } from '@/core/session/TokenManager'
import { getUniqueID, loadDeviceId } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { forgetUserData, hideUserData } from '@/core/user/userData'
import { chatNetwork } from '../../tests/chatLine'
import { signInToChat } from '../../tests/chatUser'
import { ChatStore } from './ChatStore'
import { myChatId } from './chatAccount'
import { MessageStatus, MessageType } from './client/IMConstant'
import { recentChats } from './messages/recentChats'

jest.mock('expo-crypto', () => require('../../tests/phoneCrypto').phoneCrypto)

/** Ends each upload, in the order in which they began. */
const uploads: (() => void)[] = []
jest.mock('@/common/files/objectStore', () => ({
  putIntoStore: (_address: string, ossFileName: string) =>
    new Promise((resolve) => uploads.push(() => resolve({ remoteUri: 'im/hull.jpg', ossFileName }))),
}))

let store: ChatStore

async function openChat(conversationId = '') {
  store = new ChatStore({ conversationId, type: 0 })
  await store.open()
}

function write(text: string) {
  store.onChangeText(text)
  return store.sendTextMessage()
}

const postPhoto = () =>
  store.post({ type: MessageType.image, localPath: 'file:///hull.jpg', displayName: 'hull.jpg' }, 'Photo')
const photosIn = ({ messages }: Conversation) =>
  messages.filter(({ body }) => body.remotePath === 'im/hull.jpg').length

/** The chat goes on with a guest by itself. */
async function expire() {
  store?.close()
  TokenManager.terminate()
  runInAction(() => {
    hideUserData()
    currentUser.signOut()
  })
  await when(() => myChatId().startsWith('guest'))
  // What the phone keeps for guests is read.
  await new Promise((resolve) => setTimeout(resolve, 50))
}

/** With the customer service. */
async function openAsGuest() {
  await expire()
  const desk = deskOf('COMMON') ?? accountOfDevice('')
  const { conversation } = openConversation({
    groupChat: false,
    bizType: 'COMMON',
    bizId: '',
    groupOwner: myChatId(),
    members: [accountOfDevice(getUniqueID()), desk],
  })
  await openChat(conversation.id)
  const say = (text: string) =>
    send(conversation, desk.imUserName, { body: { type: MessageType.text, text } })
  return { conversation, say }
}

beforeEach(async () => {
  uploads.length = 0
  chatNetwork.mend()
  resetRecords()
  await loadDeviceId()
  await signInToChat('buyer')
})

afterEach(() => {
  store.close()
  forgetUserData()
  currentUser.signOut()
})

test('what still waits when a session expires goes out when its user is back', async () => {
  const [talk] = conversationsOf(myChatId())
  await openChat(talk?.id)
  chatNetwork.isSilent = true
  void write('We accept your price.')
  await expire()
  chatNetwork.mend()
  await signInToChat('buyer')
  await waitFor(() => expect(talk?.messages.at(-1)?.body.text).toBe('We accept your price.'))
})

test('what its user was writing when the session expired stands there again', async () => {
  const [talk] = conversationsOf(myChatId())
  await openChat(talk?.id)
  recentChats.keep(store.conversationId, 'We accept your')
  await expire()
  await signInToChat('buyer')
  await waitFor(() => expect(recentChats.of(store.conversationId).draft).toBe('We accept your'))
})

test('what a guest could not send has failed once he has signed in, and goes out when he says so', async () => {
  const { conversation } = await openAsGuest()
  chatNetwork.isSilent = true
  void write('Is my order on its way?')
  const user = findUser(accounts.buyer) as User
  takeOver(getUniqueID(), user, () => false)
  chatNetwork.mend()
  await signInToChat('buyer')
  await waitFor(() => expect(store.messages?.at(-1)?.status).toBe(MessageStatus.failed))
  expect(conversation.messages).toEqual([])
  const [failed] = store.messages?.slice(-1) ?? []
  if (failed) await store.sendAgain(failed)
  const { imUserName: from } = accountOfUser(user)
  const body = { type: MessageType.text, text: 'Is my order on its way?' }
  expect(conversation.messages).toMatchObject([{ from, body }])
})

test('what is written while a guest signs in stands in the chat that he has open', async () => {
  const { say } = await openAsGuest()
  say('How can we help?')
  await waitFor(() => expect(store.messages).toHaveLength(1))
  takeOver(getUniqueID(), findUser(accounts.buyer) as User, () => false)
  say('Your order leaves on Friday.')
  await signInToChat('buyer')
  say('Shall we book it?')
  const said = ['How can we help?', 'Your order leaves on Friday.', 'Shall we book it?']
  await waitFor(() => expect(store.messages?.map(({ body }) => body.text)).toEqual(said))
})

test.each([
  ['first', 0, 1],
  ['last', 1, 0],
])(
  'a photo that goes up again after a new sign-in arrives once, also when the old upload ends %s',
  async (_, first, last) => {
    const [talk] = conversationsOf(myChatId()) as [Conversation]
    await openChat(talk.id)
    void postPhoto()
    await waitFor(() => expect(uploads).toHaveLength(1))
    await expire()
    await signInToChat('buyer')
    await waitFor(() => expect(uploads).toHaveLength(2))
    uploads[first]?.()
    await waitFor(() => expect(photosIn(talk)).toBe(1))
    uploads[last]?.()
    await new Promise((resolve) => setTimeout(resolve, 100))
    expect(photosIn(talk)).toBe(1)
  },
)

test('a photo that is recalled while it goes up again is gone where it had arrived', async () => {
  const [talk] = conversationsOf(myChatId()) as [Conversation]
  await openChat(talk.id)
  void postPhoto()
  await waitFor(() => expect(uploads).toHaveLength(1))
  chatNetwork.delay = () => 200
  uploads[0]?.()
  await waitFor(() => expect(photosIn(talk)).toBe(1))
  chatNetwork.cut()
  chatNetwork.mend()
  await expire()
  await signInToChat('buyer')
  await waitFor(() => expect(uploads).toHaveLength(2))
  store.close()
  await openChat(talk.id)
  await store.recallMessage(store.messages?.at(-1)?.localSeqId)
  await waitFor(() => expect(photosIn(talk)).toBe(0))
  uploads[1]?.()
  await new Promise((resolve) => setTimeout(resolve, 1000))
  expect(photosIn(talk)).toBe(0)
})
