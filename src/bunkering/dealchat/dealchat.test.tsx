import '../../../tests/measuredLists'
import type { Enquiry, Terms } from '@services/bunkering/terms'
import { sentByGuest } from '@services/bunkering/testing'
import { conversations } from '@services/chat/conversations'
import { type Deal, deals, idAs, requestOf } from '@services/market/deals'
import { isSide, userNamed } from '@services/market/parties'
import { quotationIdOf } from '@services/market/quotationIds'
import { apply } from '@services/market/steps'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { ChatListStore, type ChatParams } from '@/chat'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isUnsent } from '@/core/navigation/unsent'
import { getUniqueID, loadDeviceId } from '@/core/settings/deviceId'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { ChatScreen } from '../../../tests/chatScreen'
import { signInToChat } from '../../../tests/chatUser'
import { connectLines } from '../../../tests/lines'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { BunkerApi } from '../BunkerApi'
import SupplierOffersScreen from '../terms/SupplierOffersScreen'
import BunkerNegotiateScreen from './BunkerNegotiateScreen'
import { BunkerNegotidateStore } from './BunkerNegotidateStore'
import BunkerOfferCard from './BunkerOfferCard'
import { postOffer } from './postOffer'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

/** The supplier's offer that the sample buyer may still accept. */
const offer = deals.find(
  (deal) =>
    deal.kind === 'bunkering.offer' &&
    deal.status === 'Q' &&
    isSide(deal, 'buyer', userNamed('buyer')) &&
    isSide(deal, 'seller', userNamed('supplier')),
) as Deal

beforeAll(connectLines)
afterEach(() => jest.restoreAllMocks())

const showScreens = () =>
  renderScreens({
    Home: undefined,
    SupplierOffersScreen: SupplierOffersScreen as ComponentType<never>,
    BunkerNegotiateScreen,
    ChatScreen: ChatScreen as ComponentType<never>,
    SendingEnquirySuccessScreen,
    BunkerPaymentSelectScreen: undefined,
    login: undefined,
  })

async function openChat(account: 'buyer' | 'supplier') {
  await signInToChat(account)
  await showScreens()
  await open('BunkerNegotiateScreen', {
    supplyId: idAs('supplyId', offer),
    quotationId: quotationIdOf(offer),
  })
  await waitFor(() => expect(route()).toBe('ChatScreen'))
}

const cards = ({ id } = offer) =>
  [...conversations.values()].find(({ bizId }) => bizId === id)?.messages.filter(({ ext }) => ext.deal) ?? []

test('a supplier requotes in the chat, where the buyer accepts the newest prices and no others', async () => {
  await openChat('supplier')
  for (const [count, price] of ['539', '531.5'].entries()) {
    await press('Requote')
    await type('VLSFO, Unit price (USD/MT)', price)
    await type('LSMGO, Unit price (USD/MT)', '699')
    await fireEvent.press((await screen.findAllByRole('button', { name: 'Requote' })).at(-1) as never)
    await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
    await waitFor(() => expect(cards()).toHaveLength(count + 1))
    NavigationService.goBack()
    expect(await screen.findByText(`US $${Number(price).toFixed(2)}`)).toBeTruthy()
  }
  expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull()
  await screen.unmount()

  const readings = jest.spyOn(BunkerApi, 'getOfferDetail')
  await openChat('buyer')
  expect(await screen.findByText('US $539.00')).toBeTruthy()
  // 650 x 531.5 + 40 x 699 + 350
  expect(await screen.findByText('Est. Grand Total: USD 373,785.00')).toBeTruthy()

  // The older card asks for nothing.
  expect(readings).toHaveBeenCalledTimes(1)
  const dearer = [{ unitPrice: 560 }, { unitPrice: 699 }]
  apply(offer, 'requote', { ...offer.details, productList: dearer })
  await press('Confirm')
  expect(await screen.findByText(/USD 392,310.00/)).toBeTruthy()
  expect([route(), offer.status]).toEqual(['ChatScreen', 'Q'])
})

test('over "Confirm" stand the prices of the offer, whatever its message makes of them', async () => {
  await openChat('buyer')
  const { details } = offer as Deal<Terms>
  const [first, second] = details.productList
  const grade = `${first?.grade} ${first?.unitPrice},${second?.grade}`
  const message = { msgDetail: JSON.stringify({ productList: [{ grade, unitPrice: second?.unitPrice }] }) }
  await screen.unmount()
  await signInToChat('buyer')
  await act(() => BunkerNegotidateStore.follow(quotationIdOf(offer)))
  await render(<BunkerOfferCard message={message} />)
  expect(await screen.findByRole('button', { name: 'Confirm' })).toBeTruthy()
  expect(screen.getByText(`${first?.grade}:`)).toBeTruthy()
  expect(screen.queryByText(`${grade}:`)).toBeNull()
})

