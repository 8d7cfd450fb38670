/*
 * Lets two users in turn write and read in the chat about a deal they share, and checks what the
 * services have stored. The deals are looked up once, as the file loads, by kind and by the users
 * on either side. For each user enter signs in and renders the chat screens, and the screens are
 * unmounted before the other user takes over. The conversations and read marks stay in the
 * services between the two, which is how one side finds what the other wrote.
 */
import '../../tests/measuredLists'
import { conversations } from '@services/chat/conversations'
import { marks } from '@services/chat/readMarks'
import { type Deal, deals, idAs } from '@services/market/deals'
import { isSide, userNamed } from '@services/market/parties'
import { quotationIdOf } from '@services/market/quotationIds'
import { type AgencyAccount, hasOffer } from '@services/portagency/calls/records'
import type { accounts } from '@services/records/users'
import { isCourse } from '@services/shipsupply/companyorders/amounts'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import BunkerNegotiateScreen from '@/bunkering/dealchat/BunkerNegotiateScreen'
import NegotiateAndChatScreen from '@/chartering/deal/NegotiateAndChatScreen'
import { ChatOtherDataStore } from '@/chat'
import ChatScreen from '@/chat/conversation/ChatScreen'
import DealChatScreen from '@/chat/embedded/DealChatScreen'
import PANegotiateScreen from '@/portagency/dealchat/PANegotiateScreen'
import ShipSupplyChatScreen from '@/shipsupply/chat/ShipSupplyChatScreen'
import CompanyOrderScreen from '@/shipsupply/companyorders/CompanyOrderScreen'
import { signInToChat } from '../../tests/chatUser'
import { connectLines } from '../../tests/lines'
import { renderScreens } from '../../tests/renderScreens'
import { open, press, route, type } from '../../tests/steps'

jest.mock('expo-crypto', () => require('../../tests/phoneCrypto').phoneCrypto)

type Name = keyof typeof accounts

/**
 * Finds the first deal of a kind that has these two users on its two sides. isMeant narrows the
 * choice further and accepts any deal when it is left out.
 */
const between = (kind: string, buyer: Name, seller: Name, isMeant = (_deal: Deal) => true) => {
  const found = deals.find(
    (deal) =>
      deal.kind === kind &&
      isMeant(deal) &&
      isSide(deal, 'buyer', userNamed(buyer)) &&
      isSide(deal, 'seller', userNamed(seller)),
  )
  // The calls below run while the file loads, so a missing deal stops it there with the kind in
  // the message, instead of failing later on an undefined id.
  if (!found) throw new Error(`There is no ${kind}`)
  return found
}

/**
 * Looks into the conversations of the service and not at the screen, so it is true only once the
 * message has got there.
 */
const hasArrived = (text: string) =>
  [...conversations.values()].some(({ messages }) => messages.some(({ body }) => body.text === text))

const supplies = between('shipsupply.order', 'buyer', 'supplier')
/**
 * Not every order between these two will do: it must be for a course and must have left the status
 * NW.
 */
const course = between(
  'shipsupply.companyorder',
  'buyer',
  'manning',
  (deal) => isCourse(deal) && deal.status !== 'NW',
)
const charter = between('chartering.offer', 'cargoOwner', 'both')
/**
 * Both sides open the same screen with the same two ids; the seller's side adds isOrder to them.
 */
const offer = { offerId: charter.id, enquiryId: charter.requestId }

beforeAll(connectLines)

/**
 * The sign-in comes first, so that the screens are rendered for a user who already has a chat
 * account. Some route names differ from the component behind them: imChat shows DealChatScreen,
 * and MyOrderDetails shows CompanyOrderScreen.
 */
async function enter(name: Name) {
  await signInToChat(name)
  await renderScreens({
    Home: undefined,
    MyOrderDetails: CompanyOrderScreen,
    ShipSupplyChatScreen,
    NegotiateAndChatScreen,
    PANegotiateScreen,
    BunkerNegotiateScreen,
    imChat: DealChatScreen,
    ChatScreen,
  })
}

/**
 * Returns a function, so the table below can name the side now and open the chat later, once the
 * user is signed in. This chat is reached through the order's own Chat button.
 */
const courseChat = (side: string) => async () => {
  await open('MyOrderDetails', { id: course.id, role: 'CW', roleType: side, status: 4 })
  await press('Chat')
  await waitFor(() => expect(route()).toBe('ChatScreen'))
}

