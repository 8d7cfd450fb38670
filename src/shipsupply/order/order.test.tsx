import '../../../tests/measuredLists'
import { type Deal, dealsOf } from '@services/market/deals'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { wantedIn } from '@services/shipsupply/orders/records'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { autorun } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { startOrder } from '../cart/orderedLines'
import { SupplyCart } from '../cart/SupplyCart'
import { paths } from '../endpoints'
import MyOrderScreen from '../orders/MyOrderScreen'
import '../routes'
import { payFromPage } from './afterOrder'
import type { SupplyOrder } from './records'
import SupplyStartOrderScreen from './SupplyStartOrderScreen'

const orders = () => dealsOf('shipsupply.order').filter(({ isSample }) => !isSample)

const screens = {
  Home: undefined,
  SupplyStartOrderScreen,
  BunkerPaymentSelectScreen: undefined,
  SendingEnquirySuccessScreen: undefined,
  SendingOrderSuccessScreen: undefined,
  SupplierStoreDetailScreen: undefined,
  MyOrderScreen: MyOrderScreen as never,
}

beforeEach(async () => {
  startSignOn()
  await signInAs('buyer')
  await SupplyCart.load()
  await renderScreens(screens)
})
afterEach(resetRecords)

test('other lines get a form of their own', async () => {
  // Nothing is ordered without a price.
  const groups = SupplyCart.storeGroups.map((group) => ({
    ...group,
    data: group.data.map((line) => ({ price: 5, ...line })),
  }))
  expect(groups.length).toBeGreaterThan(1)
  for (const group of groups) {
    await act(() => startOrder([group]))
    expect(await screen.findByText(group.data[0]?.name ?? '')).toBeTruthy()
  }
})

async function fillIn(address: string) {
  await act(() => startOrder(SupplyCart.pricedGroups))
  fireEvent.press(await screen.findByRole('radio', { name: 'Onshore Address' }))
  await type('Delivery Address', address)
}

test('whoever orders on delivery before the total has come is told to wait', async () => {
  makeTrouble(paths.getOrderPrice, { delay: 2000 })
  await act(() => startOrder(SupplyCart.pricedGroups))
  await press('Cash on Delivery')
  expect(Toast.text).toMatch(/still loading/i)
})

test('an order on delivery is over once it is sent, and no link brings its lines back', async () => {
  await fillIn('18 Jalan Samulun')
  const form = NavigationService.getCurrentRoute()?.params
  // Its total has come.
  await screen.findByRole('button', { name: 'Submit Order', disabled: false })
  await press('Cash on Delivery')
  await press('Continue')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(orders()).toHaveLength(1)
  await open('SupplyStartOrderScreen', form)
  expect(await screen.findByText('Your shopping cart is empty')).toBeTruthy()
})

test('over a restart, what was written for an order comes back, and goes out once', async () => {
  await fillIn('18 Jalan Samulun')
  await type('Quantity', '7')
  await type('Remarks', 'Ring the bell')
  await restart(screens)
  await act(() => startOrder(SupplyCart.pricedGroups))
  await screen.findByDisplayValue('18 Jalan Samulun')
  // The total comes anew for that address.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Submit Order' })).toBeEnabled())
  await press('Submit Order')
  await waitFor(() => expect(orders()).toHaveLength(1))
  const { delivery, lines, remarks } = wantedIn(orders()[0] as Deal)
  expect([delivery?.address, lines[0]?.quantity, remarks]).toEqual(['18 Jalan Samulun', 7, 'Ring the bell'])
})

test('what was written for lines that were ordered elsewhere meanwhile does not come back for new ones', async () => {
  await fillIn('18 Jalan Samulun')
  await type('Quantity', '7')
  await restart(screens)
  const lines = SupplyCart.pricedGroups.flatMap(({ data }) => data)
  await act(() => SupplyCart.takeOut(lines))
  for (const { id: productId, priceId, storeId, qty } of lines)
    await act(() => SupplyCart.add({ productId, priceId, storeId, qty }))
  await act(() => startOrder(SupplyCart.pricedGroups))
  expect(await screen.findByDisplayValue(String(lines[0]?.qty))).toBeTruthy()
  expect(screen.queryByDisplayValue('18 Jalan Samulun')).toBeNull()
})

