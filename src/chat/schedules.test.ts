import { type Account, accountOfUser } from '@services/chat/accounts'
import { type Conversation, conversations, openConversation, send } from '@services/chat/conversations'
import { accounts, findUser } from '@services/records/users'
import { forgetUserData } from '@/core/user/userData'
import { chatNetwork } from '../../tests/chatLine'
import { virtualTime } from '../../tests/virtualTime'
import { ChatListStore } from './ChatListStore'
import { ChatStore } from './ChatStore'
import { chatAccount } from './chatAccount'
import { chatSocket } from './client/ChatSocket'
import { ChatType, MessageStatus, MessageType } from './client/IMConstant'
import { IMBrokerApi } from './IMBrokerApi'

jest.mock('expo-crypto', () => require('../../tests/phoneCrypto').phoneCrypto)

const SCHEDULES = Number(process.env.SCHEDULES || 2000)
const seed = Number(process.env.SEED || Date.now() % 1_000_000)

/** The same numbers for the same seed. */
function dice(state: number) {
  const roll = () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296
  }
  return {
    roll,
    upTo: (most: number) => Math.floor(roll() * most),
    happens: (share: number) => roll() < share,
  }
}

const accountFor = (email: string) => accountOfUser(findUser(email) as never) as Account

beforeAll(() => {
  virtualTime.start()
  // The broker only names the people.
  jest.spyOn(IMBrokerApi, 'getChatGroupInfos').mockResolvedValue({ errorCode: 0, data: [] })
  jest.spyOn(console, 'warn').mockImplementation()
  ChatListStore.uploadConversationList = () => {}
})

async function run(number: number) {
  const { roll, upTo, happens } = dice(number)
  jest.spyOn(Math, 'random').mockImplementation(roll)
  const [me, partner] = [accountFor(accounts.buyer), accountFor(accounts.supplier)]
  const { conversation } = openConversation({
    groupChat: true,
    bizType: 'COMMON',
    bizId: String(number),
    groupOwner: me.imUserName,
    members: [me, partner],
  })
  const written: string[] = []
  const signIn = () => {
    chatAccount.set({ imUserName: me.imUserName, imNickName: me.imNickName })
    chatSocket.connect(me.imUserName, me.imPassword, '')
  }
  const open = () => {
    const opened = new ChatStore({ conversationId: conversation.id, type: ChatType.group })
    void opened.open()
    return opened
  }
  const say = (speaker: Account, text: string) =>
    send(conversation, speaker.imUserName, { body: { type: MessageType.text, text } })

  for (let index = upTo(30); index > 0; index--) say(partner, `before ${index}`)
  chatNetwork.delay = () => 1 + upTo(happens(0.1) ? 3000 : 150)
  chatNetwork.doubles = () => happens(0.05)
  signIn()
  let store = open()

  const faults = [
    () => chatNetwork.cut(),
    () => {
      chatNetwork.isUp = !chatNetwork.isUp
      chatNetwork.cut()
    },
    () => {
      chatNetwork.isSilent = !chatNetwork.isSilent
    },
    () => void store.loadMessages(),
    () => {
      store.close()
      store = open()
    },
  ]
  for (let step = 8 + upTo(20); step > 0; step--) {
    if (happens(0.45)) {
      written.push(`mine ${written.length}`)
      store.onChangeText(written.at(-1) ?? '')
      void store.sendTextMessage()
    } else if (happens(0.5)) say(partner, `theirs ${step}`)
    else faults[upTo(faults.length)]?.()
    await virtualTime.pass(upTo(happens(0.15) ? 40_000 : 600))
  }
  const isSignedOut = happens(0.1)
  if (isSignedOut) forgetUserData()
  chatNetwork.mend()
  // The phone notices that the network is back.
  chatSocket.wake()
  await virtualTime.pass(15_000)
  verify(store, conversation, written, isSignedOut)
  store.close()
  forgetUserData()
  await virtualTime.pass(1000)
  conversations.delete(conversation.id)
}

function verify(store: ChatStore, { messages }: Conversation, written: string[], isSignedOut: boolean) {
  const textOf = ({ body }: { body: { text?: string } }) => body.text ?? ''
  const shown = store.messages ?? []
  const arrived = messages.map(textOf)
  const mine = arrived.filter((text) => text.startsWith('mine'))
  // Once, and in the order in which they were written.
  expect(mine).toEqual(written.filter((text) => mine.includes(text)))
  expect(shown.filter(({ status }) => status === MessageStatus.pending)).toEqual([])
  if (isSignedOut) return
  const failed = shown.filter(({ status }) => status === MessageStatus.failed).map(textOf)
  expect([...mine, ...failed].sort()).toEqual([...written].sort())
  const delivered = shown.filter(({ status }) => status === MessageStatus.succeed).map(textOf)
  expect(delivered).toEqual(arrived.slice(-delivered.length))
  expect(delivered.length).toBeGreaterThanOrEqual(Math.min(20, arrived.length))
}

test('whatever the connection does, every message is there once and in order, or marked as failed', async () => {
  for (let number = seed; number < seed + SCHEDULES; number++)
    await run(number).catch((error: Error) => {
      error.message = `SEED=${number} SCHEDULES=1\n${error.message}`
      throw error
    })
}, 120_000)
