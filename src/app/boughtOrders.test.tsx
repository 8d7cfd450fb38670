/*
 * Walks a buyer's and a supplier's orders through the real screens, button by button, and checks
 * which screen each press leads to. Each test goes through begin, which puts the records back,
 * signs a user in and renders the routes; start also opens the list of orders and chooses its
 * tabs. From there go presses a button and waits for the next route. The services run in the same
 * process, so tests can read and change their records directly.
 */
import '../../tests/measuredLists'
import { type Deal, deals, findDeal } from '@services/market/deals'
import { stageOf } from '@services/market/kinds'
import { isSide, userNamed } from '@services/market/parties'
import { received } from '@services/market/reviews'
import { resetRecords } from '@services/records/lists'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import { RoleType } from '@/core/roles/roles'
import { loadDeviceId } from '@/core/settings/deviceId'
import { renderScreens } from '../../tests/renderScreens'
import { signInAs, startSignOn } from '../../tests/signOn'
import { open, route, type } from '../../tests/steps'
import { connectLines } from './lines'
import { routes } from './routes'

jest.mock('expo-crypto', () => require('../../tests/phoneCrypto').phoneCrypto)

const ORDERS = 'MeBuyOrSellOrderScreen'
const SENT = 'SendingEnquirySuccessScreen'

beforeAll(startSignOn)
beforeAll(connectLines)
beforeAll(loadDeviceId)

async function begin(user: Parameters<typeof signInAs>[0]) {
  // The tests confirm, pay for and edit orders, so the records go back to their first state before
  // each one. This must come before the sign-in and the render, which work with those records.
  resetRecords()
  UserStore.resetData()
  await signInAs(user)
  await renderScreens({ ...routes, Home: undefined })
}

async function start(user: Parameters<typeof signInAs>[0], ...tabs: (string | RegExp)[]) {
  await begin(user)
  await open(ORDERS, { isBuyOrder: true })
  // The tabs are pressed in the order given, the line first and then the state, because the states
  // belong to the chosen line.
  for (const name of tabs) await fireEvent.press(await screen.findByRole('tab', { name }))
}

/** A list has the same button on each of its cards. */
async function go(name: string | RegExp, next: string) {
  // Waits until there is at least one such button and takes the first, so the order at the top of
  // the list is the one that is followed.
  const [button] = await screen.findAllByRole('button', { name })
  await fireEvent.press(button as never)
  await waitFor(() => expect(route()).toBe(next))
}

/**
 * Each pair names a button and the route it must lead to. The next button is looked for on that
 * route, so the order of the pairs is the path itself.
 */
type Way = [button: string | RegExp, next: string][]

// The last column is the tab the user must end under, which may differ from the first. A closed
// bunker order that is modified and sent again ends under New, a delivered one that is confirmed
// ends under Closed, and an edited marine order stays under Open. The patterns match only the
// start of a tab's name, so whatever follows the word is free.
test.each<[line: string, from: RegExp, way: Way, to: RegExp]>([
  [
    'Bunkering',
    /^Closed/,
    [
      ['Modify', 'SendingBunkeringEnquiryScreen'],
      ['Send Enquiry', SENT],
      ['View My Enquiry', ORDERS],
    ],
    /^New/,
  ],
  [
    'Bunkering',
    /^Delivered/,
    [
      ['Confirm', 'BunkeringOrderDeliveryRecordScreen'],
      ['Confirm', SENT],
      ['Back', ORDERS],
    ],
    /^Closed/,
  ],
  [
    'Marine Services',
    /^Open/,
    [
      [/MS000651/, 'CEAOrderDetailScreen'],
      ['Edit', 'PanamaForm'],
      ['Submit', SENT],
      ['View My Order', 'CEAOrderDetailScreen'],
      ['Back', ORDERS],
    ],
    /^Open/,
  ],
])('a step in %s under %s leads back to where its order is', async (line, from, way, to) => {
  await start('buyer', line, from)
  for (const [name, next] of way) await go(name, next)
  // Both levels must be right on the way back: the line and, within it, the state.
  expect(await screen.findByRole('tab', { name: line, selected: true })).toBeTruthy()
  expect(await screen.findByRole('tab', { name: to, selected: true })).toBeTruthy()
})

test.each<[status: string, shown: string, way: Way]>([
  [
    ...(['V', 'Timeline'] as const),
    [
      ['View Order', 'SupplierOffersScreen'],
      ['Confirm', 'BunkeringOrderDeliveryRecordScreen'],
    ],
  ],
  [
    ...(['U', 'Quotation'] as const),
    [
      ['View Order', 'SupplierOffersScreen'],
      ['Pay Now', 'SupplierOfferTermsScreen'],
    ],
  ],
])('a notice of a bunker order leads to its next step: %s', async (status, shown, way) => {
  await begin('buyer')
  // Takes the first bunker offer in this status on which the buyer's user stands on the buyer's
  // side. The cast hides an empty result from the compiler, so records without such an offer make
  // the next lines throw.
  const bid = deals.find(
    (deal) =>
      deal.kind === 'bunkering.offer' && deal.status === status && isSide(deal, 'buyer', userNamed('buyer')),
  ) as Deal
  // The parameters of a notice are put together from the offer: its request gives rfqId, while
  // rfqNo and quotationId come from the offer itself. The stage is derived from the deal by
  // stageOf.
  const order = { rfqId: bid.requestId, rfqNo: bid.no, quotationId: bid.id }
  await open('orderManagementDetails', {
    PARAMS_DATA: { ...order, role: 'BU', roleType: RoleType.Buyer, orderStatus: stageOf(bid) },
    PARAMS_TAB_SELECTED: shown,
  })
  for (const [name, next] of way) await go(name, next)
})

test('whoever asks for more credit while paying goes on to pay', async () => {
  await start('buyer', 'Bunkering', /^Unpaid/)
  await go('Pay Now', 'SupplierOfferTermsScreen')
  await go('Pay Now', 'BunkerPaymentSelectScreen')
  await go(/^Apply for Additional Credit/, 'ApplyTemporaryIncrement')
  await type('Temporary Credit (USD)', '5000')
  await fireEvent.press(screen.getByRole('checkbox', { name: /use of credit/ }))
  // Apply has to lead back to the choice of payment, not to the list of orders, or the user would
  // have to begin paying again.
  await go('Apply', 'BunkerPaymentSelectScreen')
})

test('the shop leads back too, for whoever has ordered nothing there', async () => {
  await start('supplier', 'Ship Supply')
  await go('Keep Shopping', 'ShipSupplyNavigator')
  await go('Back', ORDERS)
})

test('an order of a company’s own products asks for one review', async () => {
  await begin('buyer')
  const id = '741000000005'
  const order = findDeal(id) as Deal
  // Changed in the record itself, after begin has reset the records and before the screen reads
  // them.
  order.status = 'FIN'
  await open('MyOrderDetails', { id })
  await go('Write a Review', 'DealReviewScreen')
  for (const name of ['Price 4', 'Quality 5', 'Customer Service 5'])
    await fireEvent.press(await screen.findByRole('radio', { name }))
  await type('Comments', 'Well packed')
  await go('Submit Review', SENT)
  // An array in toMatchObject must match in length too, so this proves that exactly one review has
  // been received for the seller's company.
  expect(received(order.seller?.companyId, 'SS')).toMatchObject([{ review: 'Well packed' }])
  await go('Back', 'MyOrderDetails')
  // The order is read again after the way back, and once reviewed it no longer offers the button.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Write a Review' })).toBeNull())
})