test('whoever looks at the store while the order goes out does not come back to a form that would order again', async () => {
  await fillIn('18 Jalan Samulun')
  makeTrouble('order/start', { delay: 100, times: 1 })
  await press('Submit Order')
  await open('SupplierStoreDetailScreen', { storeId: '1' })
  expect(await screen.findByText(translate('SS_order_Order_Successfully_Placed'))).toBeTruthy()
  expect(orders()).toHaveLength(1)
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('SendingOrderSuccessScreen'))
})

test('what was ordered leaves the cart though the first call for that gets lost, and nobody hears of it', async () => {
  await fillIn('18 Jalan Samulun')
  makeTrouble(paths.deleteBatchToCart, { cut: true, times: 1 })
  const told: string[] = []
  const stop = autorun(() => void told.push(Toast.text))
  await press('Submit Order')
  await waitFor(() => expect(orders()).toHaveLength(1))
  await waitFor(() => expect(SupplyCart.pricedGroups).toEqual([]))
  stop()
  expect(told.join()).not.toMatch(/wrong|lost|not carried out/)
})

async function loseAnswer() {
  await fillIn('18 Jalan Samulun')
  makeTrouble('order/start', { lost: true, times: 1 })
  await press('Submit Order')
  await screen.findByText(/may have arrived/)
}

const isGone = () => waitFor(() => expect(screen.queryByText('Submit Order')).toBeNull())

test('who changes an order whose answer was lost hears that it had arrived, and finds it in the cart no more', async () => {
  await loseAnswer()
  await type('Delivery Address', '20 Jalan Samulun')
  await press('Submit Order')
  expect(await screen.findByText(/did go through/)).toBeTruthy()
  expect(orders()).toHaveLength(1)
  await waitFor(() => expect(SupplyCart.pricedGroups).toEqual([]))
  await press('OK')
})

test('an order whose answer was lost is placed once', async () => {
  await loseAnswer()
  await press('Submit Order')
  await isGone()
  expect(orders()).toHaveLength(1)
})

test('where nobody knows whether an order has arrived, its buyer can look there', async () => {
  memory.isThere = false
  await loseAnswer()
  await press('Submit Order')
  await press('Look There')
  const [order] = orders()
  expect(await screen.findByText(order?.no ?? '')).toBeTruthy()
  await act(async () => NavigationService.goBack())
  expect(screen.getByLabelText('Delivery Address').props.value).toBe('18 Jalan Samulun')
})

test.each([
  ['whoever leaves such an order', () => act(async () => NavigationService.popToTop())],
  ['whose application ends then', () => restart(screens)],
])('%s, and orders the same anew, hears that it had arrived', async (_, leave) => {
  await loseAnswer()
  await leave()
  await fillIn('20 Jalan Samulun')
  await press('Submit Order')
  expect(await screen.findByText(/did go through/)).toBeTruthy()
  expect(orders()).toHaveLength(1)
  await press('OK')
  await press('Submit Order')
  await isGone()
  expect(orders()).toHaveLength(2)
})

test('what a lost order has ordered is not ordered again unheard, also where the cart has changed', async () => {
  await loseAnswer()
  await act(async () => NavigationService.popToTop())
  const [line] = SupplyCart.storeGroups.flatMap(({ data }) => data)
  await act(async () => {
    if (line) await SupplyCart.setQty(line, line.qty + 1)
  })
  await fillIn('20 Jalan Samulun')
  await press('Submit Order')
  expect(await screen.findByText(/did go through/)).toBeTruthy()
  expect(orders()).toHaveLength(1)
  expect(SupplyCart.pricedGroups).toHaveLength(1)
  await press('OK')
})

test('an order is not paid while nobody says how much it is', () => {
  const navigate = jest.fn()
  const order = { id: '1', currency: 'USD', grandTotalAmount: 0 } as SupplyOrder
  payFromPage({ navigate }, order)
  expect(navigate).not.toHaveBeenCalled()
  payFromPage({ navigate }, { ...order, grandTotalAmount: 5 })
  expect(navigate).toHaveBeenCalledTimes(1)
})
