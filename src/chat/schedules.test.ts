/*
 * Plays random but repeatable schedules of messages, recalls and connection faults on two separate
 * copies of the chat application, and compares what they show with what the simulated server
 * holds. A schedule follows from one number, runs on virtual time, and is judged by verify and
 * verifyUnread once the network is mended and things have settled. The tests after it play fixed
 * stories: writing offline, a dying line, a late answer, slow uploads. They all share chatNetwork,
 * so a setting stays in force for later tests until one of them changes it.
 */
import { type Account, accountOfUser } from '@services/chat/accounts'
import {
  type Conversation,
  conversations,
  conversationsOf,
  memberOf,
  openConversation,
  recall,
  send,
} from '@services/chat/conversations'
import { accounts, findUser } from '@services/records/users'
import { FileUploader } from '@/common/files/FileUploader'
import { chatNetwork } from '../../tests/chatLine'
import { virtualTime } from '../../tests/virtualTime'
import type { ChatStore } from './ChatStore'
import { ChatType, MessageStatus, MessageType } from './client/IMConstant'
import type { RecallAnswer } from './messages/Recalls'

// Jest lifts this call above the imports, so the factory has to load its module itself instead of
// using an imported name.
jest.mock('expo-crypto', () => require('../../tests/phoneCrypto').phoneCrypto)

/**
 * Only a missing or empty variable gives the default. SCHEDULES=0 arrives as the text '0', which
 * counts as present, so then only the KNOWN numbers are run.
 */
const SCHEDULES = Number(process.env.SCHEDULES || 1000)
/** The same ones at each run. Whoever changes the chat looks at others too: `SEED=70000 npx jest schedules`. */
const seed = Number(process.env.SEED || 1)
/**
 * One takes back what the screen did not know to have arrived; in the next, times run out while a chat is read; in the
 * last, a message that came before its page is taken back while the connection is away.
 */
const KNOWN = [414_412, 398_083, 273_921]

/** The same numbers for the same seed. */
function dice(state: number) {
  // Moves a 32-bit state on and mixes its bits. The last shift makes the result unsigned, so that
  // dividing by 2 to the power of 32 gives a number from 0 up to, but never, 1, like Math.random.
  const roll = () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296
  }
  return {
    roll,
    // The bound itself is never reached: upTo(2) is 0 or 1, which suits an index into a list of
    // two.
    upTo: (most: number) => Math.floor(roll() * most),
    happens: (share: number) => roll() < share,
  }
}

const accountFor = (email: string) => accountOfUser(findUser(email) as never) as Account

type Phone = typeof import('./ChatListStore') &
  typeof import('./ChatStore') &
  typeof import('./chatAccount') &
  typeof import('./client/ChatSocket') &
  typeof import('./IMBrokerApi') &
  typeof import('./messages/Recalls') &
  typeof import('@/core/user/userData')

/** The application once more, with nothing in common but the server. */
function startPhone() {
  let phone = {} as Phone
  // Modules loaded in here get a registry of their own, so each phone has its own stores, socket
  // and account. The callback runs at once, and phone is filled when isolateModules returns.
  jest.isolateModules(() => {
    phone = {
      ...require('./ChatListStore'),
      ...require('./ChatStore'),
      ...require('./chatAccount'),
      ...require('./client/ChatSocket'),
      ...require('./IMBrokerApi'),
      ...require('./messages/Recalls'),
      ...require('@/core/user/userData'),
    }
  })
  // The broker only names the people.
  jest.spyOn(phone.IMBrokerApi, 'getChatGroupInfos').mockResolvedValue({ errorCode: 0, data: [] })
  jest.spyOn(phone.IMBrokerApi, 'getIMUserInfos').mockResolvedValue({ errorCode: 0, data: [] })
  return phone
}

/** Both belong to the same user. */
let phones: [own: Phone, second: Phone]

