import { conversations, conversationsOf, viewOf } from '@services/chat/conversations'
import { Toast } from '@/core/feedback/Toast'
import { signInToChat } from '../../../tests/chatUser'
import { myChatId } from '../chatAccount'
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
  await new ForwardContactStore().fowardSelectMoreMsg(messages, { conversationId: target.id, type: 0 }, true)
  expect(Toast.current?.message).toBe('Forwarded successfully')
  const { ext } = target.messages.at(-1) ?? {}
  expect(ext).toMatchObject({
    historyType: 'historyChatType',
    fromName: 'Mara Lindqvist',
    toName: 'Teo Kai Wen',
  })
  expect(ext?.record?.map(({ fromName, noShowImg }) => [fromName, noShowImg])).toEqual([
    ['Mara Lindqvist', false],
    ['Teo Kai Wen', false],
    ['Teo Kai Wen', true],
    ['Teo Kai Wen', true],
  ])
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
