/*
 * Checks who may read, write and change what in a chat, and that a reader catches up after being
 * away. Operations over HTTP go in through services.request, chat frames through serve with a peer
 * that collects what it is sent. Both work on the same conversations map, which the tests also
 * read directly to see what was really stored. The groups that are looked up by bizType have to be
 * there before a test begins.
 */
import { services } from '@services/app'
import { ChatType, MessageType } from '@/chat/client/IMConstant'
import { paths } from '@/chat/endpoints'
import type { ChatUser } from '@/chat/records'
import { addressOf, type Operation } from '@/core/settings/operations'
import { accounts, findUser, type User } from '../records/users'
import { issueToken } from '../session'
import { accountOfUser } from './accounts'
import { serve } from './connection'
import { addMembers, type Conversation, conversations, removeMembers, send, viewOf } from './conversations'

const userOf = (name: keyof typeof accounts) => findUser(accounts[name]) as User

/**
 * Without a caller no authorization header goes out, so the request comes from nobody. The parsed
 * body is returned whatever the status, since the tests look at errorCode and data.
 */
async function call(operation: Operation, body: object, caller?: User) {
  const authorization = caller && (await issueToken(caller))
  const reply = await services.request(addressOf(operation), {
    method: 'POST',
    body: JSON.stringify(body),
    headers: authorization ? { authorization } : {},
  })
  return reply.json()
}

/** A connection and what the server has said on it. */
function connect(name: keyof typeof accounts, password = accountOfUser(userOf(name)).imPassword) {
  const heard: {
    request?: number
    reply?: { cursor?: string }
    refused?: string
    event?: string
    cursor?: string
  }[] = []
  const close = jest.fn()
  // The server answers while receive is still running, so a frame is in heard as soon as the call
  // returns and no test has to wait for it.
  const connection = serve({ send: (text) => void heard.push(JSON.parse(text)), close })
  const signIn = (cursor?: string) => {
    const { imUserName: userName } = accountOfUser(userOf(name))
    connection.receive(JSON.stringify({ request: 0, login: { userName, password, appKey: '', cursor } }))
  }
  const ask = (record: object) => {
    connection.receive(JSON.stringify({ request: 1, record }))
    // Each ask has the number 1, so the last frame with that number is the answer to this one.
    return heard.findLast(({ request }) => request === 1)?.reply
  }
  return { heard, close, signIn, ask, end: connection.end }
}

/**
 * The text doubles as localSeqId, so saying the same thing twice repeats that id; the server
 * stores both messages all the same.
 */
const textFor = (talk: Conversation | undefined, text: string) => ({
  cmd: 26,
  conversationId: talk?.id,
  chatType: ChatType.group,
  ext: {},
  localSeqId: text,
  msgType: MessageType.text,
  text,
})

const groupOf = (bizType: string) =>
  [...conversations.values()].find((conversation) => conversation.bizType === bizType)

test('only the owner gets the password of a chat account', async () => {
  const { id } = userOf('supplier')
  const passwordFor = async (form: object, caller?: User) =>
    (
      await call(
        paths.imbrokerGetLoginUserInfo,
        { userId: '', deviceId: '', appName: 'HRB', ...form },
        caller,
      )
    ).data.imPassword
  expect(await passwordFor({ userId: id }, userOf('supplier'))).toBeTruthy()
  expect(await passwordFor({ userId: id }, userOf('buyer'))).toBeUndefined()
  expect(await passwordFor({ userId: id })).toBeUndefined()
  // A guest is known by the device alone and gets the password without a token. With the token of
  // a user, the same device gives nothing.
  expect(await passwordFor({ deviceId: 'a phone' })).toBeTruthy()
  expect(await passwordFor({ deviceId: 'a phone' }, userOf('buyer'))).toBeUndefined()
})

test('a wrong password gets in nowhere, and nobody reads or writes in the chats of others', () => {
  const stranger = connect('buyer', 'guessed')
  stranger.signIn()
  expect(stranger.heard[0]?.refused).toBeTruthy()
  expect(stranger.close).toHaveBeenCalled()

  const buyer = connect('buyer')
  buyer.signIn()
  const talk = groupOf('CHARTERING')
  const before = talk?.messages.length
  const newest = { cmd: 19, groupId: talk?.id, type: 1, messageId: '', count: 20, searchDirection: 0 }
  expect(buyer.ask(newest)).toEqual([])
  expect(buyer.ask(textFor(talk, 'x'))).toMatchObject({ code: 403 })
  // Were the group missing, the two answers above would be the same, as nobody is a member of it.
  // The length -1, which no list has, keeps the test from passing then.
  expect(talk?.messages).toHaveLength(before ?? -1)
})