beforeAll(() => {
  virtualTime.start()
  jest.spyOn(console, 'warn').mockImplementation()
})
// Whether a server gives signs of life is learnt once: each test has another one.
beforeEach(() => {
  phones = [startPhone(), startPhone()]
})

/**
 * Plays one schedule from start to clean-up. All chance comes from one row of numbers, so one more
 * draw anywhere shifts every later one, and the KNOWN numbers would then tell other stories.
 */
async function run(number: number, isPlain: boolean) {
  Object.assign(chatNetwork, { isPlain, echoes: !isPlain })
  const [own, second] = phones
  const { roll, upTo, happens } = dice(number)
  // The application's own calls to Math.random draw from the same row, which makes them repeatable
  // too.
  jest.spyOn(Math, 'random').mockImplementation(roll)
  const [me, partner] = [accountFor(accounts.buyer), accountFor(accounts.supplier)]
  // The number is part of the id, so schedule 7 has the conversations '7' and '7 aside'. The first
  // is the one on the screen; in the second only the partner writes.
  const [conversation, aside] = ['', ' aside'].map(
    (name) =>
      openConversation({
        groupChat: true,
        bizType: 'COMMON',
        bizId: `${number}${name}`,
        groupOwner: me.imUserName,
        members: [me, partner],
      }).conversation,
  ) as [Conversation, Conversation]
  // While this is true, about one in ten answers with the conversation list carries an error code.
  // It is switched off before the final check, so that the lists can recover.
  let isBad = true
  const written: string[] = []
  const unwanted = new Set<string>()
  const recalled = new Set<string>()
  let refusals = 0
  // Counts the recalls that were answered with an error, since their messages may rightly still be
  // on the server at the end.
  const answers = own.recalls.answers.subscribe<RecallAnswer>(own.RECALL_ANSWERED, ({ code }) => {
    refusals += Number(code !== 0)
  })
  const signIn = ({ IMBrokerApi, chatAccount, chatSocket, ChatListStore }: Phone) => {
    // The list is made up before the wait, so it can be up to two seconds out of date when it
    // reaches the phone.
    jest.spyOn(IMBrokerApi, 'getConversations').mockImplementation(async (reader) => {
      const data = conversationsOf(reader).map(({ id }) => ({ conversationId: id, groupId: id }))
      await new Promise((resolve) => setTimeout(resolve, upTo(2000)))
      return { errorCode: Number(isBad && happens(0.1)), data }
    })
    chatAccount.set({ imUserName: me.imUserName, imNickName: me.imNickName })
    chatSocket.connect(me.imUserName, me.imPassword, '')
    void ChatListStore.getChatListData(1, () => {})
  }
  // Without arguments this opens the main conversation on the first phone. Opening is not awaited,
  // so the next steps can fall into the middle of it.
  const open = ({ ChatStore } = own, { id } = conversation) => {
    const opened = new ChatStore({ conversationId: id, type: ChatType.group })
    void opened.open()
    return opened
  }
  const say = (speaker: Account, text: string, where = conversation) =>
    send(where, speaker.imUserName, { body: { type: MessageType.text, text } })
  // Takes back the newest own message on the screen: seven times in ten for everybody, otherwise
  // only for this user. The text is noted before the outcome is known, because from then on the
  // user does not want to see it as failed.
  const takeBack = () => {
    const message = store.shownMessages.findLast(({ body }) => body.text?.startsWith('mine'))
    const isRecall = happens(0.7)
    if (message?.body.text) unwanted.add(message.body.text)
    if (message?.body.text && isRecall) recalled.add(message.body.text)
    void (isRecall ? store.recallMessage : store.deleteMessage)(message?.localSeqId)
  }
  // Happens on the server, without the phone having asked. Nothing is noted, since verify compares
  // the screen with what the server still holds.
  const takeTheirsBack = (where: Conversation) => {
    const message = where.messages.findLast(({ from }) => from === partner.imUserName)
    if (message) recall(where, partner.imUserName, message.messageId)
  }

  // From 0 to 29 messages that are there before either phone signs in.
  for (let index = upTo(30); index > 0; index--) say(partner, `before ${index}`)
  // Usually 1 to 150 milliseconds; one time in ten the range goes up to 3000.
  chatNetwork.delay = () => 1 + upTo(happens(0.1) ? 3000 : 150)
  chatNetwork.doubles = () => happens(0.05)
  phones.forEach(signIn)
  let store = open()
  let elsewhere: ChatStore | undefined
  // Once true it stays true: after the second phone has opened the other conversation, its unread
  // count can no longer be foretold here.
  let hasReadAside = false

  // Each has the same chance of being picked. They look up store when they are called, so after a
  // reopening they work on the new one.
  const faults = [
    () => chatNetwork.cut(),
    () => {
      // Every second visit brings the network up again; the lines are cut either way.
      chatNetwork.isUp = !chatNetwork.isUp
      chatNetwork.cut()
    },
    () => {
      // Without signs of life nobody notices.
      chatNetwork.isSilent = !chatNetwork.isSilent && !isPlain
    },
    () => void store.loadMessages(),
    () => {
      // Closed first, so that the first phone never has two open stores for this conversation.
      store.close()
      store = open()
    },
    () => void own.ChatListStore.getChatListData(1, () => {}),
    () => [...chatNetwork.lines][upTo(2)]?.end(),
    // The second phone reads a chat, or is put away.
    () => {
      elsewhere?.close()
      // Drawn also when the chat is only being put away, so both cases use up the same number of
      // draws.
      const chat = happens(0.5) ? aside : conversation
      elsewhere = elsewhere ? undefined : open(second, chat)
      hasReadAside ||= elsewhere?.conversationId === aside.id
    },
    () => store.setSeen(happens(0.5)),
    takeBack,
    () => takeTheirsBack(conversation),
    () => takeTheirsBack(aside),
  ]
  // Between 8 and 27 steps. In 45 of 100 the user writes; the remaining 55 are shared equally
  // between the partner and a fault, 27.5 each.
  for (let step = 8 + upTo(20); step > 0; step--) {
    if (happens(0.45)) {
      // The running number makes each text unique, so verify can see from the texts alone whether
      // one is missing, doubled or out of order.
      written.push(`mine ${written.length}`)
      store.onChangeText(written.at(-1) ?? '')
      void store.sendTextMessage()
    } else if (happens(0.5)) say(partner, `theirs ${step}`, happens(0.3) ? aside : conversation)
    else faults[upTo(faults.length)]?.()
    // Mostly under 0.6 seconds, so that steps overlap. Now and then it is up to 40 seconds, which
    // is longer than the 20 a message has to be sent.
    await virtualTime.pass(upTo(happens(0.15) ? 40_000 : 600))
  }
  const isSignedOut = happens(0.1)
  // Signing out comes before the network is mended, so whatever is still waiting then belongs to a
  // user who has left.
  if (isSignedOut) own.forgetUserData()
  isBad = false
  chatNetwork.mend()
  // The phone notices that the network is back.
  for (const { chatSocket } of phones) chatSocket.wake()
  // Nothing new happens in these 30 seconds. What is under way has to arrive or fail in this time,
  // since verify accepts no pending message.
  await virtualTime.pass(30_000)
  verify(store, conversation, written, unwanted, isSignedOut)
  // A recalled text may remain on the server only if its recall was refused: with two left and one
  // refusal, a recall was lost without the user being told.
  const left = conversation.messages.filter(({ body }) => recalled.has(body.text ?? ''))
  if (!isSignedOut) expect(left.length).toBeLessThanOrEqual(refusals)
  answers.remove()
  // Nobody has opened this conversation, and all that is in it comes from the partner, so every
  // message still there has to count as unread.
  if (!hasReadAside) expect(memberOf(aside, me.imUserName)?.unread).toBe(aside.messages.length)
  // A phone that has signed out has no list to compare.
  for (const phone of isSignedOut ? [second] : phones) verifyUnread(phone, me.imUserName)
  store.close()
  elsewhere?.close()
  for (const { forgetUserData } of phones) forgetUserData()
  await virtualTime.pass(1000)
  // The server is common to all schedules. Left in place, these conversations would turn up in the
  // lists of the following ones.
  for (const { id } of [conversation, aside]) conversations.delete(id)
}

