/*
 * Plays the buyer through the order screens, from payment on delivery to receipt and review.
 * Screens and market services share one set of records in memory, so a press in the app shows in
 * the order object that a test holds, and a step taken there as the seller shows on the screens.
 * The second test leans on its own order of steps: delivery, receipt, then review.
 */
import '../../../tests/measuredLists'
import { type Deal, deals } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { received } from '@services/market/reviews'
import { direct } from '@services/market/steps'
import { resetRecords } from '@services/records/lists'
import { type Order, statusOf } from '@services/shipsupply/orders/records'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { withReviews } from '@/rfq'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import type { SupplyOrderStatus } from '../order/records'
import '../routes'
import MyOrderScreen from './MyOrderScreen'
import OrderDetailScreen from './OrderDetailScreen'
import OrderReviewScreen from './OrderReviewScreen'
import { nextStepOf } from './orderStatus'
import type { OrderRecord } from './records'

beforeAll(startSignOn)
// Records are reset first, since both tests move orders on and look them up by status; the buyer
// is signed in before the screens are drawn.
beforeEach(async () => {
  resetRecords()
  await signInAs('buyer')
  await renderScreens({
    Home: undefined,
    ShipSupplyNavigator: undefined,
    OrderDetailScreen,
    OrderReviewScreen,
    SendingEnquirySuccessScreen,
    MyOrderScreen: MyOrderScreen as never,
  })
})

/**
 * Narrows to Order, so that statusOf can take what the filter leaves.
 */
const isOrder = (deal: Deal): deal is Order => deal.kind === 'shipsupply.order' && 'AVZ'.includes(deal.status)

/** The buyer's sample in this status. */
function orderIn(status: SupplyOrderStatus) {
  const { id } = userNamed('buyer')
  // Finds the live record, not a copy: statusOf gives its new status after later steps.
  const order = deals.filter(isOrder).find((each) => each.buyer?.userId === id && statusOf(each) === status)
  if (!order) throw new Error(`No sample is ${status}`)
  return order
}

/** Of the tabs, from "Unpaid" to "All". */
const counts = () => screen.getAllByRole('tab').map((tab) => Number(tab.props['aria-label']?.match(/\d+$/)))
const choose = async (tab: RegExp) => fireEvent.press(await screen.findByRole('tab', { name: tab }))

test('an order is to be paid on delivery, and every tab counts it where it is', async () => {
  const { id: orderId, no } = orderIn('WAIT_FOR_SHIPMENT')
  await open('MyOrderScreen')
  await screen.findByText(no)
  // Counts are read once the order is listed. A label ending in 3 gives 3, one without a number
  // gives 0.
  const [unpaid = 0, checked = 0, ...others] = counts()
  await open('OrderDetailScreen', { orderId })
  await waitFor(() => expect(UserStore.codValid).toBe(true))
  await press('Cash on Delivery')
  await press('Continue')
  await press('View Order')
  await waitFor(() => expect(route()).toBe('MyOrderScreen'))
  expect(await screen.findByText(no)).toBeTruthy()
  // From 3 unpaid and 1 checked it must come to 2 and 2, with the other tabs, "All" among them,
  // unchanged.
  expect(counts()).toEqual([unpaid - 1, checked + 1, ...others])
})

test('what the store ships is received and reviewed', async () => {
  const order = orderIn('PAID')
  expect(direct(order, 'deliver')).toBeUndefined()
  await open('OrderDetailScreen', { orderId: order.id })

  await press('Confirm Receipt')
  await screen.findByText('Have you received everything?')
  // The page and the question each have a button of this name; the last one belongs to the
  // question.
  fireEvent.press(screen.getAllByRole('button', { name: 'Confirm Receipt' }).at(-1) as never)
  await waitFor(() => expect(statusOf(order)).toBe('COMPLETED'))

  await open('MyOrderScreen')
  await choose(/^Completed/)
  await screen.findByText(order.no)
  await open('OrderReviewScreen', { orderId: order.id })
  for (const name of ['Price 5', 'Quality 4', 'Customer Service 5'])
    fireEvent.press(await screen.findByRole('radio', { name }))
  await type('Comments', 'On board before she sailed')
  await press('Submit Review')
  await screen.findByText('Thank you for your review.')
  expect(received(order.seller?.companyId, 'SS')[0]).toMatchObject({ review: 'On board before she sailed' })
  await press('Back')
  await waitFor(() => expect(route()).toBe('MyOrderScreen'))
  // Whether the server tells of it or not.
  const next = async (told: object) => {
    const [read] = await withReviews([{ id: order.id, status: 'COMPLETED', ...told } as OrderRecord])
    return read && nextStepOf(read)
  }
  // With nothing told, the id noted on the phone rules the review out; a told true wins over that
  // note.
  expect([await next({}), await next({ allowableReview: true })]).toEqual([undefined, 'review'])
  await open('OrderDetailScreen', { orderId: order.id })
  // Waiting for a button that is there keeps the next check from passing on a page still loading.
  await screen.findByRole('button', { name: 'Chat' })
  expect(screen.queryByRole('button', { name: 'Write a Review' })).toBeNull()
})
