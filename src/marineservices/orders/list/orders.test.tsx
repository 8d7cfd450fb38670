import '../../../../tests/measuredLists'
import type { Request } from '@services/marineservices/orders/records'
import { acceptedFor, statusOf } from '@services/marineservices/orders/records'
import { dealsOf } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { resetRecords } from '@services/records/lists'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { renderScreens } from '../../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../../tests/signOn'
import { open, press, route, type } from '../../../../tests/steps'
import '../../routes'
import MSOrderReviewScreen from '../review/MSOrderReviewScreen'
import MarineServiceSearchScreen from './MarineServiceSearchScreen'
import MSMyOrderScreen from './MSMyOrderScreen'

beforeAll(startSignOn)
beforeEach(async () => {
  resetRecords()
  await signInAs('buyer')
  await renderScreens({
    ...{ Home: undefined, MarineServiceNavigator: undefined },
    ...{ OrderSupply: undefined, NewCategoryDetails: undefined, NewOrderDetails: undefined },
    ...{ MSMyOrderScreen: MSMyOrderScreen as never, MarineServiceSearchScreen },
    ...{ MSOrderReviewScreen: MSOrderReviewScreen as never, SendingEnquirySuccessScreen },
  })
})

/** The buyer's current order in this status. */
function orderIn(status: string) {
  const { id } = userNamed('buyer')
  const own = dealsOf('marineservices.request').filter(({ buyer }) => buyer?.userId === id) as Request[]
  const order = own.find((each) => each.details.type === 3 && statusOf(each) === status)
  if (!order) throw new Error(`No sample is ${status}`)
  return order
}

test('every order stands under its tab, with the button for what comes next', async () => {
  await open('MSMyOrderScreen', { currentTab: 'Unpaid' })
  await screen.findByRole('tab', { name: 'Unpaid 1', selected: true })
  await screen.findByText(orderIn('Unpaid').no)
  await press('Pay Now')
  await waitFor(() => expect(route()).toBe('NewCategoryDetails'))

  await open('MarineServiceSearchScreen')
  const { no } = orderIn('Quoted')
  await type('Search by service or order no.', no)
  await press('View Quotation')
  await waitFor(() => expect(route()).toBe('OrderSupply'))
})

test('a closed order is reviewed once, and the review can be read again', async () => {
  const order = orderIn('Closed')
  await open('MSMyOrderScreen', { currentTab: 'Closed' })
  await screen.findByText(order.no)
  fireEvent.press(screen.getAllByRole('button', { name: 'Review' })[0] as never)
  for (const name of ['Price 5', 'Quality 4', 'Customer Service 5'])
    fireEvent.press(await screen.findByRole('radio', { name }))
  await type('Comments', 'Two divers, and done by noon')
  await press('Submit Review')
  await press('Back')
  await waitFor(() => expect(route()).toBe('MSMyOrderScreen'))
  expect(acceptedFor(order) && statusOf(order)).toBe('Reviewed')
  await open('MSOrderReviewScreen', { rfqId: order.id })
  expect(await screen.findByText('Two divers, and done by noon')).toBeTruthy()
})
