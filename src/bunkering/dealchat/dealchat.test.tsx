import '../../../tests/measuredLists'
import { conversations } from '@services/chat/conversations'
import { type Deal, deals } from '@services/market/deals'
import { isSide, userNamed } from '@services/market/parties'
import { apply } from '@services/market/steps'
import { makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { NavigationService } from '@/core/navigation/NavigationService'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { ChatScreen } from '../../../tests/chatScreen'
import { signInToChat } from '../../../tests/chatUser'
import { connectLines } from '../../../tests/lines'
import { renderScreens } from '../../../tests/renderScreens'
import { open, press, route, type } from '../../../tests/steps'
import BunkerNegotiateScreen from './BunkerNegotiateScreen'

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

async function openChat(account: 'buyer' | 'supplier') {
  await signInToChat(account)
  await renderScreens({
    Home: undefined,
    BunkerNegotiateScreen,
    ChatScreen: ChatScreen as ComponentType<never>,
    SendingEnquirySuccessScreen,
    BunkerPaymentSelectScreen: undefined,
  })
  await open('BunkerNegotiateScreen', { supplyId: offer.id })
  await waitFor(() => expect(route()).toBe('ChatScreen'))
}

const cards = () =>
  [...conversations.values()]
    .find(({ bizId }) => bizId === offer.id)
    ?.messages.filter(({ ext }) => ext.deal) ?? []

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

  await openChat('buyer')
  expect(await screen.findByText('US $539.00')).toBeTruthy()
  // 650 x 531.5 + 40 x 699 + 350
  expect(await screen.findByText('Est. Grand Total: USD 373,785.00')).toBeTruthy()

  const dearer = [{ unitPrice: 560 }, { unitPrice: 699 }]
  apply(offer, 'requote', { ...offer.details, productList: dearer })
  await press('Confirm')
  expect(await screen.findByText(/USD 392,310.00/)).toBeTruthy()
  expect([route(), offer.status]).toEqual(['ChatScreen', 'Q'])
})

test('an offer that could not be loaded in a dead spot is there once the network is back', async () => {
  makeTrouble('bunkering/offer', { status: 500, times: 1 })
  await openChat('supplier')
  AppStatusStore.setServerReachable(false)
  expect(screen.queryByRole('button', { name: 'Requote' })).toBeNull()
  AppStatusStore.setServerReachable(true)
  expect(await screen.findByRole('button', { name: 'Requote' })).toBeTruthy()
})