/** What every phone's list says is what the server counts. */
function verifyUnread({ ChatListStore }: Phone, me: string) {
  const counted = conversationsOf(me).map((chat) => [chat.id, memberOf(chat, me)?.unread] as const)
  const shown = ChatListStore.conversationArr.map(
    (row) => [row.conversationId, row.unreadMessagesCount] as const,
  )
  // Chats without unread messages are left out, so a count of 0 equals a missing one, and the
  // order of the rows does not matter: a with 0 and b with 2 become { b: 2 }.
  const unread = (counts: readonly (readonly [string, number | undefined])[]) =>
    Object.fromEntries(counts.filter(([, count]) => count))
  expect(unread(shown)).toEqual(unread(counted))
}

const textOf = ({ body }: { body: { text?: string } }) => body.text ?? ''

/** Within one moment, there is no order. */
function byMoment(messages: readonly { timestamp: number; body: { text?: string } }[]) {
  // A Map keeps the order in which moments first appear, so only texts of the same moment are
  // sorted. With b and a at 5 and c at 6, the result is 5 with a, b, then 6 with c.
  const moments = new Map<number, string[]>()
  for (const message of messages)
    moments.set(message.timestamp, [...(moments.get(message.timestamp) ?? []), textOf(message)].sort())
  return [...moments]
}

