import { accountOfDevice, accountOfUser, deskOf } from '@services/chat/accounts'
import { conversationsOf, openConversation, takeOver } from '@services/chat/conversations'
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

jest.mock('expo-crypto', () => require('../../tests/phoneCrypto').phoneCrypto)

let store: ChatStore

async function openChat(conversationId = '') {
  store = new ChatStore({ conversationId, type: 0 })
  await store.open()
}

function write(text: string) {
  store.onChangeText(text)
  return store.sendTextMessage()
}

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

beforeEach(async () => {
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

test('what a guest could not send has failed once he has signed in, and goes out when he says so', async () => {
  await expire()
  const members = [accountOfDevice(getUniqueID()), deskOf('COMMON') ?? accountOfDevice('')]
  const { conversation } = openConversation({
    ...{ groupChat: false, bizType: 'COMMON', bizId: '', groupOwner: myChatId(), members },
  })
  await openChat(conversation.id)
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
