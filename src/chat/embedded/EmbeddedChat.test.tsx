import '../../../tests/measuredLists'
import { accountOfUser, findAccount } from '@services/chat/accounts'
import { conversations, send as post } from '@services/chat/conversations'
import { deals } from '@services/market/deals'
import { isSide, userNamed } from '@services/market/parties'
import { accounts, findUser, type User } from '@services/records/users'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import * as Clipboard from 'expo-clipboard'
import { File, Paths } from 'expo-file-system'
import { View } from 'react-native'
import { MessageType } from '@/chat/client/IMConstant'
import type { RouteName } from '@/core/navigation/AppRoutes'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { media } from '@/platform/media'
import { signInToChat } from '../../../tests/chatUser'
import { connectLines } from '../../../tests/lines'
import { renderScreens } from '../../../tests/renderScreens'
import { CardMessageType } from '../ChatConstants'
import ChatScreen from '../conversation/ChatScreen'
import { chatStore } from '../rootStores'
import { ChatOtherDataStore } from './ChatOtherDataStore'
import DealChatScreen from './DealChatScreen'
import DealPhotosScreen from './DealPhotosScreen'
import type { DealParams } from './dealConversation'
import EmbeddedChatView from './EmbeddedChatView'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)
jest
  .spyOn(View.prototype as unknown as { measure: View['measure'] }, 'measure')
  .mockImplementation((report) => report(0, 0, 200, 40, 20, 300))

const [buyer, supplier] = [accounts.buyer, accounts.supplier].map((email) =>
  accountOfUser(findUser(email) as User),
)
const supplierName = supplier?.imUserName ?? ''
/** What the buyer has been offered by the supplier's company: the sample supplies of the services. */
const [plain = '', cargo = '', port = '', supply = '', early = '', muted = '', quoted = '', photos = ''] =
  deals
    .filter(
      (deal) =>
        deal.no.startsWith('SS') &&
        deal.kind === 'request.bid' &&
        isSide(deal, 'buyer', userNamed('buyer')) &&
        isSide(deal, 'seller', userNamed('supplier')),
    )
    .map(({ id }) => id)
const text = (words: string) => ({ type: MessageType.text, text: words })

const dealOnServer = (supplyId: string) => {
  const found = [...conversations.values()].find(({ bizId }) => bizId === supplyId)
  if (!found) throw new Error(`No conversation about ${supplyId}`)
  return found
}
const textsIn = (supplyId: string) => dealOnServer(supplyId).messages.map(({ body }) => body.text)
const unread = (supplyId: string) =>
  dealOnServer(supplyId).members.find(({ imUserName }) => imUserName === buyer?.imUserName)?.unread

/** A business that negotiates on a screen of its own. */
const Host = ({ route, navigation }: ScreenProps<DealParams & { sendRole: string }>) => (
  <EmbeddedChatView
    route={route}
    navi={navigation}
    bizType="SUPPLY"
    side={{ sendRole: route.params.sendRole }}
  />
)

const open = (name: string, params: object) =>
  act(async () => NavigationService.navigate(name as RouteName, params as never))
const back = () => act(async () => NavigationService.goBack())
const field = () => screen.findByLabelText('Type a message here')

beforeAll(connectLines)
beforeAll(() => signInToChat('buyer'))
beforeEach(() =>
  renderScreens({
    Home: undefined,
    Chartering: Host,
    PortAgency: Host,
    ShipSupply: Host,
    imChat: DealChatScreen,
    ChatScreen,
    DealPhotosScreen,
    RFQDetailsScreen: undefined,
  }),
)

test('whoever sent a message has written it, whatever the message says', async () => {
  await open('ShipSupply', { sendRole: 'SS_BUYER', supplyId: plain })
  await field()
  const { userId } = currentUser.userInformation
  const deal = { type: 1, user: { userId, name: 'Mara Lindqvist' } }
  await act(
    async () => void post(dealOnServer(plain), supplierName, { body: text('We accept'), ext: { deal } }),
  )
  await screen.findByText('We accept')
  expect(await screen.findByText(/^Teo Kai Wen @/)).toBeTruthy()
  expect(chatStore.State.messages.at(-1)?.user).toMatchObject({ userId: supplierName, name: 'Teo Kai Wen' })
})

test('three businesses negotiate at once, and none gets what belongs to another', async () => {
  await open('Chartering', { sendRole: 'CH_BUYER', supplyId: cargo })
  await fireEvent.changeText(await field(), 'Half written')
  await waitFor(() => expect(ChatOtherDataStore.covsId).toBe(dealOnServer(cargo).id))
  const offer = {
    id: 'a',
    type: CardMessageType.offer,
    msgDetail: 'USD 21',
    covsId: ChatOtherDataStore.covsId,
  }

  for (const [host, sendRole, supplyId] of [
    ['PortAgency', 'PA_BUYER', port],
    ['ShipSupply', 'SS_BUYER', supply],
  ] as const) {
    await open(host, { sendRole, supplyId })
    await waitFor(() => expect(ChatOtherDataStore.covsId).toBe(dealOnServer(supplyId).id))
    expect(ChatOtherDataStore.data).toEqual({ sendRole })
  }
  await act(async () => {
    ChatOtherDataStore.onSend?.([offer])
    post(dealOnServer(cargo), supplierName, { body: text('USD 19 then') })
  })
  await waitFor(() => expect(dealOnServer(cargo).messages).toHaveLength(2))
  expect([port, supply].flatMap(textsIn)).toEqual([])
  expect(unread(cargo)).toBe(1)

  await back()
  expect(ChatOtherDataStore).toMatchObject({ covsId: dealOnServer(port).id, data: { sendRole: 'PA_BUYER' } })
  await back()
  expect((await field()).props.value).toBe('Half written')
  expect(await screen.findByText('[Card]')).toBeTruthy()
  await waitFor(() => expect(unread(cargo)).toBe(0))
  expect(ChatOtherDataStore).toMatchObject({
    covsId: dealOnServer(cargo).id,
    data: { sendRole: 'CH_BUYER' },
  })

  await back()
  expect(ChatOtherDataStore).toMatchObject({ onSend: null, covsId: '', data: null })
  await open('Chartering', { sendRole: 'CH_BUYER', supplyId: cargo })
  expect((await field()).props.value).toBe('Half written')
})