test('a chat that is open goes on with the deal that it is opened for again', async () => {
  await openChat('supplier')
  expect(await screen.findByRole('button', { name: 'Requote' })).toBeTruthy()
  const { conversationId, type } = (NavigationService.getCurrentRoute()?.params ?? {}) as ChatParams
  const openFor = (deal: Partial<ChatParams>) =>
    open('ChatScreen', { conversationId, type, bizType: 'BUNKERING', ...deal })
  // The broker still names the offer of before.
  await openFor({ rfqId: 'another enquiry', supplyId: 'not priced yet' })
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Requote' })).toBeNull())

  const readings = jest.spyOn(BunkerApi, 'getOfferDetail')
  await openFor({ rfqId: 'another enquiry', quotationId: 'another offer' })
  await waitFor(() => expect(readings).toHaveBeenLastCalledWith('another offer', false))
  await screen.unmount()
})

test('an offer that could not be loaded in a dead spot is there once the network is back', async () => {
  makeTrouble('bunkering/offer', { status: 500, times: 1 })
  await openChat('supplier')
  AppStatusStore.setServerReachable(false)
  expect(screen.queryByRole('button', { name: 'Requote' })).toBeNull()
  AppStatusStore.setServerReachable(true)
  expect(await screen.findByRole('button', { name: 'Requote' })).toBeTruthy()
})

test('an enquiry that its buyer has changed meanwhile is read before new prices go out', async () => {
  await openChat('supplier')
  await press('Requote')
  await type('VLSFO, Unit price (USD/MT)', '510')
  const { details } = requestOf(offer) as Enquiry
  const [fuel] = details.productList
  apply(requestOf(offer) as Deal, 'edit', { productList: [{ ...fuel, maxQty: 9000 }] })
  const send = async () =>
    fireEvent.press((await screen.findAllByRole('button', { name: 'Requote' })).at(-1) as never)
  await send()
  expect(await screen.findByText('400-9000')).toBeTruthy()
  expect(offer.status).toBe('O')
  await send()
  await waitFor(() =>
    expect(offer.details).toMatchObject({ productList: [{ maxQty: 9000, unitPrice: 510 }] }),
  )
  await screen.unmount()
})

test('once somebody has accepted the offer, nobody is asked about new prices for it', async () => {
  await openChat('supplier')
  const chat = NavigationService.getCurrentRoute()?.key ?? ''
  await press('Requote')
  await type('VLSFO, Unit price (USD/MT)', '510')
  expect(isUnsent(chat)).toBe(true)
  const { getOfferDetail } = BunkerApi
  jest.spyOn(BunkerApi, 'getOfferDetail').mockImplementation(async (...call) => {
    const { data, ...answer } = await getOfferDetail(...call)
    return { ...answer, data: data && { ...data, status: 'U' } }
  })
  await act(() => BunkerNegotidateStore.refresh())
  expect(isUnsent(chat)).toBe(false)
  await screen.unmount()
})

test.each([
  ['supplier', 'Requote', 'Confirm'],
  ['buyer', 'Confirm', 'Requote'],
] as const)(
  'of an offer that its server still calls new, the %s is offered "%s"',
  async (account, own, others) => {
    const { getOfferDetail } = BunkerApi
    jest.spyOn(BunkerApi, 'getOfferDetail').mockImplementation(async (...call) => {
      const { data, ...answer } = await getOfferDetail(...call)
      return { ...answer, data: data && { ...data, status: 'O' } }
    })
    await signInToChat('supplier')
    await postOffer(idAs('supplyId', offer), (offer.details as Terms).productList)
    await openChat(account)
    // Each message with these prices offers it.
    expect(await screen.findAllByRole('button', { name: own })).not.toHaveLength(0)
    expect(screen.queryByRole('button', { name: others })).toBeNull()
    await screen.unmount()
    jest.restoreAllMocks()
  },
)

test('a guest signs in to accept an offer in the chat', async () => {
  startSignOn()
  await loadDeviceId()
  const { enquiry, bid } = sentByGuest(getUniqueID())
  const productList = [{ grade: 'VLSFO', unitPrice: 500 }]
  apply(bid, 'offer', { ...enquiry.details, productList })
  await signInToChat('supplier')
  await postOffer(idAs('supplyId', bid), productList)
  await waitFor(() => expect(cards(bid)).toHaveLength(1))

  await act(async () => UserStore.resetData())
  await ChatListStore.loginEasemobIM()
  await showScreens()
  await open('SupplierOffersScreen', { item: { id: enquiry.id } })
  await press('Chat')
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('login'))
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
  expect(bid.status).toBe('U')
})
