import '../../../tests/measuredLists'
import { type Deal, deals } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { received } from '@services/market/reviews'
import { direct } from '@services/market/steps'
import type { accounts } from '@services/records/users'
import { type Order, statusOf } from '@services/shipsupply/orders/records'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { RoleType } from '@/core/roles/roles'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import type { SupplyOrderStatus } from '../order/records'
import MyOrderScreen from './MyOrderScreen'
import OrderDetailScreen from './OrderDetailScreen'
import OrderReviewScreen from './OrderReviewScreen'

const { default: orderManagementDetails } = jest.requireActual('@/rfq/details/OrderManagementDetailsScreen')

beforeAll(startSignOn)

const isOrder = (deal: Deal): deal is Order => deal.kind === 'shipsupply.order' && 'AVZ'.includes(deal.status)

/** The buyer's sample in this status. */
function orderIn(status: SupplyOrderStatus) {
  const { id } = userNamed('buyer')
  const order = deals.filter(isOrder).find((each) => each.buyer?.userId === id && statusOf(each) === status)
  if (!order) throw new Error(`No sample is ${status}`)
  return order
}

async function start(account: keyof typeof accounts) {
  await signInAs(account)
  await renderScreens({
    ...{ Home: undefined, ShipSupplyNavigator: undefined, BunkerPaymentSelectScreen: undefined },
    ...{ OrderDetailScreen, OrderReviewScreen, SendingEnquirySuccessScreen, orderManagementDetails },
    MyOrderScreen: MyOrderScreen as never,
  })
}

/** Of the tabs, from "Unpaid" to "All". */
const counts = () => screen.getAllByRole('tab').map((tab) => Number(tab.props['aria-label']?.match(/\d+$/)))

test('an unpaid order is to be paid on delivery, and every tab counts it where it is', async () => {
  const { id: orderId, no } = orderIn('WAIT_FOR_SHIPMENT')
  await start('buyer')
  await UserStore.refreshCodValid()
  await open('MyOrderScreen')
  await screen.findByText(no)
  const [unpaid = 0, checked = 0, ...others] = counts()
  await open('OrderDetailScreen', { orderId })
  await press('Cash on Delivery')
  await press('Continue')
  await press('View Order')
  await waitFor(() => expect(route()).toBe('MyOrderScreen'))
  expect(await screen.findByText(no)).toBeTruthy()
  expect(counts()).toEqual([unpaid - 1, checked + 1, ...others])
})