test('what a deal says while its chat still loads goes out, and is read by nobody who has left', async () => {
  await open('Chartering', { sendRole: 'CH_BUYER', supplyId: early })
  ChatOtherDataStore.onSend?.([{ id: 'b', type: CardMessageType.text, msgDetail: 'About the berth' }])
  await open('RFQDetailsScreen', { id: '1' })
  await waitFor(() => expect(textsIn(early)).toEqual(['About the berth']))
  await act(async () => void post(dealOnServer(early), supplierName, { body: text('Which one?') }))
  expect(unread(early)).toBe(1)
})

test('a refused message does not look sent', async () => {
  await open('ShipSupply', { sendRole: 'SS_BUYER', supplyId: muted })
  const account = findAccount(buyer?.imUserName ?? '')
  Object.assign(account ?? {}, { mute: true })
  await fireEvent.changeText(await field(), 'On the 14th?')
  await fireEvent.press(screen.getByLabelText('Send'))
  await fireEvent.press(await screen.findByText('OK'))
  Object.assign(account ?? {}, { mute: false })
  await fireEvent.press(await screen.findByLabelText('Send Again'))
  await waitFor(() => expect(screen.queryByLabelText('Send Again')).toBeNull())
})

test('a quotation is announced with the way to it', async () => {
  await open('ShipSupply', { sendRole: 'SS_BUYER', supplyId: quoted })
  await field()
  const tip = (id: string, msgDetail: string) => ({ id, type: CardMessageType.quotation, msgDetail })
  await act(async () =>
    ChatOtherDataStore.onSend?.([
      tip('a', 'not a record'),
      tip('b', JSON.stringify({ rfqId: '12', content: 'You have a quotation' })),
    ]),
  )
  expect(await screen.findByText('You have a quotation')).toBeTruthy()
  expect(screen.queryByText('not a record')).toBeNull()
  await fireEvent.press(screen.getByText('View Quotation'))
  expect(NavigationService.getCurrentRoute()).toMatchObject({ params: { id: '12' } })
})

test('a charter negotiation has its offer at hand', async () => {
  const offer = deals.find(
    (deal) => deal.kind === 'chartering.offer' && isSide(deal, 'seller', userNamed('buyer')),
  )
  await ChatOtherDataStore.getOfferById(offer?.id ?? '')
  expect(ChatOtherDataStore.charteringOfferDetails).toMatchObject({ offerId: offer?.id })
})

test('the lists lead into the same chat, as every other chat looks', async () => {
  makeTrouble('conversations/order', { status: 500, times: 1 })
  await open('imChat', { supplyId: plain, titleId: 'SS 12', title: 'Seven Ropes' })
  expect(screen.getByText('SS 12')).toBeTruthy()
  await fireEvent.press(await screen.findByText('Refresh'))
  await waitFor(() => expect(NavigationService.getCurrentRouteName()).toBe('ChatScreen'))
  expect(await screen.findByText('We accept')).toBeTruthy()
  expect(await screen.findByText(/\(Ship Supply\)$/)).toBeTruthy()
  expect(screen.getByLabelText('Chat Info')).toBeTruthy()

  await open('imChat', { supplyId: plain })
  await waitFor(() => expect(NavigationService.getRouteKeys()).toHaveLength(2))
  expect(NavigationService.getCurrentRouteName()).toBe('ChatScreen')
})

test('photos for a deal show before they go out', async () => {
  const photo = (name: string) => {
    const file = new File(Paths.cache, name)
    file.write(name)
    return { uri: file.uri, width: 40, height: 30, name, type: 'image/jpeg', size: name.length }
  }
  jest.spyOn(media, 'takePhoto').mockResolvedValue([photo('hull.jpg')])
  jest.spyOn(media, 'choosePhotos').mockResolvedValue([photo('deck.jpg')])
  jest.spyOn(media, 'toJpeg').mockImplementation(async (uri) => ({ uri, width: 40, height: 30 }))
  await open('ShipSupply', { sendRole: 'SS_BUYER', supplyId: photos })
  await field()
  await fireEvent.press(screen.getByLabelText('Camera'))
  await fireEvent.press(await screen.findByLabelText('Choose from Library'))
  const shown = { earlier: [expect.anything()], albums: [expect.anything()] }
  await waitFor(() => expect(NavigationService.getCurrentRoute()?.params).toMatchObject(shown))
  expect(dealOnServer(photos).messages).toEqual([])
  await fireEvent.press(screen.getByText('Send'))
  await waitFor(() => expect(dealOnServer(photos).messages).toHaveLength(2))
  expect(await field()).toBeTruthy()

  // The phone hears of their addresses a moment later.
  await act(() => new Promise((next) => setTimeout(next, 300)))
  const copied = jest.spyOn(Clipboard, 'setStringAsync').mockResolvedValue(true)
  const [, photoInChat] = await screen.findAllByLabelText('Photo')
  await fireEvent(photoInChat as never, 'longPress')
  await fireEvent.press(await screen.findByText('Copy'))
  const addresses = dealOnServer(photos).messages.map(({ body }) => body.remotePath)
  expect(addresses).toContain(copied.mock.lastCall?.[0])
})