test('nothing in a group tells who stays anonymous, nor leads to the account', async () => {
  const [buyer, supplier] = [userOf('buyer'), userOf('supplier')]
  const { imUserName } = accountOfUser(supplier)
  const groupMembers = [{ imUserName: accountOfUser(buyer).imUserName }, { imUserName, anonymous: true }]
  const form = { bizType: 'SNP', bizId: '1', groupOwner: '', groupMembers, groupChat: true }
  const { data } = await call(paths.imbrokerCreateChatGroup, form, buyer)
  const chat = conversations.get(data.groupId) as Conversation
  // Name and account of the supplier are put wherever a phone may write them: in ext as who and
  // members, in the push texts, and in a nested record of another chat.
  const who = { imUserName, imNickName: supplier.name }
  const em_apns_ext = { em_push_name: supplier.name, em_push_content: '', extern: {} }
  const written = {
    from: imUserName,
    fromName: supplier.name,
    body: { type: MessageType.text },
    timestamp: 1,
  }
  const record = [{ ...written, conversationId: '1', chatType: ChatType.single }]
  send(chat, imUserName, {
    body: { type: MessageType.text, text: 'Hello' },
    ext: { who, members: [who], em_apns_ext, record },
  })

  // Whoever leaves stays unknown, and so does whoever comes back.
  for (const change of [removeMembers, addMembers]) {
    // The first round reads the chat with the writer gone, the second with the writer back under
    // the plain account name, without asking again to be anonymous.
    change(chat, [imUserName])
    const { data: infos } = await call(paths.imbrokerGetChatGroupInfos, [data.groupId], buyer)
    expect(infos[0].groupName).toContain(buyer.name)
    const messages = chat.messages.map((message) => viewOf(chat, message, accountOfUser(buyer).imUserName))
    const told = JSON.stringify([data, infos, messages])
    // Makes sure that the message is in the text that is searched; an empty view would pass the
    // next line as well.
    expect(told).toContain('Hello')
    expect(told).not.toMatch(new RegExp(`${supplier.name}|${supplier.id}`))
  }

  // Asked into another chat under the alias, nobody gets the name back.
  const isOther = (user: ChatUser) => user.imUserName !== accountOfUser(buyer).imUserName
  const alias = data.users.find(isOther).imUserName
  // The alias comes without the anonymous flag: the server itself has to know that whoever is
  // behind it has no name.
  const again = { ...form, bizId: '2', groupMembers: [groupMembers[0], { imUserName: alias }] }
  const other = await call(paths.imbrokerCreateChatGroup, again, buyer)
  expect(other.data.users).toHaveLength(2)
  expect(JSON.stringify(other)).not.toContain(supplier.name)
})

test('a group belongs to its owner', async () => {
  const talk = groupOf('BUNKERING')
  const form = {
    groupId: talk?.id,
    groupOwner: talk?.groupOwner,
    groupMembers: [{ imUserName: 'desk-bunkering' }],
  }
  // The form names the true owner both times, so only the token of the caller can make the
  // difference.
  expect((await call(paths.imbrokerRemoveChatGroupMember, form, userOf('supplier'))).errorCode).not.toBe(0)
  expect((await call(paths.imbrokerRemoveChatGroupMember, form, userOf('buyer'))).errorCode).toBe(0)
  expect(talk?.members).toHaveLength(2)
})

test('whoever was away hears what happened meanwhile, or that it was too much', () => {
  const supplier = connect('supplier')
  supplier.signIn()
  const { cursor } = supplier.heard[0]?.reply ?? {}
  supplier.end()

  const buyer = connect('buyer')
  buyer.signIn()
  const talk = groupOf('SUPPLY')
  const say = (text: string) => buyer.ask(textFor(talk, text))
  say('while you were away')
  const back = connect('supplier')
  back.signIn(cursor)
  // For arrays toMatchObject compares the length too: exactly the welcome, and after it one missed
  // event.
  expect(back.heard).toMatchObject([{ reply: { isComplete: true } }, { event: 'setMessageDidReceive' }])

  // So many messages are more than the server repeats: the old cursor then gives isComplete false,
  // and not one event after the welcome.
  for (let count = 0; count < 2000; count++) say('and on')
  const late = connect('supplier')
  late.signIn(cursor)
  expect(late.heard).toMatchObject([{ reply: { isComplete: false } }])
})
