import { accountOfDevice, accountOfUser, findAccount } from '@services/chat/accounts'
import { conversations } from '@services/chat/conversations'
import { deals } from '@services/market/deals'
import { accounts, findUser, type User } from '@services/records/users'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { waitFor } from '@testing-library/react-native'
import { runInAction } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { signInToChat } from '../../../tests/chatUser'
import { connectLines } from '../../../tests/lines'
import { BizType, MessageTemplate } from '../ChatConstants'
import { ChatListStore } from '../ChatListStore'
import { ChatStore } from '../ChatStore'
import { ChatManager } from '../client/ChatManager'
import { ChatType } from '../client/IMConstant'
import { dealPartner } from '../embedded/dealParts'
import { IMBrokerApi } from '../IMBrokerApi'
import { ConversationStore } from './ConversationStore'
import { knownService } from './parties'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const userOf = (name: keyof typeof accounts) => findUser(accounts[name]) as User
const chatIdOf = (name: keyof typeof accounts) => accountOfUser(userOf(name)).imUserName
const seller = userOf('supplier').id
/** One that the user has sent. */
const ownOf = (wanted: string) =>
  deals.find(({ kind, buyer }) => kind === wanted && buyer?.userId === userOf('buyer').id)
const charterOffer = ownOf('chartering.offer')
const onSale = deals.find(({ kind, status }) => kind === 'shipsales.posting' && status === 'O')

const open = jest.spyOn(NavigationService, 'navigate').mockImplementation()

/** What the chat screen was opened with, and who is in the conversation. */
async function opened() {
  await waitFor(() => expect(open).toHaveBeenCalled())
  const params = open.mock.lastCall?.[1] as {
    conversationId: string
    type: ChatType
    pendingMessage?: { code?: string; id?: string }
    title: string
    notificationMessage: unknown
  }
  const conversation = conversations.get(params.conversationId)
  const people = conversation?.members.map(
    ({ imUserName, anonymous }) => `${findAccount(imUserName)?.imNickName}${anonymous ? ' (anonymous)' : ''}`,
  )
  return { ...params, bizType: conversation?.bizType, people: people?.join(', ') }
}

beforeAll(connectLines)
beforeAll(() => signInToChat('buyer'))
beforeEach(() => {
  open.mockClear()
  Toast.hide()
})

const { Chartering, Supply, SNP, PA, BU } = MessageTemplate
const [me, teo] = ['Mara Lindqvist', 'Teo Kai Wen']

test.each([
  [
    'a group of colleagues',
    () =>
      ConversationStore.createChatGroupConversation(
        BizType.COMMON,
        '',
        (['buyer', 'supplier', 'cargoOwner'] as const).map((name) => ({ imUserName: chatIdOf(name) })),
      ),
    'COMMON',
    `${me}, ${teo}, Ilse Baumgartner`,
    undefined,
  ],
  [
    'credit',
    () => ConversationStore.getCreditChat(),
    'MARINE_SERVICE',
    `${me}, Harborly Credit Desk`,
    undefined,
  ],
  [
    'a product',
    () =>
      ConversationStore.getSSConversation({
        template: Supply.PRODUCT,
        templateObject: { code: Supply.PRODUCT },
        chatUserId: seller,
      }),
    'SUPPLY',
    `${me}, ${teo}`,
    Supply.PRODUCT,
  ],
  [
    'a cargo of somebody who stays anonymous',
    () =>
      ConversationStore.getCharteringConversationForBizUser({
        template: Chartering.CARGO,
        enquiryId: charterOffer?.requestId,
        bizUserId: userOf('cargoOwner').id,
        anonymous: 1,
        groupChat: false,
      }),
    'CHARTERING',
    `${me}, Ilse Baumgartner (anonymous)`,
    Chartering.CARGO,
  ],
  [
    'an offer that the user made without a name',
    () =>
      ConversationStore.getCharteringConversationForBizUser({
        template: Chartering.ORDER,
        offerId: charterOffer?.id,
        bizUserId: seller,
        anonymous: '1',
      }),
    'CHARTERING',
    `${me} (anonymous), ${teo}, Harborly Chartering Desk`,
    Chartering.ORDER,
  ],
  [
    'a vessel for sale by a guest',
    () =>
      ConversationStore.getSNPChat({
        template: SNP.VESSEL,
        vesselFormId: onSale?.id,
        bizUserId: 'some-phone',
        isVisiterSeller: true,
      }),
    'SNP',
    `${me}, ${accountOfDevice('some-phone').imNickName}, Harborly Ship Sales Desk`,
    SNP.VESSEL,
  ],
  [
    'a port agency, whose servicer has changed since',
    () =>
      ConversationStore.getPortAgencyChat({
        template: PA.ENQUIRY,
        enquiryId: ownOf('portagency.call')?.id,
        bizUserId: seller,
        servicerIds: ['desk-common'],
      }),
    'PORT_AGENCY',
    `${me}, ${teo}, Harborly Port Agency Desk`,
    PA.ENQUIRY,
  ],
  [
    'bunkers for a buyer without a name',
    () =>
      ConversationStore.getBunkeringChat({
        template: BU.ENQUIRY,
        enquiryId: ownOf('bunkering.enquiry')?.id,
        bizUserId: seller,
        isAnonymousBuyer: true,
        isBuyer: true,
      }),
    'BUNKERING',
    `${me} (anonymous), ${teo}, Harborly Bunker Desk`,
    BU.ENQUIRY,
  ],
  [
    'a service order',
    () => ConversationStore.getMSChatWithParams(ownOf('marineservices.request')?.id ?? '', seller),
    'MARINE_SERVICE',
    `${me}, ${teo}, Harborly Marine Service Desk`,
    'marine.service',
  ],
  [
    'crew manning',
    () => ConversationStore.getCrewingChat({ status: 'PENDING_QUOTE' }, seller),
    'CREWING',
    `${me}, ${teo}`,
    'manning.service',
  ],
])('%s opens its chat with its card', async (_, start, bizType, people, code) => {
  await start()
  const chat = await opened()
  expect(chat.people).toBe(people)
  expect(chat.pendingMessage ? chat.pendingMessage.code : undefined).toBe(code)
  // What was asked for by its id opens by it.
  const isReadyMade = !code || [Supply.PRODUCT, 'manning.service'].includes(code as never)
  expect(Boolean(chat.pendingMessage?.id)).toBe(!isReadyMade)
  // Two people have one chat, whatever they talk about.
  if (chat.type === ChatType.group) expect(chat.bizType).toBe(bizType)
  else
    expect(chat.title).toMatch(people.includes('anonymous') ? /^Member \d+$/ : (people.split(', ')[1] ?? ''))
})