/**
 * Compares the first phone's screen with the server. After signing out, only two rules are left:
 * own messages arrived once and in order, and nothing is pending.
 */
function verify(
  store: ChatStore,
  { messages }: Conversation,
  written: string[],
  unwanted: Set<string>,
  isSignedOut: boolean,
) {
  const shown = store.messages ?? []
  const arrived = messages.map(textOf)
  // Texts that never arrived are left out of the comparison below; whether they are accounted for
  // is checked further down.
  const mine = arrived.filter((text) => text.startsWith('mine'))
  // Once, and in the order in which they were written.
  expect(mine).toEqual(written.filter((text) => mine.includes(text)))
  expect(shown.filter(({ status }) => status === MessageStatus.pending)).toEqual([])
  if (isSignedOut) return
  const isWanted = (text: string) => text.startsWith('mine') && !unwanted.has(text)
  const failed = shown.filter(({ status }) => status === MessageStatus.failed).map(textOf)
  // Each wanted text is either on the server or marked as failed. One that is both would be in the
  // list twice, and one that is neither would be missing; both break the equality.
  expect([...mine, ...failed].filter(isWanted).sort()).toEqual(written.filter(isWanted).sort())
  // What the user took back must not come back as a failed message.
  expect(failed.filter((text) => unwanted.has(text))).toEqual([])
  const delivered = shown.filter(({ status }) => status === MessageStatus.succeed)
  // What the user has deleted is gone for nobody else.
  const visible = messages.filter(({ deletedBy }) => !deletedBy.size)
  // The screen may have loaded only the newest pages, so it is compared with as many messages from
  // the end. With nothing delivered, slice(-0) would return all of them; the second operand makes
  // it an empty list instead.
  expect(byMoment(delivered)).toEqual(byMoment(visible.slice(-delivered.length || visible.length)))
  // The first page, less what has been recalled of it.
  expect(delivered.length).toBeGreaterThanOrEqual(Math.min(10, visible.length))
}

