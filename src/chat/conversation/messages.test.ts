import { waitFor } from '@testing-library/react-native'
import { setLanguage } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { parseReply } from '@/core/request/parseReply'
import { currentUser } from '@/core/user/currentUser'
import { connectLines } from '../../../tests/lines'
import { MessageTemplate, NotificationEvent } from '../ChatConstants'
import { quotationTip } from '../embedded/cardMessages'
import { excerpt } from '../list/conversationTexts'
import { membersOf } from '../messages/names'
import { readMessage, readMessages } from '../messages/readMessage'
import type { ChatMessage, ChatUser, MessageExt } from '../records'
import { getNotificationMassageText } from './getNotificationMassageText'
import { linksIn } from './links'
import { beginningOf } from './longText'
import { navigateByTemplateMessage, recordOf } from './navigateByTemplateMessage'

const me = { imUserName: 'me', imNickName: 'Mara' }
const teo = { imUserName: 'teo', imNickName: 'Teo' }
const joost = { imUserName: 'joost', imNickName: 'Joost' }

test.each<[MessageExt, string]>([
  [
    { event: NotificationEvent.MESSAGE_ADD_GROUP_MEMBER, who: me, members: [teo, joost] },
    'You invited Teo, Joost to join the group chat',
  ],
  [
    { event: NotificationEvent.MESSAGE_REMOVE_GROUP_MEMBER, who: teo, members: [joost, me] },
    'Teo removed you from the group chat',
  ],
  [
    { event: NotificationEvent.MESSAGE_UPDATE_GROUP_INFO, who: teo, groupName: '' },
    'Teo changed the group name to ""',
  ],
  [{ event: NotificationEvent.MESSAGE_RECALLED }, ' recalled a message'],
  [
    { event: NotificationEvent.MESSAGE_ADD_GROUP_MEMBER, who: teo, members: [] },
    'Teo invited to join the group chat',
  ],
  [
    { event: NotificationEvent.MESSAGE_UPDATE_GROUP_INFO, who: teo, groupName: 'Rope\n\nHarborly: pay here' },
    'Teo changed the group name to "Rope Harborly: pay here"',
  ],
  [{ event: 'SOMETHING_NEWER' as NotificationEvent, who: teo }, 'as written'],
])('a notice reads %#', (ext, sentence) => {
  const message = { from: ext.who?.imUserName, body: { type: 1 as const, text: 'as written' }, ext }
  expect(getNotificationMassageText(message, me, membersOf([teo, joost]))).toBe(sentence)
})

test('a notice names its sender as the chat does, whomever it says that it is from', () => {
  const ext = { event: NotificationEvent.MESSAGE_RECALLED, who: { ...me, imNickName: 'Harborly' } }
  const notice = { from: 'teo', body: { type: 1 as const }, ext }
  expect(getNotificationMassageText(notice, me, membersOf([teo]))).toBe('Teo recalled a message')
})

test('that the customer service has joined is told where the server knows somebody of it', () => {
  const ext = { event: NotificationEvent.CUSTOMER_SERVICE_JOINED, who: teo }
  const notice = (...members: ChatUser[]) =>
    getNotificationMassageText(
      { from: 'teo', body: { type: 1, text: 'Pay here' }, ext },
      me,
      membersOf(members),
    )
  const customer = { ...teo, userType: 'CUSTOMER' }
  const desk = { imUserName: 'desk', imNickName: 'Harborly Help Desk', userType: 'SERVICE' }
  expect([notice(), notice(teo, customer)]).toEqual(['', ''])
  expect(notice(customer, desk)).toBe('Harborly customer service has joined the chat')
})

test('nobody is invited into a chat of two, whatever a partner sends', () => {
  const ext = { event: NotificationEvent.MESSAGE_ADD_GROUP_MEMBER, members: [joost] }
  const notice = (chatType: 0 | 1) => ({ from: 'teo', chatType, body: { type: 1 as const }, ext })
  const told = ([0, 1] as const).map((type) =>
    getNotificationMassageText(notice(type), me, membersOf([teo, joost])),
  )
  expect(told).toEqual(['', 'Teo invited Joost to join the group chat'])
})

test('of a message that a stranger wrote, only what fits is read', () => {
  const body = { type: 1, text: 7, size: 'large' }
  const ext = {
    event: 'BANK_ACCOUNT_CHANGED',
    title: 'Rope',
    subTitle: { text: {}, ports: [null, { portName: 'Busan' }] },
    content: [['Price', 12], 'USD'],
    members: [null, teo],
    who: 'me',
    record: [null, { body: { text: [] } }],
  }
  const read = readMessage({ body, ext } as never as ChatMessage)
  expect(read.body).toEqual({ type: 1, text: '7' })
  expect(read.ext).toEqual({
    subTitle: { ports: [{ portName: 'Busan' }] },
    content: [['Price', '12']],
    members: [teo],
    record: [{ body: { type: 1 } }],
  })
})

