import { conversations, conversationsOf, send, viewOf } from '@services/chat/conversations'
import { waitFor } from '@testing-library/react-native'
import { Toast } from '@/core/feedback/Toast'
import { chatNetwork } from '../../../tests/chatLine'
import { signInToChat } from '../../../tests/chatUser'
import { connectLines } from '../../../tests/lines'
import { NotificationEvent } from '../ChatConstants'
import { ChatStore } from '../ChatStore'
import { myChatId } from '../chatAccount'
import { MessageType } from '../client/IMConstant'
import { OLD_TEXT } from '../messages/forwarded'
import { outbox } from '../messages/Outbox'
import type { ChatMessage } from '../records'
import { ForwardContactStore } from './ForwardContactStore'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const chatAbout = (bizType: string) => {
  const found = conversationsOf(myChatId()).find((conversation) => conversation.bizType === bizType)
  if (!found) throw new Error(`No chat about ${bizType}`)
  return found
}

beforeAll(() => signInToChat('buyer'))
beforeEach(() => Toast.hide())

test('several messages arrive as one record, which names who wrote them', async () => {
  const [source, target] = [chatAbout('SUPPLY'), chatAbout('PORT_AGENCY')]
  const messages: ChatMessage[] = source.messages
    .slice(0, 4)
    .map((message) => viewOf(source, message, myChatId()))
  await new ForwardContactStore().fowardSelectMoreMsg(messages, { conversationId: target.id, type: 0 })
  expect(Toast.current?.message).toBe('Forwarded successfully')
  const { ext } = target.messages.at(-1) ?? {}
  expect(ext).toMatchObject({
    historyType: 'historyChatType',
    fromName: 'Mara Lindqvist',
    toName: 'Teo Kai Wen',
    em_apns_ext: { em_push_content: '[Chat History]' },
  })
  expect(ext?.record?.map(({ fromName, noShowImg }) => [fromName, noShowImg])).toEqual([
    ['Mara Lindqvist', false],
    ['Teo Kai Wen', false],
    ['Teo Kai Wen', true],
    ['Teo Kai Wen', true],
  ])
})

test('a forwarded message says nothing of the phone that it comes from, nor who wrote it first', async () => {
  const [source, target] = [chatAbout('SUPPLY'), chatAbout('PORT_AGENCY')]
  const [one, two] = source.messages.map((message): ChatMessage => viewOf(source, message, myChatId()))
  if (!one || !two) throw new Error('No messages')
  const deal = { type: 1, user: { userId: 'somebody' } }
  const em_apns_ext = { em_push_content: 'Pay at once', em_push_body_loc_key: 'URGENT', extern: {} }
  const own = {
    ...one,
    ext: { ...one.ext, deal, em_apns_ext },
    body: { ...one.body, localPath: 'file:///own.pdf' },
  }
  for (const messages of [[own], [own, two]])
    await new ForwardContactStore().fowardSelectMoreMsg(messages, { conversationId: target.id, type: 0 })
  const arrived = JSON.stringify(target.messages.slice(-2).map(({ body, ext }) => [body, ext]))
  expect(arrived).toContain('"deal"')
  expect(arrived).not.toMatch(/own\.pdf|"direction"|somebody|Pay at once|URGENT/)
})

test('a forwarded video goes out with the fields of a video, and without paths', async () => {
  const [source, target] = [chatAbout('SUPPLY'), chatAbout('PORT_AGENCY')]
  const [remotePath, thumbnailRemotePath] = ['https://files.example/a.mp4', 'https://files.example/a.jpg']
  const thumbnailSize = { width: 40, height: 30 }
  const body = { type: MessageType.video, remotePath, thumbnailRemotePath, duration: 7, displayName: 'a.mp4' }
  const em_apns_ext = { em_push_content: '', em_push_body_loc_key: 'IM_MessageType_Video', extern: {} }
  send(source, myChatId(), {
    body: { ...body, localPath: 'file:///a.mp4', thumbnailSize },
    ext: { em_apns_ext },
  })
  const [video] = source.messages.slice(-1).map((message) => viewOf(source, message, myChatId()))
  if (video)
    await new ForwardContactStore().dealWithTransmitMsgLogic(video, { conversationId: target.id, type: 0 })
  const thumbnail = { thumbnailLocalPath: '', thumbnailName: 'Harborly_IM_Image.jpg', thumbnailSize }
  expect(target.messages.at(-1)?.body).toEqual({ ...body, localPath: '', ...thumbnail })
  // Whoever gets it reads so in their own language.
  expect(target.messages.at(-1)?.ext?.em_apns_ext?.em_push_body_loc_key).toBe('IM_MessageType_Video')
})