// The last column is isPlain. The plain server gets a third of the schedules, rounded up: 334 of
// 1000.
test.each([
  ['the server', SCHEDULES, false],
  ['a server that says no more than it must', Math.ceil(SCHEDULES / 3), true],
])(
  'whatever the connection to %s does, every message is there once and in order, or marked as failed',
  async (_, schedules, isPlain) => {
    // One after the other, because the network, the clock and the phones are shared. With the
    // defaults, the known numbers are followed by 1 to 1000.
    for (const number of [...KNOWN, ...Array.from({ length: schedules }, (_row, index) => seed + index)])
      await run(number, isPlain).catch((error: Error) => {
        // Names the settings that play the failed schedule again; throwing the error on ends the
        // loop at the first failure.
        error.message = `SEED=${number} SCHEDULES=1\n${error.message}`
        throw error
      })
  },
  120_000,
)

test('what was written offline goes out by itself, though the clock of the phone is two hours behind', async () => {
  const [{ ChatStore, chatAccount, chatSocket, forgetUserData }] = phones
  const [me, partner] = [accountFor(accounts.buyer), accountFor(accounts.supplier)]
  const members = [me, partner]
  const { conversation } = openConversation({
    groupChat: true,
    bizType: 'COMMON',
    bizId: 'offline',
    groupOwner: me.imUserName,
    members,
  })
  Object.assign(chatNetwork, { isUp: false, isPlain: false })
  chatAccount.set({ imUserName: me.imUserName })
  await virtualTime.pass(1000)
  const clockOfServer = chatSocket.now
  // Only the first phone's clock is changed, and the original function is kept to put it back.
  chatSocket.now = () => clockOfServer() - 2 * 3_600_000
  const store = new ChatStore({ conversationId: conversation.id, type: ChatType.group })
  void store.open()
  store.onChangeText('written at sea')
  void store.sendTextMessage()
  await virtualTime.pass(60_000)
  // After a minute without a network the message has failed. Nothing below sends it again, so its
  // arrival is the work of the application.
  expect(store.shownMessages.at(-1)?.status).toBe(MessageStatus.failed)

  chatSocket.now = clockOfServer
  chatNetwork.mend()
  chatSocket.connect(me.imUserName, me.imPassword, '')
  await virtualTime.pass(5000)
  expect(conversation.messages.map(({ body }) => body.text)).toEqual(['written at sea'])
  store.close()
  forgetUserData()
})

test('a line that dies right after the first welcome does not stay', async () => {
  const [{ ChatStore, chatAccount, chatSocket, forgetUserData }] = phones
  const [me, partner] = [accountFor(accounts.buyer), accountFor(accounts.supplier)]
  const { conversation } = openConversation({
    groupChat: true,
    bizType: 'COMMON',
    bizId: 'dead spot',
    groupOwner: me.imUserName,
    members: [me, partner],
  })
  Object.assign(chatNetwork, { isUp: true, isPlain: false, delay: () => 1 })
  chatAccount.set({ imUserName: me.imUserName })
  chatSocket.connect(me.imUserName, me.imPassword, '')
  // Goes on in single milliseconds, so that the line falls silent right after the connection
  // stands and before anything else is sent.
  while (chatSocket.state !== 'connected') await virtualTime.pass(1)
  chatNetwork.isSilent = true
  const store = new ChatStore({ conversationId: conversation.id, type: ChatType.group })
  void store.open()
  store.onChangeText('We take it.')
  void store.sendTextMessage()
  await virtualTime.pass(3000)
  chatNetwork.mend()
  // With the three seconds before, this makes a minute for noticing the dead line and sending
  // again. The message must then be there once, on the server and on the screen.
  await virtualTime.pass(57_000)
  expect(conversation.messages.map(textOf)).toEqual(['We take it.'])
  expect(store.messages).toHaveLength(1)
  store.close()
  forgetUserData()
})

