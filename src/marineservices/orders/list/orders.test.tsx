/*
 * Runs the order pages against sample records, from the lists through paying, confirming and
 * reviewing and back again. Tests pick a sample by its status, open screens by route name, press
 * what a buyer would press, and then look at the route, the visible text or the record itself. The
 * records are shared and some tests change them, so they are reset before each test.
 */
import '../../../../tests/measuredLists'
import { type Request, statusOf } from '@services/marineservices/orders/records'
import { dealsOf } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { apply } from '@services/market/steps'
import { resetRecords } from '@services/records/lists'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { DeviceEvents } from '@/core/events/Emitter'
import { renderScreens } from '../../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../../tests/signOn'
import { open, press, route, type } from '../../../../tests/steps'
import { MarineServiceApi } from '../../MarineServiceApi'
import '../../routes'
import OrderScreen from '../page/OrderScreen'
import MSOrderReviewScreen from '../review/MSOrderReviewScreen'
import MarineServiceSearchScreen from './MarineServiceSearchScreen'
import MSEnquiryListScreen from './MSEnquiryListScreen'
import MSMyOrderScreen from './MSMyOrderScreen'
import { MSOrderListStore } from './MSOrderListStore'

beforeAll(startSignOn)
// Records are reset before the sign-in and the first render, so that no screen reads what an
// earlier test has left, such as an order that has lapsed.
beforeEach(async () => {
  resetRecords()
  await signInAs('buyer')
  // Routes given as undefined bring no page of their own. They are there to be reached: the Quoted
  // case, for one, only asks whether route() is 'OrderSupply'.
  await renderScreens({
    Home: undefined,
    MarineServiceNavigator: undefined,
    OrderSupply: undefined,
    NewCategoryDetails: OrderScreen,
    NewOrderDetails: undefined,
    MSMyOrderScreen: MSMyOrderScreen as never,
    MarineServiceSearchScreen,
    MSEnquiryListScreen,
    MSOrderReviewScreen: MSOrderReviewScreen as never,
    SendingEnquirySuccessScreen,
  })
})

/** The first of the buyer's current orders in this status. */
function orderIn(status: string) {
  const { id } = userNamed('buyer')
  const own = dealsOf('marineservices.request').filter(({ buyer }) => buyer?.userId === id) as Request[]
  // Searches from the end, so of several matches the one stored last is taken. Without a match it
  // throws and names the status, which tells more than a later failure on undefined.
  const order = own.findLast((each) => each.details.type === 3 && statusOf(each) === status)
  if (!order) throw new Error(`No sample is ${status}`)
  return order
}

const find = async ({ no }: Request) => {
  await open('MarineServiceSearchScreen')
  await type('Search by service or order no.', no)
  await screen.findByText(no)
}

/**
 * Returns only once the thanks are on the screen, so callers can press Back knowing that the
 * review has gone through.
 */
async function fillReview() {
  for (const name of ['Price 5', 'Quality 4', 'Customer Service 5'])
    fireEvent.press(await screen.findByRole('radio', { name }))
  await type('Comments', 'Two divers, and done by noon')
  await press('Submit Review')
  await screen.findByText('Thank you for your review.')
}

test('orders stand under the tab of their status', async () => {
  await open('MSMyOrderScreen', { currentTab: 'Unpaid' })
  // The pattern wants a count that does not start with zero: 'Unpaid 3' passes, while 'Unpaid 0'
  // and a bare 'Unpaid' do not.
  await screen.findByRole('tab', { name: /^Unpaid [1-9]/, selected: true })
  await screen.findByText(orderIn('Unpaid').no)
  expect(screen.queryByText(orderIn('Quoted').no)).toBeNull()
})

test('whoever is led to another tab of an open list sees that', async () => {
  await open('MSMyOrderScreen', { currentTab: 'Unpaid' })
  await screen.findByRole('tab', { name: /^Unpaid/, selected: true })
  await open('MSMyOrderScreen', { currentTab: 'Closed' })
  await screen.findByRole('tab', { name: /^Closed/, selected: true })
})

// Opened from a notice, the order has no list beneath it, so Back has to lead to the user's
// orders. Opened from the search, it goes back to the search.
test.each([
  ['a notice', [], 'MSMyOrderScreen'],
  ['a list', ['MarineServiceSearchScreen'], 'MarineServiceSearchScreen'],
])('back from an unpaid order that was opened from %s', async (_, before, after) => {
  for (const name of before) await open(name)
  await open('NewCategoryDetails', { rfqId: orderIn('Unpaid').id })
  await screen.findByRole('button', { name: 'Pay Now' })
  await press('Back')
  await waitFor(() => expect(route()).toBe(after))
})