// Each row gives the buyer's user and the seller's, each with the way that user opens the chat.
// The two ways may lead through different screens, as with the supply order, and must still end in
// the same conversation.
test.each<[string, [Name, () => Promise<unknown>], [Name, () => Promise<unknown>]]>([
  [
    'a supply order',
    ['buyer', () => open('ShipSupplyChatScreen', { orderId: supplies.id })],
    ['supplier', () => open('imChat', { supplyId: supplies.id })],
  ],
  ['a course order', ['buyer', courseChat('0')], ['manning', courseChat('1')]],
  [
    'a charter offer',
    ['cargoOwner', () => open('NegotiateAndChatScreen', offer)],
    ['both', () => open('NegotiateAndChatScreen', { ...offer, isOrder: true })],
  ],
])('from %s, either side writes to the other', async (_, [buyer, asBuyer], [seller, asSeller]) => {
  await enter(buyer)
  await asBuyer()
  await type('Type a message here', `Written by ${buyer}`)
  await fireEvent.press(screen.getByLabelText('Send'))
  // The message must have reached the service before the screens are unmounted, or the other side
  // might find nothing to read.
  await waitFor(() => expect(hasArrived(`Written by ${buyer}`)).toBe(true))
  await screen.unmount()

  await enter(seller)
  await asSeller()
  expect(await screen.findByText(`Written by ${buyer}`)).toBeTruthy()
  await screen.unmount()
})

/**
 * Only an offer in status Q is taken for the bunker chat, and only an account that has an offer
 * for the agency chat.
 */
const bunkers = between('bunkering.offer', 'buyer', 'supplier', ({ status }) => status === 'Q')
const account = between('portagency.account', 'buyer', 'supplier', (deal) => hasOffer(deal as AgencyAccount))

// The columns are the name in the title, the reader, the writer, the role the reader has in the
// chat, the deal, and the way the reader opens it. The ids are made by idAs and quotationIdOf, the
// forms in which the screens expect them.
test.each<[string, Name, Name, string, Deal, () => Promise<unknown>]>([
  [
    'an agency',
    'supplier',
    'buyer',
    'PA_SELLER',
    account,
    () =>
      open('PANegotiateScreen', {
        supplyId: idAs('supplyId', account),
        quotationId: quotationIdOf(account),
      }),
  ],
  [
    'a bunker supplier',
    'supplier',
    'buyer',
    'BUNKER_SELLER',
    bunkers,
    () =>
      open('BunkerNegotiateScreen', {
        supplyId: idAs('supplyId', bunkers),
        quotationId: quotationIdOf(bunkers),
      }),
  ],
])(
  'in the chat about its deal, %s tells how far it has read',
  async (_, reader, writer, role, deal, asReader) => {
    await enter(writer)
    await open('imChat', { supplyId: idAs('supplyId', deal) })
    await type('Type a message here', 'When does the pilot board?')
    await fireEvent.press(screen.getByLabelText('Send'))
    await waitFor(() => expect(hasArrived('When does the pilot board?')).toBe(true))
    await screen.unmount()

    await enter(reader)
    await asReader()
    // The conversation is found by the id of the deal. Its read mark is kept under the
    // conversation's id and the role with a space between, so an id of 12 gives "12 PA_SELLER",
    // and it holds the id of the last message read.
    const chat = [...conversations.values()].find(({ bizId }) => bizId === deal.id)
    await waitFor(() => expect(marks.get(`${chat?.id} ${role}`)).toBe(chat?.messages.at(-1)?.messageId))
    expect(ChatOtherDataStore.data?.sendRole).toBe(role)
    await screen.unmount()
    // The data about the deal lives in a shared store, so it has to be gone once the chat is
    // closed, or the next chat would begin with this one's role.
    expect(ChatOtherDataStore.data).toBeNull()
  },
)

test('what a page hands over goes behind what stands in the field, also where the same comes again', async () => {
  await enter('buyer')
  const about = { supplyId: idAs('supplyId', account), quotationId: quotationIdOf(account) }
  await open('PANegotiateScreen', about)
  await type('Type a message here', 'Good morning,')
  const remark = { ...about, draft: 'the pilot came once.' }
  await open('PANegotiateScreen', remark)
  // The draft goes on a new line below the text that was already typed, which is kept.
  expect(await screen.findByDisplayValue('Good morning,\nthe pilot came once.')).toBeTruthy()
  await press('Send')
  await waitFor(() => expect(hasArrived('Good morning,\nthe pilot came once.')).toBe(true))
  // The very same parameters are opened a second time. The field is empty after sending, so the
  // draft now stands alone, without a line break before it.
  await open('PANegotiateScreen', remark)
  expect(await screen.findByDisplayValue('the pilot came once.')).toBeTruthy()
})