test('an answer counts also when the time of its message was up', async () => {
  const [{ ChatStore, chatAccount, chatSocket, forgetUserData }] = phones
  const [me, partner] = [accountFor(accounts.buyer), accountFor(accounts.supplier)]
  const members = [me, partner]
  const { conversation } = openConversation({
    groupChat: true,
    bizType: 'COMMON',
    bizId: 'late',
    groupOwner: me.imUserName,
    members,
  })
  Object.assign(chatNetwork, { isUp: true, isPlain: false, echoes: false, delay: () => 1 })
  chatAccount.set({ imUserName: me.imUserName })
  chatSocket.connect(me.imUserName, me.imPassword, '')
  const store = new ChatStore({ conversationId: conversation.id, type: ChatType.group })
  void store.open()
  await virtualTime.pass(1000)
  chatNetwork.isUp = false
  chatNetwork.cut()
  await virtualTime.pass(10)
  store.onChangeText('We take it.')
  void store.sendTextMessage()
  await virtualTime.pass(16_000)
  // Three seconds to sign in, and two for the answer: the message has 20 in all.
  Object.assign(chatNetwork, { isUp: true, delay: () => 1000 })
  chatSocket.wake()
  // Now 20.5 seconds have passed since the message was written, so its 20 are up. The answer is
  // due after about 16 + 3 + 2 = 21 seconds, and the check at 22.5 finds it.
  await virtualTime.pass(4500)
  expect(store.shownMessages.at(-1)?.status).toBe(MessageStatus.failed)
  await virtualTime.pass(2000)
  expect(store.shownMessages.at(-1)?.status).toBe(MessageStatus.succeed)

  // A new connection is the occasion for sending unconfirmed messages again; this one is confirmed
  // and must not go out twice.
  chatNetwork.cut()
  await virtualTime.pass(20_000)
  expect(conversation.messages.map(textOf)).toEqual(['We take it.'])
  store.close()
  forgetUserData()
  // The network is shared with the tests that follow, so the setting is put back.
  chatNetwork.echoes = true
  chatNetwork.mend()
})

test('a text goes out at once, and a file after the one before it, however long that takes', async () => {
  const [{ ChatStore, chatAccount, chatSocket, forgetUserData }] = phones
  const [me, partner] = [accountFor(accounts.buyer), accountFor(accounts.supplier)]
  const members = [me, partner]
  const { conversation } = openConversation({
    groupChat: true,
    bizType: 'COMMON',
    bizId: 'large',
    groupOwner: me.imUserName,
    members,
  })
  Object.assign(chatNetwork, { delay: () => 1 })
  chatAccount.set({ imUserName: me.imUserName })
  chatSocket.connect(me.imUserName, me.imPassword, '')
  const store = new ChatStore({ conversationId: conversation.id, type: ChatType.group })
  void store.open()
  await virtualTime.pass(1000)
  // The second file is uploaded after 10 milliseconds, but has to wait for the first, which takes
  // a minute.
  const uploads = { 'plan.pdf': 60_000, 'terms.pdf': 10 }
  for (const [displayName, time] of Object.entries(uploads)) {
    const stored = { remoteUri: `im/${displayName}`, ossFileName: displayName }
    // Both timers start here, in the loop, and not when the store asks for an upload.
    const upload = new Promise<typeof stored>((resolve) => setTimeout(() => resolve(stored), time))
    jest.spyOn(FileUploader, 'deprecatedAsyncUpload').mockReturnValueOnce(upload)
    void store.post({ type: MessageType.file, localPath: `file:///${displayName}`, displayName }, 'File')
  }
  store.onChangeText('We take it.')
  void store.sendTextMessage()
  const arrived = () => conversation.messages.map(({ body }) => body.displayName ?? body.text)
  await virtualTime.pass(100)
  expect(arrived()).toEqual(['We take it.'])
  // 59.1 seconds in, the second file has long been uploaded and is still held back; at 60.1 both
  // have gone out, in the order in which they were posted.
  await virtualTime.pass(59_000)
  expect(arrived()).toEqual(['We take it.'])
  await virtualTime.pass(1000)
  expect(arrived()).toEqual(['We take it.', 'plan.pdf', 'terms.pdf'])
  store.close()
  forgetUserData()
})
