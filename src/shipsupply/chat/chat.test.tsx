/*
 * Opens the product chat twice against the test services and checks that the line naming the
 * product is written a single time.
 */
import '../../../tests/measuredLists'
import { conversations } from '@services/chat/conversations'
import { resetRecords } from '@services/records/lists'
import { goods } from '@services/shipsupply/catalogue/goods'
import { screen, waitFor } from '@testing-library/react-native'
import { signInToChat } from '../../../tests/chatUser'
import { connectLines } from '../../../tests/lines'
import { renderScreens } from '../../../tests/renderScreens'
import { open } from '../../../tests/steps'
import '../routes'
import ShipSupplyChatScreen from './ShipSupplyChatScreen'

// Jest lifts this call above the imports, so the factory has to fetch its replacement with require
// instead of using an imported name.
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(connectLines)
beforeEach(resetRecords)

/**
 * Searches the messages of all conversations, so a copy sent into a second conversation would be
 * counted too.
 */
const written = (text: string) =>
  [...conversations.values()].flatMap(({ messages }) =>
    messages.filter(({ body }) => body.text?.includes(text)),
  )

test('the store hears once which product a chat is about', async () => {
  await signInToChat('buyer')
  const product = goods.find(({ store, prices }) => store.company.name.startsWith('Tide') && prices[0]?.price)
  const about = { productId: product?.id, storeId: product?.store.id }
  // Each round mounts the screen afresh while the service keeps its records, so the second visit
  // meets the line from the first and the count has to stay at 1.
  for (const _ of ['first visit', 'second visit']) {
    await renderScreens({ Home: undefined, ShipSupplyChatScreen })
    await open('ShipSupplyChatScreen', about)
    await screen.findByLabelText('Type a message here')
    await waitFor(() => expect(written(product?.name ?? '')).toHaveLength(1))
    await screen.unmount()
  }
})