test('only a new group is announced, and the servicer of the record stays when nobody knows a better one', async () => {
  const chat = { bizUserId: seller, servicerIds: ['desk-common'], chatBizId: 'BU1' }
  makeTrouble('customer-service', { status: 500 })
  await ConversationStore.getBunkeringChat(chat)
  expect(await opened()).toMatchObject({
    people: `${me}, ${teo}, Harborly Help Desk`,
    notificationMessage: { event: { event: 'MESSAGE_CREATE_GROUP', members: [{ imNickName: teo }, {}] } },
  })
  open.mockClear()
  await ConversationStore.getBunkeringChat(chat)
  expect((await opened()).notificationMessage).toBeNull()
})

test('a chat of two is listed with the business that it is about by now', async () => {
  for (const bizType of [BizType.SUPPLY, BizType.MARINE_SERVICE]) {
    open.mockClear()
    await ConversationStore.createCharteringConversation(bizType, '1', chatIdOf('supplier'))
    const { conversationId } = await opened()
    const row = () => ChatListStore.conversationArr.find((one) => one.conversationId === conversationId)
    await waitFor(() => expect(row()?.messageInfo?.bizType).toBe(bizType))
  }
})

test('whoever presses twice on a slow line has one chat created', async () => {
  const creating = jest.spyOn(IMBrokerApi, 'createChatGroup')
  const press = (chatBizId: string) => ConversationStore.getBunkeringChat({ bizUserId: seller, chatBizId })
  await Promise.all(['BU2', 'BU2', 'BU3'].map(press))
  expect(creating.mock.calls.map(([{ bizId }]) => bizId).sort()).toEqual(['BU2', 'BU3'])
  creating.mockRestore()
})

test.each([
  ['with oneself', () => ConversationStore.createConversation(chatIdOf('buyer')), /with yourself/],
  ['with nobody', () => ConversationStore.getIMUserInfos('SUPPLY', 'nobody'), /could not be found/],
  [
    'about a crew with an owner who is not known',
    () => ConversationStore.getCrewingChat({ status: 'PENDING_CONFIRM' }, 'nobody'),
    /no such user/,
  ],
  [
    'about a product whose seller is not known',
    () =>
      ConversationStore.getSSConversation({ template: Supply.PRODUCT, templateObject: {}, chatUserId: 'x' }),
    /no such user/,
  ],
  ['without a user', () => ConversationStore.getSSConversation({ template: 'other' }), /lack chatUserId/],
  ['about a CV that names nobody', () => ConversationStore.getCrewingDetailChat(''), /could not be found/],
  [
    'as one of the servicers',
    () => ConversationStore.getPortAgencyChat({ bizUserId: seller, servicerIds: [chatIdOf('buyer')] }),
    /not supported/,
  ],
])('a chat %s is refused', async (_, start, message) => {
  await start()
  expect(Toast.current?.message).toMatch(message)
  expect(open).not.toHaveBeenCalled()
})

test('whoever sends a card by it hears whether there is a chat', async () => {
  clearTrouble()
  const creating = jest.spyOn(ChatManager, 'createGroupConversation').mockRejectedValueOnce(new Error('cut'))
  expect(await ConversationStore.getCrewingChat('', undefined, true)).not.toBe(true)
  expect(open).not.toHaveBeenCalled()
  creating.mockRestore()
  expect(await ConversationStore.getCrewingChat('', undefined, true)).toBe(true)
})

test('a deal is with the other company, and not with the customer service in its group', () => {
  const chat = new ChatStore({ conversationId: 'group', type: ChatType.group, bizType: BizType.BUNKERING })
  runInAction(() => {
    chat.conversationMembers = [
      { imUserName: 'desk', imNickName: 'Desk', companyName: 'Harborly', userType: 'SERVICE' },
      { imUserName: 'teo', imNickName: teo, companyName: 'Seven Ropes', userType: 'CUSTOMER' },
    ]
  })
  expect(dealPartner(chat)).toMatch(/^Seven Ropes \(/)
})

test('whoever wants to talk to a customer service that is not there is told so', async () => {
  jest.spyOn(IMBrokerApi, 'getIMChatWith').mockResolvedValueOnce({ errorCode: 0, data: [] })
  expect(await knownService(BizType.INSURANCE)).toBeUndefined()
  expect(Toast.current?.message).toMatch(/cannot be reached/)
})