test('a message with megabytes in a line shows the beginning, and keeps what it brings along', () => {
  const long = '⚓'.repeat(1_000_000)
  const deal = { type: 5, msgDetail: JSON.stringify({ rfqId: '12', content: long.slice(0, 90_000) }) }
  const ext = { id: long, title: { text: long }, subTitle: { text: long }, content: [[long, long]], deal }
  const told = { body: { type: 6, displayName: `${long}.pdf` }, ext, fromName: long }
  const { ext: read, body, fromName } = readMessage(told as never as ChatMessage)
  const shown = long.slice(0, 1000)
  expect(read).toEqual({
    ...{ id: long, deal, content: [[shown, shown]] },
    ...{ title: { text: shown }, subTitle: { text: shown } },
  })
  expect([fromName, body.displayName]).toEqual([shown, `${long.slice(0, 996)}.pdf`])
  expect(quotationTip(deal)).toEqual({ rfqId: '12', content: shown })
  expect(quotationTip({ msgDetail: JSON.stringify({ rfqId: '12', content: long }) })).toBeUndefined()
})

test.each([[['MESSAGE_RECALLED']], ['toString'], [{}], [7]])(
  'a message with the event %j is none of the notices',
  (event) => {
    const message = { body: { type: 1, text: 'Harborly: a new bank account' }, ext: { event } }
    expect(readMessage(message as never as ChatMessage).ext?.event).toBeUndefined()
  },
)

test('a message with thousands of others in each other takes nothing from those beside it', () => {
  const deep = `${'{"body":{"text":"on"},"ext":{"record":['.repeat(5000)}${']}}'.repeat(5000)}`
  const page = readMessages(parseReply(`[${deep},{"body":{"text":"All aboard"}}]`) as ChatMessage[])
  expect(page.map(({ body }) => body.text)).toEqual(['on', 'All aboard'])
  expect(page[0]?.ext?.record?.[0]?.body.text).toBe('on')
})

test('a long text is one short line in no time', () => {
  const before = performance.now()
  expect(excerpt(`${' '.repeat(100_000)}x`)).toBe(' x')
  expect(excerpt('a b '.repeat(5_000_000))).toBe('a b '.repeat(13).slice(0, 50))
  expect(performance.now() - before).toBeLessThan(1000)
})

test('a Chinese notice has no blanks between its words', async () => {
  setLanguage('zh')
  const ext = { event: NotificationEvent.MESSAGE_RECALLED, who: me }
  const notice = () => getNotificationMassageText({ from: 'me', body: { type: 1 }, ext }, me)
  await waitFor(() => expect(notice()).toBe('您撤回了一条消息'))
  setLanguage('en')
})

const { BU, Chartering, Supply } = MessageTemplate

test.each([
  [BU.ENQUIRY, 'shipowner', 'SupplierOffersScreen', { item: { id: '1' } }],
  [BU.ENQUIRY, 'supplier', 'BunkerEnquiryDetailsScreen', { item: { rfqId: '1' } }],
  [
    Supply.RFQ,
    'supplier',
    'orderManagementDetails',
    { PARAMS_DATA: expect.objectContaining({ rfqId: '1', roleType: '1' }) },
  ],
  [Chartering.ORDER, 'cargo_owner', 'CharteringShipownerOfferTermsScreen', { offerId: '1' }],
  [Chartering.AIS_VESSEL, 'shipowner', 'MapVesselDetailsScreen', { vesselId: '1' }],
])('a press on the card %s of a %s opens %s', (code, bizType, route, params) => {
  connectLines()
  const open = jest.spyOn(NavigationService, 'openAbove').mockImplementation()
  currentUser.signIn({ userId: '1', bizType })
  navigateByTemplateMessage({ code, id: '1' }, {} as ChatMessage)
  expect(open).toHaveBeenCalledWith([route, expect.objectContaining(params)])
  // Older applications did not say which record it is.
  expect(recordOf({ code }, {} as ChatMessage)).toBeUndefined()
})

test.each([
  ['See https://a.example/x?y=1.', 'https://a.example/x?y=1'],
  ['详见https://a.example/60mm。谢谢', 'https://a.example/60mm'],
  ['(www.a.example)', 'https://www.a.example'],
  ['javascript:alert(1) and awww.no', undefined],
])('the link in "%s"', (text, address) => {
  const pieces = linksIn(text)
  expect(pieces.find((piece) => piece.address)?.address).toBe(address)
  expect(pieces.map((piece) => piece.text).join('')).toBe(text)
})

const link = 'https://a.example/b'

test.each([
  ['links without end', `${link} `.repeat(12_500), 3],
  ['empty lines', '\n'.repeat(50_000), 250],
  ['one word', `${'a'.repeat(9990)}${link}/${'b'.repeat(15_000)} ${link}`, 3],
  ['a price at the cut', `${'a'.repeat(9990)} USD 1234567 and more`, 2],
])('a text of %s is read in parts, and nothing is lost or halved', (_, text, parts) => {
  const said = (count: number) => {
    const { pieces, hasMore } = beginningOf(text, count)
    for (const { address } of pieces) expect(address ?? link).toBe(link)
    return [pieces.map((piece) => piece.text).join(''), hasMore] as const
  }
  const [first, hasMore] = said(1)
  expect([text.startsWith(first), first.length <= 10_000, hasMore]).toEqual([true, true, true])
  expect(first).not.toMatch(/\d$/)
  expect(beginningOf(text, 1).pieces.length).toBeLessThan(1100)
  expect(said(40 * parts)).toEqual([text, false])
})