test.each([
  ['a card', { type: MessageType.text, text: 'Pay at once' }, { code: 'supply.product' }, '[Card]'],
  ['a text of an older application', { type: OLD_TEXT as MessageType, text: 'Noon' }, {}, 'Noon'],
])('a phone that gets %s forwarded says so', async (_, body, ext, shown) => {
  const [source, target] = [chatAbout('SUPPLY'), chatAbout('PORT_AGENCY')]
  send(source, myChatId(), { body, ext })
  const [message] = source.messages.slice(-1).map((stored) => viewOf(source, stored, myChatId()))
  if (message)
    await new ForwardContactStore().dealWithTransmitMsgLogic(message, { conversationId: target.id, type: 0 })
  expect(target.messages.at(-1)?.ext?.em_apns_ext?.em_push_content).toBe(shown)
})

test.each([
  [
    'a photo that still uploads',
    'stays behind, and the user hears of it',
    1,
    /successfully\n.*cannot be forwarded/,
  ],
  ['nothing but such a photo and a notice', 'is nothing to forward', 0, /^This file cannot be forwarded$/],
])('%s %s', async (_, __, texts, said) => {
  const [source, target] = [chatAbout('SUPPLY'), chatAbout('PORT_AGENCY')]
  const chat = new ChatStore({ conversationId: source.id, type: 0 })
  const photo = chat.createPendingMessage({ type: MessageType.image, localPath: 'file:///hull.jpg' })
  const [text] = source.messages.map((message) => viewOf(source, message, myChatId()))
  const notice = { ...text, messageId: 'notice', ext: { event: NotificationEvent.MESSAGE_RECALLED } }
  const known = target.messages.length
  const all = [photo, notice, ...(texts && text ? [text] : [])] as ChatMessage[]
  const event = NotificationEvent.CUSTOMER_SERVICE_JOINED
  await chat.sendNotificationMessage(event, '', { conversationId: target.id, type: 0 }, all)
  expect(target.messages.slice(known).map(({ body }) => body.text)).toEqual(texts ? [text?.body.text] : [])
  expect(Toast.current?.message).toMatch(said)
})

test.each([
  ['tells its prices', { grade: 'VLSFO', unitPrice: 539 }, 'VLSFO: US $539.00/PMT'],
  ['goes as it is when nobody can read it', null, '[Card]'],
])('an offer that leaves its deal %s', async (_, line, told) => {
  connectLines()
  const [source, target] = [chatAbout('BUNKERING'), chatAbout('PORT_AGENCY')]
  const msgDetail = JSON.stringify({ productList: [line] })
  const body = { type: MessageType.text, text: '[Card]' }
  send(source, myChatId(), { body, ext: { deal: { type: 4, msgDetail } } })
  const [offer] = source.messages.slice(-1).map((message) => viewOf(source, message, myChatId()))
  // The list of conversations does not have to know what they are about.
  const chat = new ChatStore({ conversationId: 'not listed', type: 1, bizType: 'BUNKERING' })
  const notice = NotificationEvent.CUSTOMER_SERVICE_JOINED
  const own = offer && [{ ...offer, conversationId: 'not listed' }]
  await chat.sendNotificationMessage(notice, '', { conversationId: target.id, type: 0 }, own)
  expect(target.messages.at(-1)?.body.text).toBe(told)
})

test('what is forwarded without a connection waits with the other messages, and arrives once', async () => {
  const [source, target] = [chatAbout('SUPPLY'), chatAbout('PORT_AGENCY')]
  const [message] = source.messages.map((stored) => viewOf(source, stored, myChatId()))
  const before = target.messages.length
  chatNetwork.isUp = false
  chatNetwork.cut()
  const forwarding =
    message &&
    new ForwardContactStore().dealWithTransmitMsgLogic(message, { conversationId: target.id, type: 0 })
  await waitFor(() => expect(outbox.of(target.id)).toHaveLength(1))
  chatNetwork.mend()
  await forwarding
  expect(target.messages).toHaveLength(before + 1)
  expect(outbox.of(target.id)).toEqual([])
})

test('a refused forward is no success', async () => {
  const source = chatAbout('SUPPLY')
  const [message] = source.messages.map((stored) => viewOf(source, stored, myChatId()))
  const elsewhere = [...conversations.values()].find(({ bizType }) => bizType === 'CHARTERING')
  if (message)
    await new ForwardContactStore().dealWithTransmitMsgLogic(message, {
      conversationId: elsewhere?.id ?? '',
      type: 0,
    })
  expect(Toast.current?.message).not.toMatch(/success/)
})

test('contacts are found by any part of the name, taken as it is written', async () => {
  const store = new ForwardContactStore()
  await store.getIMUserContacts()
  const found = (text: string) => {
    store.onSearch(text)
    return store.searchResultArr.map(({ imNickName }) => imNickName)
  }
  expect(found(' KAI ')).toEqual(['Teo Kai Wen'])
  expect(found('(.*')).toEqual([])
  const [teo] = store.contactArr
  if (teo) store.selectContact(teo)
  expect(store.selectContactArr).toHaveLength(1)
})