test('where the server does not count the orders, no tab says that it has none', async () => {
  // The real call is kept before the spy takes its place; looked up inside the mock, it would be
  // the mock calling itself.
  const { getOrderList } = MarineServiceApi
  const uncounted = jest.spyOn(MarineServiceApi, 'getOrderList').mockImplementation(async (query) => {
    const { data, ...answer } = await getOrderList(query)
    return { ...answer, data: data && { ...data, counts: undefined } }
  })
  await open('MSMyOrderScreen', { currentTab: 'Unpaid' })
  await screen.findByText(orderIn('Unpaid').no)
  // A plain string has to match the whole name, so a tab called 'Unpaid 0' would fail here.
  expect(screen.getByRole('tab', { name: 'Unpaid' })).toBeTruthy()
  uncounted.mockRestore()
})

test('an order that moves while its buyer looks at another tab is gone from its own', async () => {
  const { lists } = new MSOrderListStore('Unpaid')
  // Pages stand in the sequence of the tabs: 0 has all orders and 2 the unpaid ones, the same
  // numbers that show() takes below.
  const [all, , unpaid] = lists.pages
  const order = orderIn('Unpaid')
  const isUnpaid = () => unpaid?.list.some(({ rfqId }) => rfqId === order.id)
  await unpaid?.refresh()
  expect(isUnpaid()).toBe(true)
  // The order lapses while tab 0 is shown, and only that page is refreshed by hand. The unpaid
  // page still has to lose the order once it is shown again, which takes a moment, hence the wait.
  lists.show(0)
  apply(order, 'lapse')
  await all?.refresh()
  lists.show(2)
  await waitFor(() => expect(isUnpaid()).toBe(false))
})

test('the list of enquiries has those that are open', async () => {
  await open('MSEnquiryListScreen')
  const order = orderIn('Quoted')
  await screen.findByText(new RegExp(order.no))
  expect(screen.queryByText(new RegExp(orderIn('Unpaid').no))).toBeNull()
  // This changes the record alone. The open list learns of it through the event that follows, and
  // reads again.
  apply(order, 'lapse')
  await act(async () => DeviceEvents.publish('refresh_marine_service_list'))
  await waitFor(() => expect(screen.queryByText(new RegExp(order.no))).toBeNull())
})

// Completed and Unpaid orders share a page, while a quoted one goes to 'OrderSupply', where its
// quotation can still be accepted.
test.each([
  ['Quoted', 'View Quotation', 'OrderSupply'],
  ['Unpaid', 'Pay Now', 'NewCategoryDetails'],
  ['Completed', 'Confirm', 'NewCategoryDetails'],
])('one that is %s has a button for what comes next: %s', async (status, button, page) => {
  await find(orderIn(status))
  await press(button)
  await waitFor(() => expect(route()).toBe(page))
})

test('whoever confirms an order finds it in the tab that it has moved to', async () => {
  const order = orderIn('Completed')
  await open('MSMyOrderScreen', { currentTab: 'Completed' })
  await open('NewCategoryDetails', { rfqId: order.id })
  await press('Acknowledge')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  await press('Back')
  // The list was opened at Completed and stayed beneath the order. Confirming publishes the move
  // to Closed, and the list has followed it by the time Back uncovers it.
  await screen.findByRole('tab', { name: /^Closed/, selected: true })
  expect(await screen.findByText(order.no)).toBeTruthy()
})

test('whoever reviews an order on closing it is led back to it', async () => {
  const { id: rfqId } = orderIn('Completed')
  await open('NewCategoryDetails', { rfqId })
  await press('Acknowledge')
  await press('Write a Review')
  await fillReview()
  await press('Back')
  await waitFor(() => expect(route()).toBe('NewCategoryDetails'))
})

test('a closed order is reviewed once, and the review can be read again', async () => {
  const order = orderIn('Closed')
  await find(order)
  await press('Review')
  await fillReview()
  await press('Back')
  await waitFor(() => expect(route()).toBe('MarineServiceSearchScreen'))
  // Looks at the record first and at the list after it, so both the saved status and the renewed
  // card are checked.
  expect(statusOf(order)).toBe('Reviewed')
  await screen.findByText('Reviewed')
  await open('MSOrderReviewScreen', { rfqId: order.id })
  expect(await screen.findByText('Two divers, and done by noon')).toBeTruthy()
})
